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
        for (ServerError.Last = 0; !await compMgr.initMustComp(); ServerError.Last = 0)
        {
            // A full disk, for one, is better named than what it has kept back.
            var reason = ServerError.Last == 0 ? "" : Text($"#0_S2C_Error_{ServerError.Last}") + "\n";
            // Without a name and a face they would be taken for somebody new.
            var isKnown = playerInfoComp.isInitSuc;
            if (await StartBox.Choose(
                reason + Text("#1_load_incomplete", compMgr.getAllUnInitComp()), isKnown ? "#1_load_skip" : "#1_quit", "#1_retry"))
                continue;
            if (isKnown)
                return false;
            await StartBox.End();
        }
        return true;
    }
}
