/*
 * Shows the podium of the season's score or kill list, with the player's own place and the
 * season's state. Showing the window empties the podium and selects the score tab; choosing a tab
 * asks the server for its list, and the answer comes back to setInfo by message. The scene also
 * calls setInfo with a list it was given, to bridge the wait. GGUIWndArenaPodiumPlace draws one
 * place and opens that player on a click.
 */
using Client.Features.City;
using Client.Features.Rankings;

namespace Client.Features.Arena;

[Page(typeof(GGUIWndArenaSeasonRank), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneArenaSeasonRank : _A_AdditionMainUIScene
{
    PlayerRankInfo? _ranks;

    /// <param name="playerRankInfo">Shown until the server has told it anew.</param>
    [Node("GQueueMainNodeArenaSeasonRank", NeedEnterLastNode = true, Type = EZRUIQueueNodeType.MAIN)]
    public void setInfo(PlayerRankInfo? playerRankInfo) => _ranks = playerRankInfo;

    protected override void _onShowScene() => GGUIWndArenaSeasonRank.instance.setInfo(_ranks);
}

[Binding("gui/game_gui.qpk", "win_arena_rank")]
public sealed class GGUIMonoArenaSeasonRank : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnRankReward, btnChampionship, goNoRank;
    public TabsMono<EArenaSeasonRankTabType> monoTabs;
    public Label texSeasonNo, texSeasonTime, texSettlement, texMyRank, texMyName, texMyScore;
    public Image imgMyGrade;

    /// <summary>The first place first.</summary>
    public List<GGUIMonoArenaSeasonRankPlayerDatail> monoPodium = [];
}

/// <summary>The first three of the season's two lists, and the player's own place.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaSeasonRank : _A_GGUI_Wnd<GGUIMonoArenaSeasonRank>
{
    [Part] Tabs<EArenaSeasonRankTabType> monoTabs;
    List<GGUIWndArenaPodiumPlace> _podium = [];

    static PlayerArenaSeasonComponent Season => PlayerArenaSeasonComponent.instance;
    ERankID List => PlayerArenaSeasonComponent.ListOf(monoTabs.Selected);

    /// <summary>
    /// Any list other than the score list gets the text for kills.
    /// </summary>
    public static string ValueOf(ERankID list) => list == ERankID.ARENA_SCORE ? "#1_arena_score" : "#1_arena_kill_num_max";

    [Listen(WinMsgType.ON_GET_PLAYER_RANK_LIST)]
    public void setInfo(PlayerRankInfo? ranks)
    {
        // Drops null and any list other than that of the selected tab, such as a late answer after
        // the player has switched tabs.
        if (ranks?.RankId != (int)List)
            return;
        // A list with two entries gives null for the third place, which then hides itself.
        foreach (var (at, place) in _podium.Index())
            place.Show(List, ranks.CommonRankInfoList.ElementAtOrDefault(at));
        wnd.goNoRank.Active = ranks.CommonRankInfoList.Count == 0;
        wnd.texMyRank.Text = ArenaTexts.Place(ranks.MyRank);
        wnd.texMyScore.Say(ValueOf(List), ranks.MyScore);
    }

    protected override void _onWndInitDoneQX() => _podium = wnd.monoPodium.ConvertAll(static place => new GGUIWndArenaPodiumPlace(place));

    protected override void _onShowWndQX()
    {
        Season.EachSecond(scope, ShowTime);
        // Clears what an earlier visit left, since the new list arrives only later.
        _podium.ForEach(place => place.Show(List, null));
        wnd.texMyName.ShowName(ZRPlayer.instance.playerInfo.PlayerName);
        monoTabs.Select(EArenaSeasonRankTabType.SCORE);
        ShowSeason();
    }

    protected override void _onHideWndQX() => monoTabs.Deselect();
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueMainNodeArenaSeasonRank));

    [Chosen(nameof(monoTabs))] void Ask() => ZRPlayer.instance.commonRankComp.reqPlayerRankList((int)List);

    [Listen(WinMsgType.ON_ARENA_SEASON_STATE_CHANGE)]
    void PhaseChanged()
    {
        ShowSeason();
        // A new phase may bring other standings, so the list is asked for again as well.
        Ask();
    }

    void ShowSeason()
    {
        wnd.texSeasonNo.Text = Season.getSeasonNumRichText();
        wnd.texSeasonTime.Text = Season.getSeasonTimeText();
        // The way to the championship is open only during settlement.
        wnd.btnChampionship.Active = Season.seasonState == EArenaSeasonState.SETTLEMENT;
        wnd.imgMyGrade.ShowGrade(Season.curGradeId);
        ShowTime();
    }

    /// <summary>
    /// Outside the competition there is no countdown. Rounding up shows 1500 ms as 2 seconds and
    /// 200 ms as 1, so 0 is not reached before the time is up.
    /// </summary>
    void ShowTime() => wnd.texSettlement.SayIf(Season.seasonState == EArenaSeasonState.COMPETITION,
        "#1_arena_season_time_to_end", TimeUtil.SecondsToTime_DayHourOrHMS(Math.Ceiling(Season.endLeftMs / 1000.0)));

    [Click] void btnRankReward() => GGUIWndArenaSeasonRankList.Open(monoTabs.Selected, EArenaSeasonCommonRankTabType.REWARD);
    [Click] void btnChampionship() => new GQueueAddNodeArenaSeasonRankOfChampionship().Open();
}

public sealed class GGUIMonoArenaSeasonRankPlayerDatail : _A_GGUI_BasicUIWndMono
{
    /// <summary>Seen while somebody holds the place.</summary>
    public SceneObject goHide;
    public SceneObject btnBody;
    public GGUIMonoCommonBodyTdShow monoPlayerTdShow;
    public Image imgGrade;
    public Label texName, texScore;
}

[Window]
public sealed partial class GGUIWndArenaPodiumPlace : _A_GGUI_SubWnd<GGUIMonoArenaSeasonRankPlayerDatail>
{
    [Part] GGUIWndCommonBodyTdShow monoPlayerTdShow;
    /// <summary>
    /// Stays 0 while the place is empty, and btnBody then ignores the click.
    /// </summary>
    long _cid;

    /// <summary>What a row tells beside its score; nothing for one of another list.</summary>
    public static Common_RankExArenaKill? Looks(ERankID list, CommonRankInfo row) => row.exData == null ? null : list switch
    {
        ERankID.ARENA_KILL => ChatBytes.Read<Common_RankExArenaKill>(row.exData),
        ERankID.ARENA_SCORE when ChatBytes.Read<Common_RankExArenaScore>(row.exData) is var told => new(
            told.charId,
            GRefdataCoreMgr.instance.ArenaGrade(row.score),
            told.fashionId),
        _ => null
    };

    public void Show(ERankID list, CommonRankInfo? row)
    {
        wnd.goHide.Active = row != null;
        // Set before the early return, so that an emplaced player who drops out cannot be opened
        // from an empty place.
        _cid = row?.cid ?? 0;
        if (row == null)
            return;
        // If a row brings no extra data, the score list can still work out the grade from the
        // score. In the kill list the score is a number of kills and says nothing about the grade,
        // so 0 is used there.
        var looks = Looks(list, row) ?? new(0, list == ERankID.ARENA_SCORE ? GRefdataCoreMgr.instance.ArenaGrade(row.score) : 0, 0);
        wnd.imgGrade.ShowGrade(looks.grade);
        wnd.texName.ShowName(row.name);
        wnd.texScore.Say(GGUIWndArenaSeasonRank.ValueOf(list), row.score);
        monoPlayerTdShow.showWnd(looks.fashionId, looks.charId);
    }

    [Click]
    void btnBody()
    {
        if (_cid != 0)
            Others.ShowPlayer(_cid);
    }
}
