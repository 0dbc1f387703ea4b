namespace Client.Core;

/// <summary>A log that is silent until it is switched on.</summary>
public static class ZRDebuger
{
    public static bool EnableLog { get; set; }

    public static void LogError(object? message)
    {
        if (EnableLog)
            Log.Error($"{message}");
    }

    public static void LogWarning(object? message)
    {
        if (EnableLog)
            Log.Warning($"{message}");
    }
}
