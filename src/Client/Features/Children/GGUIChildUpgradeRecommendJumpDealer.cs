namespace Client.Features.Children;

/// <summary>Advises the nursery while a child can be trained.</summary>
[Recommend(ERecommend.CHILD_UPGRADE)]
public sealed class GGUIChildUpgradeRecommendJumpDealer : GGUIRecommendJumpDealer
{
    public override bool isCanRecommond() => PlayerChildComponent.instance.getChildCountByTrain() > 0;

    protected override void onRefresh() => Describe("#1_recommend_child_upgrade", PlayerChildComponent.instance.getChildCountByTrain());

    protected override void onBtnJumpClick(Action? onBeforeJump, bool canRecommend)
    {
        onBeforeJump?.Invoke();
        ZRGUIQueueMgr.instance.AddNode(new GQueueChildList());
    }
}
