namespace Client.Features.Courtyard;

public sealed class GGUIMonoYardActivityFastCostTab
{
    public ECommonCostEnum type;
    public GGUIMonoCommonItem monoItem = null!;
    public GGUIMonoCommonTab monoTab = null!;
}

/// <summary>One way to pay for haste, for a window that shows them one at a time.</summary>
public sealed class GGUIWndYardActivityFastCostTab(GGUIMonoCommonTab tab, GGUIWndCommonItem shown, ECommonCostEnum type)
    : _ATGGUIWndTabItem<GGUIMonoCommonTab>(tab)
{
    public ECommonCostEnum tabType => type;
    public GGUIWndCommonItem item => shown;
    public Action<GGUIWndYardActivityFastCostTab>? onClickButton { get; set; }

    protected override void _onClickSelectButton() => onClickButton?.Invoke(this);

    protected override void _onDiscard()
    {
        base._onDiscard();
        onClickButton = null;
    }
}
