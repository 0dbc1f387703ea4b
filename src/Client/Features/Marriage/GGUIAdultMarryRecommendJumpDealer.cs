/*
 * Recommends the way to the grown children while at least one has the status SINGLE. Their number
 * is counted anew for the check and for the text.
 */
namespace Client.Features.Marriage;

/// <summary>Advises a wedding while a grown child is single.</summary>
[Recommend(ERecommend.ADULT_MARRY)]
public sealed class GGUIAdultMarryRecommendJumpDealer : GGUIRecommendJumpDealer
{
    static int Singles => PlayerAdultComponent.instance.getStateAdultCount(EAdultAllianceStatus.SINGLE);

    protected override EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.ADULT;

    public override bool isCanRecommond() => Singles > 0;

    protected override void onRefresh() => Describe("#1_recommend_adult_marry", Singles);
}
