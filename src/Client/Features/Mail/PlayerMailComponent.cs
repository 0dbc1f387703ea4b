/*
 * Connects the mailbox with the server. The req methods only send; the answers arrive at the
 * handlers, which pass them to MailInfoMgr, and from there messages reach the windows. The red
 * mark queries read the same store, so they follow each handled answer.
 */
namespace Client.Features.Mail;

[PlayerComponent(EPlayerCompType.MAIL, "mailComp", Ask = typeof(GC2GS_002_010_ReqMailBaseList))]
public sealed partial class PlayerMailComponent : _AZRBasicPlayerComponent
{
    public MailInfoMgr MailInfoMgr { get; } = new();

    public override bool hasDiplomacyRed => isHaveRed();

    public bool isHaveUnreadMail() => MailInfoMgr.isHaveUnreadMail();
    public bool isHaveUnrecieveMail() => MailInfoMgr.isHaveUnrecieveMail();
    public bool isHaveRed() => isHaveUnreadMail() || isHaveUnrecieveMail();

    public void reqMailBrief(long id) => Send(new GC2GS_010_001_ReqMailBrief(id));
    public void reqMailDetail(long id) => Send(new GC2GS_010_002_ReqMailDetail(id));
    public void reqGainAttach(long id) => Send(new GC2GS_010_003_ReqGainAttach(id));
    /// <summary>
    /// Sends the highest id in the store, or 0 if it is empty. Expired mails count too.
    /// </summary>
    public void reqRefresh() => Send(new GC2GS_010_004_ReqRefresh(MailInfoMgr.getMaxMailId()));

    [Handles(Then = WinMsgType.ON_ADD_MAIL)]
    internal void retMailBaseList(GS2GC_002_010_RetMailBaseList msg)
    {
        MailInfoMgr.initMailBase(msg.mailBaseList);
        // Comes last, so that the mails are in the store before the component is marked as ready.
        setInitDone();
    }

    [Handles] internal void retMailDetail(GS2GC_010_002_RetMailDetail msg) =>
        MailInfoMgr.setMailDetail(msg.id, msg.content, msg.contentReplace, msg.attachList);
    [Handles] internal void retGainAttach(GS2GC_010_003_RetGainAttach msg) => MailInfoMgr.gainMailAttach(msg.id, msg.gainTimeMs);
    [Handles] internal void onMailAdd(GS2GC_010_050_OnMailAdd msg) => MailInfoMgr.addMail(msg.mailBrief);
}
