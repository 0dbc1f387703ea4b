/*
 * Chooses and fills the dialogs that ask to use an item. The node settles once between one and
 * several, picks one of four windows from that and isSecond, and fills it through IAsksToUse. The
 * windows supply their button and title and leave the rest to UseDialog, which refreshes them and
 * runs the callback. A fifth window, outside that choice, asks for an amount of any item.
 */
namespace Client.Features.Bag;

/// <summary>
/// Opens the dialog with a slider if the player has at least <paramref name="batchUseLimit"/> and may use several at once.
/// </summary>
/// <param name="maxCount">Of the slider; below 0 there is no cap.</param>
/// <param name="isSecond">The pair of dialogs without the item's own title.</param>
public sealed class GQueueAddNodeUseItem(
    BagItem? bagItem, long batchUseLimit, ItemUse? onClickUseButton, int maxCount = -1, bool isSecond = false)
    : ScreenNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.ADDITION, EZRUIQueueUIViewType.MAIN)
{
    /// <summary>
    /// With a limit of 10, a count of 10 gives the slider and 9 the single dialog. A missing use
    /// row doesn't forbid several. This is fixed when the node is made, so later changes of the
    /// count don't switch the window.
    /// </summary>
    readonly bool _isMulti = bagItem != null && bagItem.count >= batchUseLimit && bagItem.itemUseRefObj?.can_batch_use != false;

    protected override IScreen Screen => (_isMulti, isSecond) switch
    {
        (false, false) => GGUIWndUseItem.instance,
        (false, true) => GGUIWndUseItemSecond.instance,
        (true, false) => GGUIWndUseItemMulti.instance,
        (true, true) => GGUIWndUseItemMultiSecond.instance,
    };

    public override void EnterNode()
    {
        // A node without an item closes itself instead of entering. Fill relies on this when it
        // passes bagItem on as not null.
        if (bagItem != null)
            base.EnterNode();
        else
            ZRGUIQueueMgr.instance.forceCloseNode(this);
    }

    public override void Fill() => ((IAsksToUse)Screen).setInfo(bagItem!, onClickUseButton, maxCount);
}

public interface IAsksToUse
{
    /// <summary>
    /// The dialogs for a single item ignore maxCount.
    /// </summary>
    void setInfo(BagItem bagItem, ItemUse? onClickUseButton, int maxCount);
}

[Binding("gui/game_gui.qpk", "win_useitem_second")]
public class GGUIMonoUseItemSecond : GGUIMonoNormalItem
{
    public SceneObject btnClose, btnUse;
}

[Binding("gui/game_gui.qpk", "win_useitem")]
public sealed class GGUIMonoUseItem : GGUIMonoUseItemSecond
{
    public Label titleName;
}

[Binding("gui/game_gui.qpk", "win_useitem_multi_second")]
public class GGUIMonoUseItemMultiSecond : GGUIMonoNormalItemUse
{
    public SceneObject btnClose;
}

[Binding("gui/game_gui.qpk", "win_useitem_multi")]
public sealed class GGUIMonoUseItemMulti : GGUIMonoUseItemMultiSecond;

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndUseItem : UseDialog<GGUIMonoUseItem>, IAsksToUse
{
    protected override SceneObject UseButton => wnd.btnUse;
    protected override Label Title => wnd.titleName;

    [Node("UseOneNode")]
    public void setInfo(BagItem bagItem, ItemUse? onClickUseButton, int maxCount) => OfferOne(bagItem, onClickUseButton);
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndUseItemSecond : UseDialog<GGUIMonoUseItemSecond>, IAsksToUse
{
    protected override SceneObject UseButton => wnd.btnUse;

    [Node("UseOneSecondNode")]
    public void setInfo(BagItem bagItem, ItemUse? onClickUseButton, int maxCount) => OfferOne(bagItem, onClickUseButton);
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndUseItemMulti : UseDialog<GGUIMonoUseItemMulti>, IAsksToUse
{
    protected override SceneObject UseButton => wnd.btnUse;
    protected override Label Title => wnd.titleName;

    [Node("UseSomeNode")]
    public void setInfo(BagItem bagItem, ItemUse? onClickUseButton, int maxCount) => OfferSome(bagItem, onClickUseButton, maxCount);
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndUseItemMultiSecond : UseDialog<GGUIMonoUseItemMultiSecond>, IAsksToUse
{
    protected override SceneObject UseButton => wnd.btnUse;

    [Node("UseSomeSecondNode")]
    public void setInfo(BagItem bagItem, ItemUse? onClickUseButton, int maxCount) => OfferSome(bagItem, onClickUseButton, maxCount);
}

/// <summary>Asks how many of anything to hand over; it knows only the count that it is given.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDealItemMulti : UseDialog<GGUIMonoUseItemMultiSecond>
{
    protected override SceneObject UseButton => wnd.btnUse;

    /// <summary>
    /// Without a callback the lambda yields null, which UseDialog takes as done, so the window just
    /// closes.
    /// </summary>
    [Node("GQueueAddNodeDealItemMulti")]
    public void setInfo(CommonItemData itemData, Func<CommonItemData, long, Task<bool>>? onClickUseButton, int maxCount = -1) =>
        Offer(itemData, count => onClickUseButton?.Invoke(itemData, count), maxCount);

    /// <summary>
    /// Left empty on purpose of the given count: the item need not be in the bag, so the bag's
    /// changes must not refresh the slider.
    /// </summary>
    protected override void Listen() { }
}
