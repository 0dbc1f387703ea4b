namespace Client.Login;

/// <summary>Covers the screen while the platform is asked for something.</summary>
static class PlatformWait
{
    /// <param name="ask">Takes what to call after success and after failure, at any time and on any thread.</param>
    /// <returns>Whether it succeeded.</returns>
    public static async Task<bool> Of(Action<Action?, Action?> ask)
    {
        var answer = new TaskCompletionSource<bool>();
        GGUIAddSceneReconnecting.instance.enterScene();
        ask(() => Answer(true), () => Answer(false));
        var isGood = await answer.Task;
        GGUIAddSceneReconnecting.instance.quitScene();
        return isGood;

        void Answer(bool success) => QXTask.doInUpdate(() => answer.TrySetResult(success));
    }
}
