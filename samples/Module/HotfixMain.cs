namespace QX.Hotfix;

/// <summary>A module that gives a window without a class one, lets another table be patched, and lets windows have scripts.</summary>
public static class HotfixMain
{
    public static void init()
    {
        ZRGGUICustomWndMgr.instance.regWnd("gui/game_gui.qpk", "win_exchange", new FairFactory());
        var table = GRefdataCoreMgr.instance.playerResCore;
        RefPatcherMgr.instance.registPatcher(new TablePatcher<CurrencyRefObj>(table.Table, order: 1, _ => table));
        GameLuaMgr.instance.initLuaAsset(GameLuaMgr.BundlePath, null);
    }

    /// <summary>One build ahead of the client, for buttons that ask for it.</summary>
    public static void setSCVersion()
    {
        if (ClientVersionSetting.instance.ClientVersionInfo is { } client)
            KVHotfixMgr_Scriptor_Global.instance.setVersion(
                client.majorVersion,
                client.minorVersion,
                client.revisionVersion,
                client._buildVersion + 1);
    }

    public static void initDataComponent() => QXGame.instance.aftInitHotfixData(true);
}
