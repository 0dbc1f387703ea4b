namespace Tables;

// What the campaign's windows and the realm must count alike.
partial class GRefdataCoreMgr
{
    /// <summary>The enemy's number weighed by the two strengths, and never less than a quarter of it.</summary>
    public long calculBattleSoldierNeed(long enemyStr, long ourStr, long enemyNum, out ChapterMoraleRefObj? moraleRef)
    {
        const long whole = 10_000;
        var morale = (double)enemyStr / Math.Max(1, ourStr);
        moraleRef = getMoraleRefByMorale((float)morale);
        return long.CreateSaturating((Int128)enemyNum * (long)(Math.Max(morale, 0.25) * whole) / whole);
    }

    public ChapterPointRefObj? getNextChapterPointRefObj(ChapterPointRefObj point) => chapterPointRefCore.getRef(point.next_point_id);

    /// <summary>The points that follow in the same chapter, up to its boss.</summary>
    public IEnumerable<ChapterPointRefObj> PointsAfter(ChapterPointRefObj point)
    {
        var next = point;
        for (var left = chapterPointRefCore.Count;
            left > 0 && (next = getNextChapterPointRefObj(next)) != null && next.chapter_id == point.chapter_id; left--)
        {
            yield return next;
            if (next.type == EChapterPointType.Boss)
                break;
        }
    }
}
