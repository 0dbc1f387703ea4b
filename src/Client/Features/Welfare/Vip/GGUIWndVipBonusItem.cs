namespace Client.Features.Welfare;

public sealed class GGUIMonoVipBonusItem : _TKVCNVMonoGridItem
{
    public Label texPrivilege, texNum;
}

/// <summary>A line of what a VIP level adds to the player's properties.</summary>
[Window]
public sealed partial class GGUIWndVipBonusItem : ListCell<PlayerPropertyInfoObj, GGUIMonoVipBonusItem>
{
    protected override void Show(PlayerPropertyInfoObj bonus)
    {
        wnd.texPrivilege.Say(Vip.PropertyOf(bonus)?.desc ?? "");
        wnd.texNum.Text = ZRGCommon.WriteAttr($"{bonus.type}", bonus.value);
    }
}
