/*
 * Compares the present title of the hero in the info scene with the next, lists the items for it
 * and sends the request. Each item is a cell that also marks whether the player could combine it
 * from other items. A tap on the list opens the bag at its combine tab, while the button checks
 * the whole cost, closes the window and asks the server.
 */
using Client.Features.Bag;

namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_title_up_confirm")]
public sealed class GGUIMonoHeroTitleUpConfirm : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnTitleUp;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoHeroTitleItem monoLeftTitle, monoRightTitle;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroTitleUpCostItem> monoItemGrid;
}

/// <summary>A hero's title beside the next, and the tokens for it. A tap on one leads to where they are made.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueWndNodeHeroTitleUpConfirm", isOnlyUINode = false)]
public sealed partial class GGUIWndHeroTitleUpConfirm : _A_GGUI_Wnd<GGUIMonoHeroTitleUpConfirm>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] Container<CommonCostItem, GGUIWndHeroTitleUpCostItem> monoItemGrid;

    static HeroInfo Hero => GUIAddSceneHeroInfo.instance.heroInfo;

    protected override void _onShowWndQX()
    {
        wnd.monoLeftTitle.Show(Hero.titleRef);
        // At the last title this is null, and the item hides itself.
        wnd.monoRightTitle.Show(Hero.nextTitleRef);
        // Costs with a count of 0 are left out of the list. Without a next title the list is
        // empty.
        monoItemGrid.Show(Hero.nextTitleRef?.cost_item_list.Where(static cost => cost.count != 0) ?? []);
        monoTdShow.showWnd(Hero.heroRef.td_show, Hero.heroRef.hero_info_bg_prefab);
    }

    [Click(nameof(monoItemGrid))]
    void Combine() => new GQueueMainNodeBag(GGUIBagTabType.COMBINE).Open();

    [Click]
    void btnTitleUp()
    {
        // Checks the whole list of costs, including those with a count of 0 that the grid leaves
        // out.
        if (Hero.nextTitleRef is not { } next || !ZRGCommon.isItemEnough(next.cost_item_list, popNotEnough: true))
            return;
        // Quits before the request goes out, so the button can't be tapped again while the reply
        // is awaited.
        _doQuitNode();
        PlayerHeroComponent.instance.reqHeroTitleUp(Hero.id);
    }
}

public sealed class GGUIMonoHeroTitleUpCostItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonCostItem monoCostItem;
    public List<SceneObject> canMergeShow = [];
    public SceneObject btnSelect;
}

[Window]
public sealed partial class GGUIWndHeroTitleUpCostItem : ListCell<CommonCostItem, GGUIMonoHeroTitleUpCostItem>
{
    [Part] GGUIWndCommonCostItem monoCostItem;

    protected override void Show(CommonCostItem cost)
    {
        // A cost without an item asks for id 0; a missing recipe is handled below.
        var recipe = GRefdataCoreMgr.instance.bagItemCombineCore.getRef(cost.item?.itemId ?? 0);
        monoCostItem.setItemInfo(cost);
        // The mark needs three things: none of the item in the bag, a recipe for it, and all the
        // parts of that recipe. With 1 held of 3 needed it stays off.
        wnd.canMergeShow.ShowIf(ZRGCommon.getItemCount(cost.item) == 0 && recipe != null && ZRGCommon.isItemEnough(recipe.combine_list));
    }
}
