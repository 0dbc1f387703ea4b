namespace QX.Hotfix;

/// <summary>What the game calls of a script module. This one adds nothing to the client that it comes with.</summary>
public static class HotfixMain
{
    /// <summary>Once, when the tables and the basic windows are there.</summary>
    public static void init() { }

    public static void setSCVersion()
    {
        if (ClientVersionSetting.instance.ClientVersionInfo is { } client)
            KVHotfixMgr_Scriptor_Global.instance.setVersion(
                client.majorVersion,
                client.minorVersion,
                client.revisionVersion,
                client._buildVersion);
    }

    /// <summary>After each login. The game waits three seconds for the answer.</summary>
    public static void initDataComponent() => QXGame.instance.aftInitHotfixData(true);
}
