/*
 * Opens each kind of dialogue from a button: a queued chain, a single scene, greetings,
 * persuasion, flirting and an aside. Most go through shared scene singletons, which outlive the
 * window, so hiding it hides them too. The aside is instead built by the window at the first click
 * and kept in _aside for later ones.
 */
using Client.Features.Dialogues;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_dialogues")]
public sealed class SampleDialoguesMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnChain, btnOne, btnAside, btnGreet, btnPersuade, btnCall, btnFlirt, asideParent;
}

/// <summary>The ways into dialogues. Only in the game does a talk begin: it needs the server.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("SampleDialoguesNode")]
public sealed partial class SampleDialoguesWnd : _A_GGUI_Wnd<SampleDialoguesMono>
{
    /// <summary>
    /// The Own ids go with the requests for somebody the player has, the Other ids with the NoHave
    /// requests; a swapped id would send the wrong kind of request.
    /// </summary>
    const long News = 1, Chain = 310100, OwnHero = 101, OtherHero = 108, Consort = 201, OtherConsort = 203;

    GGUIWndDialogueAside? _aside;

    static GUIAddSceneDialogue_Two Talk => GUIAddSceneDialogue_Two.instance;
    static PlayerDialogueComponent Talks => PlayerDialogueComponent.instance;

    /// <summary>
    /// Starts hiding both scenes at once and drops the task, so that closing the window does not
    /// wait for them.
    /// </summary>
    protected override void _onHideWndQX() => _ = Task.WhenAll(Talk.hideScene(), GUIAddSceneDialogue_One.instance.hideScene());
    /// <summary>
    /// Forgets the aside, so that a later click builds a new one instead of using one from before
    /// the discard.
    /// </summary>
    protected override void _onDiscard() => _aside = null;

    [Click] static void btnChain() => new GQueueAddNodeDialogue(Chain, null).Open();
    [Click] static void btnOne() => GUIAddSceneDialogue_One.instance.showScene(News, null);
    /// <summary>
    /// The scene gets the server request as a callback and does not send it itself; the three
    /// buttons below follow the same pattern.
    /// </summary>
    [Click] static void btnGreet() => Talk.showSceneHeroGreet(OwnHero, null, static () => Talks.reqDialogueEntryHero(OwnHero));
    [Click]
    static void btnPersuade() => Talk.showSceneHeroPersuade(OtherHero, null, static () => Talks.reqDialogueEntryHeroNoHave(OtherHero));
    [Click] static void btnCall() => Talk.showSceneConsortGreet(Consort, null, static () => Talks.reqDialogueEntryConsort(Consort));
    [Click] static void btnFlirt() =>
        Talk.showSceneConsortFlirting(OtherConsort, null, static () => Talks.reqDialogueEntryConsortNoHave(OtherConsort));

    [Click]
    void btnAside()
    {
        if (_aside == null)
        {
            // Own ties the aside to this window, and the null check keeps it to one load however
            // often the button is clicked.
            _aside = Own(() => new GGUIWndDialogueAside(new("gui/game_gui.qpk", "dialogue_aside"), wnd.asideParent));
            _ = _aside.load();
        }
        _ = _aside.showWnd();
        _aside.setInfo(new DialogueSentence(EDialogueItemEnum.SHOW, Chain).Show_Text, null);
    }
}
