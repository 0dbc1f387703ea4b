namespace Client.Core;

/// <summary>Closes a window by itself when nobody does.</summary>
public static class AutoCloseTask
{
    /// <param name="scope">Of the window; a new countdown needs no end of the old one, which ends when the window is hidden.</param>
    /// <param name="autoCloseTime">In seconds; 0 or less leaves the window open.</param>
    /// <param name="onTimeRefresh">Told the seconds that are left, the first time at once.</param>
    public static void Start(Scope scope, float autoCloseTime, Action<float>? onTimeRefresh, Action close)
    {
        if (autoCloseTime > 0)
            scope.Run(async () =>
            {
                for (var left = autoCloseTime; left > 0; left--)
                {
                    onTimeRefresh?.Invoke(left);
                    await scope.Wait(1);
                }
                close();
            });
    }
}
