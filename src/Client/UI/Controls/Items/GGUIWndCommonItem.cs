/*
 * Draws an item's icon, frame, name and number in one cell, and opens its tip while the cell is
 * pressed. The setItemInfo overloads turn their data into type, id, count text and quality for the
 * first one, which keeps type, id and count for later and writes the rest to the controls. A press
 * hands the kept values to ItemToolTips, and the next press or release ends that hold. The grid
 * brings its kinds of list to ItemShowData and fills its cells through the same overloads.
 */
namespace Client.UI;

/// <summary>Anything that the game gives or takes: its icon in the frame of its quality, its name and its count.</summary>
[Window]
public partial class GGUIWndCommonItem : _A_GGUI_GridItem_SWnd<GGUIMonoCommonItem>,
    IShows<ItemShowData>, IShows<CommonItemData>, IShows<CommonCostItem>, IShows<Common_ItemInfo>
{
    /// <summary>
    /// The count as it was given, without the text of itemNumTransKey and without what setNumShow
    /// writes later; the tip gets this one.
    /// </summary>
    string _count = "";
    /// <summary>
    /// Belongs to the latest press that opened a hold. It isn't cleared after End, so End can be
    /// called on the same scope again.
    /// </summary>
    Scope? _hold;

    public EItemType itemType { get; private set; }
    public long subId { get; private set; }

    /// <param name="itemNumTransKey">Of a text that takes the count as its {0}.</param>
    public void setItemInfo(EItemType type, long itemId, string count, EQualityType quality, string? itemNumTransKey = null)
    {
        itemType = type;
        subId = itemId;
        _count = count;
        wnd.txtName?.Text = ZRGCommon.getItemName(type, itemId);
        setNumShow(string.IsNullOrEmpty(itemNumTransKey) ? count : Text(itemNumTransKey, count));
        wnd.icon.Show(ZRGCommon.getItemIcon(type, itemId));
        var frame = ZRGCommon.getItemQualityIconBgk(type, quality);
        // A quality without a valid frame falls back to that of the default quality. If that is
        // missing too, the frame image stays as it was.
        if (!frame.isValid())
            frame = GRefdataCoreMgr.instance.getDefaultQualityRef()?.icon_picture;
        if (frame.isValid())
            wnd.iconPicture.Show(frame);
    }

    public void setItemInfo(ItemShowData? itemShowData, string? itemNumTransKey = null)
    {
        if (itemShowData is { item: var item })
            setItemInfo(item.itemType, item.itemId, itemShowData.getShowNum(), itemShowData.getQuality(), itemNumTransKey);
    }

    public void setItemInfo(CommonItemData? itemData, string? itemNumTransKey = null)
    {
        if (itemData != null)
            setItemInfo(itemData.itemType, itemData.subId, itemData.count.ToLargeString(), itemData.getQuality(), itemNumTransKey);
    }

    public void setItemInfo(Common_ItemInfo itemInfo, string? itemNumTransKey = null) =>
        setItemInfo(new CommonItemData(itemInfo), itemNumTransKey);
    public void setItemInfo(CommonCostItem itemInfo, string? itemNumTransKey = null) =>
        setItemInfo(itemInfo.toCommonItemData(), itemNumTransKey);

    /// <summary>A long number is written smaller, so that it stays in the frame.</summary>
    public void setNumShow(string showNum)
    {
        if (wnd.txtNum is not { } label)
            return;
        label.Text = showNum;
        // The text may fill 80% of the cell's width, and it must be set before it is measured. In
        // a cell 100 wide, a text of 40 keeps scale 1, one of 100 gets 0.8, and one of 200 would
        // get 0.4 but stops at 0.5. The lower bound of 1 keeps an empty text from dividing by
        // zero.
        label.Transform.LocalScale = new(Math.Clamp(wnd.width * 0.8f / MathF.Max(1, label.PreferredSize().X), 0.5f, 1));
    }

    public void setHighlight(bool highlight) => wnd.highlight?.Active = highlight;

    public void setGray(bool gray)
    {
        foreach (var graphic in wnd.grayableList)
            graphic.Grey(gray);
    }

    public void addClickFunc(Action clicked) => OnClick(wnd.clickBtn, clicked, passOn: true);
    public void addPressFunc(Action<bool, PointerEvent> pressed) => OnPress(wnd.clickBtn, pressed);

    void IShows<ItemShowData>.Show(ItemShowData data) => setItemInfo(data);
    void IShows<CommonItemData>.Show(CommonItemData data) => setItemInfo(data);
    void IShows<CommonCostItem>.Show(CommonCostItem data) => setItemInfo(data);
    void IShows<Common_ItemInfo>.Show(Common_ItemInfo data) => setItemInfo(data);

    /// <summary>
    /// Runs on press and on release, and both first end the former hold, which is how letting go
    /// closes the tip. With a showTime of 0.5, a release after 0.7 seconds stops being a click,
    /// while one after 0.3 still is one. If the button has its own KVCNVEventTriggerListener, the
    /// click is left alone.
    /// </summary>
    protected override void _onWndInitDone() => OnPress(wnd.clickBtn, (isPressed, pointer) =>
    {
        _hold?.End();
        if (!wnd.isShowToolTip.ShowToolTip || itemType == EItemType.NONE)
            return;
        if (isPressed)
            _hold = ItemToolTips.instance.Hold(scope, new HeldItem(itemType, subId, _count, rectTransform, wnd.isShowToolTip));
        // A tap reaches what lies around an item that can't be clicked itself; letting go of its tip is no tap.
        else if (Time.Real - pointer.PressTime >= wnd.isShowToolTip.showTime && wnd.clickBtn?.Get<KVCNVEventTriggerListener>() == null)
            pointer.CanClick = false;
    });

    protected override void _onReset()
    {
        wnd.icon.Show((GSpriteIndex?)null);
        wnd.iconPicture.Show((GSpriteIndex?)null);
    }
}

/// <summary>A single item that a template shows by itself.</summary>
[Window]
public sealed partial class GGUIWndPrefabItemWnd : GGUIWndCommonItem;

/// <summary>A few items beside each other.</summary>
[Window]
public sealed partial class GGUIWndCommonItemGrid : Container<ItemShowData, GGUIWndCommonItem>
{
    /// <summary>
    /// Kept before Show, because Fill gives it to the cell with its item.
    /// </summary>
    string? _key;

    /// <param name="itemNumTransKey">Of a text that takes a count as its {0}.</param>
    public void showItemList(IEnumerable<ItemShowData> list, string? itemNumTransKey = null)
    {
        _key = itemNumTransKey;
        Show(list);
    }

    public void showItemList(IEnumerable<CommonItemData> list, string? itemNumTransKey = null) =>
        showItemList(list.Select(static item => new ItemShowData(item.itemType, item.subId, item.count)), itemNumTransKey);

    /// <summary>
    /// Goes through CommonItemData, whose overload then makes the ItemShowData that the cells take.
    /// </summary>
    public void showItemList(IEnumerable<Common_ItemInfo> list, string? itemNumTransKey = null) =>
        showItemList(list.Select(static item => new CommonItemData(item)), itemNumTransKey);

    public void showItemList(IEnumerable<CommonCostItem> list, string? itemNumTransKey = null) =>
        showItemList(list.Select(static item => item.toItemShowData()), itemNumTransKey);

    protected override void Fill(GGUIWndCommonItem cell, ItemShowData thing) => cell.setItemInfo(thing, _key);
}
