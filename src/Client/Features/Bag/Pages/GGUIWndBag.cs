/*
 * Opens the bag and decides on which of its three tabs it starts. A jump makes a node with a tab,
 * the scene passes that on to the window unless the bag is already open, and the window keeps it
 * until it is shown. The wish is used up by that showing.
 */
namespace Client.Features.Bag;

public enum GGUIBagTabType { ITEMS, COMBINE, SPECIAL, NONE }

[Page(EMainUIView.BAG, typeof(GGUIWndBag))]
public sealed partial class GUIAddSceneBag : _A_AdditionMainUIScene
{
    [JumpTarget(EMainNodeEffectOp.BAG)] internal static void Open() => new GQueueMainNodeBag(GGUIBagTabType.NONE).Open();
    [JumpTarget(EMainNodeEffectOp.BAG_COMBINE)] internal static void OpenCombine() => new GQueueMainNodeBag(GGUIBagTabType.COMBINE).Open();

    /// <summary>A bag that is open stays on its tab.</summary>
    [Node("GQueueMainNodeBag", ClosesWith = EFunctionType.BAG)]
    public void setParam(GGUIBagTabType tabView)
    {
        if (!IsShow)
            GGUIWndBag.instance.setParam(tabView);
    }
}

partial class GQueueMainNodeBag
{
    /// <summary>Who comes back to the bag finds its first tab.</summary>
    public override Task doQuitNode()
    {
        // The node keeps its parameter, so a tab from a jump would otherwise be chosen again on
        // return.
        tabView = GGUIBagTabType.NONE;
        return base.doQuitNode();
    }
}

[Binding("gui/game_gui.qpk", "win_bag")]
public sealed class GGUIMonoBag : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public TabsMono<GGUIBagTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>All that the player carries, on three tabs.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndBag : _A_GGUI_Wnd<GGUIMonoBag>
{
    [Part] Tabs<GGUIBagTabType> monoTabs;
    [TabPage(GGUIBagTabType.ITEMS)] GGUIWndBagNormalPage _items;
    [TabPage(GGUIBagTabType.COMBINE)] GGUIWndBagCombinePage _recipes;
    [TabPage(GGUIBagTabType.SPECIAL)] GGUIWndBagSpecialPage _specials;

    /// <summary>
    /// NONE means no wish, and the template's default tab is shown. Passing NONE to setParam
    /// doesn't cancel an earlier wish.
    /// </summary>
    GGUIBagTabType _target = GGUIBagTabType.NONE;

    /// <summary>The tab of the next showing.</summary>
    public void setParam(GGUIBagTabType tabView) => _target = tabView == GGUIBagTabType.NONE ? _target : tabView;

    public void selectTab(GGUIBagTabType tabType) => monoTabs.Select(tabType);

    protected override void _onShowWndQX()
    {
        selectTab(_target == GGUIBagTabType.NONE ? wnd.monoTabs.tabDefaultShow : _target);
        // Cleared only after the selection has read it, so that the next showing starts from the
        // default.
        _target = GGUIBagTabType.NONE;
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
}
