/*
 * Shows advice on rising in level: the window pairs three recommendations with the rows of its
 * layout and hands them to the list dealer that its base class passes in.
 */
namespace Client.Features.Advice;

[Binding("gui/game_gui.qpk", "win_level_up_recommend_jump")]
public sealed class GGUIMonoLevelUpRecommendJump : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    /// <summary>
    /// Nullable, so a layout may lack a row; addJumpDealer is then given null for it.
    /// </summary>
    public GGUICustomDescRecommendJumpData? monoChapterAttack, monoDailyTask, monoAffair;
}

/// <summary>How the player can rise in rank.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeLevelUpRecommendJump", Type = EZRUIQueueNodeType.MAIN, NeedAutoRemove = true, isOnlyUINode = false)]
[JumpTarget(EMainNodeEffectOp.LEVEL_UP_RECOMMEND_JUMP)]
public sealed partial class GGUIWndLevelUpRecommendJump : AdviceWindow<GGUIMonoLevelUpRecommendJump>
{
    protected override void AddAdvice(GGUIRecommendJumpListDealer advice)
    {
        advice.addJumpDealer(ERecommend.CHAPTER_ATTACK, wnd.monoChapterAttack);
        advice.addJumpDealer(ERecommend.DAILY_TASK, wnd.monoDailyTask);
        advice.addJumpDealer(ERecommend.AFFAIR, wnd.monoAffair);
    }
}
