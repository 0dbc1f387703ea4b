/*
 * Lets the player move wines between the slots carried into fights and the cellar, which the tabs
 * filter by family. Opening selects all families, then draws the shelves and the cellar; a refresh
 * of the store draws them again. A click on a wine or a slot first passes through Touch, which
 * reports a new wine as seen, and then opens GQueueArenaUseItemWine or finishes a swap. Slots are
 * numbered from 1 and 0 means the cellar, a rule shared by getNullSlotId, ShowSlots and the window
 * that moves the wine.
 */
using Client.Features.City;

namespace Client.Features.Arena;

/// <summary>As the wines' rows number them.</summary>
public enum WineFamily { ALL, MIGHT, GUARD, HASTE, FORTUNE }

[Page(typeof(GGUIWndArenaPubWarehouse), typeof(GGUIWndResBar))]
[Node("GQueueArenaPubWarehouse", NeedEnterLastNode = true, Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GUIAddSceneArenaPubWarehouse : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_arena_pub_Warehouse")]
public sealed class GGUIMonoArenaPubWarehouse : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnCancel, btnSure, goCellar, goSelect, goMask;
    public Label txtNum;
    public TabsMono<WineFamily> monoTabs;
    public _TKVCNVMonoGridWnd<GGUIMonoWineItem> monoGrid;
    public _TKVCNVMonoGridWnd<GGUIMonoArenaPubWineBottomGridItem> monoBottomGrid;

    /// <summary>The slots, in their order.</summary>
    public List<GGUIMonoWineItem> monoItemList = [];

    /// <summary>Of a swap: the wine in the player's hand, and one on its way there.</summary>
    public GGUIMonoWineItem monoItem, monoCloneItem;
    /// <summary>
    /// On opening it gives the least number of shelves and, plus one, the number of wines counted
    /// to a shelf.
    /// </summary>
    public int maxDeskNum = 3;
}

/// <summary>The wines that are carried into fights, over the shelves with all others.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaPubWarehouse : _A_GGUI_Wnd<GGUIMonoArenaPubWarehouse>
{
    [Part] Tabs<WineFamily> monoTabs;
    [Part] Grid<Common_WineInfo, GGUIWndWineItem> monoGrid;
    [Part] Grid<int, GGUIWndArenaPubWineBottomGridItem> monoBottomGrid;

    /// <summary>
    /// The item at index i stands for slot i + 1. The list is empty until the window has been
    /// initialised.
    /// </summary>
    public List<GGUIWndWineItem> CarryItemList { get; private set; } = [];

    static ArenaWineComponent Wines => ArenaWineComponent.instance;

    /// <summary>The first that is empty, counted from 1; 0 for none.</summary>
    public int getNullSlotId() => CarryItemList.FindIndex(static slot => slot.info == null) + 1;

    protected override void _onWndInitDoneQX()
    {
        // ConvertAll keeps the order of monoItemList, on which the numbering of the slots rests.
        CarryItemList = wnd.monoItemList.ConvertAll(slot => new GGUIWndWineItem(slot) { clickDelegate = SlotClicked });
        monoGrid.Made += cell => cell.clickDelegate = CellClicked;
    }

    protected override void _onShowWndQX()
    {
        monoTabs.Select(WineFamily.ALL);
        ShowShelves(least: wnd.maxDeskNum, each: wnd.maxDeskNum + 1);
        ShowCellar();
        Browse();
        // The shelves are a grid of their own, so they copy the position of the wines' grid each
        // frame to scroll along with it.
        scope.EveryFrame(() => wnd.monoBottomGrid.gridAreaUIObj.AnchoredPosition = wnd.monoGrid.gridAreaUIObj.AnchoredPosition);
        if (Wines.hasNewWine())
            Wines.reqClearNewAllS();
    }

    protected override void _onHideWndQX() => Wines.clearAllWineNew();
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueArenaPubWarehouse));

    static ArenaWineRefObj? RowOf(Common_WineInfo wine) => GRefdataCoreMgr.instance.arenaWineRefCore.getRef(wine.wineId);

    [Listen(WinMsgType.ON_ARENA_WINE_PUB_REFRESH)]
    void StoreChanged()
    {
        ShowShelves(least: 2, each: 3);
        ShowCellar();
        Browse();
    }

    /// <summary>Renews only the mark of the wine that was seen, so as not to disturb a swap.</summary>
    [Listen(WinMsgType.ON_ARENA_WINE_REFRESH_NEW)]
    void Seen(long uniqueId)
    {
        monoGrid.Refresh();
        // An empty slot has no id and can't match. If the wine lies in no slot, Find gives null
        // and nothing is renewed.
        CarryItemList.Find(slot => slot.info?.wineUniqueId == uniqueId)?.setItemId(Wines.getWineByUniqueId(uniqueId));
    }

    [Chosen(nameof(monoTabs))] void ShowCellar() => monoGrid.Show(Cellar());

    /// <summary>
    /// The family is compared as a number: ALL is 0 and lets each wine pass, while HASTE is 3 and
    /// keeps rows whose wine_type is 3. The order of WineFamily must therefore match the rows. A
    /// wine without a row sorts last, since a null quality is the lowest, and appears only under
    /// ALL.
    /// </summary>
    IEnumerable<Common_WineInfo> Cellar()
    {
        var family = (int)monoTabs.Selected;
        foreach (var wine in Wines.getBackupWineList()
            .OrderByDescending(static wine => RowOf(wine)?.wine_quality)
            .ThenBy(static wine => wine.wineId))
            if (family == 0 || RowOf(wine)?.wine_type == family)
                yield return wine;
    }

    /// <summary>
    /// Rounds up to full shelves and counts the whole cellar, whatever tab is chosen. With least 3
    /// and each 4, 13 wines make (13 + 3) / 4 = 4 shelves, while 5 wines make 2, raised to 3.
    /// </summary>
    void ShowShelves(int least, int each) =>
        monoBottomGrid.Show(Enumerable.Range(0, Math.Max(least, (Wines.getBackupWineList().Count + each - 1) / each)));

    void ShowSlots()
    {
        var carried = Wines.getCarryWineList();
        // Index counts from 0 and slotId from 1, hence at + 1. A slot without a wine gets null,
        // which empties it.
        foreach (var (at, slot) in CarryItemList.Index())
            slot.setItemId(carried.Find(wine => wine.slotId == at + 1));
        wnd.txtNum.Say("#1_{0}/{1}", carried.Count, CarryItemList.Count);
    }

    void CellClicked(GGUIWndWineItem cell)
    {
        // With slots 1 and 3 taken, getNullSlotId gives 2 and the window sends the wine there
        // itself. With all slots taken it gives 0, and the delegate makes the window call Offer
        // instead of sending a request.
        if (Touch(cell) is { } wine)
            new GQueueArenaUseItemWine(wine, getNullSlotId(), getNullSlotId() == 0 ? () => Offer(wine) : null).Open();
    }

    void SlotClicked(GGUIWndWineItem slot)
    {
        if (Touch(slot) is not { } wine)
            return;
        // During a swap the click picks the slot to swap with. Otherwise slot 0 without a delegate
        // makes the window offer the way back to the cellar.
        if (isSelected)
            Swap(slot, wine);
        else
            new GQueueArenaUseItemWine(wine, 0, null).Open();
    }

    /// <summary>
    /// Gives the wine of the item, or null for an empty place, on which both click handlers stop.
    /// </summary>
    static Common_WineInfo? Touch(GGUIWndWineItem item)
    {
        if (item.info is { isNew: true } wine)
            Wines.reqClearNew(wine.wineUniqueId);
        return item.info;
    }
}

public sealed class GGUIMonoArenaPubWineBottomGridItem : _TKVCNVMonoGridItem;

/// <summary>A shelf.</summary>
[Window]
public sealed partial class GGUIWndArenaPubWineBottomGridItem : ListCell<int, GGUIMonoArenaPubWineBottomGridItem>
{
    /// <summary>
    /// The number says nothing about the shelf; the grid is given numbers only so that it makes
    /// that many cells.
    /// </summary>
    protected override void Show(int row) { }
}
