/*
 * Lists the player's consorts with the current one selected, and hands a tapped one to the open
 * consort window. The node calls setInfo to fill the grid; Pick then leaves the list and sends
 * ON_CONSORT_QUICK_SELECT, which GGUIWndConsortInfo.Switch turns into a new figure and new values.
 */
namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_quick_select_list")]
public sealed class GGUIMonoConsortQuickSelectList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoGridWnd<GGUIMonoConsortSimpleItem> monoConsortGrid;
}

/// <summary>Turns a consort's window to another one.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortQuickSelectList : _A_GGUI_Wnd<GGUIMonoConsortQuickSelectList>
{
    [Part(Selects = Selects.One)] Grid<ConsortInfo, GGUIWndConsortSimpleItem> monoConsortGrid;

    [Node("GQueueAddNodeConsortQuickSelectList", NeedAutoRemove = true)]
    public void setInfo(ConsortInfo curConsort)
    {
        monoConsortGrid.Show(PlayerConsortComponent.instance.Sorted(ConsortInfo.sortByList));
        // Selected after Show, because the choice refers to an entry that the grid has to hold.
        monoConsortGrid.SetSelection(curConsort);
    }

    [Click(nameof(monoConsortGrid))]
    void Pick(ConsortInfo consort)
    {
        // The list quits before the message goes out, so the window below changes after the list
        // was told to leave.
        _doQuitNode();
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_QUICK_SELECT, consort);
    }
}

public sealed class GGUIMonoConsortSimpleItem : _TKVCNVMonoGridItem
{
    public SceneObject btnSelect;
    public Image icon, consortPosIcon;
    public Label txtName, txtIntimacy;
    public List<SceneObject> selectShowList = [], isLovingShow = [];
}

[Window]
public sealed partial class GGUIWndConsortSimpleItem : ListCell<ConsortInfo, GGUIMonoConsortSimpleItem>
{
    protected override void Show(ConsortInfo consort)
    {
        wnd.txtName.Text = consort.getName();
        wnd.txtIntimacy.Text = $"{consort.Intimacy}";
        wnd.icon.Show(consort.getHeadIcon());
        wnd.consortPosIcon.Show(consort.CurConsortPosInfo.crown_icon);
        // A lovingDate above 0 means loved, the same test that sets the toggle in
        // GGUIWndConsortInfo.
        wnd.isLovingShow.ShowIf(consort.lovingDate > 0);
    }
}
