/*
 * Puts two lists behind tabs: the player's own consorts and those still to be won. Opening the
 * scene shows GGUIWndConsortListNew, which selects a tab, and the tab shows its page. The page of
 * the others is here and takes its rows from PlayerConsortComponent; the own page keeps its filter
 * and scroll place itself.
 */
using Client.Features.City;

namespace Client.Features.Consorts;

/// <summary>LOCKED lists those who are the player's.</summary>
public enum EConsortListTabType { NONE, LOCKED, UNLOCK }

[Page(EMainUIView.CONSORT_LIST, typeof(GGUIWndConsortListNew), typeof(GGUIWndResBar))]
[Node("GQueueConsortList", View = EZRUIQueueUIViewType.NONE)]
public sealed partial class GUIAddSceneConsortList : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_consort_list_new")]
public sealed class GGUIMonoConsortListNew : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EConsortListTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>The player's consorts and the others, as lists. It always opens on the first.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortListNew : _A_GGUI_Wnd<GGUIMonoConsortListNew>
{
    [Part] Tabs<EConsortListTabType> monoTabs;
    /// <summary>
    /// The tab named LOCKED carries the owned consorts and UNLOCK the others, so go by the page
    /// types when changing either.
    /// </summary>
    [TabPage(EConsortListTabType.LOCKED)] GGUIWndConsortListLockPage _own;
    [TabPage(EConsortListTabType.UNLOCK)] GGUIWndConsortListUnLockPage _others;

    /// <summary>
    /// Runs at each showing, so the tab chosen before is not kept, even after a visit to a consort.
    /// </summary>
    protected override void _onShowWndQX() => monoTabs.Select(EConsortListTabType.LOCKED);
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
}

[Binding("gui/game_gui.qpk", "consort_list_page_others")]
public sealed class GGUIMonoConsortListUnLockPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoConsortListUnLockItem> monoConsortListUnlockGrid;
}

[Window]
public sealed partial class GGUIWndConsortListUnLockPage : _A_GGUI_PrefabSubWnd<GGUIMonoConsortListUnLockPage>
{
    [Part] Grid<ConsortRefObj, GGUIWndConsortListUnLockItem> monoConsortListUnlockGrid;

    /// <summary>
    /// Asked anew at each showing, so that a consort won in the meantime leaves the list.
    /// </summary>
    protected override void _onShowWndQX() => monoConsortListUnlockGrid.Show(PlayerConsortComponent.instance.Unmarried);
}

public sealed class GGUIMonoConsortListUnLockItem : _TKVCNVMonoGridItem
{
    public Label txtConsortName, txtDesc, txtLockDesc;
    public Image consortImage;
    public RawImage bgImage;
}

[Window]
public sealed partial class GGUIWndConsortListUnLockItem : ListCell<ConsortRefObj, GGUIMonoConsortListUnLockItem>
{
    /// <summary>
    /// Works from the table row alone, because these consorts have no ConsortInfo yet; unlock_desc
    /// takes the place of owned values such as intimacy.
    /// </summary>
    protected override void Show(ConsortRefObj row)
    {
        wnd.consortImage.Show(row.image);
        wnd.bgImage.Show(row.bg_image);
        wnd.txtConsortName.Say(row.consort_name);
        wnd.txtDesc.Say(row.desc);
        wnd.txtLockDesc.Say(row.unlock_desc);
    }
}
