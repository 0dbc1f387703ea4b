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
            if (!await StartBox.Choose(
                TextTranslate.instance.getLanguage("#1_load_incomplete", compMgr.getAllUnInitComp()), "#1_load_skip", "#1_retry"))
                return false;
        return true;
    }
}
