/*
 * Announces a change of VIP level: a NoticeDealer_VipLevelUp carries the old and new level to the
 * node that opens the window, whose setInfo fills both labels and the bonus list. The window plays
 * its effects when shown.
 */
namespace Client.Features.Welfare;

[Binding("gui/game_gui.qpk", "win_vip_update_suc")]
public sealed class GGUIMonoVipUpdateSuc : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, sfxParent;
    public Label texOldVipLevel, texNewVipLevel;
    public _TKVCNVMonoContainerWnd<GGUIMonoVipBonusItem> monoVipUpdateSucContainer;
    public List<long> sfxIdList = [];
}

/// <summary>The VIP level has changed. The bonuses are those of now, even if it has changed again meanwhile.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndVipUpdateSuc : _A_GGUI_Wnd<GGUIMonoVipUpdateSuc>
{
    [Part(Interval = 0.12)] Container<PlayerPropertyInfoObj, GGUIWndVipBonusItem> monoVipUpdateSucContainer;

    [Node("GQueueAddNodeVipUpdateSuc")]
    public void setInfo(long oldLevel, long newLevel)
    {
        wnd.texOldVipLevel.Say("#1_vip", oldLevel);
        wnd.texNewVipLevel.Say("#1_vip", newLevel);
        monoVipUpdateSucContainer.Show(Vip.Bonuses(Vip.Level));
    }

    [Sample("newLevel")] internal static long SampleLevel() => 2;

    /// <summary>
    /// Plays each effect of the list under sfxParent; an empty list plays none.
    /// </summary>
    protected override void _onShowWndQX() => wnd.sfxIdList.ForEach(id => scope.playUISfx(id, wnd.sfxParent));
}

public sealed class NoticeDealer_VipLevelUp(long oldLevel, long newLevel)
    : NodeNotice(() => new GQueueAddNodeVipUpdateSuc(oldLevel, newLevel), isCovered: false)
{
    /// <summary>
    /// Ties the notice to an Arrival of VIP_EXP with the old level, which the constructor alone
    /// leaves out.
    /// </summary>
    public static NoticeDealer_VipLevelUp Of(long oldLevel, long newLevel) =>
        new(oldLevel, newLevel) { Subject = new Arrival(EItemType.CURRENCY, (long)ECurrency.VIP_EXP, oldLevel) };
}
