/*
 * Shows the notice in a covering scene and holds back the login until it is closed.
 * NoticeMgr.ShowBefore passes the rest of the login to Open, which keeps it in _goOn; the window's
 * close button leads to Close, which runs it. The entrance bar reopens the notice with null, so
 * that closing it again continues nothing.
 */
namespace Client.Login;

[Binding("gui/plat_gui.qpk", "win_before_notice")]
public sealed class PGUIMonoNotice : _A_GGUI_BasicUIWndMono
{
    public Button btnClose;
    public Label txtTitle, txtSubject;
    public _TKVCNVMonoContainerWnd<PGUIMonoNoticePart> monoParts;
}

/// <summary>What the operators want to be read before the game.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class PGUIWndNotice : _A_ZR_PGUI_Wnd<PGUIMonoNotice>
{
    [Part] Container<NoticeSubContent, PGUIWndNoticePart> monoParts;

    protected override void _onShowWnd()
    {
        base._onShowWnd();
        // Without a notice or its content the window opens with its texts and parts left as they
        // were.
        if (NoticeMgr.instance.beforeNotice is not { content: { } content } notice)
            return;
        wnd.txtTitle.Text = notice.title is { Length: > 0 } title ? title : Text("#1_notice");
        wnd.txtSubject.Text = content.subject;
        wnd.txtSubject.Object.Active = content.subject != "";
        monoParts.Show(content.subContentList);
    }

    [Click] void btnClose() => PUIAddSceneNotice.instance.Close();
}

[Binding("gui/plat_gui.qpk", "win_notice_entrance_bar")]
public sealed class PGUIMonoNoticeEntranceBar : _A_GGUI_BasicUIWndMono
{
    public Button btnNotice;
}

/// <summary>Opens the notice again.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class PGUIWndNoticeEntranceBar : _A_ZR_PGUI_Wnd<PGUIMonoNoticeEntranceBar>
{
    [Click] void btnNotice() => PUIAddSceneNotice.instance.Open(null);
}

public sealed class PUIAddSceneNotice : CoverScene
{
    Action? _goOn;

    public static PUIAddSceneNotice instance => PTBSingleton<PUIAddSceneNotice>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [PGUIWndNotice.instance];

    /// <param name="goOn">Once it has been read.</param>
    public void Open(Action? goOn)
    {
        // Adds rather than replaces: two calls before a Close run both actions in order, and null
        // leaves a waiting action in place.
        _goOn += goOn;
        if (!isEntered)
            enterScene();
    }

    public void Close()
    {
        quitScene();
        PUIAddSceneLoginBG.instance.OfferNotice();
        // Emptied before the call, so that each action runs once and one that opens the notice
        // again keeps what it passes to Open.
        var goOn = _goOn;
        _goOn = null;
        goOn?.Invoke();
    }
}
