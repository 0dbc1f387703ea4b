using System.Globalization;
using System.Text.Json;

namespace Client.Login;

/// <summary>What the operators tell all players for a while.</summary>
public sealed class NoticeInfo
{
    const string TimeFormat = "yyyy-MM-dd HH:mm:ss";

    /// <summary>In the time of this machine.</summary>
    public DateTime beginTime, endTime;

    public string? title;

    /// <summary>Null for a notice that says nothing.</summary>
    public NoticeContent? content;

    public bool IsInForce => content != null && TimeUtil.Now >= beginTime && TimeUtil.Now < endTime;

    /// <exception cref="FormatException">A time can't be read.</exception>
    public void SetData(JsonElement data)
    {
        beginTime = ReadTime(data, "beginTime");
        endTime = ReadTime(data, "endTime");
        title = data.Text("title");
        content = data.List("noticeList", static notice => new NoticeContent(notice)).FirstOrDefault();
    }

    static DateTime ReadTime(JsonElement data, string name) =>
        data.Text(name) is { Length: > 0 } text ? DateTime.ParseExact(text, TimeFormat, CultureInfo.InvariantCulture) : default;
}

public sealed class NoticeContent(JsonElement data)
{
    public string subject { get; } = data.Text("subject");
    public List<NoticeSubContent> subContentList { get; } = data.List("content", static part => new NoticeSubContent(part));

    /// <summary>Null beyond the ends.</summary>
    public NoticeSubContent? getSubContent(int index) => subContentList.ElementAtOrDefault(index);
}

/// <summary>A text, or the address of a picture.</summary>
public sealed class NoticeSubContent(JsonElement data)
{
    public EPTBNoticeContentType contentType { get; } = KVCommon.EnumParse<EPTBNoticeContentType>(data.Text("type"));
    public string content { get; } = data.Text("content");

    public override string ToString() => $"contentType： {contentType}\t\tcontent：  {content}";
}

public enum EPTBNoticeContentType { TEXT, IMAGE }
