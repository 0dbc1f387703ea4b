namespace Client.Features.Chapters;

/// <summary>The stretch of a chapter from one boss to the next, seen from a point in it.</summary>
/// <param name="Ahead">The armies from that point on.</param>
/// <param name="Behind">The points before it, with the last boss.</param>
public sealed record PushSpan(List<ChapterPointRefObj> Ahead, int Behind)
{
    public int Length => Ahead.Count + Behind;

    /// <summary>Empty for a point that isn't in its chapter.</summary>
    public static PushSpan From(long pointId)
    {
        var table = GRefdataCoreMgr.instance.chapterPointRefCore;
        var points = table.getRef(pointId)?.Chapter?.chapter_point_list.Select(id => table.getRef(id)).OfType<ChapterPointRefObj>().ToList() ?? [];
        var here = points.FindIndex(point => point.id == pointId);
        return here < 0 ? new([], 0) : new([.. points[here..].TakeWhile(static point => !point.IsBoss)], here - Math.Max(0, points[..here].FindLastIndex(static point => point.IsBoss)));
    }

    /// <summary>Each army that the soldiers pay for; it goes on past one that they don't.</summary>
    public (long Need, List<ChapterMoraleRefObj?> Cleared) Estimate(long soldiers)
    {
        var (need, cleared) = (0L, new List<ChapterMoraleRefObj?>());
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

    public float Share(int points) => Length == 0 ? 0 : (float)points / Length;

    /// <summary>What so many armies add, and where that leads, in percent.</summary>
    public void SayProgress(Label label, int cleared) =>
        label.Say("#1_chapter_progress", cleared * 100 / Math.Max(1, Length), (Behind + cleared) * 100 / Math.Max(1, Length));
}
