/*
 * Offers the ways to the single settings and shows the server's time and the client's version.
 * Most buttons only open the node of another window. The clock is checked each frame but written
 * once per second, with _second holding the last one written. Changing the server first fetches
 * the list, under a loading sign, and help hands the player's details to the SDK.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Page(typeof(GGUIWndPlayerSetting))]
[Node("GQueueAddNodePlayerSetting", NeedEnterLastNode = true, Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GUIAddScenePlayerSetting : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_player_settings_main")]
public sealed class GGUIMonoPlayerSetting : _A_GGUI_BasicUIWndMono
{
    public Label texTime, texVersion;
    public SceneObject btnClose, btnChgLanguage, btnCDKey, btnShieldMsg, btnSoundAndAnimation, btnChgServer, btnFacebook;
    public SceneObject btnTermOfService, btnPrivacyPolicy, btnQuality, btnHelp, btnAccount, btnPrivateSetting, goLoading;
}

/// <summary>The ways to all settings, under the server's clock.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndPlayerSetting : _A_GGUI_Wnd<GGUIMonoPlayerSetting>
{
    /// <summary>
    /// Reset to 0 on hiding, so that the next opening writes the time at once.
    /// </summary>
    long _second;

    protected override void _onShowWndQX()
    {
        // The window may have been closed while btnChgServer was still waiting, which would leave
        // the sign on.
        wnd.goLoading.Active = false;
        // They would lead to the platform.
        wnd.btnFacebook.Active = wnd.btnHelp.Active = QXSDKMgr.instance.isUseSDK;
        // Writes the time straight away, so the label doesn't wait for the first frame callback.
        _update();
        scope.EveryFrame(_update);
        // Without version info the label keeps the text it has.
        if (ClientVersionSetting.instance.ClientVersionInfo is { } version)
            wnd.texVersion.Text = Text(
                "#1_client_version", version.majorVersion, version.minorVersion, version.revisionVersion, version.buildVersion);
    }

    protected override void _onHideWndQX() => _second = 0;
    /// <summary>
    /// Closes by the node's type, so this window needs no reference to the node that opened it.
    /// </summary>
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodePlayerSetting));

    static void TellLater() => CenterTip.Show("#1_player_coming_soon");

    void _update()
    {
        // Whole division makes 12,000 to 12,999 ms the same second, so the text is written again
        // only at 13,000. The "is var" part always matches and merely names the value.
        if (QXGame.instance.ServerTimeMs / 1000 is var second && second != _second)
        {
            wnd.texTime.Text = TimeUtil.DateTime2StringMDYHMS(QXGame.instance.ServerNow);
            _second = second;
        }
    }

    [Click] void btnChgLanguage() => new GQueueAddNodePlayerSettingChangeLanguage().Open();
    [Click] void btnCDKey() => new GQueueAddNodePlayerSettingCDKey().Open();
    [Click] void btnShieldMsg() => new GQueueAddNodePlayerSettingShieldMsg().Open();
    [Click] void btnSoundAndAnimation() => new GQueueAddNodePlayerSettingSoundAndAnimation().Open();
    [Click] void btnTermOfService() => new GQueueAddNodePlayerSettingTermsOfService().Open();
    [Click] void btnPrivacyPolicy() => new GQueueAddNodePlayerSettingPrivacyPolicy().Open();
    [Click] void btnQuality() => new GQueueAddNodePlayerSettingQuality().Open();
    [Click] void btnAccount() => new GQueueAddNodePlayerAccountBind().Open();
    [Click] void btnPrivateSetting() => new GQueueAddNodePlayerPrivateSetting().Open();
    /// <summary>
    /// The button shows only with the SDK, and even then gives just the tip.
    /// </summary>
    [Click] void btnFacebook() => TellLater();

    [Click]
    async Task btnChgServer()
    {
        // Goes on before the request and off right after it, ahead of either outcome, so it never
        // stands behind the alert or the server window.
        wnd.goLoading.Active = true;
        // The wait is bound to the window's scope. Null is taken as a failed request and leads to
        // the alert; otherwise the answer already holds all that the next window is given.
        var choice = await scope.Of(ZRPlayer.instance.serverComponent.FindServers(CDNConfigMgr.instance.areaId));
        wnd.goLoading.Active = false;
        if (choice == null)
            Alert.Show("#1_get_data_failed", "#1_confirm");
        else
            new GQueueAddNodePlayerSettingChangeServer(choice.Current, choice.Characters, choice.Groups).Open();
    }

    [Click]
    void btnHelp()
    {
        var player = ZRPlayer.instance;
        // The button is hidden without the SDK, but the check keeps showFAQ from being called
        // without it all the same. TellLater is also handed to showFAQ as its callback.
        if (!QXSDKMgr.instance.isUseSDK)
            TellLater();
        else
            QXSDKMgr.instance.showFAQ(
                new FAQInfo
                {
                    StaffFlag = "1",
                    Uid = GameSetting.instance.currentAccountID,
                    RoleName = player.playerInfo.PlayerName,
                    RoleId = $"{player.cid}",
                    ServerId = $"{ZRGCommon.getServerIdByCId(player.cid)}",
                    Vip = $"{Looks.getVipLevel()}",
                    Language = SystemLanguage.EnglishName,
                    Title = "Palaces and Clans",
                },
                TellLater);
    }
}
