/*
 * Lists bag items that supply something the player is short of, each row with a slider and a use
 * button. The node fills the window through setShowData; a click goes from the row through its Use
 * callback to the window, which picks the player or the hero as target and calls the bag. The
 * bag's messages then refresh the row. Rows are never taken out while the window is up: one that
 * is used up turns grey instead.
 */
namespace Client.Features.Bag;

[Binding("gui/game_gui.qpk", "win_useitem_notenough")]
public sealed class GGUIMonoCommonMultiItemUse : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtWndTip;
    public _TKVCNVMonoContainerWnd<GGUIMonoCommonMultiItemUseContainerItem> monoItemContainer;
}

/// <summary>Offers the items that bring what the player lacks, and stays while they are used.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndCommonMultiItemUse : _A_GGUI_Wnd<GGUIMonoCommonMultiItemUse>
{
    [Part] Container<BagItem, GGUIWndCommonMultiItemUseContainerItem> monoItemContainer;

    long _heroId;

    /// <param name="heroId">On whom they are used; below 1 it is the player.</param>
    /// <param name="itemName">Of what is lacking.</param>
    [Node("GQueueAddNodeCommonMultiItemUse", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setShowData(List<BagItem> itemList, long heroId, string itemName)
    {
        _heroId = heroId;
        monoItemContainer.Show(itemList);
        // An empty name leaves the label's text as it is.
        if (itemName != "")
            wnd.txtWndTip.Text = Text("#1_useitem_notenough_tip", new PlainText(itemName));
    }

    /// <summary>
    /// Rows know nothing of the target, so each gets the window's handler when it is made.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoItemContainer.Made += row => row.Use = Use;

    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void OnChanged(BagItem item) => monoItemContainer.forceRefreshItem(monoItemContainer.IndexOf(item));

    /// <summary>
    /// If the item can't be used for the chosen target, nothing is sent.
    /// </summary>
    void Use(BagItem item, int count)
    {
        if (_heroId < 1 && item.canUseFor(EBagItemUseFor.PLAYER))
            PlayerBagComponent.instance.useItemForPlayer(item, count);
        else if (_heroId >= 1 && item.canUseFor(EBagItemUseFor.HERO))
            PlayerBagComponent.instance.useItemForHero(_heroId, item, count);
    }
}

partial class GQueueAddNodeCommonMultiItemUse
{
    readonly Action? _onQuitNode;

    /// <summary>
    /// The -1 stands for the player, as each id below 1 does in Use.
    /// </summary>
    public GQueueAddNodeCommonMultiItemUse(List<BagItem> bagItemList, Action? onQuitNode, string itemName)
        : this(bagItemList, -1, onQuitNode, itemName) { }

    public GQueueAddNodeCommonMultiItemUse(List<BagItem> bagItemList, long heroId, Action? onQuitNode, string itemName)
        : this(bagItemList, heroId, itemName) => _onQuitNode = onQuitNode;

    /// <summary>
    /// Runs on closing whether or not anything was used, so the callback has to check for itself.
    /// </summary>
    public override void onClose() => _onQuitNode?.Invoke();
}

public sealed class GGUIMonoCommonMultiItemUseContainerItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoItem;
    public GGUIMonoNumSlider monoNumSlider;
    public SceneObject btnUse;
    public Label txtName, txtEffectDesc;
    public List<SceneObject> listEmptyShow = [], listNormalShow = [];
    public List<Graphic> listEmptyGray = [];
}

[Window]
public sealed partial class GGUIWndCommonMultiItemUseContainerItem : ListCell<BagItem, GGUIMonoCommonMultiItemUseContainerItem>
{
    [Part] GGUIWndCommonItem monoItem;
    [Part] GGUIWndNumSlider monoNumSlider;

    internal Action<BagItem, int>? Use { get; set; }

    protected override void Show(BagItem item)
    {
        var isEmpty = item.count <= 0;
        wnd.txtName.Text = item.itemData.getItemName();
        wnd.txtEffectDesc.Text = Text(item.itemRefObj.item_desc);
        KVCNVCommon.setGameObjEnable(wnd.listNormalShow, !isEmpty);
        KVCNVCommon.setGameObjEnable(wnd.listEmptyShow, isEmpty);
        wnd.listEmptyGray.ForEach(graphic => graphic.Grey(isEmpty));
        monoItem.setItemInfo(item.itemData);
        monoItem.setGray(isEmpty);
        // The slider takes an int while the count is a long: 3,000,000,000 would be offered as
        // 2,147,483,647. An empty row skips this and its slider keeps the former number, which is
        // why btnUse checks the count as well.
        if (!isEmpty)
            monoNumSlider.Offer(item, (int)Math.Min(item.count, int.MaxValue));
    }

    [Click]
    void btnUse()
    {
        if (monoNumSlider.selectNum > 0 && Data.count > 0)
            Use?.Invoke(Data, monoNumSlider.selectNum);
    }
}
