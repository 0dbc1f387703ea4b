using Client.Features.Tribes;

namespace Client.Features.Chapters;

/// <summary>The ways into the campaign.</summary>
public static class CampaignWays
{
    static ChapterPointInfo? Point => PlayerChapterComponent.instance.currentChapterPoint;

    [JumpTarget(EMainNodeEffectOp.WIN_CHAPTER_ATTACK)]
    public static void OpenBriefing() => new GQueueAddNodeChapterAttack(Point, isPlayProgressAnim: false).Open();

    /// <summary>A chapter is won: on to the briefing of the next.</summary>
    public static void Continue()
    {
        // The map of the tribes shows what has changed, and then opens the briefing.
        if (!GQueueMainNodeThirdChapterTribe.ContinueCampaign())
            new GQueueAddNodeChapterAttack(Point, isPlayProgressAnim: !PlayerChapterComponent.instance.isAllClear()).Open();
    }
}
