/*
 * Lists the ways to get something in two groups, sure and possible, and follows the one that is
 * clicked. setInfo stores the fallback, hides the group whose list of ids is empty and turns the
 * ids into rows of the table for the two containers. Each row is drawn by a cell with its icon and
 * name. A click in either container ends in Go, which checks what stands in the way before it runs
 * the effect.
 */
namespace Client.UI;

public sealed class GGUIMonoAccessWayItem : _TKVCNVMonoGridItem
{
    public Button clickBtn;
    public Image icon;
    public Label txtName;
}

public sealed class GGUIMonoAccessWayGrid : _TKVCNVMonoContainerWnd<GGUIMonoAccessWayItem>;

[Binding("gui/game_gui.qpk", "win_access_ways")]
public sealed class GGUIMonoAccessWays : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtTip;
    public SceneObject goSureAccess;
    public GGUIMonoAccessWayGrid monoSureAccessWayGrid;
    public SceneObject goPossibleAccess;
    public GGUIMonoAccessWayGrid monoPossibleAccessWayGrid;
}

/// <summary>Shows where something can be had, and leads there.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAccessWays : _A_GGUI_Wnd<GGUIMonoAccessWays>
{
    [Part] Container<AccessRefObj, GGUIWndAccessWayItem> monoSureAccessWayGrid, monoPossibleAccessWayGrid;

    /// <summary>
    /// Replaced by each setInfo; while it is null, a click on a way that leads nowhere does
    /// nothing.
    /// </summary>
    Action? _otherwise;

    /// <param name="tip">In the player's language.</param>
    /// <param name="canNotGotoDeal">Done for a way that leads nowhere.</param>
    [Node("GQueueAddNodeAccessWays", Type = EZRUIQueueNodeType.MAIN, NeedAutoRemove = true)]
    public void setInfo(string tip, List<long> sureAccessList, List<long> possibleAccessList, Action? canNotGotoDeal)
    {
        _otherwise = canNotGotoDeal;
        wnd.txtTip.Text = tip;
        wnd.goSureAccess.Active = sureAccessList.Count > 0;
        wnd.goPossibleAccess.Active = possibleAccessList.Count > 0;
        monoSureAccessWayGrid.Show(Ways(sureAccessList));
        monoPossibleAccessWayGrid.Show(Ways(possibleAccessList));
    }

    /// <summary>
    /// A repeated id gives one row, and OfType drops an id for which getRef finds nothing: 7, 7, 9
    /// without a row 9 leaves just the row of 7.
    /// </summary>
    static IEnumerable<AccessRefObj> Ways(List<long> ids) =>
        ids.Distinct().Select(GRefdataCoreMgr.instance.accessRefCore.getRef).OfType<AccessRefObj>();

    [Click(nameof(monoSureAccessWayGrid)), Click(nameof(monoPossibleAccessWayGrid))]
    void Go(AccessRefObj way)
    {
        // The order matters, as the first match ends the click: a closed function says why, then
        // an empty go_to runs the fallback, even if the way is also locked. An unlock id without a
        // row counts as no condition.
        if (FunctionSwitchMgr.instance.WhyClosed(way.function_o_p_id) is { } why)
            CenterTip.Show(why);
        else if (way.go_to.Count == 0)
            _otherwise?.Invoke();
        else if (GRefdataCoreMgr.instance.simpleUnlockMap.getRef(way.simple_unlock_id) is { } row
            && !row.isConditionEnable(ZRPlayer.instance.context))
            GUIAddSceneCenterTip.instance.showTextInfo(row.getUnlockTip());
        else
            PlayerEffectSerializeInfo.dealEffect(way.go_to);
    }
}

[Window]
public sealed partial class GGUIWndAccessWayItem : ListCell<AccessRefObj, GGUIMonoAccessWayItem>
{
    protected override void Show(AccessRefObj way)
    {
        wnd.icon.Show(way.spt_icon);
        wnd.txtName.Text = Text(way.name);
    }
}
