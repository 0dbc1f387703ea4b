/*
 * Builds the bars that describe an item of the bag and let the player use it. Show hands a row to
 * setShowData, which remembers it and calls _refreshView; derived bars extend that method and call
 * the base first. Bag changes run the same path again with the remembered row. A use bar also
 * keeps the stack itself, from which it sets the slider's limit, sends the chosen number on a
 * click, and tells its owner when nothing is left.
 */
namespace Client.Features.Bag;

/// <summary>An item with what it does and where it comes from, as all bars and dialogs of the bag show it.</summary>
public class GGUIMonoNormalItem : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonItem item;
    public Label txtName, txtEffect, txtSource;

    public void Describe(EItemType type, long id)
    {
        txtName.Text = ZRGCommon.getItemName(type, id);
        txtEffect.Text = Text("#1_item_effect", ZRGCommon.getItemDesc(type, id));
        txtSource.Text = Text("#1_item_source", ZRGCommon.getItemSource(type, id));
    }
}

public class GGUIMonoNormalItemUse : GGUIMonoNormalItem
{
    public GGUIMonoNumSlider monoNumSlider;
    public SceneObject btnUse;
    public Label titleName;
}

/// <summary>Base of the bars that open below an item of the bag.</summary>
public abstract class GGUIWndNormalItem<T>(SceneObject parent) : _A_GGUI_PrefabSubWnd<T>(parent) where T : GGUIMonoNormalItem
{
    GGUIWndCommonItem? _item;
    BagItemRefObj? _row;

    /// <summary>
    /// A null row is remembered too: the texts stay as they were, and later bag changes redraw
    /// nothing until a row is given.
    /// </summary>
    public void setShowData(BagItemRefObj? refObj)
    {
        _row = refObj;
        if (_row != null)
            _refreshView(_row);
    }

    protected override void BindParts() => _item = new(wnd.item);

    protected override void Listen()
    {
        // The row is read when the message arrives, not when the handler is added, so the bar
        // redraws what it shows by then. It does so whichever stack changed, since a view may also
        // depend on other items, as a recipe does on its ingredients.
        foreach (var change in PlayerBagComponent.Changes)
            On(change, _ => setShowData(_row));
    }

    protected virtual void _refreshView(BagItemRefObj row)
    {
        _item?.setItemInfo(EItemType.BAG_ITEM, row.id, "", row.quality);
        wnd.Describe(EItemType.BAG_ITEM, row.id);
    }
}

public interface IItemUseBar : IShows<BagItem>
{
    /// <summary>Its own item is used up.</summary>
    event Action? onItemUseEmpty;
}

/// <summary>Base of the bars from which an item is used.</summary>
public abstract class GGUIWndNormalItemUse<T>(SceneObject parent)
    : GGUIWndNormalItem<T>(parent), IItemUseBar where T : GGUIMonoNormalItemUse
{
    GGUIWndNumSlider? _slider;

    public event Action? onItemUseEmpty;

    protected BagItem? Item { get; private set; }

    public virtual void Show(BagItem bagItem)
    {
        // Must be set before setShowData, whose _refreshView reads it for the slider and for the
        // check on an empty stack.
        Item = bagItem;
        setShowData(bagItem.itemRefObj);
    }

    protected override void BindParts()
    {
        base.BindParts();
        _slider = new(wnd.monoNumSlider);
        OnClick(wnd.btnUse, () =>
        {
            // With no stack, or with the slider at 0, a click does nothing.
            if (Item != null && _slider.selectNum > 0)
                _onUseBtnClick(Item, _slider.selectNum);
        });
    }

    protected override void _refreshView(BagItemRefObj row)
    {
        base._refreshView(row);
        _slider?.Offer(row, Item == null ? 0 : MostOf(Item));
        wnd.titleName.Text = Text(row.getTitleName());
        // Without a stack the comparison with null is false and nothing is raised. With a stack at
        // 0 the event comes at each refresh, so a handler must bear being called more than once.
        if (Item?.count <= 0)
            onItemUseEmpty?.Invoke();
    }

    /// <summary>
    /// Override this where the taker, not just the stack, limits how many can be used.
    /// </summary>
    protected virtual int MostOf(BagItem item) => BagItem.MostOf(item.itemData);
    protected virtual void _onUseBtnClick(BagItem item, int count) => PlayerBagComponent.instance.useItemForPlayer(item, count);
}

[Binding("gui/game_gui.qpk", "bag_item_info")]
public sealed class GGUIMonoNormalBagItem : GGUIMonoNormalItem;

[Window]
public sealed partial class GGUIWndNormalBagItem : GGUIWndNormalItem<GGUIMonoNormalBagItem>, IShows<BagItem>
{
    public void Show(BagItem item) => setShowData(item.itemRefObj);
}

[Binding("gui/game_gui.qpk", "bag_item_use")]
public sealed class GGUIMonoNormalBagItemUse : GGUIMonoNormalItemUse;

[Window]
public sealed partial class GGUIWndNormalBagItemUse : GGUIWndNormalItemUse<GGUIMonoNormalBagItemUse>;
