/*
 * Shows the power, battle and intimacy lists of the own server on one page. The open tab decides
 * everything else: Kind derives the rank id, the title and the own value from it. Both a tab
 * change and a new list end in updateView, which reads the stored list for the tab and redraws the
 * page. In the battle list the score is the id of a chapter point and is shown as progress.
 */
namespace Client.Features.Rankings;

[Binding("gui/game_gui.qpk", "win_ranking_list_self_sub_win")]
public sealed class GGUIMonoSelfRankingSubWin : RankingPageMono
{
    public Label txtScoreTitle, txtMyName, txtMyLevelName;
    public _TKVCNVMonoGridWnd<GGUIMonoRankedPlayer> grid;
}

/// <summary>The one page of the three lists of the own server.</summary>
[Window]
public sealed partial class GGUIWndSelfRankingSubWin : RankingPage<GGUIMonoSelfRankingSubWin>, IShows<ESelfRankingTabType>
{
    [Part(Interval = 0.04)] Grid<RankedPlayer, GGUIWndRankedPlayer> grid;

    ESelfRankingTabType _tab;
    /// <summary>
    /// The tab whose rows the grid holds now, or null while its list has not come.
    /// </summary>
    ESelfRankingTabType? _listed;

    /// <summary>
    /// Changes with the tab, and the base page follows: it reacts only to lists and worship replies
    /// for the open tab. For the battle tab the own value is a mere default, because updateView
    /// writes that score itself.
    /// </summary>
    protected override ERankID RankId => Kind.List;

    (ERankID List, string Title, EPlayerParam Own) Kind => _tab switch
    {
        ESelfRankingTabType.BATTLE => (ERankID.GENERAL_BATTLE, "#1_title_chapter_process", default),
        ESelfRankingTabType.FRIENDNESS => (ERankID.GENERAL_INTIMACY, "#1_title_intimacy", EPlayerParam.CONSORT_INTIMACY),
        _ => (ERankID.GENERAL_NPOWER, "#1_title_nation_power", EPlayerParam.NATION_POWER)
    };

    /// <summary>
    /// The tab must be set before the redraw, since the list to look up is derived from it.
    /// </summary>
    public void Show(ESelfRankingTabType tab)
    {
        _tab = tab;
        updateView();
    }

    public override void updateView()
    {
        var player = ZRPlayer.instance.playerInfo;
        var rank = Ranks.selfPlayerRankMgr.lookupRank(RankId);
        var isBattle = _tab == ESelfRankingTabType.BATTLE;
        wnd.txtScoreTitle.Text = Text(Kind.Title);
        wnd.txtMyName.Text = TextMarks.Escape(player.PlayerName);
        wnd.txtMyLevelName.Text = GGUIWndRankedPlayer.Title(player.curLevelRef);
        ShowOwnLine(rank, player[Kind.Own]);
        // Must come after ShowOwnLine, which writes the score as a plain number or clears it. The
        // player's progress is known locally, so it shows even before the list has come.
        if (isBattle)
            wnd.txtMyScore.Text = ChapterText(ZRPlayer.instance.chapterPointId);
        // The place is kept only when the same tab is drawn again. Going from power to battle
        // starts at the top; a fresh battle list after that keeps the reader's place.
        grid.Show(
            rank?.rankItemList.ConvertAll(one => new RankedPlayer(
                one.rank, one.cid, one.playerName, one.level, one.vipLevel,
                isBattle ? ChapterText(one.score) : one.score.ToLargeString(), one.gearList)),
            keepsPlace: _listed == _tab);
        // Set after the grid is drawn, because the comparison above needs the former value.
        _listed = rank == null ? null : _tab;
    }

    /// <summary>
    /// Takes a point id, not an amount. With a show_id of 5 and a process_percent of 1234 the text
    /// is 5.(12.34%). An unknown point gives an empty text silently, while a known point without
    /// its chapter is also logged.
    /// </summary>
    static string ChapterText(long pointId)
    {
        var tables = GRefdataCoreMgr.instance;
        if (tables.chapterPointRefCore.getRef(pointId) is not { } point)
            return "";
        if (tables.chapterRefCore.getRef(point.chapter_id) is { } chapter)
            return $"{chapter.show_id}.({point.process_percent / 100f:F2}%)";
        Log.Error($"no ChapterRefObj for pointid: {pointId} chapterId:{point.chapter_id}");
        return "";
    }
}
