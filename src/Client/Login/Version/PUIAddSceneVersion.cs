/*
 * Gathers version numbers from the settings, resource and table managers, turns them into texts
 * and hands them to PGUIWndVersion, the window it shows. _initShow sends the whole set when the
 * scene is shown, and again when that window hears that the start or the login is done. What isn't
 * known yet gets a placeholder, which a later round replaces.
 */
namespace Client.Login;

/// <summary>Shows the versions for as long as the login stage is there.</summary>
public sealed class PUIAddSceneVersion : CoverScene
{
    const string Unknown = "null";

    public static PUIAddSceneVersion instance => PTBSingleton<PUIAddSceneVersion>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [PGUIWndVersion.instance];

    public void setClientVersion(QXClientInfo? info) =>
        PGUIWndVersion.instance.setClientVersion(info == null ? "" : $"{QXGame.instance.mainCamera?.curPlatName} V{info.clientShowId}");

    public void setServerVersion(string? text) =>
        PGUIWndVersion.instance.setServerVersion($"Server V{(string.IsNullOrEmpty(text) ? "0" : text)}");
    public void setAssetsVersion(long number) => PGUIWndVersion.instance.setAssetsVersion($"Res V{number}");
    public void setAreaPlatVersion(long number) => PGUIWndVersion.instance.setAreaPlatVersion($"ARes V{number}");

    /// <param name="serverId">Null for the one that was last played on.</param>
    public void setDebugInfo(int? serverId = null)
    {
        var config = CDNConfigMgr.instance;
        // A given id wins. Without one, a platform server id other than 0 is taken; failing that,
        // the id is looked up by the connect address.
        serverId ??= QXGame.instance.mainCamera?.platInfo is { serverId: not 0 and var set }
            ? set
            : GameSetting.instance.getServerIdByIp(config.getConnectServerIp());
        var tables = GRefdataCoreMgr.instance.general is { } row ? $"Ref V {row.refdata_version}" : Unknown;
        var scripts = QXGame.instance.IsHotfixLoadDone ? $"Hot V {KVHotfixMgr_Scriptor_Global.instance.version}" : Unknown;
        // With area 3, server 1001, platform 2, tables at 57 and no scripts loaded, the three
        // lines read "Info 3.1001.2", "Ref V 57" and "null".
        PGUIWndVersion.instance.setDebugInfo($"Info {config.areaId}.{serverId}.{config.getPlatformId()}\n{tables}\n{scripts}");
    }

    protected override void _onShowScene() => _initShow();

    /// <summary>Tells what is known by now.</summary>
    internal void _initShow()
    {
        setClientVersion(ClientVersionSetting.instance.ClientVersionInfo);
        setServerVersion(GameResCore.instance.serverResVersion);
        setAssetsVersion(GameResCore.instance.remoteVersionNum);
        setAreaPlatVersion(AreaResCore.instance.remoteVersionNum);
        setDebugInfo();
    }
}
