/*
 * Hosts the attire pages as tabs above one shared button. The node or Open stores the target tab,
 * and Turn selects it when the window shows, or at once if it is showing already. Pages report
 * their choice to _refreshButton, which keeps it in _chosen for btnWear. Wanted passes a
 * particular look to the page about to open, and that page clears it.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Page(EMainUIView.PLAYER_ATTIRED, typeof(GGUIWndPlayerAttired))]
public sealed partial class GUIAddScenePlayerAttired : _A_AdditionMainUIScene
{
    [Node("GQueueAddNodePlayerAttired", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false)]
    public void setTabType(EPlayerAttiredTabType tabType) => GGUIWndPlayerAttired.instance.setTargetView(tabType);
}

partial class GQueueAddNodePlayerAttired
{
    /// <summary>
    /// Runs once when the node quits; null if nobody waits for it.
    /// </summary>
    Action? _onComplete;

    public GQueueAddNodePlayerAttired(EPlayerAttiredTabType tabType, Action? onComplete) : this(tabType) => _onComplete = onComplete;

    public override Task doQuitNode()
    {
        // Exchange reads and clears the callback in one step, so a second quit can't run it again.
        // It runs before the base quits the node.
        Log.GuardEach("the end of the attire", Interlocked.Exchange(ref _onComplete, null));
        return base.doQuitNode();
    }
}

[Binding("gui/game_gui.qpk", "win_player_attired")]
public sealed class GGUIMonoPlayerAttired : _A_GGUI_BasicUIWndMono
{
    public TabsMono<EPlayerAttiredTabType> monoTabs;
    public SceneObject btnReturn, btnWear;
    public UIRect pageParent;
    public Label texBtn;
}

/// <summary>A page for each kind of look, over one button that puts the chosen one on.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndPlayerAttired : _A_GGUI_Wnd<GGUIMonoPlayerAttired>
{
    [Part] Tabs<EPlayerAttiredTabType> monoTabs;
    [TabPage(EPlayerAttiredTabType.FASHION)] GGUIWndPlayerAttiredFashionPage _outfits;
    [TabPage(EPlayerAttiredTabType.HEADICON)] GGUIWndPlayerAttiredHeadIconPage _heads;
    [TabPage(EPlayerAttiredTabType.HEADFRAME)] GGUIWndPlayerAttiredHeadFramePage _frames;
    [TabPage(EPlayerAttiredTabType.TITLE)] GGUIWndPlayerAttiredTitlePage _titles;
    [TabPage(EPlayerAttiredTabType.SCENE)] GGUIWndPlayerAttiredScenePage _scenes;

    /// <summary>
    /// The tab that Turn selects. It outlives the visit, so a request for NONE returns to the tab
    /// last asked for.
    /// </summary>
    EPlayerAttiredTabType _target;

    /// <summary>What its page is to choose when it next opens, such as a title just won.</summary>
    public Look? Wanted { get; set; }

    Look? _chosen;

    /// <summary>Leads to a kind of look, and to one of them, also where the player is here already.</summary>
    public static void Open(EPlayerAttiredTabType kind, Look? wanted)
    {
        // Set before anything opens, because the page reads it while being shown.
        instance.Wanted = wanted;
        if (!instance.isShow)
        {
            new GQueueAddNodePlayerAttired(kind).Open();
            return;
        }
        // An open window isn't shown anew, so the tab is turned here instead of by _onShowWndQX.
        instance.setTargetView(kind);
        instance.Turn();
    }

    public void setTargetView(EPlayerAttiredTabType tabView) => _target = tabView == EPlayerAttiredTabType.NONE ? _target : tabView;

    protected override void _onWndInitDoneQX()
    {
        // Makes taps on the tabs pass the same test that Turn applies to a target from outside.
        monoTabs.CanSelect = IsOpen;
        // All five pages report to the same handler. Each does so on every redraw, so the button
        // follows whichever page was drawn last.
        _outfits.onChosen = _heads.onChosen = _frames.onChosen = _titles.onChosen = _scenes.onChosen = _refreshButton;
    }

    protected override void _onShowWndQX() => Turn();

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueAddNodePlayerAttired));

    /// <summary>
    /// More than a test: asking about the scene tab also shows the player a notice, so call it only
    /// when a selection is really being tried.
    /// </summary>
    static bool IsOpen(EPlayerAttiredTabType tab)
    {
        if (tab == EPlayerAttiredTabType.SCENE)
            CenterTip.Show("#1_player_scene_tip");
        return tab != EPlayerAttiredTabType.SCENE;
    }

    void Turn()
    {
        // Tested before the deselection, so a refused target leaves the present page on.
        if (!IsOpen(_target))
            return;
        // The page that is on opens anew, so that it chooses what is wanted.
        if (Wanted != null)
            monoTabs.Deselect();
        monoTabs.Select(_target);
    }

    void _refreshButton(Look chosen)
    {
        _chosen = chosen;
        // Any state other than worn or wearable reads as not owned.
        wnd.texBtn.Text = Text(chosen.State switch
        {
            EPlayerAttiredBtnType.NOW => "#1_player_attired_now",
            EPlayerAttiredBtnType.CANREPLACE => "#1_player_attired_can_replace",
            _ => "#1_player_attired_unhave"
        });
        wnd.btnWear.Get<Graphic>().Grey(chosen.State != EPlayerAttiredBtnType.CANREPLACE);
    }

    [Click]
    void btnWear()
    {
        // Checked here too, without relying on the grey look of the button. Before the first
        // report _chosen is null and the click does nothing.
        if (_chosen?.State == EPlayerAttiredBtnType.CANREPLACE)
            _chosen.Wear();
    }
}
