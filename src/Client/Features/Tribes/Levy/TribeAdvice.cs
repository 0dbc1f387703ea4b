/*
 * Backs two recommendations, one to levy soldiers and one to tend to affairs, each judging from
 * current player data whether it applies and what its text says. The levy one also replaces the
 * jump itself: it brings the map back to the front of the page queue, then asks it for the levy
 * tip.
 */
using Client.Features.Chapters;

namespace Client.Features.Tribes;

/// <summary>After a lost fight: the levy holds the soldiers that were missing.</summary>
[Recommend(ERecommend.LEVY_SOLDIER)]
public sealed class GGUISoldierLevyRecommondJumpDealer : GGUIRecommendJumpDealer
{
    static long Soldiers => PlayerTribeComponent.instance.getCurLevyCount(ELevyType.SOLDIER);

    protected override EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.LEVY;

    /// <summary>
    /// A missing point fails the pattern just as a boss does. The levy must cover the whole need:
    /// at a need of 500, 500 soldiers pass and 499 don't.
    /// </summary>
    public override bool isCanRecommond() =>
        PlayerChapterComponent.instance.currentChapterPoint is { type: not EChapterPointType.Boss } point
        && Soldiers
            >= GRefdataCoreMgr.instance.calculBattleSoldierNeed(
                point.refObj.army_str, ZRPlayer.instance.getValue(EPlayerValueType.STR), point.Enemy.Left, out _);

    protected override void onRefresh() => Describe("#1_battle_lose_army_levy_content", Soldiers.ToLargeString());

    protected override void onBtnJumpClick(Action? onBeforeJump, bool canRecommend)
    {
        onBeforeJump?.Invoke();
        var queue = ZRGUIQueueMgr.instance;
        // The map's node and those after it, or empty if the map isn't queued. As a copy it isn't
        // disturbed when nodes are closed below.
        var fromMap = queue.Nodes.SkipWhile(static node => node is not GQueueMainNodeThirdChapterTribe).ToList();
        if (fromMap.Count == 0)
        {
            queue.forceCloseNodeByType(typeof(GQueueMainNodeBattle));
            GQueueMainNodeThirdChapterTribe.Open();
        }
        // Pages by which the player has gone from the map into the battle would lie over it.
        foreach (var node in fromMap.Skip(1).Where(static node => !node.IsNews))
            queue.forceCloseNode(node);
        GUIAddSceneThirdChapterTribe.instance.showLevyTip();
    }
}

[Recommend(ERecommend.AFFAIR)]
public sealed class GGUIAffairRecommendJumpDealer : GGUIRecommendJumpDealer
{
    protected override EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.INSIDE_CITY;

    public override bool isCanRecommond() => PlayerAffairComponent.DailyLeft > 0;

    /// <summary>
    /// A negative count reads as 0.
    /// </summary>
    protected override void onRefresh() => Describe("#1_recommend_affair", Math.Max(0, PlayerAffairComponent.DailyLeft));
}
