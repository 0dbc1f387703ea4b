/*
 * Pages through the VIP levels and what each adds. The two buttons ask the grid to turn, and the
 * grid's Turned event answers with whether there is a page on either side, which shows or hides
 * the buttons. setInfo fills one page and hands its bonuses to a container of GGUIWndVipBonusItem
 * lines.
 */
namespace Client.Features.Welfare;

[Binding("gui/game_gui.qpk", "win_vip_rule")]
public sealed class GGUIMonoVipPrivilege : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnPreviousItem, btnNextItem;
    public GGUIMonoVipPrivilegeGrid monoVipPrivilegeGrid;
}

/// <summary>What each VIP level grants, a page for each.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodeVipPrivilege", NeedAutoRemove = true)]
public sealed partial class GGUIWndVipPrivilege : _A_GGUI_Wnd<GGUIMonoVipPrivilege>
{
    [Part] GGUIWndVipPrivilegeGrid monoVipPrivilegeGrid;

    protected override void _onWndInitDoneQX() =>
        monoVipPrivilegeGrid.Turned += (hasPrevious, hasNext) =>
            (wnd.btnPreviousItem.Active, wnd.btnNextItem.Active) = (hasPrevious, hasNext);

    [Click] void btnPreviousItem() => monoVipPrivilegeGrid.moveToPreviousItem();
    [Click] void btnNextItem() => monoVipPrivilegeGrid.moveToNextItem();
}

public sealed class GGUIMonoVipPrivilegeGridItem : _CNVMonoCurveGridItem
{
    public Image imgIcon;
    public Label texVipLevel, texVipDesc;
    public _TKVCNVMonoContainerWnd<GGUIMonoVipBonusItem> monoVipPrivilegeGridItemContainer;
}

[Window]
public sealed partial class GGUIWndVipPrivilegeGridItem : _A_GGUI_GridItem_SWnd_Curve_Scale<GGUIMonoVipPrivilegeGridItem>
{
    [Part("monoVipPrivilegeGridItemContainer")] Container<PlayerPropertyInfoObj, GGUIWndVipBonusItem> _bonuses;

    public void setInfo(long level)
    {
        wnd.imgIcon.Show(Vip.Row(level)?.spt_icon);
        wnd.texVipLevel.Say("#1_vip", level);
        // Only the page of the player's own level tells the way to the next: at level 3, page 3
        // does so, while page 5 names the current level, 3. At the top level there is no next, so
        // that page names the current level too.
        wnd.texVipDesc.Text = level == Vip.Level && Vip.Next is { } next ? Vip.WayTo(next) : Text("#1_vip_current_vip_level", Vip.Level);
        // Bonuses of zero or less get no line.
        _bonuses.Show(Vip.Bonuses(level).Where(static bonus => bonus.value > 0));
    }
}
