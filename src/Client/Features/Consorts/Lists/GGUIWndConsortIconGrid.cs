/*
 * Shows a grid of consort faces, marks one of them and reports taps. The owner calls setInfo,
 * which stores _selected and fills the grid; Pick leaves _selected alone, so the mark moves only
 * when setInfo is called again.
 */
using Client.Features.Dialogues;

namespace Client.Features.Consorts;

public sealed class GGUIMonoConsortIconItem : _TKVCNVMonoGridItem
{
    public SceneObject btnSelect, goRedTip;
    public List<SceneObject> onSelectShow = [];
    public Image icon;
}

public sealed class GGUIMonoConsortIconGrid : _TKVCNVMonoGridWnd<GGUIMonoConsortIconItem>;

[Window]
public sealed partial class GGUIWndConsortIconItem : ListCell<ConsortRefObj, GGUIMonoConsortIconItem>
{
    protected override void Show(ConsortRefObj row)
    {
        wnd.icon.Show(row.icon);
        wnd.goRedTip.Active = PlayerDialogueComponent.instance.hasOpenedDialogue(EDialogueNpcEnum.CONSORT_NO_HAVE, row.id);
    }
}

/// <summary>Faces of consorts. A tap on another one is told to all; the window moves the mark.</summary>
[Window]
public sealed partial class GGUIWndConsortIconGrid : Grid<ConsortRefObj, GGUIWndConsortIconItem>
{
    ConsortRefObj? _selected;

    public void setInfo(List<ConsortRefObj>? consortRefList, ConsortRefObj? selectConsort)
    {
        // A null list leaves both the faces and the mark as they were.
        if (consortRefList == null)
            return;
        // Set before Show, because the Filled handler compares each row with it.
        _selected = selectConsort;
        Show(consortRefList);
    }

    protected override void _onWndInitDone()
    {
        Filled += (cell, row) => cell.wnd.onSelectShow.ShowIf(row == _selected);
        Clicked += Pick;
    }

    void Pick(ConsortRefObj row)
    {
        // A tap on the marked face sends nothing, which spares listeners a needless reload.
        if (row != _selected)
            WinMsg.SendMsg(WinMsgType.ON_SELECT_CONSORT, row);
    }
}
