/*
 * Declares the sign-in page, shown together with the resource bar, and its node.
 */
using Client.Features.City;

namespace Client.Features.Welfare;

[Page(EMainUIView.SIGN, typeof(GGUIWndSignMain), typeof(GGUIWndResBar))]
[Node("GQueueMainNodeSign", isOnlyUINode = false), JumpTarget(EMainNodeEffectOp.SIGN)]
public sealed partial class GUIAddSceneSignMain : _A_AdditionMainUIScene;

partial class GQueueMainNodeSign
{
    /// <summary>
    /// Leaving in the middle of a sign-in must also lift the pause that btnClickSign put on the
    /// item notices.
    /// </summary>
    public override void QuitNode() => ZRPlayer.instance.getItemNoticeMgr.closePauseShowTip(false);
}
