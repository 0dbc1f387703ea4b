/*
 * Sends the four kinds of arena fight request and plays what the server reports of them. Begin
 * keeps the caller's two callbacks under the fight's kind, sends the request and raises the
 * reconnecting scene; the ret handler of that kind calls End, which lowers the scene and runs one
 * of the two. The fight itself comes in a message of its own: a single one is unpacked, stored as
 * unread and replayed after the versus scene, and a series is stored and shown as line-ups
 * followed by its result.
 */
namespace Client.Features.Arena;

// A fight is asked for under a mask, which its answer lifts. It then comes back whole, as a record to replay; a series comes in brief.
partial class PlayerArenaComponent
{
    /// <summary>
    /// Holds one pair for each kind, so a second request of the same kind replaces the callbacks of
    /// the first, while different kinds can wait side by side.
    /// </summary>
    readonly Dictionary<EArenaFightingType, (Action? Begun, Action? Failed)> _fights = [];
    /// <summary>
    /// True from the moment Begin enters the reconnecting scene until Unmask leaves it, which keeps
    /// entering and leaving in pairs.
    /// </summary>
    bool _isMasked;

    public ArenaBattleResultSaver battleResultSaver => AccountSettingMgr.instance.arenaBattleResult;
    public ArenaMultiBattleResultSaver multiBattleResultSaver => AccountSettingMgr.instance.arenaMultiBattleResult;

    /// <summary>The hero who was last picked for a fight of one against one. The servers know no request for that.</summary>
    public (long HeroId, Action<ArenaBattleInfo>? OnComplete, Action? OnFailed) SingleFight { get; private set; }

    public void reqBeginArenaFight(List<long>? heroIds, Action? onComplete = null, Action? onFailed = null) =>
        Begin(EArenaFightingType.RANK, heroIds, static heroes => new GC2GS_021_002_ReqBeginArenaFight(heroes), onComplete, onFailed);

    public void reqBeginChallengeFight(
        long targetCid, List<long>? heroIds, int repeatNum, Action? onComplete = null, Action? onFailed = null) =>
        Begin(
            EArenaFightingType.CHALLEGE,
            heroIds,
            heroes => new GC2GS_021_003_ReqBeginChallegeFight(targetCid, heroes, repeatNum),
            onComplete,
            onFailed);

    public void reqBeginRevengeFight(long targetCid, List<long>? heroIds, Action? onComplete = null, Action? onFailed = null) =>
        Begin(
            EArenaFightingType.REVENGE,
            heroIds,
            heroes => new GC2GS_021_004_ReqBeginRevengeFight(targetCid, heroes),
            onComplete,
            onFailed);

    public void reqBeginChaseFight(long targetCid, List<long>? heroIds, Action? onComplete = null, Action? onFailed = null) =>
        Begin(EArenaFightingType.CHASE, heroIds, heroes => new GC2GS_021_005_ReqBeginChaseFight(targetCid, heroes), onComplete, onFailed);

    /// <summary>
    /// Only records the pick in place of the former one: nothing is sent, no mask goes up, and
    /// neither callback runs here.
    /// </summary>
    public void reqSingleFightWithHero(long enemyHeroId, Action<ArenaBattleInfo>? onComplete = null, Action? onFailed = null) =>
        SingleFight = (enemyHeroId, onComplete, onFailed);

    /// <summary>
    /// Answers that carry an error have to get here too, because End is what lifts the mask and
    /// calls onFailed.
    /// </summary>
    [Handles(OnError = true)]
    internal void retBeginArenaFight(GS2GC_021_002_RetBeginArenaFight msg) => End(EArenaFightingType.RANK, msg.errCode);
    [Handles(OnError = true)]
    internal void retBeginChallengeFight(GS2GC_021_003_RetBeginChallegeFight msg) => End(EArenaFightingType.CHALLEGE, msg.errCode);
    [Handles(OnError = true)]
    internal void retBeginRevengeFight(GS2GC_021_004_RetBeginRevengeFight msg) => End(EArenaFightingType.REVENGE, msg.errCode);
    [Handles(OnError = true)]
    internal void retBeginChaseFight(GS2GC_021_005_RetBeginChaseFight msg) => End(EArenaFightingType.CHASE, msg.errCode);

    [Handles]
    public void onArenaMultiBattleResult(GS2GC_021_066_OnArenaMultiBattleResult msg)
    {
        var series = new ArenaMultiBattleResult(new(msg.targetCid, msg.targetName, msg.targetIcon, msg.targetIconBak), msg.resultList);
        var saver = multiBattleResultSaver;
        // Stored before the line-ups open, since the callback below asks the saver for it again.
        saver.setUnreadMultiBattleResult(series);
        WinMsg.SendMsg(WinMsgType.ON_ARENA_BATTLE_START);
        var lineups = new Lineups(
            Fighter("", msg.myScore),
            Fighter(msg.targetName, msg.targetScore),
            (int)msg.targetHeroNum,
            msg.ourHeroList,
            msg.enemyHeroList);
        // The callback runs later, so it reads the unread series afresh and falls back on this one
        // if the saver holds none. Once the scope has ended it opens nothing.
        new GQueueAddNodeArenaVSShow(lineups, () =>
        {
            if (!scope.IsEnded)
                new GQueueAddNodeArenaBattleMoreResult(saver.getUnreadMultiBattleResult() ?? series).Open();
        }).Open();

        // The grade is looked up from the full long score; only the number to be shown is narrowed
        // to int.
        static ArenaFigherInfo Fighter(string name, long score) =>
            new()
            {
                name = name,
                score = (int)score,
                grade = (int)GRefdataCoreMgr.instance.ArenaGrade(score),
            };
    }

    [Handles]
    public async void onArenaBattleResult(GS2GC_021_064_OnArenaBattleResult msg)
    {
        // A missing payload goes on as an empty array. Whenever Unpack gives null, nothing is
        // stored, shown or announced.
        if (Unpack(msg.zipedFullBattle ?? []) is not { } battle)
            return;
        // Stored ahead of the await, so the result is already on record if the scene closes early;
        // GGUIWndArena looks for an unread one each time it is shown.
        battleResultSaver.setUnreadBattleResult(ArenaBattleResult.Of(battle));
        var bridge = GUIAddSceneArenaVSShowBridge.instance;
        bridge.setShowParam(battle);
        await bridge.showScene();
        // The scene may have been closed during the await. Then neither the battle opens nor the
        // start is announced.
        if (!bridge.IsShow)
            return;
        new GQueueMainNodeArenaBattle(battle).Open();
        WinMsg.SendMsg(WinMsgType.ON_ARENA_BATTLE_START);
    }

    /// <summary>
    /// Gives a battle only if it can be replayed, which takes two fighters and one round at least.
    /// One fighter, or two with no rounds, is logged and gives null, as does a record that can't be
    /// read.
    /// </summary>
    static FullBattle? Unpack(byte[] packed)
    {
        var battle = new FullBattle();
        if (!Log.Guard("unpacking a match", () => battle.readPackage(SevenZipTransition.Decoder(packed))))
            return null;
        if (battle.fighters.Count < 2)
            Log.Error($"服务器发回的消息Fight小于2？{battle.fighters.Count}");
        else if (battle.rounds.Count == 0)
            Log.Error("服务器发回的消息不存在第一轮？");
        else
            return battle;
        return null;
    }

    void Begin(EArenaFightingType kind, List<long>? heroIds, Func<List<long>, _IKVProtocolStructure> request, Action? begun, Action? failed)
    {
        // Without a list the request fails at once: nothing is stored or sent and no mask goes up.
        // An empty list is not caught here and is sent as it is.
        if (heroIds == null)
        {
            failed?.Invoke();
            return;
        }
        _fights[kind] = (begun, failed);
        Send(request(heroIds));
        // A fight of another kind may still be waiting with the scene up, and it must not be
        // entered twice.
        if (!_isMasked)
            GGUIAddSceneReconnecting.instance.enterScene();
        _isMasked = true;
    }

    void End(EArenaFightingType kind, int errCode)
    {
        // The mask and the entry go before the callback runs, so a callback may begin the next
        // fight of the same kind without losing its mask or its callbacks. With no entry for the
        // kind, both callbacks are null and nothing is called.
        Unmask();
        _fights.Remove(kind, out var waiting);
        (errCode == 0 ? waiting.Begun : waiting.Failed)?.Invoke();
    }

    void Unmask()
    {
        // Take reads the flag and clears it in one step, so a second call, such as the one from
        // _discard, does nothing.
        if (Take(ref _isMasked))
            GGUIAddSceneReconnecting.instance.quitScene();
    }
}
