/*
 * Draws the tab of one VIP level. Show sets the label, icon and dot, and the VIP messages redraw
 * only the dot, which is on while the level is reached and its gift not taken.
 */
namespace Client.Features.Welfare;

public sealed class GGUIMonoVipGiftTabContainerItem : _TKVCNVMonoGridItem
{
    public SceneObject btnOnClick, goSelect, goRedTip;
    public Label texVipLevel;
    public Image imgIcon;
}

/// <summary>The tab of a level, with a dot while its gift waits.</summary>
[Window]
public sealed partial class GGUIWndVipGiftTabContainerItem : ListCell<long, GGUIMonoVipGiftTabContainerItem>
{
    protected override void Show(long level)
    {
        // The first shown level gets the first-recharge label; if none is shown, the comparison is
        // with null and the plain label is used.
        wnd.texVipLevel.Say(level == Vip.Rows.Find(static row => row.is_show)?.vip_lvl ? "#1_vip_gift_first_recharge" : "#1_vip", level);
        wnd.imgIcon.Show(Vip.Row(level)?.spt_icon);
        ShowDot();
    }

    [Listen(WinMsgType.ON_GAIN_VIP_REWARD), Listen(WinMsgType.ON_VIP_LEVEL_CHANGE)]
    void ShowDot() => wnd.goRedTip.Active = Vip.Level >= Data && !Vip.IsTaken(Data);
}
