/*
 * Shows the mails in a list in which at most one is unfolded. Choosing a row passes through
 * CanSelect, which asks the server for the letter if it is not here yet. The answer raises
 * ON_INITED_MAIL_DETAIL, which selects the row, and the selection starts Glide.
 */
namespace Client.Features.Mail;

[Binding("gui/game_gui.qpk", "win_mail")]
public sealed class GGUIMonoMail : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoMailGridItem> monoMailGrid;

    /// <summary>Seconds in which the list glides to an opened mail.</summary>
    public float smoothTime = 0.25f;
}

/// <summary>The mailbox as it was when the page was shown. A mail unfolds below its row.</summary>
[Window]
public sealed partial class GGUIWndMail : _A_GGUI_PrefabSubWnd<GGUIMonoMail>
{
    [Part(Selects = Selects.OneOrNone, Interval = 0.04)] Grid<MailInfo, GGUIWndMailItem> monoMailGrid;

    protected override void _onWndInitDoneQX()
    {
        monoMailGrid.Details<GGUIWndMailDetailBar>();
        // Refuses a mail whose letter is missing; openMailDetail selects it again once
        // isDetailInited is set.
        monoMailGrid.CanSelect = static mail =>
        {
            if (!mail.isDetailInited)
                PlayerMailComponent.instance.reqMailDetail(mail.id);
            return mail.isDetailInited;
        };
    }

    protected override void _onShowWndQX()
    {
        monoMailGrid.SetSelection();
        monoMailGrid.Show([.. PlayerMailComponent.instance.MailInfoMgr.getMailList().Order()]);
        PlayerMailComponent.instance.reqRefresh();
    }

    [Listen(WinMsgType.ON_INITED_MAIL_DETAIL)]
    void openMailDetail(MailInfo mail) => monoMailGrid.Select(mail);

    [Chosen(nameof(monoMailGrid))]
    void Glide(MailInfo mail) => scope.Run(async () =>
    {
        // The rows hear of the opening one frame after the choice, and the list moves another
        // frame later.
        await scope.NextFrame();
        WinMsg.SendMsg(WinMsgType.ON_OPEN_MAIL_ITEM, mail.id);
        await scope.NextFrame();
        monoMailGrid.smoothMoveToItemTop(monoMailGrid.IndexOf(mail), wnd.smoothTime);
    });
}
