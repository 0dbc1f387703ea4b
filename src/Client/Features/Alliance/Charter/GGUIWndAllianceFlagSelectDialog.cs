/*
 * Lets the player choose an alliance flag from two grids, in one of two modes set by setShowParam.
 * Without a present flag the dialog is a plain picker, and quitting it sends the choice as a
 * window message. With one it is a shop, whose button asks the server to change the flag for a
 * price. Both modes go through Choose, which keeps the grids, the picture and the buttons in step.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_manage_edit_change_flag")]
public sealed class GGUIMonoAllianceFlagSelectDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnSelect, btnDefaultSelect, btnClearSelect;
    public Image imgIcon, imgConsume;
    public Label txtConsume;
    public _TKVCNVMonoContainerWnd<GGUIMonoAllianceFlagSelectItem> monoNationGrid, monoOtherGrid;

    /// <summary>Seen while a flag is chosen.</summary>
    public List<SceneObject> goClearList = [];
}

/// <summary>
/// Tells whoever has opened it which flag was chosen, if any. Given the alliance's present one, it sells another instead.
/// </summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceFlagSelectDialog : _A_GGUI_Wnd<GGUIMonoAllianceFlagSelectDialog>
{
    [Part(Selects = Selects.One)] Container<AllianceFlagRefObj, GGUIWndAllianceFlagItem> monoNationGrid, monoOtherGrid;
    /// <summary>
    /// The present flag is null in picker mode; the chosen one is null after clearing or when there
    /// are no nation flags.
    /// </summary>
    AllianceFlagRefObj? _present, _chosen;

    static CommonCostItem Price => GRefdataCoreMgr.instance.general!.alliance_change_flag_cost;

    [Node("GQueueAllianceFlagSelectDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setShowParam(AllianceFlagRefObj? curSelect)
    {
        var flags = GRefdataCoreMgr.instance.allianceFlagRefCore.refList;
        _present = curSelect;
        // Exactly one of the two buttons is seen, depending on whether a present flag was given.
        wnd.btnSelect.Active = curSelect != null;
        wnd.btnDefaultSelect.Active = curSelect == null;
        AllianceTexts.ShowPrice(Price, wnd.imgConsume, wnd.txtConsume);
        monoNationGrid.Show(flags.Where(static flag => flag.flag_type == EAllianceFlagType.NATION));
        monoOtherGrid.Show(flags.Where(static flag => flag.flag_type == EAllianceFlagType.OTHER));
        // Comes after both grids are filled, since it takes the first nation flag from the grid
        // and sets the selection in both.
        Choose(monoNationGrid.Things.FirstOrDefault());
    }

    /// <summary>
    /// The picker's button and an ordinary quit are the same step, so quitting also reports the
    /// current choice, or null after clearing.
    /// </summary>
    [Click("btnDefaultSelect")]
    protected override void _doQuitNode()
    {
        base._doQuitNode();
        WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_FLAG_SELECT, [_chosen]);
    }

    [Click] void btnClearSelect() => Choose(null);

    [Click]
    void btnSelect()
    {
        if (_chosen != null && ZRGCommon.isItemEnough(Price, popNotEnough: true))
            CloseWhenGood(() => AllianceComponent.instance.ReqSetAllianceFlag(ZRPlayer.instance.allianceId, _chosen.id));
    }

    /// <summary>
    /// Serves clicks in either grid as well as the calls from this class. Both grids get the same
    /// selection, so a flag chosen in one doesn't leave an older one marked in the other.
    /// </summary>
    [Chosen("monoNationGrid"), Chosen("monoOtherGrid")]
    void Choose(AllianceFlagRefObj? flag)
    {
        _chosen = flag;
        monoNationGrid.SetSelection(flag == null ? [] : [flag]);
        monoOtherGrid.SetSelection(monoNationGrid.Selection);
        wnd.imgIcon.Show(flag?.icon);
        wnd.goClearList.ShowIf(flag != null);
        // Buying the flag one already has is barred. With present flag 3, choosing 3 disables the
        // button and 5 enables it.
        wnd.btnSelect.Allow(flag != null && flag.id != _present?.id);
    }
}

public sealed class GGUIMonoAllianceFlagSelectItem : _TKVCNVMonoGridItem
{
    public Image imgIcon;
    public SceneObject btnSelect, goSelect;
}

[Window]
public sealed partial class GGUIWndAllianceFlagItem : ListCell<AllianceFlagRefObj, GGUIMonoAllianceFlagSelectItem>
{
    protected override void Show(AllianceFlagRefObj flag) => wnd.imgIcon.Show(flag.icon);
}
