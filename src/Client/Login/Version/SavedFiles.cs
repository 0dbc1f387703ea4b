using System.Text.RegularExpressions;
using Client.Platform.StandIn;

namespace Client.Login;

/// <summary>What the game keeps of its players on this machine.</summary>
public static partial class SavedFiles
{
    /// <summary>Forgets accounts, settings and histories, and ends the game. Its resources stay.</summary>
    public static void _clean()
    {
        foreach (var file in new DirectoryInfo(Folders.Data).EnumerateFiles())
            if (OfAnAccount().IsMatch(file.Name))
                Log.Guard(file.Name, file.Delete);
        Log.Guard("settings", GameSetting.instance.delete);
        Log.Guard("login token", PTBLoginTokenSetting.instance.delete);
        Log.Guard("guest", StandInSecrets.ForgetDevice);
        World.Current.End();
    }

    /// <summary>See <see cref="AccountSettingMgr"/>.</summary>
    [GeneratedRegex("^[0-9]+_")]
    private static partial Regex OfAnAccount();
}
