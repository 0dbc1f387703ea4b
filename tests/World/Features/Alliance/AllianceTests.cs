/*
 * Plays alliances through with two people in one realm: the player, who uses the client's
 * AllianceComponent, and a guest, Mei, who sends the protocol's messages and reads the answers
 * directly. Requests of the client take effect later, so a test waits with Until for the state it
 * needs before going on, while Ask gives the answer at once. Commands and the realm's clock skip
 * over hours and days.
 */
using System.Text;
using Client.Features.Alliance;
using Protocol;
using Realm.Core;
using Realm.Shared;
using Tables;

namespace Tests;

public sealed class AllianceTests : PlayerTest
{
    /// <summary>
    /// Values of errCode in the realm's answers; 0 stands for success.
    /// </summary>
    const int NotMember = 13601,
        MustWait = 13603,
        Full = 13605,
        NoRight = 13610,
        TooLittleDevotion = 13614,
        NoHeir = 13615,
        TextUnfit = 13622,
        WrongPassword = 13624,
        Devoted = 13630;
    /// <summary>
    /// Also searched for in the log and in the saved files, where it must not appear.
    /// </summary>
    const string Password = "sesame7";

    readonly Guest _mei;

    public AllianceTests()
    {
        Enter(level: 12);
        _mei = Join("Mei", 12);
    }

    static AllianceComponent Alliances => AllianceComponent.instance;
    /// <summary>
    /// Only to be read while the player is a member, as the null is waved through here.
    /// </summary>
    static AllianceInfo Mine => Alliances.GetAllianceInfo()!;

    static bool IsLit(long badge) => RefdataRedTipMgr.instance.getNodeByRefRedTipId(badge)!.needShow();

    /// <summary>Lin leads, and Mei is a member.</summary>
    void FoundTogether()
    {
        // With false the alliance doesn't take people in by itself, so Mei's request has to be
        // passed; tests where she founds one with true let the player join directly.
        Alliances.ReqCreateAlliance("Kites", "", "", "", Password, false, 1);
        Until(Alliances.isJoinAlliance);
        _mei.Ask<GS2GC_023_002_RetJoinAlliance>(new GC2GS_023_002_ReqJoinAlliance(Mine.AllianceId));
        // The request must have reached the leader's client before she passes it.
        Until(static () => IsLit(AllianceComponent.ApplicantsBadge));
        Alliances.ReqPassApply(_mei.There.Cid);
        // Makes sure that Mei knows of her membership before a test acts on it.
        _mei.Await<GS2GC_023_077_OnPushAllianceJoinMsg>();
    }

    void Command(string words)
    {
        _mei.Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand(words));
        // Gives the effects of the command time to reach the client.
        Wait(0.2);
    }

    GS2GC_023_021_RetAllRemindMsg Reminders() => _mei.Ask<GS2GC_023_021_RetAllRemindMsg>(new GC2GS_023_021_ReqAllRemindMsg());

    [Fact]
    public void The_realms_people_have_alliances_that_their_profiles_name()
    {
        var all = _mei.Ask<GS2GC_023_016_RetAllianceRankBaseList>(new GC2GS_023_016_ReqAllianceRankBaseList()).allianceRankBaseList;
        // Grouped by the alliance in their profile; key 0 holds the people without one.
        var people = Realm.People.Of(There.Server).ToLookup(static one => one.Profile().allianceId);

        Assert.Equal(24, all.Count);
        Assert.All(all, one => Assert.Equal(one.allianceMemberCount, people[one.allianceId].Count()));
        Assert.InRange(people[0].Count(), 15, 50);
        var crowded = all.MaxBy(static one => one.allianceMemberCount)!;
        Assert.Equal(Full, _mei.Ask<GS2GC_023_002_RetJoinAlliance>(new GC2GS_023_002_ReqJoinAlliance(crowded.allianceId)).errCode);
    }

    [Fact]
    public void People_spread_so_that_a_players_alliance_keeps_a_match()
    {
        Alliances.ReqCreateAlliance("Kites", "", "", "", Password, true, 1);
        Until(Alliances.isJoinAlliance);
        // Each pulse gives the realm's people a chance to join or change, so that the new alliance
        // fills up without a wait.
        for (var i = 0; i < 15; i++)
            Realm.Raise(new Pulse(0));

        var all = _mei.Ask<GS2GC_023_016_RetAllianceRankBaseList>(new GC2GS_023_016_ReqAllianceRankBaseList()).allianceRankBaseList;
        var own = all.Find(static one => one.allianceId == Mine.AllianceId)!.allianceMemberCount;
        Assert.InRange(own, 10, 12);
        // The first in the ranking may have as many members as the player's alliance or one fewer,
        // not more.
        Assert.InRange(all[0].allianceMemberCount, own - 1, own);
    }

    [Fact]
    public void Who_is_refused_reads_of_it()
    {
        Alliances.ReqCreateAlliance("Kites", "", "", "", Password, false, 1);
        Until(Alliances.isJoinAlliance);
        _mei.Ask<GS2GC_023_002_RetJoinAlliance>(new GC2GS_023_002_ReqJoinAlliance(Mine.AllianceId));
        Alliances.ReqRefuseApply(_mei.There.Cid);
        // The pattern wants exactly one word, the name of the alliance that refused.
        Until(() => _mei.There.Mails().Exists(static mail => mail.Words is ["Kites"]));
    }

    [Fact]
    public void A_member_sees_each_change_and_may_make_none()
    {
        // Runs the founding with the log recorded, as the password is sent in it.
        Assert.DoesNotContain(Logged(FoundTogether), static line => line.Contains(Password));
        var id = Mine.AllianceId;

        // The codes stand in the order of the requests below. Even the right password doesn't let
        // a member dissolve the alliance. The last request names another alliance, id - 1, and so
        // fails on membership instead of rights.
        Assert.Equal([NoRight, NoRight, NoRight, NoRight, NoRight, NoRight, NotMember],
        [
            _mei.Ask<GS2GC_023_014_RetKickMember>(new GC2GS_023_014_ReqKickMember(Me.cid)).errCode,
            _mei.Ask<GS2GC_023_015_RetAppointPosition>(new GC2GS_023_015_ReqAppointPosition(_mei.There.Cid, 2)).errCode,
            _mei.Ask<GS2GC_023_018_RetSetAllianceName>(new GC2GS_023_018_ReqSetAllianceName(id, "Mine")).errCode,
            _mei.Ask<GS2GC_023_013_RetAKeyIgnoreApply>(new GC2GS_023_013_ReqAKeyRefuseApply()).errCode,
            _mei.Ask<GS2GC_023_008_RetDissolveAlliance>(new GC2GS_023_008_ReqDissolveAlliance(id, Password)).errCode,
            _mei.Ask<GS2GC_023_022_RetSetNewAlliancePassword>(new GC2GS_023_022_ReqSetNewAlliancePassword(id, "abcd", 0)).errCode,
            _mei.Ask<GS2GC_023_035_RetSendMemberMsg>(new GC2GS_023_035_ReqSendMemberMsg(id - 1, "Hello")).errCode,
        ]);

        Alliances.ReqSetAllianceMsg("", "", "At dawn");
        Assert.Equal("At dawn", _mei.Await<GS2GC_023_050_OnUpdateAllianceInfo>().allianceInfo.allianceAnnounce);
        Alliances.ReqSendAllianceMsg(id, "Bring silk");
        Until(() => _mei.There.Mails().Exists(static mail => mail.Text == "Bring silk"));

        // Gives the leader what a new name costs. The change must then show in two places, the
        // alliance's leader and her entry among the members.
        Realm.Turns.Try("a plaque", () => There.Add([new(Realm.Tables.general!.chg_name_cost!, 1)]));
        Me.playerInfoComp.reqChgName("Linlin");
        Until(() => (Mine.AllianceLeader, Mine.GetMemberInfo(Me.cid)!.MemberName) == ("Linlin", "Linlin"));
    }

    [Fact]
    public void What_is_typed_for_all_to_read_is_plain_and_fits_its_place()
    {
        // The blanks around the name are to be cut off, as the next check shows.
        _mei.Ask<GS2GC_023_001_RetCreateAlliance>(new GC2GS_023_001_ReqCreateAlliance(" Kites ", "", 1, "", "", Password, true));
        var id = _mei.There.ToPerson().Alliance.Id;
        Assert.Equal("Kites", _mei.There.ToPerson().Alliance.Name);
        int Charter(string slogan, string notice) =>
            _mei.Ask<GS2GC_023_009_RetSetAllianceMsg>(new GC2GS_023_009_ReqSetAllianceMsg("", slogan, notice)).errCode;
        int Letter(string text) => _mei.Ask<GS2GC_023_035_RetSendMemberMsg>(new GC2GS_023_035_ReqSendMemberMsg(id, text)).errCode;

        // 60 characters fit and 61 don't. A line break is refused in a notice but allowed in a
        // letter, where other control characters and an empty text are refused.
        Assert.Equal([0, TextUnfit, TextUnfit], [Charter(new('宫', 60), ""), Charter(new('宫', 61), ""), Charter("", "Two\nlines")]);
        Assert.Equal([0, TextUnfit, TextUnfit], [Letter("Two\nlines"), Letter("A bell\a"), Letter("")]);
    }

    [Fact]
    public void Who_is_sent_away_pays_a_fifth_and_waits_and_is_told_until_they_have_read_it()
    {
        FoundTogether();
        Command("give CURRENCY 11 200");
        Alliances.ReqKickMember(_mei.There.Cid);
        var told = _mei.Await<GS2GC_023_065_OnRemindByKickedMsg>().byKickedMsg;

        // A fifth of the 200 is 40, which leaves 160.
        Assert.Equal(160, _mei.There.Has(ECurrency.ALLIANCE_DEVOTE));
        // A msgId of 0 means that there is no such reminder. This one comes again with every
        // request until its id is reported as read.
        Assert.Equal((told.msgId, 0), (Reminders().byKickedMsg.msgId, Reminders().passedMsg.msgId));
        _mei.Send(new GC2GS_023_023_ReqSetReadRemindMsg(told.msgId));
        Assert.Equal(0, Reminders().byKickedMsg.msgId);
        Assert.Equal(MustWait, _mei.Ask<GS2GC_023_003_RetRandomJoinAlliance>(new GC2GS_023_003_ReqRandomJoinAlliance()).errCode);
        // The same request that was refused succeeds once twelve hours have gone by.
        Command("time +12h");
        Assert.Equal(0, _mei.Ask<GS2GC_023_003_RetRandomJoinAlliance>(new GC2GS_023_003_ReqRandomJoinAlliance()).errCode);
    }

    [Fact]
    public void A_ranking_of_alliances_ends_for_those_who_were_members_then()
    {
        FoundTogether();
        var late = Join("Wen", 12);
        GS2GC_003_004_RetRankInfo Standing(Guest one) =>
            one.Ask<GS2GC_003_004_RetRankInfo>(new GC2GS_003_004_ReqRankInfo((int)ERankID.CROSS_GUILD));
        // Remembered before the ranking is settled, because Mei leaves and Wen joins an alliance
        // only afterwards; neither may change the result.
        var place = Standing(_mei).myRank;
        Command("settle CROSS_GUILD");

        _mei.Ask<GS2GC_023_010_RetQuitAlliance>(new GC2GS_023_010_ReqQuitAlliance());
        late.Ask<GS2GC_023_003_RetRandomJoinAlliance>(new GC2GS_023_003_ReqRandomJoinAlliance());

        Assert.Equal((place, "Kites"), (Standing(_mei).myRank, Standing(_mei).myGuildName));
        Assert.Equal((0, ""), (Standing(late).myRank, Standing(late).myGuildName));
    }

    [Fact]
    public void The_lead_goes_only_to_a_proven_deputy_and_for_the_password_which_is_kept_nowhere()
    {
        _mei.Ask<GS2GC_023_001_RetCreateAlliance>(new GC2GS_023_001_ReqCreateAlliance("Kites", "", 1, "", "", Password, true));
        Alliances.ReqJoinAlliance(_mei.There.ToPerson().Alliance.Id);
        Until(Alliances.isJoinAlliance);
        int Appoint() => _mei.Ask<GS2GC_023_015_RetAppointPosition>(new GC2GS_023_015_ReqAppointPosition(Me.cid, 2)).errCode;
        int Transfer(string password) =>
            _mei.Ask<GS2GC_023_007_RetTransferAlliance>(new GC2GS_023_007_ReqTransferAlliance(Me.cid, password)).errCode;

        // The tests below go through the conditions in turn: devotion first, then time in office,
        // then the password.
        Assert.Equal(TooLittleDevotion, Appoint());
        There.Add(ECurrency.ALLIANCE_DEVOTE, 300);
        // The tuple is evaluated from left to right, so she is a deputy when the transfer is tried
        // and fails only because she has just become one.
        Assert.Equal((0, NoHeir), (Appoint(), Transfer(Password)));
        Command("time +3d");
        // The wrong password must be tried first, since the right one gives the lead away.
        Assert.Equal((WrongPassword, 0), (Transfer("sesame8"), Transfer(Password)));
        // The new leader's client must also show that the time before another transfer has begun
        // to run.
        Until(static () => Alliances.getCurPosition()!.position_type == EPositionType.LEADER && !Mine.AllianceTransformCd.IsOver);
        // That she was made a deputy is no news any more.
        GS2GC_023_021_RetAllRemindMsg? told = null;
        WinMsg.RegisterMsg(WinMsgType.ON_ALLIANCE_BASE_MSG_RET, arguments => told = (GS2GC_023_021_RetAllRemindMsg)arguments[0]!);
        Alliances.ReqGetAllianceMessage();
        Until(() => told != null);
        Assert.True(told is { positionUpdateMsg.msgId: 0, transferMsg.msgId: > 0 });
        foreach (var file in Directory.GetFiles(Folder, "*", SearchOption.AllDirectories)
            .Where(static file => file.Contains("realm.db") && !file.EndsWith("-shm")))
        {
            // The realm still has the file open, hence the shared access. Latin1 turns every byte
            // into one character, so the password would be found in binary data too.
            using var text = new StreamReader(File.Open(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite), Encoding.Latin1);
            Assert.DoesNotContain(Password, text.ReadToEnd());
        }
    }

    [Fact]
    public void A_dissolution_releases_every_member()
    {
        FoundTogether();
        var id = Mine.AllianceId;
        Alliances.ReqDissolveAlliance(id, Password);

        Assert.Equal("Kites", _mei.Await<GS2GC_023_066_OnRemindDissolvedMsg>().DissolveMsg.allianceName);
        // Twelve hours in milliseconds, with a second's leeway for the time the message takes.
        Assert.Equal(12 * 3_600_000, _mei.Await<GS2GC_023_059_OnRemoveAlliance>().leftJoinTimeMs, 1000.0);
        Until(static () => !Alliances.isJoinAlliance() && Alliances.getLeftJoinTime() > 0);
        // An alliance that no longer exists is answered with an id of 0.
        Assert.Equal(0, _mei.Ask<GS2GC_023_004_RetFindAlliance>(new GC2GS_023_004_ReqFindAlliance(id, 0)).allianceInfo.allianceId);
    }

    [Fact]
    public void A_leader_who_stays_away_is_replaced()
    {
        _mei.Ask<GS2GC_023_001_RetCreateAlliance>(new GC2GS_023_001_ReqCreateAlliance("Kites", "", 1, "", "", Password, true));
        var id = _mei.There.ToPerson().Alliance.Id;
        _mei.Ask<GS2GC_002_001_RetPlayerInfo>(new GC2GS_002_001_ReqPlayerInfo());
        _mei.logout();
        Alliances.ReqJoinAlliance(id);
        Until(Alliances.isJoinAlliance);
        // Her absence counts only once the realm has noticed that she is gone.
        Until(() => !_mei.There.IsOnline);
        Realm.Clock.MoveOn(6 * 86_400_000);
        // Gives the realm time to act, so that the next check means something: after 6 days the
        // leader stays, after 9 in all she is replaced.
        Wait(0.2);
        Assert.Equal("Mei", Mine.AllianceLeader);
        Realm.Clock.MoveOn(3 * 86_400_000);
        Until(static () => Mine.AllianceLeader != "Mei");
    }

    [Fact]
    public void The_flame_pays_on_the_days_levy_once_and_the_week_puts_it_out()
    {
        FoundTogether();
        int Devote() =>
            _mei.Ask<GS2GC_023_026_RetDevoteOblation>(new GC2GS_023_026_ReqDevoteOblation(EAllianceOblationItemType.MASK)).errCode;
        // The second offering on the same day is refused.
        Assert.Equal((0, Devoted), (Devote(), Devote()));
        Command("give BAG_ITEM 7001 5");
        _mei.Ask<GS2GC_006_006_RetBagItemAlliance>(new GC2GS_006_006_ReqBagItemAlliance(Mine.AllianceId, 7001, 5));
        Assert.Equal((1, 550), (Reminders().flameMsg.flameLevel, _mei.There.Has(ECurrency.ALLIANCE_DEVOTE)));

        Assert.False(IsLit(10085));
        // The badge depends on a levy being on record, so it is dark before this line.
        There.Record(ERecordValueType.LEVY_GOLD_V, 12_345);
        Until(static () => IsLit(10085));
        var gold = There.Has(ECurrency.GOLD);
        // Asked for twice on purpose: the gold must grow by 308 once, and the badge goes out.
        Alliances.ReqDrawFeteReward();
        Alliances.ReqDrawFeteReward();
        Wait(0.2);
        Assert.Equal((gold + 308, false), (There.Has(ECurrency.GOLD), IsLit(10085)));

        There.Record(ERecordValueType.ARENA_FIGHT, 30);
        Until(static () => IsLit(10014));
        Assert.Equal(
            (2, 10),
            (Alliances.GetBlessInfo(EAllianceBlessType.SPACE)!.allianceTaskLevel, Alliances.GetBlessCount(EAllianceBlessType.SPACE)));
        // The same again for the reward box, which gives its 50 once.
        Alliances.ReqDrawReward(1);
        Alliances.ReqDrawReward(1);
        Wait(0.2);
        Assert.Equal((50, false), (There.Has(ECurrency.ALLIANCE_DEVOTE), IsLit(10014)));

        Command("time +7d");
        // A week later heat, activity and drawn boxes are back at 0, while the level reached is
        // kept as last week's.
        Assert.Equal((0, 1, 0, 0), (Mine.CurHot, Reminders().lastWeekFlameMsg.flameLevel, Mine.CurActiveValue, Alliances.DrawnBoxes.Count));
    }

    [Fact]
    public void Reminders_come_one_after_another_and_once()
    {
        // Joins one of the alliances the realm's own people have, whose ids start from the
        // server's number times 1000.
        Alliances.ReqJoinAlliance(There.Server * 1000L + 1);
        Until(Alliances.isJoinAlliance);
        There.Add(ECurrency.ALLIANCE_DEVOTE, 100);
        // Both events, the joining and the rise to ELITE, have to be there before the queue opens,
        // or there would be nothing to put in order.
        Until(static () => Alliances.getCurPosition()!.position_type == EPositionType.ELITE);

        new GQueueAllianceMain().Open();
        // The promotion must stay away while the window about joining is open, and come after the
        // click that closes it. Going to the tasks and back must then bring neither again.
        Driver.Run("""
            wait win_alliance_join_success
            gone win_alliance_member_position_up
            frames 30
            click 20 20
            wait win_alliance_member_position_up
            frames 30
            click 20 20
            gone win_alliance_member_position_up
            click win_alliance_main/TASK
            click win_alliance_task/btnReturn
            wait win_alliance_main
            """);
        Wait(1);
        Assert.IsType<GQueueAllianceMain>(ZRGUIQueueMgr.instance._lastNode);
    }

    /// <summary>
    /// A bar holds 10,000. A full multiple shows a full last bar rather than an empty one more, so
    /// 10,000 is one bar and 10,001 two with 1 in the last; 0 has no bar at all.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0), InlineData(10_000, 1, 10_000), InlineData(10_001, 2, 1), InlineData(25_000, 3, 5000)]
    public void An_expeditions_strength_is_split_into_bars(long strength, long bars, long fill)
    {
        var team = new AllianceTargetTeamInfo(new AllianceMarkTeamInfo(new() { teamRemainBloodPer = strength }));
        Assert.Equal((bars, fill), (team.RemainHpCount, team.Hp));
    }
}
