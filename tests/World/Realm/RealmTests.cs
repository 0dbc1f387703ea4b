/*
 * Plays a client against a realm and checks what it answers from login on: requests, chat,
 * commands, published tables, names and passwords. LogIn brings a player in, Ask sends a request
 * and returns its answer, and Heard and Pushes hold what has arrived from the realm. Restart
 * closes and reopens the same folder, so a test that uses it sees what was really saved, and has
 * to log in again before it asks anything.
 */
using Client.App;
using Client.Net;
using Engine;
using Protocol;
using Realm.Core;

namespace Tests;

public sealed class RealmTests : RuleTest
{
    [Fact]
    public void Everything_that_is_asked_at_login_is_answered()
    {
        LogIn();
        _IKVProtocolStructure[] others =
        [
            new GC2GS_004_016_ReqAccuntBindInfo(), new GC2GS_007_001_ReqHeroList(), new GC2GS_011_001_ReqQueryClientData(5),
            new GC2GS_012_001_ReqCurBattleInfo(), new GC2GS_013_001_ReqTainList(), new GC2GS_016_001_ReqPlayerCDList(),
            new GC2GS_019_001_ReqPlayerLazyCDList(), new GC2GS_021_014_ReqSeasonInfo(), new GC2GS_022_047_ReqUnreadCount(),
            new GC2GS_026_001_ReqWorldBossTime(), new GC2GS_027_001_ReqMonthCardList(), new GC2GS_028_001_ReqInviteInfo(),
            new GC2GS_032_001_ReqRushRankActivityInfo(), new GC2GS_033_001_ReqGifPackActivityInfo(), new GC2GS_037_001_ReqShieldList(),
            new GC2GS_039_001_ReqCommonActivityList(), new GC2GS_040_001_ReqAffairInfo(), new GC2GS_041_001_ReqFriendList(),
            new GC2GS_041_002_ReqFriendAppList(), new GC2GS_043_001_ReqBlackList(), new GC2GS_044_001_ReqShopItemList(1),
            new GC2GS_045_001_ReqRechargeRecordList(), new GC2GS_047_001_ReqWineList(), new GC2GS_049_001_ReqVisitInfo(),
        ];
        var messages = new Registry();
        Protocol.Registration.Register(messages);
        // No client sends these.
        byte[] unused = [18, 19, 20, 21, 22, 23, 37, 48];
        // The numbers 1 to 50 less the eight unused leave 42. Those for which the registry has no
        // message come back as null, and OfType drops them.
        var initial = Enumerable.Range(1, 50).Where(sub => !unused.Contains((byte)sub))
            .Select(sub => MessageGroup.NewMessage(messages, Route.GC2GS, 2, (byte)sub)).OfType<_IKVProtocolStructure>().ToList();
        // Guards the loop below: if messages went missing from the registry, it would ask less and
        // still pass.
        Assert.Equal(38, initial.Count);
        foreach (var request in initial.Concat(others))
            Ask<_IKVProtocolStructure>(request);
        // This is the realm's reply to a message that it has no rule for, so one of them means
        // that a request above went unanswered.
        Assert.Empty(Heard.OfType<GS2GC_003_055_OnNotityProtoClosed>());
        Assert.Equal(3, Heard.OfType<GS2GC_007_001_RetHeroList>().Single().heroes.Count(static hero => hero.power > 0));
    }

    [Fact]
    public void The_code_for_the_chat_server_admits_only_once()
    {
        LogIn();
        var info = Ask<GS2GC_002_026_RetChatConnectInfo>(new GC2GS_002_026_ReqChatConnectInfo());
        // Both hold the same code, so the order of their logins decides who is let in. The friend
        // must be through before the thief tries.
        var friend = new Chatter(info);
        var thief = new Chatter(info);
        friend.login();
        Until(() => friend.getClientStat == ClientStat.LOGIN);
        thief.login();
        Until(() => thief.IsRefused);
        friend.logout();
    }

    [Fact]
    public void People_have_a_name_in_each_language()
    {
        // The first reading is the English name, the second the Chinese. Uniqueness is asked of
        // the Chinese one alone.
        var people = Realm.People.Of(1001).Select(one => Realm.Readings(one.Name).ToArray()).ToList();
        Assert.All(people, static names => Assert.Matches("^[A-Z][a-z]+ [A-Z][a-z]+$", names[0]));
        Assert.All(people, static names => Assert.Matches("^[\u4e00-\u9fa5]{2,4}$", names[1]));
        Assert.Equal(people.Count, people.DistinctBy(static names => names[1]).Count());
    }

    [Fact]
    public void A_command_that_can_do_nothing_says_why()
    {
        LogIn();
        // The lines fail for different reasons, such as an unknown id, a number out of range, a
        // wrong form or a player who isn't there. A part of the message is enough, but the
        // exception has to be an ArgumentException itself, as Assert.Throws accepts no derived
        // type.
        foreach (var (line, reason) in new[]
        {
            ("give HERO 99999 1", "there is no HERO 99999"), ("param LEVEL -5", "there is no LEVEL -5"),
            ("function NOSUCH 1", "NOSUCH"), ("function VIP 1", "nothing closes"), ("function VIP_GIFT 9", "there is no VIP_GIFT 9"),
            ("ban -5", "-1 is for good"), ("delay soon", "delay MS"), ("for 99 holds", "nobody has the number 99"),
        })
            Assert.Contains(reason, Assert.Throws<ArgumentException>(() => Realm.Obey(line.Split(' '))).Message);
    }

    [Fact]
    public void A_published_price_for_what_is_no_longer_sold_is_left_out()
    {
        var file = Path.Combine(Folder, "item_store_item.tsv");
        SafeFile.Write(file, "id\tcost_item\n1\tCURRENCY-1:5");
        Realm.Obey(["publish", "table", file]);
        Assert.Single(Offered());
        // Goes round the publish command and straight into the published file, as if the item had
        // left the tables after its price was published. The command has to run first, since it
        // makes the file.
        SafeFile.Write(
            Directory.GetFiles(Path.Combine(Folder, "published", "hot_refdata"), "*.txt").Single(),
            "id\tcost_item\n987654\tCURRENCY-1:5");
        Restart();
        Assert.Empty(Offered());
        // The price must not bring a new item into the tables either.
        Assert.Null(Realm.Tables.itemStoreItemRefCore.getRef(987654));

        List<Common_RefPatchTable> Offered()
        {
            // Needed at each call, because the player of before is gone after a Restart.
            LogIn();
            return Ask<GS2GC_003_036_RetPatchTableList>(new GC2GS_003_036_ReqPatchTableList()).tableList;
        }
    }

    [Fact]
    public void A_request_without_a_rule_is_refused()
    {
        LogIn();
        // An answer that has room for an error code carries the refusal itself.
        Assert.Equal(9001, Ask<GS2GC_009_002_RetLevyAll>(new GC2GS_009_002_ReqLevyAll()).errCode);
        // A message that normally goes from the realm to the client has no answer of its own. It
        // is refused by a push that names its two numbers, 3 and 53.
        ZRGSClientListener.sendMsgByLog(new GS2GC_003_053_onCloseAccount());
        Assert.Equal("{mainId:3, subId:53, }", $"{Pushes<GS2GC_003_055_OnNotityProtoClosed>().Single()}");
    }

    [Fact]
    public void The_world_survives_a_restart_and_names_are_taken_once()
    {
        LogIn();
        Assert.Equal(0, Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar("Lin Yue", 3, "", 5)).errCode);
        Restart();
        LogIn();
        var info = Ask<GS2GC_002_001_RetPlayerInfo>(new GC2GS_002_001_ReqPlayerInfo());
        Assert.Equal("Lin Yue", info.cname);
        Assert.Contains(info.playerParams, static param => param is { paramIndex: (int)EPlayerParam.PLAYER_CHAR_ID, value: 3 });

        LogIn("Wei");
        Assert.NotEqual(info.cid, Ask<GS2GC_002_001_RetPlayerInfo>(new GC2GS_002_001_ReqPlayerInfo()).cid);
        // The variants differ in case, in a no-break space and in an invisible zero-width space
        // before the blank. To a reader they all look like the name that is taken, so Wei gets
        // 9020 for each.
        Assert.All(["Lin Yue", "lin yue", "Lin\u00a0Yue", "Lin\u200b Yue"], name => Assert.Equal(
            9020, Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar(name, 3, "", 5)).errCode));
    }

    [Fact]
    public void Only_the_right_password_and_a_fresh_code_let_in()
    {
        var admission = Admit();
        var stranger = new LoginClient(Realm.LoginPort, "Lin", "guess");
        stranger.login();
        Until(() => stranger.Events.Count > 0);
        Assert.Equal(["login fail"], stranger.Events);

        // The address and account stay those of the first admission; the code alone changes
        // between the attempts.
        void Enter(string code) => ZRGSClientListener.login(admission.gateServerIp, admission.gateServerPort, admission.accountId, code);
        Enter(admission.checkCode);
        Until(() => ZRGSClientListener.ReloginKey != null);
        Wait(1);
        // The same code again, after it has let somebody in, must fail. Waiting for the tip before
        // the next attempt keeps the two refusals apart.
        Enter(admission.checkCode);
        Until(() => Player.Seen.Count > 0);
        // A fresh code that has one character too many, so it is wrong without having been used.
        Enter(Admit().checkCode + "0");
        Until(() => Player.Seen.Count > 1);
        Assert.Equal(["#0_relogin_fail_tip", "#0_relogin_fail_tip"], Player.Seen);
        // The write-ahead log is searched too, since SQLite may keep recent writes there before
        // they reach the database file.
        Assert.DoesNotContain(
            "secret",
            File.ReadAllText(Path.Combine(Folder, "realm.db")) + File.ReadAllText(Path.Combine(Folder, "realm.db-wal")));
    }
}
