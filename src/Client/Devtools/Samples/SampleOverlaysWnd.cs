/*
 * Shows a figure inside the window and sets off three effects over the whole screen: flying coins,
 * a cloud bridge and a global effect. The effects are run by shared singletons, and the window
 * passes them callbacks for what should follow.
 */
namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_overlays")]
public sealed class SampleOverlaysMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnCoins, btnCloud, btnEffect;
    public UIRect transPurse;
    public GGUIMonoCommonBodyTdShow monoFigure;
}

/// <summary>Shows how a window gets a figure, and what it can set off over the whole screen.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("SampleOverlaysNode")]
public sealed partial class SampleOverlaysWnd : _A_GGUI_Wnd<SampleOverlaysMono>
{
    [Part] GGUIWndCommonBodyTdShow monoFigure;

    protected override void _onShowWndQX() => monoFigure.showWnd(new GActorIndex(100, 101));

    /// <summary>
    /// The coins fly from the button to the purse; flyDone then sends the message that scales the
    /// gold icon.
    /// </summary>
    [Click]
    void btnCoins() =>
        GUIAddSceneBurstParticle.instance.showBurstParticle(EParticleType.GOLD, 20, wnd.btnCoins.Rect, wnd.transPurse, flyDone: static _ =>
            WinMsg.SendMsg(WinMsgType.ON_RESBAR_SCALE_CURRENCY_ICON, ECurrency.GOLD));

    /// <summary>
    /// The figure is changed in the bridge's callback, not at the click, so the bridge decides when
    /// the new one appears.
    /// </summary>
    [Click] void btnCloud() =>
        GUIAddSceneCloudBridge.instance.showCloudBridge(() => monoFigure.showWnd(fashionId: 4, faceId: 3), isHideAfterShow: true);

    [Click] void btnEffect() => GUIAddSceneGlobalSfx.instance.playSfx(Sfx.LevelUp);
}
