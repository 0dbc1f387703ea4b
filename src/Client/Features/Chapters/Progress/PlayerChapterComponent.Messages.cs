/*
 * Carries the campaign's talk with the server. The req methods send requests; the handlers take
 * answers and pushes and hand them to the state methods in the class's other parts. A fight's
 * callbacks wait in a queue until its answer comes, whereas a push is answered through two events.
 */
namespace Client.Features.Chapters;

partial class PlayerChapterComponent
{
    /// <summary>
    /// Added to the point's id: point 1203 is reported as step 1001203.
    /// </summary>
    const long FirstReportedStep = 1_000_000;

    /// <summary>Answers come in the order of the requests, so that a late one never reaches a later battle.</summary>
    readonly Queue<(Action<ChapterFightResultInfo>? Result, Action? Failed)> _fights = [];

    public event Action<ChapterOneKeyPushResultInfo>? onRetOneKeyPushResult;
    public event Action? OneKeyPushRefused;

    public void reqChapterInfo() => Send(new GC2GS_012_001_ReqCurBattleInfo());
    public void reqReliveHero(long heroId) => Send(new GC2GS_012_002_ReqReliveHero(heroId));
    public void reqTakeChapterReward(long chapterId) => Send(new GC2GS_012_004_ReqTakeChapterReward(chapterId));
    public void reqOneKeyPush() => Send(new GC2GS_012_005_ReqAutoFight());

    /// <summary>
    /// An army is fought without a hero, which the request expresses as hero id 0.
    /// </summary>
    public void reqArmyFight(Action<ChapterFightResultInfo>? onGetFightResult, Action? onGetFightResultFailed) =>
        reqBossFight(0, onGetFightResult, onGetFightResultFailed);

    public void reqBossFight(long heroId, Action<ChapterFightResultInfo>? onGetFightResult, Action? onGetFightResultFailed)
    {
        // Queued before sending, so that the callbacks are in place whenever the answer arrives.
        _fights.Enqueue((onGetFightResult, onGetFightResultFailed));
        Send(new GC2GS_012_003_ReqFight(heroId));
    }

    [Handles] internal void OnRewardTaken(GS2GC_012_004_RetTakeChapterReward msg) => setGetChapterReward(msg.chapterId);
    [Handles] internal void OnHeroRecord(GS2GC_012_051_OnHeroBattleRecordChged msg) => updateHeroRecord(msg.heroRecord);
    [Handles] internal void OnEnemyValue(GS2GC_012_052_OnEnemyValueChged msg) => updateEnemyValue(msg.army_num, msg.boss_life);

    [Handles]
    public void retCurBattleInfo(GS2GC_012_001_RetCurBattleInfo msg)
    {
        // This must come first: it clears the taken rewards, which the next call fills in.
        initChapterInfo(msg.battleInfo);
        initChapterRewardState(msg.tookRewardList);
    }

    /// <summary>
    /// Refusals are handled as well, since each must take its own entry off the queue, or the next
    /// answer would reach the wrong caller.
    /// </summary>
    [Handles(OnError = true)]
    internal void setFightResult(GS2GC_012_003_RetFight msg)
    {
        // Nobody is waiting, for instance after _discard has emptied the queue.
        if (!_fights.TryDequeue(out var asker))
            return;
        if (msg.errCode == 0)
            asker.Result?.Invoke(new(msg));
        else
            asker.Failed?.Invoke();
    }

    [Handles(OnError = true)]
    internal void retOneKeyPush(GS2GC_012_005_RetAutoFight msg)
    {
        if (msg.errCode == 0)
            onRetOneKeyPushResult?.Invoke(new(msg));
        else
            OneKeyPushRefused?.Invoke();
    }

    [Handles]
    internal void OnBattleInfo(GS2GC_012_050_OnBattleInfoChged msg)
    {
        var point = msg.battleInfo.curPointId;
        // Uses the message's id, so the step is reported even if the tables lack the point.
        EvenTrackingListener.instance.sendStepReport(FirstReportedStep + point, $"战斗,到达章节节点{point}", true);
        updateChapterInfo(msg.battleInfo);
    }
}
