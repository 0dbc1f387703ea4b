namespace Client.Features.Consorts;

/// <summary>Advises raising the consorts' skills, and names the three most charming who can.</summary>
[Recommend(ERecommend.CONSORT_SKILL)]
public sealed class GGUIConsortSkillRecommendJumpDealer : GGUIRecommendJumpDealer
{
    static IEnumerable<string> Names =>
        from one in PlayerConsortComponent.instance.Sorted(ConsortInfo.sortByCharm)
        where one.isSkillUpgradeLevel()
        select one.getName();

    protected override EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.CONSORT;

    public override bool isCanRecommond() => Names.Any();

    protected override void onRefresh() => Describe("#1_recommend_consort_skill", Names);
}
