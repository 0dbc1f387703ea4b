using Client.Features.Draw;

namespace Client.UI;

partial class SpecialEffects
{
    /// <summary>The tutorial shows the ceremony, and nobody comes.</summary>
    static async partial void C_PLAY_DRAW_CARD()
    {
        await HeroDrawCardAnimationMgr.instance.playDrawCardAnim(isTenRoll: false);
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_END_DRAW_CARD);
    }
}
