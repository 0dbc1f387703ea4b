using Client.Platform.StandIn;

namespace Client.Login;

/// <summary>What the game keeps of its players on this machine.</summary>
public static class SavedFiles
{
    static readonly string[] s_kinds =
        ["cache_acctount", "watched_dialogue_id", "chat_hunting_box", "arena_battle", "private_chat", "chat_msg_list"];

    /// <summary>Forgets accounts, settings and histories, and ends the game. Its resources stay.</summary>
    public static void _clean()
    {
        foreach (var file in new DirectoryInfo(Folders.Data).EnumerateFiles())
            if (!file.Name.EndsWith(".meta", StringComparison.Ordinal) && !file.Name.EndsWith(".qpk", StringComparison.Ordinal)
                && s_kinds.Any(kind => file.Name.Contains(kind, StringComparison.OrdinalIgnoreCase)))
                Log.Guard(file.Name, file.Delete);
        Log.Guard("settings", GameSetting.instance.delete);
        Log.Guard("login token", PTBLoginTokenSetting.instance.delete);
        Log.Guard("guest", StandInSecrets.ForgetDevice);
        World.Current.End();
    }
}
