/*
 * Shows the players of all servers, ranked by power or by intimacy. Both pages share the Show
 * method of their base and differ only in prefab, rank id and the player value that serves as own
 * score. RankingPage calls updateView when the page is shown and when its list arrives, and
 * updateView leads into Show.
 */
namespace Client.Features.Rankings;

public abstract class CrossPlayersMono : RankingPageMono
{
    public Label txtMyName;
    public _TKVCNVMonoGridWnd<GGUIMonoRankedPlayer> gride;
}

/// <summary>A list of the players of all servers.</summary>
public abstract class CrossPlayersPage<TMono>(SceneObject parent) : RankingPage<TMono>(parent) where TMono : CrossPlayersMono
{
    /// <summary>
    /// Each page declares its own grid and hands it in. The parameter own names the value shown as
    /// the player's score while the player has no place in the list.
    /// </summary>
    protected void Show(Grid<RankedPlayer, GGUIWndRankedPlayer> grid, EPlayerParam own)
    {
        var player = ZRPlayer.instance.playerInfo;
        // Null until the answer has come. The own name is shown even then, while the grid gets
        // null for its rows.
        var rank = Ranks.crossPlayerRankMgr.lookupRank(RankId);
        wnd.txtMyName.ShowName(player.PlayerName);
        ShowOwnLine(rank, player[own]);
        // The score is turned into text here because the row window is shared with lists whose
        // score is no plain number. A grid that already holds rows keeps its place, so a refresh
        // does not throw the reader back to the top.
        grid.Show(
            rank?.rankItemList.ConvertAll(static one => new RankedPlayer(
                one.rank, one.cid, one.playerName, one.level, one.vipLevel,
                one.score.ToLargeString(), one.gearList, one.serverId, one.serverName)),
            keepsPlace: grid.Things.Count > 0);
    }
}

[Binding("gui/game_gui.qpk", "win_ranking_list_cross_power")]
public sealed class GGUIMonoCrossRankingSubWinPower : CrossPlayersMono;

[Window]
public sealed partial class GGUIWndCrossRankingSubWinPower : CrossPlayersPage<GGUIMonoCrossRankingSubWinPower>
{
    [Part(Interval = 0.04)] Grid<RankedPlayer, GGUIWndRankedPlayer> gride;

    protected override ERankID RankId => ERankID.CROSS_NPOWER;

    /// <summary>
    /// The own value must measure the same thing as the list's score, or a player without a place
    /// would see a foreign number.
    /// </summary>
    public override void updateView() => Show(gride, EPlayerParam.NATION_POWER);
}

[Binding("gui/game_gui.qpk", "win_ranking_list_cross_friendliness")]
public sealed class GGUIMonoCrossRankingSubWinFriendness : CrossPlayersMono;

[Window]
public sealed partial class GGUIWndCrossRankingSubWinFriendness : CrossPlayersPage<GGUIMonoCrossRankingSubWinFriendness>
{
    [Part(Interval = 0.04)] Grid<RankedPlayer, GGUIWndRankedPlayer> gride;

    protected override ERankID RankId => ERankID.CROSS_INTIMACY;

    public override void updateView() => Show(gride, EPlayerParam.CONSORT_INTIMACY);
}
