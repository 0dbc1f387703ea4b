namespace Client.Login;

[Binding("gui/plat_gui.qpk", "win_login_bg")]
public sealed class PGUIMonoLoginBG : _A_GGUI_BasicUIWndMono
{
    public Button btnHelp;
}

/// <summary>What stands behind all windows of the login.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class PGUIWndLoginBG : _A_ZR_PGUI_Wnd<PGUIMonoLoginBG>
{
    [Click] void btnHelp()
    {
        if (QXSDKMgr.instance.isUseSDK)
            QXSDKMgr.instance.showFAQ(new FAQInfo(), ComingSoon);
        else
            ComingSoon();
    }

    static void ComingSoon() => CenterTip.Show("#1_player_coming_soon");
}

public sealed class PUIAddSceneLoginBG : CoverScene
{
    public static PUIAddSceneLoginBG instance => PTBSingleton<PUIAddSceneLoginBG>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [PGUIWndLoginBG.instance];

    protected override void _onShowScene()
    {
        if (NoticeMgr.instance.hasBeforeNotice)
            _ = Offer(PGUIWndNoticeEntranceBar.instance);
    }
}
