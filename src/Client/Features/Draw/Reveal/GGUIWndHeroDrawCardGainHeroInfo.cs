/*
 * Shows the card of a drawn hero with his body, the colour of his quality and one of two parts:
 * newHeroInfo with a speech for a new hero, fragmentInfo with a random remark for a known one.
 * setInfo stores the hero and which part is wanted, and _onShowWndQX draws both. The speech and
 * the skip button both end in the event Ended, which closes the card and lets the waiting reveal
 * go on.
 */
using Client.Features.Heroes;

namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_draw_card_half")]
public sealed class GGUIMonoHeroDrawCardGainHeroInfo : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoHeroDrawCardFragmentInfo fragmentInfo;
    public GGUIMonoHeroDrawCardNewHeroInfo newHeroInfo;

    /// <summary>Take the colour of his quality.</summary>
    public List<Graphic> qualityLights = [];
}

/// <summary>The card of a drawn hero: a new one introduces himself, a known one has a remark.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroDrawCardGainHeroInfo : _A_GGUI_Wnd<GGUIMonoHeroDrawCardGainHeroInfo>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] GGUIWndHeroDrawCardFragmentInfo fragmentInfo;
    [Part] GGUIWndHeroDrawCardNewHeroInfo newHeroInfo;

    HeroRefObj? _hero;
    bool _isGain;

    [Node("GQueueAddNodeHeroDrawCardGainHeroInfo", isOnlyUINode = false)]
    public void setInfo(long gainHeroId, bool isGain)
    {
        _hero = GRefdataCoreMgr.instance.heroRefCore.getRef(gainHeroId);
        _isGain = isGain;
        // Set during a showing, the hero is drawn at once; otherwise the next showing does it.
        if (!scope.IsEnded)
            _onShowWndQX();
    }

    protected override void _onWndInitDoneQX() => newHeroInfo.Ended += _doQuitNode;

    protected override void _onShowWndQX()
    {
        // An id without reference data leaves the card as it was.
        if (_hero is not { } hero)
            return;
        monoTdShow.showWnd(hero.td_show, hero.hero_info_bg_prefab);
        KVCNVCommon.setUIObjColor(wnd.qualityLights, hero.Quality().Ink());
        // The part not wanted is told to hide first. For a new hero setInfo comes after showWnd,
        // since his speech runs in the scope of that part's showing.
        _ = _isGain ? fragmentInfo.hideWnd() : newHeroInfo.hideWnd();
        _ = _isGain ? newHeroInfo.showWnd() : fragmentInfo.showWnd();
        if (_isGain)
            newHeroInfo.setInfo(hero);
        else
            fragmentInfo.setInfo(hero);
    }
}

public sealed class GGUIMonoHeroDrawCardFragmentInfo : _AKVBasicUIWndMono
{
    public GGUIMonoHeroHeader monoHeader;
    public Label heroBulling;
}

[Window]
public sealed partial class GGUIWndHeroDrawCardFragmentInfo : _A_GGUI_SubWnd<GGUIMonoHeroDrawCardFragmentInfo>
{
    [Part] GGUIWndHeroHeader monoHeader;

    public void setInfo(HeroRefObj heroRefObj)
    {
        monoHeader.Show(heroRefObj);
        // Next(Count) gives 0 to Count - 1, so three remarks give 0, 1 or 2. With no list or an
        // empty one the label keeps its text.
        if (GRefdataCoreMgr.instance.general?.drawcard_get_hero_bubbling_list is { Count: > 0 } remarks)
            wnd.heroBulling.Say(remarks[Random.Shared.Next(remarks.Count)]);
    }
}

public sealed class GGUIMonoHeroDrawCardNewHeroInfo : _AKVBasicUIWndMono
{
    public Label txtName, heroBulling;
    public SceneObject btnSkip, btnNext;

    /// <summary>Seconds until the first line.</summary>
    public float beginTime;
}

[Window]
public sealed partial class GGUIWndHeroDrawCardNewHeroInfo : _A_GGUI_SubWnd<GGUIMonoHeroDrawCardNewHeroInfo>
{
    HeroSpeech _speech = null!;
    HeroRefObj? _hero;

    /// <summary>He has said it all, or the player has heard enough.</summary>
    public event Action? Ended;

    public void setInfo(HeroRefObj heroRefObj)
    {
        _hero = heroRefObj;
        _speech.Begin(scope, heroRefObj, wnd.beginTime);
    }

    /// <summary>
    /// The speech is given the same method as the skip button, so both ways out raise Ended.
    /// </summary>
    protected override void _onWndInitDone() => _speech = new(wnd.txtName, wnd.heroBulling, btnSkip);

    /// <summary>
    /// Before any hero is set there is nothing to say, and setInfo follows; on a later showing the
    /// kept hero starts his speech again.
    /// </summary>
    protected override void _onShowWnd()
    {
        if (_hero != null)
            setInfo(_hero);
    }

    [Click] void btnSkip() => Ended?.Invoke();
    [Click] void btnNext() => _speech.Next();
}
