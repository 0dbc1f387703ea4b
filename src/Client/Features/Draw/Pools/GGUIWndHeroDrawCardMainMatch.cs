/*
 * Runs the page that lies over the draw square: signs pinned to places in the scene, talking
 * bubbles, and the way into the two pools. Binding makes the bubbles and pins once; each showing
 * clears the glide flag, redraws the state of the high pool and starts the bubbles, and hiding
 * stops them. A click on a pool passes through Go, which waits for the scene's move and then sets
 * the pool, if the draw page is still the last main node.
 */
namespace Client.Features.Draw;

/// <summary>Something of the window that stays over a place of the square.</summary>
public sealed class GGUIMonoHeroDrawCardUiFollowTd
{
    public EHeroDrawCardPos ePosType;
    public SceneObject? goUi;
}

[Binding("gui/game_gui.qpk", "win_draw_card_main_match")]
public sealed class GGUIMonoHeroDrawCardMainMatch : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnGoLowMatch, btnGoHighMatch;

    /// <summary>The high pool's time, and that it is closed.</summary>
    public Label mainMatchTip, highMatchName;

    /// <summary>Seen while it is open.</summary>
    public List<SceneObject> onMainMatchHoldShow = [];

    public GGUIMonoHeroDrawCardBubbling monoDrawCardBubblingTemplate;

    /// <summary>Where bubbles may appear.</summary>
    public List<UIRect> bubblings = [];
    public int bubblingCount;
    public List<GGUIMonoHeroDrawCardUiFollowTd> uiFollowTdList = [];
}

/// <summary>What lies over the square: a sign at each pool, and the talk of the bystanders.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHeroDrawCardMainMatch : _A_GGUI_Wnd<GGUIMonoHeroDrawCardMainMatch>
{
    sealed class Pin(GGUIMonoCommonTDFollower mono, EHeroDrawCardPos pos) : GGUIWndSubCommonTDFollower<GGUIMonoCommonTDFollower>(mono)
    {
        // The square is switched on after its page, and may be loaded anew.
        protected override void _onShowWnd() => scope.EveryFrame(() => setShowData(HeroDrawCardPosMgr.instance.AnchorOf(pos)));
    }

    HeroDrawCardBubblingMgr _bubbles = null!;
    /// <summary>
    /// True from a click until the move has ended, so that a second click on either pool does
    /// nothing. An await that throws skips the line that clears it, so each showing clears it too.
    /// </summary>
    bool _isGliding;

    static PlayerDrawCardComponent Draws => PlayerDrawCardComponent.instance;

    public void startBubbling()
    {
        // During a reveal the bystanders stay silent, even if the page is shown then.
        if (!HeroDrawCardShowMgr.instance.isShow)
            _bubbles.startBubbling();
    }

    public void stopBubbling() => _bubbles.hideBubbling();

    protected override void _onWndInitDoneQX()
    {
        _bubbles = new(wnd.bubblings, wnd.Rect);
        _bubbles.initBubbling(wnd.monoDrawCardBubblingTemplate, wnd.bubblingCount);
        foreach (var pinned in wnd.uiFollowTdList)
            if (pinned.goUi?.AddMissingComponent<GGUIMonoCommonTDFollower>() is { } follower)
            {
                follower.goFollowRoot = pinned.goUi;
                _ = new Pin(follower, pinned.ePosType);
            }
    }

    protected override void _onShowWndQX()
    {
        _isGliding = false;
        _updateHeroRollLeftTime();
        startBubbling();
    }

    protected override void _onHideWndQX() => stopBubbling();
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeHeroDrawCard));

    [Listen(WinMsgType.ON_HERO_ROLL_LEFR_TIME_CHANGE)]
    void _updateHeroRollLeftTime()
    {
        wnd.onMainMatchHoldShow.ShowIf(Draws.canMatchHigh);
        wnd.highMatchName.Object.Active = !Draws.canMatchHigh;
        wnd.highMatchName.Say("#1_draw_card_high_match_UnHold");
        // Passes itself as the callback, so that whenever CountDown calls back, canMatchHigh is
        // read afresh and a new countdown is set up.
        Draws.CountDown(wnd.mainMatchTip, _updateHeroRollLeftTime);
    }

    [Click] Task btnGoLowMatch() => Go(GTDAddSceneHeroDrawCard.instance.moveToLowMatch, EHeroDrawCardMatch.LOW);

    /// <summary>
    /// A closed pool gives only the tip; nothing moves and the pool stays as it was.
    /// </summary>
    [Click]
    Task btnGoHighMatch()
    {
        if (Draws.canMatchHigh)
            return Go(GTDAddSceneHeroDrawCard.instance.moveToHighMatch, EHeroDrawCardMatch.HIGH);
        CenterTip.Show("#1_draw_card_high_match_UnHold");
        return Task.CompletedTask;
    }

    async Task Go(Func<Task> glide, EHeroDrawCardMatch pool)
    {
        if (_isGliding)
            return;
        _isGliding = true;
        using (var way = scope.Inner())
        {
            way.TakeStage();
            await way.Of(glide());
        }
        _isGliding = false;
        // The player may have left for another main page during the move; the choice is then
        // dropped.
        if (ZRGUIQueueMgr.instance.tryGetLastMainNode() is GQueueMainNodeHeroDrawCard)
            Draws.setMatchType(pool);
    }
}
