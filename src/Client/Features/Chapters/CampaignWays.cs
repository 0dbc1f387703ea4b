namespace Client.Features.Chapters;

/// <summary>The ways into the campaign.</summary>
public static partial class CampaignWays
{
    static ChapterPointInfo? Point => PlayerChapterComponent.instance.currentChapterPoint;

    [JumpTarget(EMainNodeEffectOp.WIN_CHAPTER_ATTACK)]
    public static void OpenBriefing() => ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeChapterAttack(Point, isPlayProgressAnim: false));

    /// <summary>A chapter is won: on to the briefing of the next.</summary>
    public static void Continue()
    {
        var isLed = false;
        EnterMap(ref isLed);
        if (!isLed)
            ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeChapterAttack(Point, isPlayProgressAnim: !PlayerChapterComponent.instance.isAllClear()));
    }

    /// <summary>Written by the tribes, whose map shows what has changed and then opens the briefing.</summary>
    static partial void EnterMap(ref bool isLed);
}
