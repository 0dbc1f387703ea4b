/*
 * Shows three figures on stages of their own and plays effects on the canvas and on the figures.
 * Each stage reports its figure through onActorDone, which stores it in _figures; the buttons
 * reach the figures only through that array, at the places named by Lady, Scholar and General.
 */
namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_showcase")]
public sealed class SampleShowcaseMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnLevelUp, btnFlame;
    public GGUIMonoCommonBodyTdShow monoLady, monoScholar, monoGeneral;
    public List<SceneObject> btnFigures = [];
}

/// <summary>Three stages at once, each with a camera of its own. The figures can be tapped.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("SampleShowcaseNode", isOnlyUINode = false)]
public sealed partial class SampleShowcaseWnd : _A_GGUI_Wnd<SampleShowcaseMono>
{
    const int Lady = 0, Scholar = 1, General = 2, GeneralId = 101;

    readonly SceneObject?[] _figures = new SceneObject?[3];
    Scope? _flame;

    [Part] GGUIWndCommonBodyTdShow monoLady;
    [Part] GGUIWndCommonBodyTdShow monoScholar;
    [Part] GGUIWndCommonBodyTdShow monoGeneral;

    protected override void _onShowWndQX()
    {
        // Drops the figures of an earlier show, so that no button reaches one of them before the
        // new ones are reported.
        Array.Clear(_figures);
        monoLady.showWnd(new GActorIndex(200, 201), onActorDone: (figure, _) => _figures[Lady] = figure);
        monoScholar.showWnd(new GActorIndex(100, 102), onActorDone: (figure, _) => _figures[Scholar] = figure);
        monoGeneral.showWnd(new GActorIndex(100, GeneralId), onActorDone: (figure, _) => _figures[General] = figure);
    }

    /// <summary>
    /// Does nothing while the figure is not there yet or if it has no click component. The buttons
    /// must stand in the order of the constants.
    /// </summary>
    [Click] void btnFigures(int index) => _figures[index]?.Get<_ATDClickMono>()?.onClick();

    [Click]
    void btnLevelUp()
    {
        scope.playUISfx(Sfx.LevelUp, wnd.btnLevelUp);
        scope.playUISfx(Sfx.WorldLevelUp, _figures[Lady]);
    }

    [Click]
    void btnFlame()
    {
        // Ends the last flame first, so repeated clicks do not pile up flames on the hand.
        _flame?.End();
        _flame = scope.Inner();
        _flame.playUISfx(Sfx.HandFlame, _figures[General]);
        // Finds the animator by id, so this must be the same GeneralId that the stage was given.
        AnimationRegisterCenter.instance.doAnimatorCrossFadePlay(GeneralId, "greet");
    }
}
