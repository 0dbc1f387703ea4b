namespace Client.Features.Bag;

/// <returns>Whether it was done.</returns>
public delegate Task<bool> ItemUse(BagItem item, long count);

/// <summary>Base of the dialogs that ask to use an item. They send nothing themselves, and stay open until it was done.</summary>
public abstract class UseDialog<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoNormalItem
{
    GGUIWndCommonItem? _cell;
    GGUIWndNumSlider? _slider;
    CommonItemData? _item;
    Func<long, Task<bool>?>? _use;
    int _cap;

    protected abstract SceneObject UseButton { get; }

    /// <summary>Null where the template has its own.</summary>
    protected virtual Label? Title => null;

    /// <param name="item">Its count is read again at each change of the bag.</param>
    /// <param name="cap">Of the slider; below 0 there is none.</param>
    protected void Offer(CommonItemData item, Func<long, Task<bool>?> use, int cap)
    {
        _item = item;
        _use = use;
        _cap = cap;
        Refresh();
    }

    /// <summary>Offers one of the item, or of what stands in for it if it is missing.</summary>
    protected void OfferOne(BagItem bagItem, ItemUse? use)
    {
        var item = PlayerBagComponent.instance.StandInFor(bagItem.itemId, 1) ?? bagItem;
        Offer(item.itemData, count => use?.Invoke(item, count), 1);
    }

    protected void OfferSome(BagItem item, ItemUse? use, int cap) => Offer(item.itemData, count => use?.Invoke(item, count), cap);

    protected override void BindParts()
    {
        _cell = new(wnd.item);
        _slider = wnd is GGUIMonoNormalItemUse { monoNumSlider: var slider } ? new(slider) : null;
        OnClick(UseButton, Use);
    }

    protected override void Listen()
    {
        foreach (var change in PlayerBagComponent.Changes)
            On(change, _ => Refresh());
    }

    protected override void _onDiscard()
    {
        _item = null;
        _use = null;
    }

    void Refresh()
    {
        if (_item == null)
            return;
        _cell?.setItemInfo(_item);
        _slider?.Offer(_item, BagItem.MostOf(_item, _cap));
        wnd.Describe(_item.itemType, _item.subId);
        Title?.Text = Text(GRefdataCoreMgr.instance.bagItemCore.getRef(_item.subId)?.getTitleName() ?? "");
    }

    void Use()
    {
        if ((_slider?.selectNum ?? 1) is > 0 and var count && _use is { } use)
            CloseWhenGood(() => use(count) ?? Task.FromResult(true));
    }
}
