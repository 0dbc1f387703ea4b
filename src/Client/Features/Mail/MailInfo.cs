/*
 * Holds one mail, built from a brief and completed once by setDetail. setDetail and gainAttach
 * write their fields first and then send the message on which the windows redraw. Expiry is kept
 * as an end time on the server's clock, so the time left is worked out at each read.
 */
namespace Client.Features.Mail;

/// <summary>A mail. Its words and attachments come when it is first opened.</summary>
public sealed class MailInfo : IComparable<MailInfo>
{
    readonly long _mailId;
    readonly MailRefObj? _row;

    public MailInfo(Common_MailBriefInfo brief)
    {
        id = brief.id;
        _mailId = brief.mailId;
        createdTimeMs = brief.createdTimeMs;
        isReaded = brief.isReaded;
        EndIn(brief.remainMs);
        gainTimeMs = brief.gainTimeMs;
        _row = GRefdataCoreMgr.instance.mailRefCore.getRef(_mailId);
        if (_row == null && _mailId != 0)
            Log.Error($"邮件表没有配置ID：{_mailId}");
        title = Words(brief.title, _row?.title, brief.contentReplace);
    }

    public long id { get; }
    public long createdTimeMs { get; }
    public long endTimeMs { get; private set; }
    public bool isReaded { get; private set; }

    /// <summary>-1 without attachments, 0 while they wait.</summary>
    public long gainTimeMs { get; private set; }

    public string title { get; }
    public bool isDetailInited { get; private set; }
    public string content { get; private set; } = "";
    public List<Common_ItemInfo>? attachList { get; private set; }

    public long remainTimeMs => endTimeMs - Now;
    public bool IsDone => isReaded && gainTimeMs != 0;

    static long Now => ZRFpsAndPingMgr.instance.serverTimeTag;

    /// <summary>The unread first, then those with something to take, then the newest.</summary>
    public int CompareTo(MailInfo? other) =>
        (isReaded, gainTimeMs != 0, -createdTimeMs, -id).CompareTo(
            (other!.isReaded, other.gainTimeMs != 0, -other.createdTimeMs, -other.id));

    /// <summary>
    /// With the clock at 10,000 and 5,000 left, the mail ends at 15,000; after that remainTimeMs is
    /// negative.
    /// </summary>
    internal void EndIn(long ms) => endTimeMs = Now + ms;

    internal void setDetail(string text, List<string> contentReplace, List<Common_ItemInfo> attached)
    {
        // A second answer is dropped, so the mail is not announced and selected again.
        if (isDetailInited)
            return;
        // Must precede the message below, because the list's CanSelect reads this flag when the
        // listener selects the mail.
        isDetailInited = true;
        isReaded = true;
        attachList = gainTimeMs == -1 ? null : attached;
        content = Words(text, _row?.content, contentReplace);
        WinMsg.SendMsg(WinMsgType.ON_INITED_MAIL_DETAIL, this);
    }

    internal void gainAttach(long timeMs)
    {
        gainTimeMs = timeMs;
        WinMsg.SendMsg(WinMsgType.ON_GAIN_MAIL_ATTACH, id);
    }

    /// <summary>
    /// With _mailId 0 the server's words are used as sent. Otherwise the key from the mail's row is
    /// looked up, and without a row the text stays empty.
    /// </summary>
    string Words(string sent, string? key, List<string> replace)
    {
        if (_mailId == 0)
            return sent;
        if (key == null)
            return "";
        return Text(key, [.. replace.Select(static one => (object?)Text(one))]);
    }
}
