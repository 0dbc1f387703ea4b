/*
 * Plays shared canvas effects on a list of cards and sends an icon flying to a purse. Card effects
 * run in an inner scope that is ended before the next one starts, while the flying icon belongs to
 * the window's own scope and is left alone by them.
 */
namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_effects")]
public sealed class SampleEffectsMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnFly, goPurse;
    public List<SceneObject> btnPlay = [];
}

/// <summary>The shared effects of the canvas, in a list that cuts them off.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("SampleEffectsNode", isOnlyUINode = false)]
public sealed partial class SampleEffectsWnd : _A_GGUI_Wnd<SampleEffectsMono>
{
    /// <summary>
    /// In the order of btnPlay: the clicked card's index picks the effect, so there may be at most
    /// six cards.
    /// </summary>
    static readonly long[] s_effects = [Sfx.LevelUp, Sfx.Upgrade, Sfx.RewardGlow, Sfx.Unlock, Sfx.Hit, Sfx.Sparkle];

    Scope? _last;

    [Click]
    void btnPlay(int index)
    {
        _last?.End();
        _last = scope.Inner();
        // Over the cards that follow, too.
        _last.playUISfx(s_effects[index], wnd.btnPlay[index], static effect => effect.setSortingOrder(1));
    }

    [Click]
    void btnFly() => scope.playUISfx<UIMoveImageSfxObj, UIMoveImageSfxMono>(Sfx.FlyingIcon, wnd.btnFly,
        icon =>
        {
            icon.setShowData(1, 1);
            icon.setSortingOrder(1);
            icon.moveToWorldPos(wnd.goPurse.Transform.Position);
        },
        () => scope.playUISfx(Sfx.Sparkle, wnd.goPurse));
}
