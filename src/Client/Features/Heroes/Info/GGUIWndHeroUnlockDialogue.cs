/*
 * Plays a new hero's first words beside his figure; HeroSpeech writes the lines into the labels
 * and calls back when it is done. The hero and the showing may come in either order: whichever is
 * second starts the speech. Skipping and the end of the speech leave by the same method.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_unlock_dialogue")]
public sealed class GGUIMonoHeroUnlockDialogue : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public SceneObject btnSkip, btnNext;
    public Label txtHeroName, txtDialogue;

    /// <summary>Seconds until the first line.</summary>
    public float beginTime;
}

/// <summary>A new hero's first words, line by line.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroUnlockDialogue : _A_GGUI_Wnd<GGUIMonoHeroUnlockDialogue>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    HeroInfo? _hero;
    HeroSpeech _speech = null!;

    /// <summary>For a host that shows the window itself, in place of going back.</summary>
    public Action? Ended { get; set; }

    [Node("HeroUnlockDialogueNode")]
    public void setInfo(HeroInfo hero)
    {
        // Kept for _onShowWndQX when the window isn't on view yet; when it is, the speech begins
        // anew with this hero.
        _hero = hero;
        if (!scope.IsEnded)
            _onShowWndQX();
    }

    /// <summary>
    /// Made here because it needs the labels, which exist once the window is set up.
    /// </summary>
    protected override void _onWndInitDoneQX() => _speech = new(wnd.txtHeroName, wnd.txtDialogue, _doQuitNode);

    protected override void _onShowWndQX()
    {
        if (_hero is not { } hero)
            return;
        monoTdShow.showWnd(hero.heroRef.td_show, hero.qualityRefObj?.bg_prefab);
        _speech.Begin(scope, hero.heroRef, wnd.beginTime);
    }

    /// <summary>
    /// A host that sets Ended takes over the leaving entirely, and the base method isn't called.
    /// </summary>
    [Click("btnSkip")]
    protected override void _doQuitNode() => (Ended ?? base._doQuitNode)();

    [Click] void btnNext() => _speech.Next();
}
