/*
 * Fills the panel under an opened mail with its text, send time and attachments, and offers the
 * button that takes them. Show stores the mail in _mail, which the timer, the gain message and the
 * click read, so it must run before them.
 */
namespace Client.Features.Mail;

[Binding("gui/game_gui.qpk", "mail_detail_bar")]
public sealed class GGUIMonoMailDetailBar : _A_GGUI_BasicUIWndMono
{
    public Label txtContent, txtSendTime;
    public GGUIMonoGetItemGrid monoAttachGrid;
    public SceneObject btnGain, btnGained;
}

/// <summary>The unfolded letter.</summary>
[Window]
public sealed partial class GGUIWndMailDetailBar : _A_GGUI_PrefabSubWnd<GGUIMonoMailDetailBar>, IShows<MailInfo>
{
    [Part] GGUIWndGetItemGrid monoAttachGrid;

    MailInfo _mail = null!;

    public void Show(MailInfo mail)
    {
        _mail = mail;
        wnd.txtContent.Text = TextMarks.Escape(mail.content);
        wnd.txtSendTime.Text = TimeUtil.DateTime2StringMDYHMS(TimeUtil.FromUTCByTimeZone(mail.createdTimeMs));
        monoAttachGrid.showItemList(mail.attachList ?? []);
        _ = mail.attachList == null ? monoAttachGrid.hideWnd() : monoAttachGrid.showWnd();
        ShowButtons();
    }

    // The letter may run out while it is read.
    protected override void _onShowWndQX() => scope.Every(1, ShowButtons);

    [Listen(WinMsgType.ON_GAIN_MAIL_ATTACH)]
    void ShowButtons()
    {
        // With gainTimeMs 0 and 500 ms left the button shows; at 0 ms left, or with gainTimeMs -1,
        // neither button does.
        wnd.btnGain.Active = _mail is { gainTimeMs: 0, remainTimeMs: > 0 };
        wnd.btnGained.Active = _mail.gainTimeMs > 0;
    }

    [Click] void btnGain() => PlayerMailComponent.instance.reqGainAttach(_mail.id);
}
