using System.Numerics;

namespace Client.Features.Bag;

[Binding("gui/game_gui.qpk", "bag_item_combine")]
public sealed class GGUIMonoBagItemCombine : GGUIMonoNormalItem
{
    public GGUIMonoCommonCostItemGrid monoCombineItemGrid;
    public SceneObject btnCombine;
    public UIRect transSfxParent;

    /// <summary>The ingredients flare, the product flies to its cell, and bursts there.</summary>
    public long combineSfx1 = Sfx.Upgrade, combineSfx2 = Sfx.FlyingIcon, combineSfx3 = Sfx.LevelUp;

    /// <summary>Milliseconds from the first to the second, and to the third.</summary>
    public long playSpace1 = 400, playSpace2 = 1100;

    /// <summary>From the pointer to the middle of the cell.</summary>
    public float goItemOffsetY;
}

/// <summary>A recipe. One unit is combined from here, more in a window of their own.</summary>
[Window]
public sealed partial class GGUIWndBagItemCombine : GGUIWndNormalItem<GGUIMonoBagItemCombine>, IShows<Product>
{
    [Part] GGUIWndCommonCostItemGrid monoCombineItemGrid;

    BagItemCombineRefObj? _recipe;
    bool _isMyCombine;
    Scope? _celebration;

    Vector3 MeetingPoint =>
        wnd.transSfxParent.InverseTransformPoint(
            go!.FindInChildren("goItemPointer")!.Transform.TransformPoint(new(0, wnd.goItemOffsetY, 0)));

    public void Show(Product product)
    {
        // Another recipe may take the place of the one whose product is on its way.
        if (_recipe != product.Recipe)
            EndCelebration();
        _recipe = product.Recipe;
        setShowData(GRefdataCoreMgr.instance.bagItemCore.getRef(product.Id));
    }

    protected override void _refreshView(BagItemRefObj row)
    {
        base._refreshView(row);
        monoCombineItemGrid.showItemList(_recipe?.combine_list ?? []);
    }

    protected override void _onHideWnd() => EndCelebration();

    [Click("btnCombine")]
    void _onCombineBtnClick()
    {
        switch (_recipe == null ? 0 : Product.MostOf(_recipe))
        {
            case < 1:
                CenterTip.Show("#1_combine_cost_not_enough");
                break;
            case 1:
                _isMyCombine = true;
                PlayerBagComponent.instance.itemCombine(_recipe!.id, 1);
                break;
            default:
                new GQueueAddNodeItemMultiCombine(_recipe!).Open();
                break;
        }
    }

    [Listen(WinMsgType.ON_BAG_ITEM_COMBINED)]
    async Task Celebrate()
    {
        if (!_isMyCombine)
            return;
        _isMyCombine = false;
        var shown = _celebration ??= scope.Inner();
        var icon = ZRGCommon.getItemIcon(EItemType.BAG_ITEM, _recipe!.id);
        shown.playUISfx(wnd.combineSfx1, wnd.transSfxParent);
        await shown.Wait(wnd.playSpace1 / 1000.0);
        shown.playUISfx<UIMoveImageSfxObj, UIMoveImageSfxMono>(wnd.combineSfx2, wnd.transSfxParent, flyer =>
        {
            flyer.setShowData(icon);
            flyer.moveToLocalPos(MeetingPoint);
        }, static () => WinMsg.SendMsg(WinMsgType.ON_BAG_ITEM_COMBINED_SFX_END));
        await shown.Wait((wnd.playSpace2 - wnd.playSpace1) / 1000.0);
        shown.playUISfx(wnd.combineSfx3, wnd.transSfxParent, burst => burst.setLocalPos(MeetingPoint));
    }

    void EndCelebration()
    {
        _isMyCombine = false;
        _celebration?.End();
        _celebration = null;
    }
}
