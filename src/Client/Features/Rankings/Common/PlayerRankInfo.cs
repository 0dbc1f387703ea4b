/*
 * Turns a rank list answer, of players or of alliances, into one shape that windows can show. Both
 * public constructors go through the private one, which fills the shared values and sorts the
 * rows, and then add what is special to their kind. ScoreText makes the readable score and also
 * serves PlayerRankRewardInfo.
 */
namespace Client.Features.Rankings;

/// <summary>A page of a list of players or alliances.</summary>
public sealed class PlayerRankInfo
{
    public PlayerRankInfo(GS2GC_003_002_RetPlayerRankList msg)
        : this(msg.rankId, msg.curPage, msg.totalPage, msg.myRank, msg.myScore,
            msg.itemList?.Select(static item => new CommonRankInfo(item)))
    {
        // The private constructor has already run, so RankId and the rows are set. Where ScoreText
        // gives null, the row keeps the value it had.
        CommonRankInfoList.ForEach(row => row.setValue(ScoreText(RankId, row.score) ?? row.value));
    }

    public PlayerRankInfo(GS2GC_003_005_RetGuildRankList msg)
        : this(msg.rankId, msg.curPage, msg.totalPage, msg.myRank, msg.myScore,
            msg.itemList?.Select(static item => new CommonRankInfo(item)))
    {
        MyGuildName = msg.myGuildName;
    }

    PlayerRankInfo(int rankId, int page, int pages, int place, long score, IEnumerable<CommonRankInfo>? rows)
    {
        RankId = rankId;
        CurPage = page;
        TotalPage = pages;
        MyRank = place;
        MyScore = score;
        MyValue = ScoreText(rankId, score) ?? "";
        // A missing item list becomes an empty one, so readers need no null check. Rows of equal
        // rank stay in the order in which they came.
        CommonRankInfoList = [.. (rows ?? []).OrderBy(static row => row.rank)];
    }

    public int RankId { get; }
    public int CurPage { get; }
    public int TotalPage { get; }
    public int MyRank { get; }
    public long MyScore { get; }
    public string MyValue { get; }
    public string MyGuildName { get; } = "";
    public List<CommonRankInfo> CommonRankInfoList { get; }

    /// <summary>In the race through the chapters the score is a point's id. Null where that has no chapter.</summary>
    internal static string? ScoreText(int rankId, long score)
    {
        var tables = GRefdataCoreMgr.instance;
        if (rankId != (int)ERankID.RUSH_PLAYER_BATTLE)
            return score.ToLargeString();
        // A score that is no known point is shown as a text for missing progress, not as an error.
        if (tables.chapterPointRefCore.getRef(score) is not { } point)
            return Text("#1_progress_null");
        if (tables.chapterRefCore.getRef(point.chapter_id) is { } chapter)
            return $"{chapter.show_id}({Hundredths(point.process_percent)}%)";
        // A point whose chapter is missing is a gap in the tables, so it is logged. Null leaves
        // the fallback to the caller: a row keeps its value, the player's own line becomes empty.
        Log.Error($"获取章节数据失败 refChapter == null id:{point.chapter_id}");
        return null;
    }
}
