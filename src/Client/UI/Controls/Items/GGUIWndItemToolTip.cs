/*
 * Opens one of three tip windows for a held item and fills it. The node looks up the style of the
 * item's type, picks the window by it and hands the item over in Fill. The window's Show then
 * fills its item cell and calls Describe, where each richer template adds its text to that of its
 * base. When the window appears, it is placed beside the cell that is held.
 */
namespace Client.UI;

/// <summary>Opens the tip of the style that the tables have for the item's type.</summary>
public sealed class GUIQueueAddNodeItemToolTip(HeldItem item)
    : ScreenNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.ADDITION, EZRUIQueueUIViewType.MAIN)
{
    public override bool NeedAutoRemove => true;
    public override bool isAllNodeOpQuitNode => true;

    protected override IScreen Screen => Style switch
    {
        EItemToolTipStyle.NAME => GGUIWndItemToolTip1.instance,
        EItemToolTipStyle.NAME_DESC => GGUIWndItemToolTip2.instance,
        _ => GGUIWndCommonItemToolTip.instance
    };

    /// <summary>
    /// A type without a row in the table gets the fullest tip, with name, description and source.
    /// </summary>
    EItemToolTipStyle Style =>
        GRefdataCoreMgr.instance.tooltipStyleRefCore.getRef((long)item.Type)?.style ?? EItemToolTipStyle.NAME_DESC_SOURCE;

    public override void EnterNode()
    {
        // A style outside this range opens no tip, although Screen would fall back to the common
        // window for it.
        if (Style is >= EItemToolTipStyle.NAME and <= EItemToolTipStyle.NAME_DESC_SOURCE)
            base.EnterNode();
    }

    public override void Fill() => ((IShows<HeldItem>)Screen).Show(item);
}

[Binding("gui/game_gui.qpk", "win_item_tooltip_1")]
public class GGUIMonoItemToolTip1 : _A_GGUI_BasicUIWndMono
{
    public UIRect frame;
    public GGUIMonoCommonItem monoItem;
    public Label txtName;

    public virtual void Describe(HeldItem item) => txtName.Text = ZRGCommon.getItemName(item.Type, item.Id);
}

[Binding("gui/game_gui.qpk", "win_item_tooltip_2")]
public class GGUIMonoItemToolTip2 : GGUIMonoItemToolTip1
{
    public Label txtDesc;

    public override void Describe(HeldItem item)
    {
        base.Describe(item);
        txtDesc.Text = Text("#1_item_desc", ZRGCommon.getItemDesc(item.Type, item.Id));
    }
}

[Binding("gui/game_gui.qpk", "win_item_tooltip")]
public sealed class GGUIMonoCommonItemToolTip : GGUIMonoItemToolTip2
{
    public Label txtSource;
    public List<GGUIMonoToolTipHidePart> toolTipHideParts = [];

    public override void Describe(HeldItem item)
    {
        base.Describe(item);
        txtSource.Text = Text("#1_item_source", ZRGCommon.getItemSource(item.Type, item.Id));
        // Sets each part on or off, not just off, because the window is a shared instance and the
        // item before may have hidden other parts.
        foreach (var part in toolTipHideParts)
            KVCNVCommon.setGameObjEnable(part.hideParts, !item.Settings.ToolTipHideParts.Contains(part.hideType));
    }
}

/// <summary>Tells of the item under the player's finger, on the side of its cell that has room.</summary>
public abstract class ItemToolTip<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer), IShows<HeldItem> where T : GGUIMonoItemToolTip1
{
    /// <summary>
    /// Null until BindParts has run, hence the null check in Show.
    /// </summary>
    GGUIWndCommonItem? _cell;
    HeldItem? _item;

    public void Show(HeldItem item)
    {
        // Kept for _onShowWndQX, which needs the anchor and its settings to place the frame.
        _item = item;
        _cell?.setItemInfo(item.Type, item.Id, item.Count, ZRGCommon.getItemQuality(item.Type, item.Id));
        wnd.Describe(item);
    }

    protected override void BindParts() => _cell = new(wnd.monoItem);

    protected override void _onShowWndQX()
    {
        // The cell may be gone by the time the window appears; the frame then isn't moved.
        if (_item is { } held && held.Anchor.Exists())
            wnd.frame.PlaceBeside(held.Anchor, held.Settings.interval, held.Settings.ShowToDown);
    }
}

[Window(EKVUIWndLayer.ADDITION)] public sealed partial class GGUIWndItemToolTip1 : ItemToolTip<GGUIMonoItemToolTip1>;
[Window(EKVUIWndLayer.ADDITION)] public sealed partial class GGUIWndItemToolTip2 : ItemToolTip<GGUIMonoItemToolTip2>;
[Window(EKVUIWndLayer.ADDITION)] public sealed partial class GGUIWndCommonItemToolTip : ItemToolTip<GGUIMonoCommonItemToolTip>;
