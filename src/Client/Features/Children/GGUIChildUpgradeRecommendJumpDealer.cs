/*
 * Recommends training while getChildCountByTrain is above zero and puts that number in the text.
 * The count is asked for anew at each refresh, not remembered.
 */
namespace Client.Features.Children;

/// <summary>Advises the nursery while a child can be trained.</summary>
[Recommend(ERecommend.CHILD_UPGRADE)]
public sealed class GGUIChildUpgradeRecommendJumpDealer : GGUIRecommendJumpDealer
{
    protected override EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.CHILD_LIST;

    public override bool isCanRecommond() => PlayerChildComponent.instance.getChildCountByTrain() > 0;

    protected override void onRefresh() => Describe("#1_recommend_child_upgrade", PlayerChildComponent.instance.getChildCountByTrain());
}
