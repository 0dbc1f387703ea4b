namespace Client.Features.Mail;

/// <summary>The mails in the order in which they came. Those that have expired stay, unseen, until the next login.</summary>
public sealed class MailInfoMgr
{
    readonly List<MailInfo> _mails = [];

    public MailInfo? getMail(long id) => _mails.Find(mail => mail.id == id);
    public List<MailInfo> getMailList() => _mails.FindAll(static mail => mail.remainTimeMs > 0);
    public long getMaxMailId() => _mails.Select(static mail => mail.id).DefaultIfEmpty().Max();
    public bool isHaveUnreadMail() => getMailList().Exists(static mail => !mail.isReaded);
    public bool isHaveUnrecieveMail() => getMailList().Exists(static mail => mail.gainTimeMs == 0);

    public void clear() => _mails.Clear();

    /// <summary>Those that are here already stay, with the time that they have left by now.</summary>
    public void initMailBase(List<Common_MailBriefInfo> briefs) => briefs.ForEach(brief =>
    {
        if (!Add(brief))
            getMail(brief.id)?.EndIn(brief.remainMs);
    });

    public void addMail(Common_MailBriefInfo brief)
    {
        if (Add(brief))
            WinMsg.SendMsg(WinMsgType.ON_ADD_MAIL);
    }

    public void setMailDetail(long id, string content, List<string> contentReplace, List<Common_ItemInfo> attachList) =>
        getMail(id)?.setDetail(content, contentReplace, attachList);

    public void gainMailAttach(long id, long gainTimeMs) => getMail(id)?.gainAttach(gainTimeMs);

    bool Add(Common_MailBriefInfo? brief)
    {
        if (brief == null || getMail(brief.id) != null)
            return false;
        _mails.Add(new MailInfo(brief));
        return true;
    }
}
