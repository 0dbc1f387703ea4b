/*
 * Shows the player's power above five pieces of advice on raising it. The window pairs each
 * recommendation with a row of its layout in AddAdvice, and writes the power itself each time it
 * is shown, before its base class does its own part of the showing.
 */
namespace Client.Features.Advice;

[Binding("gui/game_gui.qpk", "win_nation_power_up_recommend_jump")]
public sealed class GGUIMonoNationPowerUpRecommendJump : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtNotaionPower;
    public GGUICustomDescRecommendJumpData? monoRecuitHero, monoHeroUpGrade, monoConsortSkill, monoAdultMarry, monoChildUpgrade;
}

/// <summary>How mighty the player is, and how that can grow.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeNationPowerUpRecommendJump", Type = EZRUIQueueNodeType.MAIN, NeedAutoRemove = true, isOnlyUINode = false)]
[JumpTarget(EMainNodeEffectOp.NATION_POWER_UP_RECOMMEND_JUMP)]
public sealed partial class GGUIWndNationPowerUpRecommendJump : AdviceWindow<GGUIMonoNationPowerUpRecommendJump>
{
    protected override void AddAdvice(GGUIRecommendJumpListDealer advice)
    {
        advice.addJumpDealer(ERecommend.RECRUIT_HERO, wnd.monoRecuitHero);
        advice.addJumpDealer(ERecommend.HERO_UPGRADE, wnd.monoHeroUpGrade);
        advice.addJumpDealer(ERecommend.CONSORT_SKILL, wnd.monoConsortSkill);
        advice.addJumpDealer(ERecommend.ADULT_MARRY, wnd.monoAdultMarry);
        advice.addJumpDealer(ERecommend.CHILD_UPGRADE, wnd.monoChildUpgrade);
    }

    protected override void _onShowWndQX()
    {
        // Read from the player at each showing. Nothing in this class listens for a change, so a
        // window that stays open keeps the number it opened with.
        KVCNVCommon.setLabelTxt(wnd.txtNotaionPower, ZRPlayer.instance.nationPower);
        base._onShowWndQX();
    }
}
