/*
 * Announces two things about the season: a new best grade, and the winner of a list with the
 * player's own place. The notice dealers supply the queue nodes that open the windows. The grade
 * window reads the current grade from the season component and clears the stored flag that called
 * for it. The result window requests its list's top entry when its node sets it up, and fills its
 * texts when the matching message arrives.
 */
namespace Client.Features.Arena;

/// <summary>
/// Gives null when there is nothing to announce. The flag alone isn't enough, because it stays in
/// the account settings and the score may have dropped since; IsAtBest checks that the grade still
/// holds.
/// </summary>
public sealed class NoticeDealer_ArenaGradeChange() : NodeNotice(static () =>
    AccountSettingMgr.instance.accountSetting.settingData.arenaSeasonRankChange && PlayerArenaSeasonComponent.instance.IsAtBest
        ? new GQueueAddNodeArenaGradeChange()
        : null);

public sealed class NoticeDealer_ArenaSeasonResult(EArenaSeasonRankTabType type)
    : NodeNotice(() => new GQueueAddNodeArenaSeasonResult(type));

[Binding("gui/game_gui.qpk", "win_arena_grade_change")]
public sealed class GGUIMonoArenaGradeChange : _A_GGUI_BasicUIWndMono
{
    public Image imgGrade;
    public Label texGradeName;
}

/// <summary>Announces a new grade, once.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeArenaGradeChange", NeedAutoRemove = true, Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GGUIWndArenaGradeChange : _A_GGUI_Wnd<GGUIMonoArenaGradeChange>
{
    protected override void _onShowWndQX()
    {
        // Without a row for the grade the window stops here and the flag stays set, so the
        // announcement doesn't count as made.
        if (wnd.imgGrade.ShowGrade(PlayerArenaSeasonComponent.instance.curGradeId) is not { } grade)
            return;
        wnd.texGradeName.Say(grade.name);
        AccountSettingMgr.instance.accountSetting.setArenaSeasonRankChange(false);
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);
}

[Binding("gui/game_gui.qpk", "win_arena_competition_season_result")]
public sealed class GGUIMonoArenaSeasonResult : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoPlayerTdShow;
    public Label texTitle, texSeasonNo, texSeasonTime, texName1st, texScore1st, texMyRank;
    public Image imgGrade1st;
    public SceneObject btnClose, btnRank;
}

/// <summary>Who won a list of the last season, and where the player stood in it.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaSeasonResult : _A_GGUI_Wnd<GGUIMonoArenaSeasonResult>
{
    [Part] GGUIWndCommonBodyTdShow monoPlayerTdShow;
    EArenaSeasonRankTabType _type;

    /// <summary>
    /// The rank list of the finished season can be opened during the settlement; in the other
    /// phases btnRank turns to the champions instead.
    /// </summary>
    static bool IsListKept => PlayerArenaSeasonComponent.instance.seasonState == EArenaSeasonState.SETTLEMENT;

    [Node("GQueueAddNodeArenaSeasonResult")]
    public void setInfo(EArenaSeasonRankTabType type)
    {
        // Stored before the request, because Show compares the answer with it.
        _type = type;
        PlayerArenaSeasonComponent.instance.reqRecentSeasonTopInfo(PlayerArenaSeasonComponent.ListOf(type));
    }

    /// <summary>
    /// The figure is the player's own, not the champion's, so it needs no answer from the server.
    /// </summary>
    protected override void _onShowWndQX() =>
        monoPlayerTdShow.showWnd(
            ZRPlayer.instance.playerInfo[EPlayerParam.FASHIONID],
            ZRPlayer.instance.playerInfo[EPlayerParam.PLAYER_CHAR_ID]);

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    [Listen(WinMsgType.ON_ARENA_GET_SEASON_RECENT_TOP_INFO)]
    void Show(ArenaSeasonResultInfo top)
    {
        // The message goes to all listeners and may concern the other list, which has a result
        // notice of its own.
        if (top.rankId != PlayerArenaSeasonComponent.ListOf(_type))
            return;
        var isScore = top.rankId == ERankID.ARENA_SCORE;
        wnd.texScore1st.Say(isScore ? "#1_arena_rank_score_{0}" : "#1_arena_rank_consecutive_{0}", top.championScore);
        wnd.texTitle.Say(isScore ? "#1_arena_rank_score_first_title" : "#1_arena_rank_consecutive_first_title");
        wnd.imgGrade1st.ShowGrade(top.championGradeId);
        wnd.texName1st.ShowName(top.championName);
        // A rank of 0 stands for no place and gets its own text; 12 is passed into the text as it
        // is.
        wnd.texMyRank.Say(top.myRank == 0 ? "#1_arena_no_rank" : "#1_arena_season_my_rank", top.myRank);
        wnd.texSeasonNo.Text = PlayerArenaSeasonComponent.instance.getSeasonNumRichText(top.seasonNo);
        wnd.texSeasonTime.Text = PlayerArenaSeasonComponent.Dates(
            TimeUtil.FromUTCMilliseconds(top.seasonStartMs),
            TimeUtil.FromUTCMilliseconds(top.seasonEndMs));
    }

    /// <summary>Leads to the season's champions if the list itself has begun anew meanwhile.</summary>
    [Click]
    void btnRank()
    {
        if (IsListKept)
            GGUIWndArenaSeasonRankList.Open(_type, EArenaSeasonCommonRankTabType.RANK);
        else
            GGUIWndArenaSeasonRankOfChampionship.Open(_type);
    }
}
