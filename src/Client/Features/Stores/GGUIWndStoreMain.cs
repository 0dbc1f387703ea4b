/*
 * Opens the store's main window on a chosen tab. The tab goes from Open into a queue node, on to
 * setShowParam and into the window's _target, which is read when the window is shown. It must
 * therefore be set before that moment.
 */
using Client.Features.City;

namespace Client.Features.Stores;

/// <summary>
/// NONE comes first and so is the default: it is what _target holds until somebody sets a tab.
/// </summary>
public enum EStoreMainTabType { NONE, TIME_LIMITED_PACKS, ITEM_STORE }

[Page(EMainUIView.STORE, typeof(GGUIWndStoreMain), typeof(GGUIWndResBar))]
public sealed partial class GUIAddSceneStore : _A_AdditionMainUIScene
{
    [Node("GQueueMainNodeStore", View = EZRUIQueueUIViewType.NONE)]
    public void setShowParam(EStoreMainTabType tabType) => GGUIWndStoreMain.instance.setTargetView(tabType);

    [JumpTarget(EMainNodeEffectOp.STORE)]
    internal static void Open(EStoreMainTabType tab = EStoreMainTabType.NONE) => new GQueueMainNodeStore(tab).Open();
}

[Binding("gui/game_gui.qpk", "win_store_main")]
public sealed class GGUIMonoStoreMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EStoreMainTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>The store: the packs of the hour, and the goods of every day.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndStoreMain : _A_GGUI_Wnd<GGUIMonoStoreMain>
{
    [Part] Tabs<EStoreMainTabType> monoTabs;
    [TabPage(EStoreMainTabType.TIME_LIMITED_PACKS)] GGUIWndTimeLimitedPacksPage _packs;
    [TabPage(EStoreMainTabType.ITEM_STORE)] GGUIWndItemStorePage _items;

    /// <summary>
    /// Read only on showing, so a change while the window is up doesn't switch the tab.
    /// </summary>
    EStoreMainTabType _target;

    /// <param name="tabType">NONE for the one that was on last.</param>
    public void setTargetView(EStoreMainTabType tabType) => _target = tabType;

    protected override void _onShowWndQX() => monoTabs.Select(_target);
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeStore));
}
