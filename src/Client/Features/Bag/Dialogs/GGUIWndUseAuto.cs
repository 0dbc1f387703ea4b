/*
 * Two small confirmation windows that change nothing in the bag themselves. The first shows an
 * item and the amount to be spent, the second a cost with a ready text; both run the opener's
 * callback on confirmation and then quit their node. The first also follows the bag's messages to
 * keep its count current.
 */
namespace Client.Features.Bag;

[Binding("gui/game_gui.qpk", "win_useitem_auto")]
public sealed class GGUIMonoUseItemAuto : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnUse;
    public Label txtTipMessage, txtCount;
    public Image imgIcon;
    public Color colorEnough, colorNotEnough;
}

/// <summary>Says what an item will be spent on. Whether there is enough of it is for the opener to say.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndUseAuto : _A_GGUI_Wnd<GGUIMonoUseItemAuto>
{
    /// <summary>
    /// Starts as a blank item, so that ShowCount has something to read before the first setInfo.
    /// </summary>
    CommonItemData _item = new();
    long _useCount;
    bool _isShowCount;
    Action<CommonItemData, long>? _use;

    /// <param name="commonItemData">With the count that the player has.</param>
    /// <param name="isShowCount">Tells that count too.</param>
    [Node("GQueueAddNodeUseItemAuto")]
    public void setInfo(
        CommonItemData commonItemData, long useCount, string tipMessage, bool isShowCount, Action<CommonItemData, long>? onClickUseButton)
    {
        var other =
            commonItemData.itemType == EItemType.BAG_ITEM ? PlayerBagComponent.instance.StandInFor(commonItemData.subId, useCount) : null;
        _item = other?.itemData ?? commonItemData;
        _useCount = useCount;
        _isShowCount = isShowCount;
        _use = onClickUseButton;
        wnd.txtTipMessage.Text = Text(tipMessage);
        wnd.imgIcon.Show(_item.getIcon());
        ShowCount();
    }

    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void ShowCount()
    {
        // With 3 held and 5 needed this shows both numbers in the colour for too few; 5 of 5
        // already counts as enough. Without the held count, the 5 stands alone and the colour is
        // left as it was.
        wnd.txtCount.Text = _isShowCount ? Text("#1_{0}/{1}", _item.count, _useCount) : $"{_useCount}";
        if (_isShowCount)
            wnd.txtCount.Color = (_item.count >= _useCount ? wnd.colorEnough : wnd.colorNotEnough) with { A = wnd.txtCount.Color.A };
    }

    [Click]
    void btnUse()
    {
        _use?.Invoke(_item, _useCount);
        _doQuitNode();
    }
}

[Binding("gui/game_gui.qpk", "win_useitem_check")]
public sealed class GGUIMonoUseItemCheck : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonCostItem item;
    public Label txtTip;
    public SceneObject btnConfirm, btnCancel;
}

/// <summary>Asks whether a cost is to be paid.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndUseItemCheck : _A_GGUI_Wnd<GGUIMonoUseItemCheck>
{
    [Part] GGUIWndCommonCostItem item;

    Action? _confirm;

    /// <param name="tip">A text, not its key.</param>
    [Node("GQueueAddNodeUseItemCheck")]
    public void setInfo(CommonItemData itemData, string tip, Action? onClickConfirmButton)
    {
        wnd.txtTip.Text = tip;
        _confirm = onClickConfirmButton;
        item.setItemInfo(itemData);
    }

    [Click]
    void btnConfirm()
    {
        _confirm?.Invoke();
        _doQuitNode();
    }

    /// <summary>
    /// Quits without telling the opener.
    /// </summary>
    [Click] void btnCancel() => _doQuitNode();
}
