namespace Client.Player;

partial class ZRPlayer
{
    /// <summary>
    /// Loads all that the player is made of. If the server leaves something without an answer, the player is told what, and
    /// may try again or go on without it.
    /// </summary>
    /// <returns>Whether all is there.</returns>
    public async Task<bool> load()
    {
        while (!await compMgr.initMustComp())
            if (!await WantsToRetry())
                return false;
        return true;
    }

    Task<bool> WantsToRetry()
    {
        var (answer, texts) = (new TaskCompletionSource<bool>(), TextTranslate.instance);
        MesMgr.instance.showTwoBtnMes(
            texts.getLanguage("#1_load_incomplete", compMgr.getAllUnInitComp()),
            texts.getLanguage("#1_load_skip"), () => answer.TrySetResult(false),
            texts.getLanguage("#1_retry"), () => answer.TrySetResult(true), () => answer.TrySetResult(false));
        return answer.Task;
    }
}
