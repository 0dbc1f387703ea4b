/*
 * Lets the player pick several items from a list. showItems sets the selection rules and clears
 * the old choice before it shows the new items, so nothing chosen from an earlier list carries
 * over.
 */
namespace Client.Features.Banquets;

public sealed class GGUIMonoDinnerJoinMaterialContainerItem : _TKVCNVMonoGridItem
{
    public SceneObject btnSelect;
    public GGUIMonoCommonItem monoItem;
    public List<SceneObject> onSelectedShow = [];
}

/// <summary>Items of which any that the player has can be chosen.</summary>
[Window]
public sealed partial class GGUIWndDinnerJoinMaterialContainer : Container<CommonItemData, GGUIWndDinnerJoinMaterialContainerItem>
{
    public void showItems(IEnumerable<CommonItemData> dataList)
    {
        Selects = Selects.Many;
        CanSelect = static item => item.count > 0;
        SetSelection();
        Show(dataList);
    }
}

[Window]
public sealed partial class GGUIWndDinnerJoinMaterialContainerItem : ListCell<CommonItemData, GGUIMonoDinnerJoinMaterialContainerItem>,
    IShowsSelection
{
    [Part] GGUIWndCommonItem monoItem;

    public void setSelected(bool isSelect) => wnd.onSelectedShow.ShowIf(isSelect);

    protected override void Show(CommonItemData item)
    {
        monoItem.setItemInfo(item);
        // Grey marks the same items that CanSelect refuses: a count of 0 is grey and can't be
        // chosen, 1 is neither. Change both together.
        monoItem.setGray(item.count < 1);
    }
}
