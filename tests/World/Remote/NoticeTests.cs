/*
 * Hands notices to the client as text and checks which are shown before the login. Outside its
 * time, without content or unreadable, a notice must leave the way to the login open.
 */
using Client.Login;

namespace Tests.Remote;

public sealed class NoticeTests : WorldTest
{
    [Theory]
    [InlineData(-60, 60, """[{"subject":"s","content":[{"content":"&lt;b>"},{"type":"image","content":"x"}]}]""", true)]
    [InlineData(10, 60, """[{"subject":"s"}]""", false)]
    [InlineData(-60, -10, """[{"subject":"s"}]""", false)]
    [InlineData(-60, 60, "[]", false)]
    public void A_notice_is_read_in_its_time(int begin, int end, string content, bool isShown)
    {
        GameBeforeNoticeMgr.instance.setGameBeforeNoticeMsg(
            $$"""[{"title":"t","beginTime":"{{At(begin)}}","endTime":"{{At(end)}}","noticeList":{{content}}}]""");
        Assert.Equal(isShown, NoticeMgr.instance.hasBeforeNotice);
        // The part without a type is read as text, and its "&lt;b>" is turned back into "<b>".
        if (isShown)
            Assert.Equal([(EPTBNoticeContentType.TEXT, "<b>"), (EPTBNoticeContentType.IMAGE, "x")],
                NoticeMgr.instance.beforeNotice!.content!.subContentList.Select(static part => (part.contentType, part.content)));

        // Times are reckoned from the game's own clock, so -60 and 60 enclose the present and 10
        // and 60 lie ahead.
        static string At(int minutes) => Client.Core.TimeUtil.Now.AddMinutes(minutes).ToString("yyyy-MM-dd HH:mm:ss");
    }

    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("no JSON")]
    [InlineData("""{"title":"t"}""")]
    [InlineData("""[{"beginTime":"soon","noticeList":[{}]}]""")]
    public void What_cant_be_read_holds_up_nobody(string text)
    {
        GameBeforeNoticeMgr.instance.setGameBeforeNoticeMsg(text);
        var goesOn = false;
        NoticeMgr.instance.ShowBefore(() => goesOn = true);
        // No frame runs in between, so ShowBefore must call back before it returns.
        Assert.True(goesOn);
    }
}
