/*
 * Declares the widgets of achievement and family rows, and a grid of family cells whose Show
 * leaves icon and name as they are.
 */
namespace Client.Features.Banquets;

// Lists of achievements and of families: bindings without windows.

public sealed class GGUIMonoDinnerAchieveRecord : _A_GGUI_BasicUIWndMono;

public sealed class GGUIMonoDinnerAchieveRecordItem : _TKVCNVMonoGridItem
{
    public Label txtSettlementDate, txtSettlementTime, txtDinnerZoneAndSeat, txtReward;
}

public sealed class GGUIMonoDinnerFamilyItem : _TKVCNVMonoGridItem
{
    public Image icon, imgIconBgk;
    public Label txtName;
}

/// <summary>
/// A record without members: any two instances are equal, so comparing them can't tell two rows
/// apart.
/// </summary>
public sealed record DinnerFamilyInfo;

[Window]
public sealed partial class GGUIWndDinnerFamilyItemGrid : Grid<DinnerFamilyInfo, GGUIWndDinnerFamilyItem>;

[Window]
public sealed partial class GGUIWndDinnerFamilyItem : ListCell<DinnerFamilyInfo, GGUIMonoDinnerFamilyItem>
{
    protected override void Show(DinnerFamilyInfo familyInfo) { }
}
