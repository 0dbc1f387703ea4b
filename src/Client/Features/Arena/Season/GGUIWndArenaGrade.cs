/*
 * Shows the player's season grade, score and countdown above a strip of all grades. Refresh fills
 * the strip and moves it to the current grade, and it runs on showing, on a change of score and on
 * a change of season state. Changes to reward flags or to the highest grade only redraw the cells,
 * so the strip stays where the player left it. The strip reports back through two events, which
 * set the arrow buttons and the badges.
 */
using Client.Features.City;

namespace Client.Features.Arena;

[Page(typeof(GGUIWndArenaGrade), typeof(GGUIWndResBar))]
[Node("GQueueAddNodeArenaGrade", NeedEnterLastNode = true, Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GGUIAddSceneArenaGrade : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_arena_grade")]
public sealed class GGUIMonoArenaGrade : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnPreGrade, btnNextGrade;
    public Label nowSeasonNo, nowSeasonTime, nowGradeName, nowGradeNum;
    public Image nowGradeImage;
    public GGUIMonoArenaGradeUpRewardGrid monoArenaGradeUpRewardGrid;
}

/// <summary>The player's grade, over a strip of all grades with their rewards.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaGrade : _A_GGUI_Wnd<GGUIMonoArenaGrade>
{
    [Part("monoArenaGradeUpRewardGrid")] GGUIWndArenaGradeUpRewardGrid _strip;

    static PlayerArenaSeasonComponent Season => PlayerArenaSeasonComponent.instance;
    static PlayerInfo Me => ZRPlayer.instance.playerInfo;

    protected override void _onWndInitDoneQX()
    {
        _strip.onShowGradeChange += () =>
        {
            // At rate 0 the button to earlier grades is hidden, at 1 the one to later grades. The
            // margin of 0.01 lets a position just short of an end count as the end.
            wnd.btnPreGrade.Active = _strip.NowHorizontalRate > 0.01f;
            wnd.btnNextGrade.Active = _strip.NowHorizontalRate < 0.99f;
        };
        _strip.onEndDrag += CountBadges;
    }

    protected override void _onShowWndQX()
    {
        Season.EachSecond(scope, ShowTime);
        Me.Watch(scope, Refresh, EPlayerParam.ARENA_SCORE);
        Me.Watch(scope, _strip.forceRefreshAllItem, EPlayerParam.GRADE_REWARD_FLAG, EPlayerParam.MAX_SEASON_GRADE);
        Refresh();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    [Listen(WinMsgType.ON_ARENA_SEASON_STATE_CHANGE)]
    void Refresh()
    {
        // The list goes in first, because the strip limits the shown grade by its number of
        // entries.
        _strip.Show(GRefdataCoreMgr.instance.arenaGradeRefCore.refList, keepsPlace: true);
        _strip.setShowGradeId(Season.curGradeId);
        wnd.nowGradeName.Say(wnd.nowGradeImage.ShowGrade(Season.curGradeId)?.name ?? "");
        wnd.nowSeasonNo.Text = Season.seasonState == EArenaSeasonState.BREAK ? "" : Season.getSeasonNumRichText();
        wnd.nowGradeNum.Say("#1_arena_rank_score_{0}", Me[EPlayerParam.ARENA_SCORE]);
        ShowTime();
    }

    void ShowTime() => wnd.nowSeasonTime.Text = Season.getCurSeasonCountdown();

    /// <summary>
    /// Two grades are in view at a time. With 4 at the left edge, 4 and 5 are seen, so the earlier
    /// ones end at 3 and the later ones begin at 6.
    /// </summary>
    void CountBadges() => PlayerArenaSeasonComponent.ShowBadges(
        earlier: Season.Untaken(last: _strip.CurShowGradeId - 1), later: Season.Untaken(first: _strip.CurShowGradeId + 2));

    [Click] void btnPreGrade() => _strip.setShowIdAndMoveTo(_strip.CurShowGradeId - 1);
    [Click] void btnNextGrade() => _strip.setShowIdAndMoveTo(_strip.CurShowGradeId + 1);
}
