/*
 * The chat window is driven like a user would, by wheel, clicks and typing, while Mei writes
 * through the realm. The constructor runs before each test and leaves the window open on the
 * server's channel with Mei joined. Say returns once the client holds the line and a few frames
 * have passed, so that Rows and Shows, which read the grid's present objects, can see it.
 */
using Client.Features.Chat;
using Protocol;

namespace Tests;

/// <summary>The open chat, while another player talks.</summary>
public sealed class ChatWindowTests : PlayerTest
{
    const EChatSessionType Server = EChatSessionType.US_SINGLE;

    readonly Guest _mei;

    public ChatWindowTests()
    {
        Enter(level: 20);
        Until(static () => Me.chatComp.getSessionInitState(Server));
        _mei = Join("Mei", 20);
        ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodeChatMain(Server));
        Driver.Run("wait win_chat/goOthers\nframes 30");
    }

    /// <summary>
    /// Indexes with no row give null and are filtered out, so the list ends up with the rows that
    /// exist now.
    /// </summary>
    static List<SceneObject> Rows() =>
        [.. Enumerable.Range(0, 99).Select(static at => UITree.Find($"msgGrid/[{at}]")).OfType<SceneObject>()];

    static bool Shows(string text) => Rows().Exists(row => UITree.TextOf(row).Contains(text));

    void Say(string text)
    {
        // The clock is moved on before each line because a sender who speaks again too soon is
        // refused.
        _mei.Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand("time +5s"));
        _mei.Send(
            new GC2GS_025_020_ReqSendMsg(Server, There.Server, new Common_Msg { msgType = EMsgType.TEXT, content = text }.makePackage()));
        Until(() => Me.chatComp.getMsgList(Server).Any(line => line.content!.Wording == text));
        Driver.Run("frames 3");
    }

    [Fact]
    public void Who_reads_further_up_is_moved_neither_by_older_lines_nor_by_a_new_one()
    {
        var count = Me.chatComp.getMsgList(Server).Count;
        Driver.Run("wheel 40 msgGrid");
        Until(() => Me.chatComp.getMsgList(Server).Count >= count + 10);
        Driver.Run("frames 60");
        // Text and screen position are both recorded: a row that moved, or one reused for another
        // line, would show up as a difference.
        var before = Rows().ConvertAll(static row => (UITree.TextOf(row), row.Rect.OnScreen()));

        Say("Something new");

        Assert.Equal(before, Rows().ConvertAll(static row => (UITree.TextOf(row), row.Rect.OnScreen())));
        // The newest line is at 0. Once "Something new" has pushed the others down by one, index
        // count is the oldest line held before scrolling, so the reader must still be at that
        // place.
        Assert.Contains(Rows(), row => UITree.TextOf(row).Contains(Me.chatComp.getMsgList(Server)[count].content!.getMiniViewContent()));
    }

    [Fact]
    public void A_hundred_lines_scroll_without_gaps_and_have_views_only_where_they_are_seen()
    {
        // The number of words runs from 0 to 18, which gives rows of different heights; equal ones
        // would hide mistakes in placing them.
        for (var line = 0; line < 100; line++)
            Say($"{line} {string.Concat(Enumerable.Repeat("word ", line % 19))}");

        for (var turn = 0; turn < 12; turn++)
        {
            var rows = Rows().ConvertAll(static row => row.Rect.OnScreen());
            var gaps = rows.Zip(rows.Skip(1), static (upper, lower) => upper.Y - lower.Top).ToList();
            // The narrowest gap may lie at most 1 below the widest and not under 0, so rows
            // neither overlap nor leave holes.
            Assert.InRange(gaps.Min(), Math.Max(0, gaps.Max() - 1), 20);
            // Over a hundred lines may have no more than 20 views between them, so views have to
            // be reused while scrolling.
            Assert.InRange(Rows()[0].Parent!.Transform.Children.Count(), rows.Count, 20);
            Driver.Run("wheel 9 msgGrid\nframes 20");
        }
    }

    [Fact]
    public void A_shield_takes_a_players_lines_away_until_it_is_lifted()
    {
        Say("Hear me");
        Assert.True(Shows("Hear me"));

        Me.playerInfoComp.reqShieldPlayer(_mei.There.Cid);
        Until(static () => !Shows("Hear me"));
        Me.playerInfoComp.reqRemoveShield(_mei.There.Cid);
        // Nothing is sent again here, so the shield must hide the line without losing it.
        Until(static () => Shows("Hear me"));
    }

    [Fact]
    public void Who_is_turned_out_of_an_alliance_finds_the_servers_channel_instead()
    {
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand("enlist 1"));
        Until(static () => Me.chatComp.getSessionInitState(EChatSessionType.ALLIANCE));
        Driver.Run("click win_chat/ALLIANCE\nframes 3");
        Assert.Equal(EChatChannelType.ALLIANCE, GGUIWndChat.instance.tabType);
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand("expel"));
        // No click follows the expulsion; the window has to change its tab by itself.
        Until(static () => GGUIWndChat.instance.tabType == EChatChannelType.SERVER);
    }

    [Fact]
    public void A_line_that_is_refused_comes_back_to_the_field()
    {
        // The answer to sending is spoilt, so the client cannot take the line as sent and must put
        // the text back.
        Realm.Obey(["garble", "RetSendMsg"]);
        Driver.Run("click ifInputField\ntype Hear me\nclick btnSend\nframes 60\nexpect ifInputField/text Hear me");
    }

    [Fact]
    public void The_field_takes_no_more_than_may_be_sent()
    {
        var text = new string('a', 101);
        Driver.Run($"click ifInputField\ntype {text}\nclick btnSend\nwait btnGraySend");
        // Of the 101 characters typed, the 100 that fit are expected in the chat.
        Until(() => Shows(text[1..]));
    }
}
