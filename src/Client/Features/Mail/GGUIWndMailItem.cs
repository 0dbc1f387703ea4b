/*
 * Draws one row of the mail list. Show derives the row from its MailInfo, and the gain message
 * runs it again where the id matches. The list drives the fold arrows through setSelected.
 */
namespace Client.Features.Mail;

public sealed class GGUIMonoMailGridItem : _TKVCNVMonoGridItem
{
    public Label txtTitle, txtCreated;

    /// <summary>One of them: the attachments are taken, they wait, or there are none.</summary>
    public SceneObject goCompleted, goNoCompleted, txtMailIcon;

    public SceneObject goDropDowmn, goPushUp, btnClick, redTip, goAlreadyMask;
}

[Window]
public sealed partial class GGUIWndMailItem : ListCell<MailInfo, GGUIMonoMailGridItem>, IShowsSelection
{
    public void setSelected(bool isSelect)
    {
        wnd.goPushUp.Active = isSelect;
        wnd.goDropDowmn.Active = !isSelect;
    }

    protected override void Show(MailInfo mail)
    {
        // Held at 0 because a mail can expire while its row is visible. 59,999 ms gives 59 and the
        // seconds text, 60,000 ms the longer form.
        var seconds = Math.Max(0, mail.remainTimeMs / 1000);
        wnd.txtCreated.Text = Text("#1_mail_remain_time",
            seconds < 60 ? Text("#1_time_second", seconds) : TimeUtil.SecondsToTime_DayHourMin(seconds));
        wnd.txtTitle.Text = TextMarks.Escape(mail.title);
        wnd.redTip.Active = !mail.IsDone;
        wnd.goAlreadyMask.Active = mail.IsDone;
        wnd.txtMailIcon.Active = mail.gainTimeMs == -1;
        wnd.goNoCompleted.Active = mail.gainTimeMs == 0;
        wnd.goCompleted.Active = mail.gainTimeMs > 0;
    }

    [Listen(WinMsgType.ON_OPEN_MAIL_ITEM)]
    void _onOpen() => wnd.redTip.Active &= Data?.isDetailInited != true;

    [Listen(WinMsgType.ON_GAIN_MAIL_ATTACH)]
    void _onGain(long id)
    {
        if (Data?.id == id)
            Show(Data);
    }
}
