/*
 * Runs the client's arena and wine components against a live realm and checks what they show,
 * store or call back. Enter signs the client in, while Join opens a second session that sends raw
 * messages. Replies arrive only while time passes, so a test waits with Until for a known state,
 * or with Wait for a short fixed span when nothing may happen. The components are shared
 * instances, which is why each test enters before it uses them.
 */
using Client.Features.Arena;
using Protocol;

namespace Tests.Features.Arena;

public sealed class ArenaTests : PlayerTest
{
    static PlayerArenaComponent Arena => PlayerArenaComponent.instance;
    static bool IsMasked => GGUIAddSceneReconnecting.instance.isEntered;

    /// <summary>
    /// Awaits no reply but lets 0.2 pass, so the changes that the command pushes can reach the
    /// components before the next check.
    /// </summary>
    void Order(string words)
    {
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand(words));
        Wait(0.2);
    }

    [Fact]
    public void The_mask_goes_with_a_refusal_and_with_the_session_and_never_comes_without_a_request()
    {
        Enter(level: 14);
        var failures = 0;
        // A null list raises no mask, whereas the empty list and the chase below do go out as
        // requests.
        Arena.reqBeginArenaFight(null, onFailed: () => failures++);
        Assert.False(IsMasked);
        Arena.reqBeginArenaFight([], onFailed: () => failures++);
        Arena.reqBeginChaseFight(1, []);
        Assert.True(IsMasked);
        // The two failures are those of the null and the empty list; the chase passes no callback,
        // yet its refusal must release the mask too.
        Until(() => failures == 2 && !IsMasked);
        Wait(0.2);
        Arena.reqBeginArenaFight([]);
        // Discarding must lift the mask at once, without waiting for the reply still on its way.
        Arena.discard();
        Assert.False(IsMasked);
    }

    [Theory]
    [InlineData(9, 0)]
    [InlineData(10, 3)]
    public void Free_fights_are_told_of_once_four_heroes_may_enter_the_ring(int level, int told)
    {
        // Another session prepares the squad and leaves before the client enters. Awaiting the
        // reply makes sure that the command was carried out before the logout.
        var before = Join("Lin", 14);
        before.Send(new GC2GS_004_002_ReqGmCommand($"squad {level}"));
        before.Await<GS2GC_004_002_RetGmCommand>();
        before.logout();

        Enter();

        // The badge is read only once the client knows that the season is running.
        Until(static () => PlayerArenaSeasonComponent.instance.seasonState == EArenaSeasonState.COMPETITION);
        Assert.Equal(told, RefdataRedTipMgr.instance.getNodeByRefRedTipId(10020)!.selfCount);
    }

    [Fact]
    public void A_search_is_answered_only_by_its_own_reply()
    {
        Enter(level: 14);
        var people = Realm.People.Of(There.Server).Where(static one => one.Level >= 14).ToList();
        var found = new List<long>();
        // The sign tells which callback spoke: the first two would add a negative id, a failure of
        // the third would add 0, and only its success adds the plain id.
        Arena.reqChaseTargetInfo(people[0].Cid, one => found.Add(-one.cid));
        Arena.reqChaseTargetInfo(77, one => found.Add(-one.cid));
        Arena.reqChaseTargetInfo(people[1].Cid, one => found.Add(one.cid), () => found.Add(0));
        Until(() => found.Count > 0);
        Assert.Equal([people[1].Cid], found);
    }

    [Fact]
    public void A_player_who_is_chased_by_another_gets_a_record_and_a_foe()
    {
        Enter(level: 14);
        var mei = Join(level: 14);
        Order("squad 10");
        // Level 60 against level 10 lets the attacker beat all four defenders, hence the 4 in the
        // record below.
        mei.Send(new GC2GS_004_002_ReqGmCommand("squad 60"));
        mei.Send(new GC2GS_004_002_ReqGmCommand("give BAG_ITEM 6003 1"));
        mei.Send(new GC2GS_021_005_ReqBeginChaseFight(
            Me.cid,
            [.. Realm.Tables.heroRefCore.makeNewAllRefList().Take(4).Select(static row => row.id)]));
        Until(static () => Me.playerInfo[EPlayerParam.ARENA_NEW_DEFENCE_COUNT] == 1);
        Wait(0.2);
        // Unforced calls have added nothing when they return, although the counter has already
        // told of the attack.
        Assert.Empty(Told(forceRequest: false));
        var told = Told(forceRequest: true);
        Until(() => told.Count == 2);
        Assert.Equal(["Mei 4", $"{mei.There.Cid}"], told);

        // Returns the very list that the callbacks fill later, so a forced call must be followed
        // by a wait until both entries are in.
        static List<string> Told(bool forceRequest)
        {
            List<string> told = [];
            Arena.reqDefenceList(list => told.AddRange(list.Select(static one => $"{one.name} {one.killNum}")), forceRequest);
            Arena.reqFoeList(list => told.AddRange(list.Select(static one => $"{one.cid}")), forceRequest);
            return told;
        }
    }

    [Fact]
    public void A_series_is_kept_whatever_its_defender_is_called()
    {
        Enter(level: 14);
        // The name holds a comma, a bar and a percent sequence, which a text format could mistake
        // for its own marks, and the id is 2 to the power of 32, too large for an int.
        var series = new ArenaMultiBattleResult(
            new(4294967296, "a,b|c%2C", 3, 7),
            [new() { fightNo = 1 }, new() { fightNo = 2, isWin = true }]);
        Arena.multiBattleResultSaver.setUnreadMultiBattleResult(series);
        AccountSettingMgr.instance.init();

        var read = Arena.multiBattleResultSaver.getUnreadMultiBattleResult()!;

        Assert.Equal(series.defender, read.defender);
        Assert.Equal([(1, false), (2, true)], read.resultList.Select(static one => (one.fightNo, one.isWin)));
        // Reading the series also uses it up.
        Assert.False(Arena.multiBattleResultSaver.hasUnreadMultiBattleResult());
        // A fifth field is ignored, but with fewer than four the text yields null.
        Assert.Equal("1002,Blue,3,7", FigherInfo.readPackage("1002,Blue,3,7,9")!.makePackage());
        Assert.Null(FigherInfo.readPackage("1002,Blue,3"));
    }

    [Fact]
    public void Only_the_best_grade_of_the_season_is_announced_and_the_badge_counts_what_is_not_taken()
    {
        Enter(level: 14);
        var season = PlayerArenaSeasonComponent.instance;
        var settings = AccountSettingMgr.instance.accountSetting;
        // Scores below zero still give grade 1, and the second grade starts at exactly 60.
        Assert.Equal([1, 1, 2, 2, 8], new long[] { -5, 59, 60, 149, 99_999 }.Select(season.calculateGradeId));
        Order("param ARENA_SCORE 150");
        Assert.True(settings.settingData.arenaSeasonRankChange);
        // Clears the mark by hand, so that the return to 150 further down can show that a grade
        // reached before is not announced again.
        settings.setArenaSeasonRankChange(false);
        Order("param ARENA_SCORE 70");
        Order("param GRADE_REWARD_FLAG 8");
        Assert.Equal((false, 2, 2), (settings.settingData.arenaSeasonRankChange, season.curGradeId, season.Untaken()));
        Order("param ARENA_SCORE 150");
        Assert.False(settings.settingData.arenaSeasonRankChange);

        // A score of 300 beats the best so far and sets the mark, which outlasts the fall to 150.
        // The notice ends at once at 150, but stays open when the score is back at 300.
        Order("param ARENA_SCORE 300");
        Order("param ARENA_SCORE 150");
        Assert.True(settings.settingData.arenaSeasonRankChange);
        Assert.True(new NoticeDealer_ArenaGradeChange().showNotice().IsCompleted);
        Order("param ARENA_SCORE 300");
        Assert.False(new NoticeDealer_ArenaGradeChange().showNotice().IsCompleted);
    }

    [Fact]
    public void The_kind_whose_third_wine_came_first_is_combined_first_and_the_finest_never()
    {
        Enter(level: 14);
        foreach (var kind in new[] { 15, 15, 15, 21, 32, 32, 21 })
            Order($"pour {kind}");
        // Three wines of kind 15 are there, yet 0 comes back: that kind is never offered, and the
        // others have only two each.
        Assert.Equal(0, ArenaWineComponent.instance.getCanComposeWineId());
        Order("pour 32");
        Order("pour 21");
        // Both kinds now have three. Kind 21 was poured first, but 32 completed its three earlier
        // and wins.
        Assert.Equal(32, ArenaWineComponent.instance.getCanComposeWineId());
    }
}
