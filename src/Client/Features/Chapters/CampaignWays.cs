using Client.Features.Arena;
using Client.Features.Tribes;

namespace Client.Features.Chapters;

/// <summary>Whoever wants any fight is led on to one once no enemy is left.</summary>
public enum ECampaignAim { ROAD, FIGHT }

/// <summary>The ways into the campaign.</summary>
public static class CampaignWays
{
    /// <summary>Says that no enemy is left.</summary>
    internal const string Over = "#0_S2C_Error_13302";

    static ChapterPointInfo? Point => PlayerChapterComponent.instance.currentChapterPoint;

    [JumpTarget(EMainNodeEffectOp.CHAPTER)]
    public static void OpenMap(ECampaignAim aim = ECampaignAim.ROAD)
    {
        if (aim == ECampaignAim.FIGHT && PlayerChapterComponent.instance.isAllClear())
            QXGame.instance.enterUIMainNodeShow(
                PlayerArenaSeasonComponent.instance.seasonState == EArenaSeasonState.COMPETITION
                    ? EMainNodeEffectOp.ARENA
                    : EMainNodeEffectOp.HUNTING);
        else
            new GQueueMainNodeThirdChapterTribe(static () =>
            {
                if (PlayerChapterComponent.instance.isAllClear())
                    CenterTip.Show(Over);
            }).Open();
    }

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
