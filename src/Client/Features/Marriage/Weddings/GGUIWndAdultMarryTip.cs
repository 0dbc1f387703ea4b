/*
 * Shows both partners of a wedding in a short tip that closes by itself. EnterScene is the way in:
 * it quits a tip that is still on, stores the pair and shows the scene, whose _onShowScene passes
 * the pair to the window. The window fills both sides, plays its animation and hides after
 * closeTime.
 */
namespace Client.Features.Marriage;

/// <summary>Tells of a wedding at once, over any screen. A later one takes the place of the last.</summary>
[Page(typeof(GGUIWndAdultMarryTip))]
public sealed partial class GUIAddSceneAdultMarryTip : _A_AdditionUIScene
{
    Common_AttrsChgByAdultMarried _own = new(), _spouse = new();

    [Node("GQueueAddNodeAdultMarryTip")]
    public void setShowParam(Common_AttrsChgByAdultMarried selfAdult, Common_AttrsChgByAdultMarried targeAdult)
    {
        _own = selfAdult;
        _spouse = targeAdult;
    }

    public void EnterScene(Common_AttrsChgByAdultMarried selfAdult, Common_AttrsChgByAdultMarried targeAdult)
    {
        // A scene that is already on is quit first, so that showing it again runs _onShowScene
        // with the new pair.
        if (isEntered)
            quitScene();
        // Must come before showScene, since _onShowScene reads the pair from the fields.
        setShowParam(selfAdult, targeAdult);
        _ = showScene();
    }

    protected override void _onShowScene() => GGUIWndAdultMarryTip.instance.setInfo(_own, _spouse);
}

[Binding("gui/game_gui.qpk", "win_be_married_tip")]
public sealed class GGUIMonoAdultMarryedTip : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer tipAnimation;
    public float closeTime;
    public Label txtName, txtAttr, txtNameOther, txtAttrOther;
    public Image adultImage, adultImageOther;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAdultMarryTip : _A_GGUI_Wnd<GGUIMonoAdultMarryedTip>
{
    public void setInfo(Common_AttrsChgByAdultMarried selfInfo, Common_AttrsChgByAdultMarried targetInfo)
    {
        Fill(selfInfo, wnd.txtName, wnd.txtAttr, wnd.adultImage);
        Fill(targetInfo, wnd.txtNameOther, wnd.txtAttrOther, wnd.adultImageOther);

        // Fills either side from the same kind of data. An image id without a table row gives a
        // null icon.
        static void Fill(Common_AttrsChgByAdultMarried child, Label name, Label attr, Image face)
        {
            name.ShowName(child.adultName);
            attr.Text = child.attrSum.ToLargeString();
            face.Show(GRefdataCoreMgr.instance.childImageInfoRefCore.getRef(child.adultImgId)?.child_icon);
        }
    }

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        wnd.tipAnimation.Play();
        // The wait starts together with the animation, so closeTime counts from its first frame
        // and not from its end.
        await scope.Wait(wnd.closeTime);
        await hideWnd();
    });
}
