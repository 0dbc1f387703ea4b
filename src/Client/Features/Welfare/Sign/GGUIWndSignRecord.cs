/*
 * Lists past fortunes in a grid where the selected one unfolds a bar with its rewards. The node
 * calls _refreshWnd with the total and the records; it fills the grid and selects the first entry.
 * Each cell draws its own record, and the bar, registered with the grid when the window is set up,
 * receives the record whose details are open.
 */
namespace Client.Features.Welfare;

[Binding("gui/game_gui.qpk", "win_sign_record")]
public sealed class GGUIMonoSignRecord : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtSignTotal;
    public _TKVCNVMonoGridWnd<GGUIMonoSignRecordItem> signRecordGrid;
}

/// <summary>The fortunes of this round, newest first; the open one shows what it brought.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndSignRecord : _A_GGUI_Wnd<GGUIMonoSignRecord>
{
    [Part(Selects = Selects.OneOrNone)] Grid<Common_SignRecord, GGUIWndSignRecordItem> signRecordGrid;

    [Node("GQueueAddNodeSignRecord", NeedEnterLastNode = true, isOnlyUINode = false)]
    public void _refreshWnd(long curSignDays, IEnumerable<Common_SignRecord> records)
    {
        wnd.txtSignTotal.Say("#1_sign_total_days", curSignDays);
        // PlayerSignComponent stores the records oldest first, so reversing them puts the latest
        // on top.
        signRecordGrid.Show(records.Reverse());
        // Take(1) opens the latest record; with an empty list it selects nothing, which OneOrNone
        // allows.
        signRecordGrid.SetSelection(signRecordGrid.Things.Take(1));
    }

    protected override void _onWndInitDoneQX() => signRecordGrid.Details<GGUIWndSignRecordItemRewardBar>();
}

public sealed class GGUIMonoSignRecordItem : _TKVCNVMonoGridItem
{
    public Image imgIcon;
    public Label txtSignDays, txtSignType;
    public SceneObject goSelect, goUnselect;
}

[Window]
public sealed partial class GGUIWndSignRecordItem : ListCell<Common_SignRecord, GGUIMonoSignRecordItem>
{
    protected override void Show(Common_SignRecord record)
    {
        // Without a row for the sign type nothing is written, not even the date.
        if (GRefdataCoreMgr.instance.signDailyRewardRefCore.getRef((long)record.signType) is not { } fortune)
            return;
        wnd.imgIcon.Show(fortune.sign_icon);
        wnd.txtSignType.Say(fortune.sign_name);
        wnd.txtSignDays.Text = TimeUtil.getTimeStringByYMD(record.signTimeMs);
    }
}

[Binding("gui/game_gui.qpk", "sign_record_reward_bar")]
public sealed class GGUIMonoSignRecordItemRewardBar : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoGetItemGrid monoRewardGrid;
}

[Window]
public sealed partial class GGUIWndSignRecordItemRewardBar : _A_GGUI_PrefabSubWnd<GGUIMonoSignRecordItemRewardBar>,
    IShows<Common_SignRecord>
{
    [Part] GGUIWndLeftMoveItemContainer monoRewardGrid;

    public void Show(Common_SignRecord record) => monoRewardGrid.showItemList(record.rewardList);
}
