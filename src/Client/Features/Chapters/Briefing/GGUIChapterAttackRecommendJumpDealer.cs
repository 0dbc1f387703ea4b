namespace Client.Features.Chapters;

/// <summary>Advises the campaign while its next enemy is less than half as strong as the player.</summary>
[Recommend(ERecommend.CHAPTER_ATTACK)]
public sealed class GGUIChapterAttackRecommendJumpDealer : GGUIRecommendJumpDealer
{
    static ChapterPointRefObj? Point => PlayerChapterComponent.instance.currentChapterPoint?.refObj;

    protected override EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.CHAPTER;

    public override bool isCanRecommond() => Point?.Odds < 0.5 && !PlayerChapterComponent.instance.isAllClear();

    protected override void onRefresh()
    {
        if (PlayerChapterComponent.instance.isAllClear())
            Describe(CampaignWays.Over);
        else if (Point?.Morale is { } morale)
            Describe("#1_recommend_chapter_attack", morale.Coloured());
    }
}
