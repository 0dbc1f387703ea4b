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

    VisitEventDlgRefObj _event = new();

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    [Node("GQueueAddNodeVisitNewEventDlg", View = EZRUIQueueUIViewType.VISIT, IsCanRollBackQuit = false)]
    public void setShowData(VisitEventDlgRefObj eventRef)
    {
        wnd.imgEventDetail.Show(eventRef.tex);
        _event = eventRef;
        ShowOffer();
        wnd.animShowData.Play(from: 0);
    }

    protected override void _onWndInitDoneQX() => monoOptionContainer.Made += cell => cell.onClickOption = Choose;

    // In a chain, what the last answer has brought arrives after the next question is shown.
    protected override void _onShowWndQX() => PlayerVisitComponent.instance.onVisitAttrsChanged += ShowOffer;
    protected override void _onHideWndQX() => PlayerVisitComponent.instance.onVisitAttrsChanged -= ShowOffer;

    /// <summary>A tap beside it is no answer.</summary>
    protected override void _doQuitNode() { }

    static void End() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeVisitNewEventDlg));

    void ShowOffer()
    {
        monoOptionContainer.Show(_event.option_list.Select(id => Tables.visitOptionsRefCore.getRef(id)).OfType<VisitOptionsRefObj>());
        monoDetail.Show(_event);
    }

    void Choose(VisitOptionsRefObj option)
    {
        if (!ZRGCommon.isItemEnough(option.cost_item_list, popNotEnough: true))
            return;
        PlayerVisitComponent.instance.ReqChooseOptio_049_002(option.id, isTen: false);
        if (Tables.visitEventDlgRefCore.getRef(option.next_dlg) is { } next)
            setShowData(next);
        else
            End();
    }
}

partial class GQueueAddNodeVisitNewEventDlg
{
    readonly Scope _life = PlayerVisitComponent.instance.Event;

    /// <summary>The visit tells of its end itself.</summary>
    protected override string? Lacks => _life.IsEnded ? "" : null;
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
        wnd.txtConditionDetail.Object.Active = option.condition_desc != "";
        monoItem.Show(option.cost_item_list.FirstOrDefault());
    }

    [Click] void btnOperation() => onClickOption?.Invoke(Data);
}
