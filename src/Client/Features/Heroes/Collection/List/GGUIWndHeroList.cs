using Client.Features.City;

namespace Client.Features.Heroes;

public enum EHeroListTabType { NONE, MY_HERO, HERO_MANUAL }

/// <summary>Opens the list on a tab. When the player comes back to it, all is as it was left.</summary>
public sealed class GQueueMainNodeHeroList(EHeroListTabType tab)
    : ScreenNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN, EZRUIQueueUIViewType.NONE)
{
    bool _isFirst = true;

    public override bool NeedEnterLastNode => true;

    protected override IScreen Screen => GUIAddSceneHeroList.instance;
    protected override Lack? Lacks => Lack.Closed(EFunctionType.HERO);

    public override void Fill()
    {
        if (!GUIAddSceneHeroList.instance.IsShow)
            GGUIWndHeroList.instance.setParam(_isFirst ? tab : EHeroListTabType.NONE, animShow: _isFirst);
        _isFirst = false;
    }

    public override void onRollBackQuit() => GGUIWndHeroList.instance.onDoUIRollBack();
}

[Page(EMainUIView.HERO_LIST, typeof(GGUIWndHeroList), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneHeroList : _A_AdditionMainUIScene
{
    bool _keepsPreview;

    [JumpTarget(EMainNodeEffectOp.HERO)]
    internal static void Open(EHeroListTabType tab = EHeroListTabType.NONE) => new GQueueMainNodeHeroList(tab).Open();

    /// <summary>The preview stays loaded while the list is seen, and so keeps its tab from one hero to the next.</summary>
    public void showHeroPreview(HeroRefObj refObj)
    {
        if (IsShow && !_keepsPreview)
        {
            _keepsPreview = true;
            _ = GGUIWndHeroPreview.instance.load();
        }
        new GQueueAddNodeHeroPreviewFromHeroMaual(refObj).Open();
    }

    protected override void _onHideScene()
    {
        if (_keepsPreview)
            GGUIWndHeroPreview.instance.discard();
        _keepsPreview = false;
    }
}

[Binding("gui/game_gui.qpk", "win_hero_list")]
public sealed class GGUIMonoHeroList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EHeroListTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>The player's heroes, and the manual of all there are.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHeroList : _A_GGUI_Wnd<GGUIMonoHeroList>
{
    [Part] Tabs<EHeroListTabType> monoTabs;
    [TabPage(EHeroListTabType.MY_HERO)] GGUIWndMyHeroListPage _heroes;
    [TabPage(EHeroListTabType.HERO_MANUAL)] GGUIWndHeroManualPage _manual;

    EHeroListTabType _target;
    bool _animShow;

    /// <summary>Sets the tab of the next showing.</summary>
    /// <param name="animShow">The heroes are listed anew, and come in one after another.</param>
    public void setParam(EHeroListTabType tabView, bool animShow)
    {
        _target = tabView == EHeroListTabType.NONE ? _target : tabView;
        _animShow = animShow;
    }

    /// <summary>Forgets tab, order and filter.</summary>
    public void onDoUIRollBack() => resetWnd();

    protected override void _onShowWndQX()
    {
        if (_animShow)
            _heroes.ListAnew();
        monoTabs.Select(_target);
        _target = EHeroListTabType.NONE;
        _animShow = false;
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeHeroList));

    [Chosen(nameof(monoTabs))]
    void Switched(EHeroListTabType tab)
    {
        if (tab != EHeroListTabType.MY_HERO)
            _heroes.ListAnew();
    }
}
