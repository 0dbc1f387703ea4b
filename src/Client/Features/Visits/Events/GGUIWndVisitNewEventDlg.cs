/*
 * Shows a visit event with its options and takes the player's answer. setShowData fills the
 * picture, the options and the detail; a click goes from the option's cell through onClickOption
 * to Choose, which checks it, passes it to PlayerVisitComponent and closes the node. The node is
 * also tied to the scope of the event, so it has no reason to show once that has ended.
 */
namespace Client.Features.Visits;

[Binding("gui/game_gui.qpk", "win_visit_random")]
public sealed class GGUIMonoVisitNewEventDlg : _A_GGUI_BasicUIWndMono
{
    public RawImage imgEventDetail;
    public GGUIMonoVisitEventDetail monoDetail;
    public _TKVCNVMonoContainerWnd<GGUIMonoVisitEventOptionItem> monoOptionContainer;
    public ClipPlayer animShowData;
}

/// <summary>Somebody stops the player. Only an answer, or the end of the visit, gets rid of them.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndVisitNewEventDlg : _A_GGUI_Wnd<GGUIMonoVisitNewEventDlg>
{
    [Part] GGUIWndVisitEventDetail monoDetail;
    [Part] Container<VisitOptionsRefObj, GGUIWndVisitEventOptionItem> monoOptionContainer;

    /// <summary>
    /// Null until setShowData has run; Choose needs it to say which event is answered.
    /// </summary>
    VisitEventDlgRefObj _event = null!;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    [Node("GQueueAddNodeVisitNewEventDlg", View = EZRUIQueueUIViewType.VISIT, IsCanRollBackQuit = false)]
    public void setShowData(VisitEventDlgRefObj eventRef)
    {
        _event = eventRef;
        wnd.imgEventDetail.Show(eventRef.tex);
        // Ids without a row in the table are dropped by OfType, so the other options still show.
        monoOptionContainer.Show(
            eventRef.option_list.Select(static id => Tables.visitOptionsRefCore.getRef(id)).OfType<VisitOptionsRefObj>());
        monoDetail.Show(eventRef);
        wnd.animShowData.Play(from: 0);
    }

    /// <summary>
    /// Hooked as a cell is made, so the handler is there whatever option the cell shows later; it
    /// gets the option from the click.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoOptionContainer.Made += cell => cell.onClickOption = Choose;

    /// <summary>A tap beside it is no answer.</summary>
    protected override void _doQuitNode() { }

    void Choose(VisitOptionsRefObj option)
    {
        // The cost is checked first and the condition second. Either refusal tells the player why
        // and leaves the dialog open for another answer.
        if (!ZRGCommon.isItemEnough(option.cost_item_list, popNotEnough: true))
            return;
        if (!option.condition.IsEnable())
        {
            CenterTip.Show(option.condition_desc, [.. option.condition_desc_args]);
            return;
        }
        PlayerVisitComponent.instance.Choose(_event, option);
        // Has to be forced, because the usual way to quit does nothing in this window.
        ZRGUIQueueMgr.instance.forceCloseNode(Node);
    }
}

partial class GQueueAddNodeVisitNewEventDlg
{
    /// <summary>
    /// Taken when the node is made, so it belongs to the event of that moment; a later event
    /// doesn't bring an old node back.
    /// </summary>
    readonly Scope _life = PlayerVisitComponent.instance.Event;

    /// <summary>Gives no reason when the event has ended: the visit tells of its end itself.</summary>
    protected override Lack? Lacks => _life.IsEnded ? Lack.Untold : null;
}

public sealed class GGUIMonoVisitEventOptionItem : _TKVCNVMonoGridItem
{
    public SceneObject btnOperation;
    public Label txtOperationDetail, txtConditionDetail;
    public GGUIMonoCommonCostItem monoItem;
}

[Window]
public sealed partial class GGUIWndVisitEventOptionItem : ListCell<VisitOptionsRefObj, GGUIMonoVisitEventOptionItem>
{
    [Part] GGUIWndCommonCostItem monoItem;

    public Action<VisitOptionsRefObj>? onClickOption { get; set; }

    protected override void Show(VisitOptionsRefObj option)
    {
        wnd.txtOperationDetail.Say(option.name, [.. option.name_args]);
        wnd.txtConditionDetail.Say(option.condition_desc, [.. option.condition_desc_args]);
        // Hides the label when there is no condition to tell of.
        wnd.txtConditionDetail.Object.Active = option.condition_desc != "";
        // Shows the first cost; an option without any hides the cell.
        monoItem.Show(option.cost_item_list.FirstOrDefault());
    }

    [Click] void btnOperation() => onClickOption?.Invoke(Data);
}
