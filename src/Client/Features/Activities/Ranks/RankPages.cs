/*
 * Draws two sub-pages that any activity's window can hold: the entries of a ranking, and the
 * rewards for its places. The owner hands data to setPageInfo, where null means that none has come
 * yet. Each page keeps what it was given and draws from that field in _onShowWndQX, so the data
 * may arrive before or after the page is shown.
 */
using Client.Features.Rankings;

namespace Client.Features.Activities;

[Binding("gui/game_gui.qpk", "activity_page_ranks")]
public sealed class GGUIMonoActivityRankPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonRankListGrid monoItemGrid;
}

/// <summary>The first hundred of any activity's ranking.</summary>
[Window]
public sealed partial class GGUIWndActivityRankPage : _A_GGUI_PrefabSubWnd<GGUIMonoActivityRankPage>
{
    [Part] GGUIWndCommonRankListGrid monoItemGrid;

    PlayerRankInfo? _list;

    /// <summary>Told the id of the player or alliance.</summary>
    public Action<long>? onClickItem { get; set; }

    /// <param name="list">Null while none has come.</param>
    public void setPageInfo(PlayerRankInfo? list)
    {
        _list = list;
        if (isShow)
            _onShowWndQX();
    }

    protected override void _onWndInitDoneQX() => monoItemGrid.onClickItem = id => onClickItem?.Invoke(id);

    protected override void _onShowWndQX()
    {
        monoItemGrid.ShowIf(_list != null);
        monoItemGrid.setShowData(_list?.CommonRankInfoList ?? []);
        // Only the state without a list scrolls back to the top, so a list that replaces another
        // isn't moved from here.
        if (_list == null)
            monoItemGrid.moveToTop();
    }
}

[Binding("gui/game_gui.qpk", "activity_page_tiers")]
public sealed class GGUIMonoActivityRankRewardPage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonPersonalRankRewardGrid monoCommonPersonalRankRewardGrid;
    public GGUIMonoCommonAllianceRankRewardGrid monoCommonAllianceRankRewardGrid;
}

/// <summary>What the places of any activity's ranking bring.</summary>
[Window]
public sealed partial class GGUIWndActivityRankRewardPage : _A_GGUI_PrefabSubWnd<GGUIMonoActivityRankRewardPage>
{
    [Part("monoCommonPersonalRankRewardGrid")] GGUIWndCommonPersonalRankRewardGrid _personal;
    [Part("monoCommonAllianceRankRewardGrid")] GGUIWndCommonAllianceRankRewardGrid _withLeader;

    PlayerRankRewardInfo? _standing;

    /// <param name="standing">Null while none has come.</param>
    public void setPageInfo(PlayerRankRewardInfo? standing)
    {
        // Must be compared before the field is overwritten. A visible page redraws only when
        // RankId changes: null after null counts as the same, null after an id as a change.
        var isSameList = standing?.RankId == _standing?.RankId;
        _standing = standing;
        if (isShow && !isSameList)
            _onShowWndQX();
    }

    protected override void _onShowWndQX()
    {
        var ranks = PlayerCommonRankComponent.instance;
        // Without a standing the pattern fails and hasLeader is false, so both grids are hidden.
        // Otherwise exactly one shows, and the leader's grid needs an alliance ranking that also
        // has a leader reward.
        var hasLeader = _standing is { RankId: var id } && ranks.isAllianceRank(id) && ranks.isHaveLeaderReward(id);
        _personal.ShowIf(_standing != null && !hasLeader);
        _withLeader.ShowIf(hasLeader);
        if (hasLeader)
            _withLeader.setShowData(_standing?.CommonRankRewardInfoList);
        else
            _personal.setShowData(_standing?.CommonRankRewardInfoList);
    }
}
