/*
 * Lets the player choose how many units of an item to combine, and shows the cost and the product.
 * The node's method stores the recipe and fills both sides, and the slider then updates the
 * numbers through ShowChoice. The button sends the request to the bag component; changes to the
 * bag refresh the source side, and the message of success starts the flying icon.
 */
namespace Client.Features.Bag;

[Binding("gui/game_gui.qpk", "win_compound_item")]
public sealed class GGUIMonoBagItemMultiCombine : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoNumSlider monoNumSlider;
    public GGUIMonoCommonItem monoSourceItem, monoTargetItem;
    public Label txtCostNum, txtTargetNum;
    public SceneObject btnCombine, btnClose;
    public long sfxCombine = Sfx.FlyingIcon;
    public UIRect transSfxParent;
    public List<Graphic> grayListWhenSelectZero = [];
}

/// <summary>Asks how many units to combine.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndBagItemMultiCombine : _A_GGUI_Wnd<GGUIMonoBagItemMultiCombine>
{
    [Part] GGUIWndNumSlider monoNumSlider;
    [Part] GGUIWndCommonItem monoSourceItem, monoTargetItem;

    /// <summary>
    /// Starts as an empty recipe rather than null, so that bag messages can be handled before a
    /// recipe is set.
    /// </summary>
    BagItemCombineRefObj _recipe = new();
    /// <summary>
    /// Set on the click and read on hiding, so that whoever waits for the end of the effect still
    /// hears of it when the window closes early.
    /// </summary>
    bool _isCombined;

    /// <summary>
    /// The first ingredient of the recipe is the one shown; an empty list gives an empty cost.
    /// </summary>
    CommonCostItem Source => _recipe.combine_list.FirstOrDefault() ?? new();

    [Node("GQueueAddNodeItemMultiCombine", NeedAutoRemove = true)]
    public void setShowData(BagItemCombineRefObj bagItemCombine)
    {
        _recipe = bagItemCombine;
        ShowSource();
        ShowProduct();
    }

    protected override void _onWndInitDoneQX() => monoNumSlider.onNumValueChg += ShowChoice;

    protected override void _onHideWndQX()
    {
        if (_isCombined)
            WinMsg.SendMsg(WinMsgType.ON_BAG_ITEM_COMBINED_SFX_END);
        _isCombined = false;
    }

    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void ShowSource()
    {
        // Read anew on every change of the bag, since the possible number may have shrunk. At 0
        // the listed graphics turn grey.
        var most = Product.MostOf(_recipe);
        wnd.grayListWhenSelectZero.ForEach(graphic => graphic.Grey(most == 0));
        monoNumSlider.Offer(_recipe, most);
        // Called directly because the count held may have changed while the selected number stayed
        // the same.
        ShowChoice(monoNumSlider.selectNum);
        monoSourceItem.setItemInfo(new CommonItemData(Source.item ?? new(), Source.getItemCount()));
    }

    void ShowProduct() =>
        monoTargetItem.setItemInfo(
            new ItemShowData(EItemType.BAG_ITEM, _recipe.id, ZRGCommon.getItemCount(EItemType.BAG_ITEM, _recipe.id)));

    void ShowChoice(int count)
    {
        // With 3 needed per unit and 4 chosen, the cost reads 12 beside the count held.
        wnd.txtCostNum.Text = Text("#1_item_combine_cost", Source.count * count, Source.getItemCount());
        wnd.txtTargetNum.Text = Text("#1_item_combine_target", count);
    }

    [Click]
    void btnCombine()
    {
        if (monoNumSlider.selectNum == 0)
            return;
        _isCombined = true;
        PlayerBagComponent.instance.itemCombine(_recipe.id, monoNumSlider.selectNum);
    }

    [Listen(WinMsgType.ON_BAG_ITEM_COMBINED)]
    void Celebrate() => scope.playUISfx<UIMoveImageSfxObj, UIMoveImageSfxMono>(wnd.sfxCombine, wnd.transSfxParent, flyer =>
    {
        flyer.setShowData(ZRGCommon.getItemIcon(EItemType.BAG_ITEM, _recipe.id));
        flyer.moveToWorldPos(wnd.monoTargetItem.Transform.Position);
    }, () =>
    {
        scope.playUISfx(Sfx.LevelUp, wnd.monoTargetItem);
        WinMsg.SendMsg(WinMsgType.ON_BAG_ITEM_COMBINED_SFX_END);
        // The product's new count appears only here, once the icon has landed.
        ShowProduct();
    });
}
