namespace Realm.Features.Chapters;

/// <summary>For a player who has beaten an army or a boss, before the answer: here tribes are gained and miracles happen.</summary>
sealed record PointWon(ChapterPointRefObj Point, long SoldiersLost)
{
    /// <summary>
    /// Set by the rule that lets a miracle happen. The soldiers that it gives are shown on top of those that the fight has
    /// left.
    /// </summary>
    public Common_EventMiracle Miracle { get; set; } = new();
}

/// <summary>Asks whether a plot quest is still to be done; the quests add 1 if it is.</summary>
sealed record PlotQuestOpen(long QuestId);

/// <summary>How far the player has come in the campaign, and what its chapters bring.</summary>
static class ChapterRules
{
    [Reason] const int RewardTaken = 13301;

    internal sealed class ChapterFile
    {
        public Common_BattleInfo Battle = new();
        public List<long> TookRewards = [];
    }

    /// <summary>Where the player stands: at the first point in the beginning, and at the nearest if theirs has left the tables.</summary>
    public static Common_BattleInfo Campaign(this Player player)
    {
        var battle = player.Get<ChapterFile>().Battle;
        var points = player.Tables.chapterPointRefCore;
        if (points.getRef(battle.curPointId) == null && points.Count > 0)
            Meet(battle, points.Row(points.Keys.MinBy(id => Math.Abs(id - battle.curPointId))));
        return battle;
    }

    public static ChapterPointRefObj Point(this Player player) => player.Tables.chapterPointRefCore.Row(player.Campaign().curPointId);
    public static ChapterRefObj? Chapter(this Player player) =>
        player.Tables.chapterRefCore.getRef(player.Tables.chapterPointRefCore.getRef(player.Campaign().curPointId)?.chapter_id ?? 0);

    /// <summary>The last chapter is won at the end of the road.</summary>
    public static bool HasWon(this Player player, ChapterRefObj chapter) =>
        player.Campaign().isAllPassed || chapter.order_id < player.Chapter()?.order_id;

    /// <summary>The ids of the points grow along the campaign.</summary>
    public static bool HasPassed(this Player player, ChapterPointRefObj point) => point.id < player.Campaign().curPointId;

    /// <summary>Leads on from the point at which the player has won.</summary>
    public static void Advance(this Player player)
    {
        if (player.Tables.getNextChapterPointRefObj(player.Point()) is { } next)
            player.MoveTo(next);
    }

    /// <summary>The road may have grown since the player came to its end.</summary>
    [On]
    internal static void Load(Player player, PlayerReturns news)
    {
        if (player.Campaign().isAllPassed)
            player.Advance();
    }

    [Handles]
    internal static GS2GC_012_001_RetCurBattleInfo Battle(GC2GS_012_001_ReqCurBattleInfo request, Player player) =>
        new(player.Campaign(), player.Get<ChapterFile>().TookRewards);

    [Handles]
    internal static GS2GC_012_004_RetTakeChapterReward TakeReward(GC2GS_012_004_ReqTakeChapterReward request, Player player)
    {
        var chapter = player.Tables.chapterRefCore.Row(request.chapterId);
        var taken = player.Get<ChapterFile>().TookRewards;
        Refusal.Unless(player.HasWon(chapter), Refusal.NotYet);
        Refusal.Unless(!taken.Contains(chapter.id), RewardTaken);
        taken.Add(chapter.id);
        player.AddReward(chapter.reward_id);
        return new(0, chapter.id);
    }

    /// <summary>Heroes are fresh each day, or a boss could bar the way for ever.</summary>
    [On]
    internal static void Rest(Player player, DayBegins day)
    {
        if (player.Get<ChapterFile>().Battle is not { heroRecords.Count: > 0 } battle)
            return;
        battle.heroRecords.Clear();
        player.Push(new GS2GC_012_050_OnBattleInfoChged(battle));
    }

    [Command("puts them at a point of the campaign, as 206")]
    internal static void Chapter(Player player, long point) => player.MoveTo(player.Tables.chapterPointRefCore.Row(point));

    static void MoveTo(this Player player, ChapterPointRefObj point)
    {
        var battle = player.Campaign();
        if (point.chapter_id != player.Point().chapter_id)
            battle.heroRecords.Clear();
        Meet(battle, point);
        var won = player.Tables.chapterRefCore.makeNewAllRefList().FindLast(player.HasWon)?.id ?? 0;
        if (won != player.Param(EPlayerParam.LAST_PASSED_CHAPTER))
            player.SetParam(EPlayerParam.LAST_PASSED_CHAPTER, won);
        player.Push(new GS2GC_012_050_OnBattleInfoChged(battle));
    }

    /// <summary>Puts the point's army or boss before the player. The last point has no enemy: it is the end of the campaign.</summary>
    static void Meet(Common_BattleInfo battle, ChapterPointRefObj point)
    {
        var isEnd = point.next_point_id == 0;
        battle.curPointId = point.id;
        battle.army_num = point.army_num;
        battle.boss_life = isEnd ? 0 : point.boss_life;
        battle.isAllPassed = isEnd;
    }
}
