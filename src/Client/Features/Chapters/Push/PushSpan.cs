namespace Client.Features.Chapters;

/// <summary>The way from a point of a chapter to its next boss.</summary>
/// <param name="Ahead">The armies from that point on.</param>
public sealed record PushSpan(List<ChapterPointRefObj> Ahead, ChapterPointRefObj? Boss)
{
    const float Whole = 10_000;

    /// <summary>Empty for a point that isn't in its chapter.</summary>
    public static PushSpan From(long pointId)
    {
        var table = GRefdataCoreMgr.instance.chapterPointRefCore;
        var all = table.getRef(pointId)?.Chapter?.chapter_point_list ?? [];
        var points = all.Select(id => table.getRef(id))
            .OfType<ChapterPointRefObj>()
            .SkipWhile(point => point.id != pointId)
            .ToList();
        return new([.. points.TakeWhile(static point => !point.IsBoss)], points.Find(static point => point.IsBoss));
    }

    /// <summary>Each army that the soldiers pay for; it goes on past one that they don't.</summary>
    public (long Need, List<ChapterMoraleRefObj?> Cleared) Estimate(long soldiers)
    {
        var need = 0L;
        var cleared = new List<ChapterMoraleRefObj?>();
        foreach (var point in Ahead)
            if (point.SoldierNeed(out var morale) is var cost && cost <= soldiers - need)
            {
                need += cost;
                cleared.Add(morale);
            }
        return (need, cleared);
    }

    /// <summary>How many armies lie before that point; all, if it isn't one of them.</summary>
    public int Until(long pointId) => Ahead.TakeWhile(point => point.id != pointId).Count();

    /// <summary>Of the chapter, once so many armies are beaten: what its bar shows then.</summary>
    public float ShareAfter(int armies) => (Ahead.ElementAtOrDefault(armies) ?? Boss)?.process_percent / Whole ?? 1;

    /// <summary>What so many armies add, and where that leads, in percent.</summary>
    public void SayProgress(Label label, int cleared) =>
        label.Say("#1_chapter_progress", MathF.Round(100 * (ShareAfter(cleared) - ShareAfter(0))), MathF.Round(100 * ShareAfter(cleared)));
}
