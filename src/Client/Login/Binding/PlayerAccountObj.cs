namespace Client.Login;

/// <summary>A way to sign in to the platform, as the account windows list it.</summary>
/// <param name="isBind">The account is tied to it.</param>
/// <param name="isCurLogin">The player is signed in that way.</param>
public sealed record PlayerAccountObj(PlayerAccountRefObj playerAccountRefObj, bool isBind = false, bool isCurLogin = false)
{
    static List<PlayerAccountRefObj> Rows => GRefdataCoreMgr.instance.playerAccountRefCore.refList;

    public static PlayerAccountRefObj? Find(string? type) => Rows.Find(row => row.bind_account_type == type);

    /// <summary>Those that the game's operators have switched on, in the table's order.</summary>
    public static IEnumerable<PlayerAccountRefObj> Offered()
    {
        var types = new List<string>();
        CDNConfigMgr.instance.getLoginTypeList(types);
        return Rows.Where(row => types.Contains(row.bind_account_type));
    }
}
