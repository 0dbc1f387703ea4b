/*
 * Chat is tested from both ends: Me is the client's own player, while guests made by Join send raw
 * requests to the same realm. Say and Write return the realm's error code, 0 meaning accepted, and
 * so reach cases that the client's windows do not offer. Some tests skip the realm and feed lines
 * straight into a session or private-talk component to check order, duplicates and storage.
 * EnterChat must have finished before server lines are compared, and Leave followed by Enter shows
 * what outlives a login.
 */
using Client.Features.Chat;
using Protocol;
using Realm.Shared;

namespace Tests;

public sealed class ChatTests : PlayerTest
{
    const EChatSessionType Server = EChatSessionType.US_SINGLE;

    static PlayerChatComponent Chat => Me.chatComp;
    static IReadOnlyList<ChatMsgInfo> Lines => Chat.getMsgList(Server);

    void EnterChat()
    {
        Enter(level: 20);
        Until(() => Chat.getSessionInitState(Server));
    }

    /// <summary>
    /// The client's player is dropped after the logout, so a later Enter builds it anew and nothing
    /// is left over in memory to make a test pass.
    /// </summary>
    void Leave()
    {
        ZRGSClientListener.instance!.logout();
        ZRPlayer.resetZRPlayer();
        Wait(1);
    }

    static int Say(Guest guest, Common_Msg line) =>
        guest.Ask<GS2GC_025_020_RetSendMsg>(new GC2GS_025_020_ReqSendMsg(Server, guest.There.Server, line.makePackage())).errCode;

    static int Write(Guest guest, long cid, string text) =>
        guest.Ask<GS2GC_036_001_RetSendMsg>(new GC2GS_036_001_ReqSendMsg(cid, new() { msgType = (int)EMsgType.TEXT, content = text }))
            .errCode;

    static Common_Msg Text(string text) => new() { msgType = EMsgType.TEXT, content = text };

    [Fact]
    public void The_realm_names_the_sender_and_refuses_what_no_window_sends()
    {
        EnterChat();
        // Counts the client's own event for a hero's growth; it must stay at 0, as other people's
        // shared heroes are no gain of this player.
        var rises = 0;
        WinMsg.RegisterMsg(WinMsgType.ON_HERO_ATTR_ADD, _ => rises++);
        var mei = Join("Mei", 20);
        Assert.Equal(9050, Say(Join("Bao", 1), Text("Too young")));
        // These 51 characters are too many, though a hundred narrow ones can be sent. That fits
        // wide characters counting double: 50 × 2 + 1 = 101.
        Assert.Equal(12801, Say(mei, Text(new string('宫', 50) + "!")));
        Assert.Equal(9005, Say(mei, Text("Two\nlines")));
        Assert.Equal(9005, Say(mei, new() { msgType = EMsgType.HUNTING_BOX }));
        var consort = ChatBytes.Of(new Common_MsgShareConsort { consortId = 208 });
        Assert.Equal(9022, Say(mei, new() { msgType = EMsgType.SHARE_CONSORT, gameContent = consort }));

        // The flag, the sender's name and the markup are all false. The line itself is accepted,
        // but repeating it at once gives 12802.
        var forged = Text("</color>#1_ok");
        forged.msgFlag = EMsgFlag.ALLIANCE;
        forged.gameUser = ChatBytes.Of(new Common_ChatUserInfo { cname = "Emperor" });
        Assert.Equal([0, 12802], [Say(mei, forged), Say(mei, forged)]);
        var hero = mei.Ask<GS2GC_007_001_RetHeroList>(new GC2GS_007_001_ReqHeroList()).heroes[0];
        // The claimed level of 999 must not survive: readers are to see the hero's level as the
        // realm knows it.
        Say(
            mei,
            new()
            {
                msgType = EMsgType.SHARE_HERO,
                gameContent = ChatBytes.Of(new Common_MsgShareHero { heroId = hero.heroId, level = 999 }),
            });

        // Lines are picked by the name Mei, so this would time out if the realm had passed on the
        // name Emperor. The list runs from newest to oldest, hence the shared hero at 0 and the
        // text at 1.
        Until(() => Hers().Count == 2);
        var hers = Hers();
        Assert.Equal(hero.level, Assert.IsType<ShareChatContent>(hers[0].content).heroData!.level);
        Assert.Equal(TextMarks.Escape("</color>#1_ok"), Assert.IsType<TextChatContent>(hers[1].content).getMiniViewContent());
        Assert.True(hers[0].msgTime > hers[1].msgTime);
        Assert.Equal(0, rises);

        static List<ChatMsgInfo> Hers() => [.. Lines.Where(static line => line.playerInfo.name == "Mei")];
    }

    [Fact]
    public void History_comes_in_pages_and_a_broken_connection_loses_nothing()
    {
        EnterChat();
        var count = Lines.Count;
        Chat.reqMsgHistroyList(Server, 10);
        Until(() => Lines.Count >= count + 10);

        Realm.Cut();
        Until(() => !Chat.getSessionInitState(Server));
        // Without a session the request gives null, and the failed attempt must not start the
        // pause between messages either.
        Assert.False(Chat.reqSendNormalMsg(Server, "Anybody?") != null || Chat.isSendMsgInCd(out _));
        Driver.Run("expect center_tips \"#1_share_failed\"");
        // Spoken while the client is cut off, this line can reach it after the reconnection alone.
        // Single then rules out both a loss and a second copy.
        Say(Join("Mei", 20), Text("Meanwhile"));
        Until(() => Chat.getSessionInitState(Server));
        Assert.Single(Lines, static line => line.content is TextChatContent { content: "Meanwhile" });
    }

    [Fact]
    public void A_line_that_overtakes_the_history_is_not_lost()
    {
        EnterChat();
        var session = new ChatSessionSubComponent(Chat, EChatSessionType.US_SINGLE);
        session.setSessionId(7);
        // The new line comes before any history, as when a push arrives ahead of the answer to the
        // history request. It must be kept and stand in front of the older line.
        session.addNewMsg(Line(20));
        session.addHistroyMsgList([Line(10)]);
        Assert.Equal([20, 10], session.msgList.Select(static line => line.msgTime));

        static ChatMsgInfo Line(int time) =>
            new(new(1, 7, 1, EMsgFlag.NORMAL, EMsgType.TEXT, "a", time, [], []), EChatChannelType.ALL_SERVER);
    }

    [Fact]
    public void Only_a_true_duplicate_is_dropped_and_only_lines_with_content_become_rows()
    {
        EnterChat();
        var session = new ChatSessionSubComponent(Chat, EChatSessionType.US_MULTI);
        session.setSessionId(7);
        // An empty history is handed over first, so the lines below are not ones that overtake it.
        session.addHistroyMsgList([]);
        bool Add(int time, string text, EMsgType type = EMsgType.TEXT) =>
            session.addNewMsg(new(new(1, 7, 1, EMsgFlag.NORMAL, type, text, time, [], []), EChatChannelType.ALL_SERVER));

        // The same second with another text is a new line; the same second with the same text is
        // dropped. The empty voice line is stored, although it gets no row.
        Assert.Equal(
            [true, true, false, true, true],
            [Add(10, "a"), Add(10, "b"), Add(10, "a"), Add(200, "", EMsgType.VOICE), Add(311, "c")]);
        // A row without a message shows a time. One opens the list at 10, and the next comes
        // before "c", because 311 - 10 = 301 exceeds 300. Had the rowless voice line at 200
        // counted, the gap would be 111 and no time would appear.
        Assert.Equal(
            ["10", "a", "b", "311", "c"],
            ChatItemData.Of(session.msgList, 300).Select(static row => row.msgInfo?.content!.getMiniViewContent() ?? $"{row.msgTime}"));
    }

    [Fact]
    public void Only_the_latest_partners_are_kept_and_an_old_line_moves_nobody()
    {
        EnterChat();
        var most = GRefdataCoreMgr.instance.general!.chat_private_max_player_count;
        var talks = Load();
        for (var cid = 1; cid <= most; cid++)
            Receive(cid, cid * 10);
        // Time 5 is older than partner 1's line at 10. Sorting by arrival would wrongly bring
        // partner 1 to the front.
        Receive(1, 5);
        Assert.Equal(Enumerable.Range(1, most).Reverse(), Partners());

        Receive(most + 1, most * 10 + 10);
        Assert.Equal(Enumerable.Range(2, most).Reverse(), Partners());
        // A fresh component reads what the previous one stored, so the dropped partner must be
        // gone from storage too. Partners and Receive use the variable and from here on work with
        // the new component.
        talks = Load();
        Assert.Equal(Enumerable.Range(2, most).Reverse(), Partners());
        Receive(1, 9999);
        // Partner 1's earlier lines went when the partner was dropped; if they had been kept, more
        // than this one would be found.
        Assert.Single(talks.openPrivateChat(1));

        IEnumerable<int> Partners() => talks.getChatTargetList().Select(static partner => (int)partner.cid);
        void Receive(long cid, int time) =>
            talks.reciveNewMsg(new((int)EMsgType.TEXT, "Tea?", time, new() { cid = cid }, new() { cid = Me.cid }, []));

        static ChatPrivateSubComponent Load()
        {
            var loaded = new ChatPrivateSubComponent();
            loaded.init();
            return loaded;
        }
    }

    [Fact]
    public void A_private_line_waits_for_the_absent_and_stays_on_their_device()
    {
        EnterChat();
        // The id is kept because Me is reset by Leave, and Mei writes while nobody is logged in.
        var lin = Me.cid;
        var mei = Join("Mei", 20);
        Assert.Equal(12803, Write(mei, 5, "Hello?"));
        Leave();
        Assert.Equal(0, Write(mei, lin, "Come to tea"));

        Enter();
        Until(() => Chat.HasUnread);
        // Opening the talk marks it as read. That state and the line itself must still be there
        // after the next login.
        Chat.openPrivateChat(Chat.getMsgPlayerInfoList().Single());
        Leave();

        Enter();
        var partner = Chat.getMsgPlayerInfoList().Single();
        Assert.Equal(("Mei", false), (partner.name, partner.unread));
        Assert.Equal("Come to tea", Chat.openPrivateChat(partner).Single().content!.getMiniViewContent());

        Realm.Turns.Try("a plaque", () => mei.There.Add([new(Realm.Tables.general!.chg_name_cost!, 1)]));
        mei.Ask<GS2GC_004_005_RetChgName>(new GC2GS_004_005_ReqChgName("Meilin"));
        Wait(2);
        Write(mei, lin, "I have a new name");
        Until(() => Chat.openPrivateChat(partner).Count == 2);
        // The first line was written under the old name and must show the new one as well, so the
        // name follows the partner and not the line.
        Assert.All(Chat.openPrivateChat(partner), static line => Assert.Equal("Meilin", line.playerInfo.name));

        There.SetParam(EPlayerParam.SETTING_FLAGS, 1 << (int)ESettingFlags.FORBID_STRANGER_CHAT);
        Wait(2);
        // Mei still counts as a stranger although two of her lines have been received and read.
        Assert.Equal(12805, Write(mei, lin, "Why not?"));
    }

    [Fact]
    public void A_letter_of_the_realms_people_is_read_in_whatever_language_is_chosen_later()
    {
        EnterChat();
        // Long enough for somebody to greet a new player.
        Wait(200);
        Until(() => Chat.HasUnread);
        Assert.False(Foreign.IsForeign(Letter(), EZRLanguage.EN_US, []));
        Leave();

        // The language changes between two logins, and the letter already received must then read
        // in the new one. Letter puts the writer's name in front, so the name is checked along
        // with the text.
        GameSetting.instance.setCurrentLanguage(EZRLanguage.ZH_CN);
        Enter();
        Assert.False(Foreign.IsForeign(Letter(), EZRLanguage.ZH_CN, []));

        static string Letter()
        {
            var writer = Chat.getMsgPlayerInfoList()[0];
            return $"{writer.name}: {Chat.openPrivateChat(writer)[0].content!.getMiniViewContent()}";
        }
    }
}
