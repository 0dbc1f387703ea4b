/*
 * Presents the consorts in two tabs, owned and not yet owned, within a scene of its own. The
 * window only holds the tabs and the way out; each page fills itself when shown. The page of the
 * unowned is here, and its cards open the locked-consort view. ConsortManualCardMono holds the
 * controls that the cards of both pages share, and its Show fills them before a card adds its own
 * labels.
 */
using Client.Features.City;

namespace Client.Features.Consorts;

public enum EConsortManualTabType { NONE, MARRIED, UNMARRIED }

/// <summary>Each opening begins anew, on the highest rank that somebody holds.</summary>
[Page(EMainUIView.CONSORT_MANUAL, typeof(GGUIWndConsortManual), typeof(GGUIWndResBar))]
[Node("GQueueAddNodeConsortManual")]
public sealed partial class GUIAddSceneConsortManual : _A_AdditionMainUIScene
{
    /// <summary>
    /// Hiding the scene quits it instead of keeping it for later, so no state of the pages is meant
    /// to outlast it.
    /// </summary>
    public override bool quitWhenHide => true;
}

[Binding("gui/game_gui.qpk", "win_consort_Manual_list")]
public sealed class GGUIMonoConsortManual : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EConsortManualTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>Every consort that there is: the player's under their ranks, and the others with how they are met.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortManual : _A_GGUI_Wnd<GGUIMonoConsortManual>
{
    [Part] Tabs<EConsortManualTabType> monoTabs;
    [TabPage(EConsortManualTabType.MARRIED)] GGUIWndConsortManualMarriedPage _married;
    [TabPage(EConsortManualTabType.UNMARRIED)] GGUIWndConsortManualUnmarriedPage _unmarried;

    /// <summary>
    /// Names the node's type for the way back, where GGUIWndConsortListNew uses the call without
    /// one.
    /// </summary>
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueAddNodeConsortManual));
}

[Binding("gui/game_gui.qpk", "consort_manual_page_unmarried")]
public sealed class GGUIMonoConsortManualUnmarriedPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortManualUnmarriedCardItem> monoGrid;

    /// <summary>Gone once all are the player's.</summary>
    public List<SceneObject> hideGoList = [];
}

[Window]
public sealed partial class GGUIWndConsortManualUnmarriedPage : _A_GGUI_PrefabSubWnd<GGUIMonoConsortManualUnmarriedPage>
{
    [Part] Container<ConsortRefObj, GGUIWndConsortManualUnmarriedCardItem> monoGrid;

    protected override void _onShowWndQX()
    {
        // Keeps the scroll place, so that coming back from a consort's view doesn't throw the
        // player to the top.
        monoGrid.Show(PlayerConsortComponent.instance.Unmarried, keepsPlace: true);
        // Counted after Show has filled Things. With 0 cards these objects are hidden; with 1 or
        // more they are shown.
        wnd.hideGoList.ShowIf(monoGrid.Things.Count > 0);
    }
}

/// <summary>A consort from head to foot before their landscape.</summary>
public class ConsortManualCardMono : _TKVCNVMonoGridItem
{
    /// <summary>
    /// Holds the full-body picture, not an icon of a rank, as Show fills it from image_all_body.
    /// </summary>
    public Image imgPosIcon;
    public RawImage bgImage;
    public Label txtName;
    public SceneObject btnInfo;

    /// <summary>
    /// Takes the table row, so it serves owned and unowned consorts alike; an owned one passes its
    /// consortRefObj.
    /// </summary>
    public void Show(ConsortRefObj row)
    {
        imgPosIcon.Show(row.image_all_body);
        bgImage.Show(row.bg_image);
        txtName.Say(row.consort_name);
    }
}

public sealed class GGUIMonoConsortManualUnmarriedCardItem : ConsortManualCardMono
{
    public Label txtDesc;
}

[Window]
public sealed partial class GGUIWndConsortManualUnmarriedCardItem : ListCell<ConsortRefObj, GGUIMonoConsortManualUnmarriedCardItem>
{
    protected override void Show(ConsortRefObj row)
    {
        // Fills the shared controls first; only the way to meet the consort is added here.
        wnd.Show(row);
        wnd.txtDesc.Say(row.unlock_desc);
    }

    [Click] void btnInfo() => new GQueueAddNodeLockConsortView(Data).Open();
}
