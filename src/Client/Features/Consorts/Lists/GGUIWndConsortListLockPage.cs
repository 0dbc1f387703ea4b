/*
 * Lists the player's consorts by intimacy, filtered by the rank held in _rank. Choosing a rank in
 * the pop-up list, or showing the page, leads to Filter, which sets the label, the cells and the
 * total together. Tapping a cell sends ON_CONSORT_LIST_ENTER_ROOM before it opens the consort, and
 * Remember then stores the scroll place in _leftAt. The next showing uses that value once to
 * restore rank and place.
 */
namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "consort_list_page_own")]
public sealed class GGUIMonoConsortListLockPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoConsortListLockItem> monoConsortPosBarGrid;
    public GGUIMonoConsortCallPanel monoCalls;
    public GGUIMonoConsortPosList monoPosList;
    public SceneObject btnDetails, btnConsortPos;
    public Label consortTotalValue, txtConsortPos;

    /// <summary>Seen while the ranks are listed, and while they aren't.</summary>
    public List<SceneObject> showGoList = [], hideGoList = [];
}

/// <summary>The player's consorts, the closest first, of all ranks or of one. After a visit to one of them it is as it was left.</summary>
[Window]
public sealed partial class GGUIWndConsortListLockPage : _A_GGUI_PrefabSubWnd<GGUIMonoConsortListLockPage>
{
    [Part] Grid<ConsortInfo, GGUIWndConsortListLockItem> monoConsortPosBarGrid;
    [Part] GGUIWndConsortCallPanel monoCalls;
    [Part] GGUIWndConsortPosList monoPosList;

    long _rank = PlayerConsortComponent.AllRanks;
    /// <summary>
    /// Null unless a consort was entered from this list, so it also tells whether _rank should be
    /// kept.
    /// </summary>
    float? _leftAt;

    static PlayerConsortComponent Roster => PlayerConsortComponent.instance;

    protected override void _onWndInitDoneQX() => monoPosList.onSelectStateChg += Filter;

    protected override void _onShowWndQX()
    {
        // Without a remembered place the filter falls back to all ranks, even if _rank still holds
        // another.
        var rank = _leftAt == null ? PlayerConsortComponent.AllRanks : _rank;
        Filter(GGUIWndConsortPosItem.LabelOf(rank), rank);
        // Scrolled after Filter, since the place only has a meaning once the cells are listed.
        if (_leftAt is { } rate)
            monoConsortPosBarGrid.moveToVerticalRate(rate);
        // Cleared after use, so that a later showing without a visit starts anew.
        _leftAt = null;
    }

    void Filter(string label, long rank)
    {
        wnd.txtConsortPos.Text = label;
        _rank = rank;
        // Closes the pop-up, as a choice there ends in this method.
        ListRanks(false);
        monoConsortPosBarGrid.Show(Roster.Sorted(ConsortInfo.sortByIntimacy, rank));
        // A single rank has a row and shows its conversion rate. All ranks have none, and show the
        // total child attribute value of the roster.
        if (GRefdataCoreMgr.instance.consortPosRefCore.getRef(rank) is { } row)
            wnd.consortTotalValue.Say("#1_win_consort_dispatch_baby", Hundredths(row.child_conversion_rate));
        else
            wnd.consortTotalValue.Say("#1_win_consort_cultivate_baby", Roster.getTotalChildAttrValue(rank));
    }

    void ListRanks(bool isOpen)
    {
        _ = isOpen ? monoPosList.showWnd() : monoPosList.hideWnd();
        wnd.showGoList.ShowIf(isOpen);
        wnd.hideGoList.ShowIf(!isOpen);
        // While the ranks are open the back key closes just them. It is bound to the list's own
        // scope and not to the page's.
        if (isOpen)
            monoPosList.scope.TakeBackKey(() => ListRanks(false));
    }

    /// <summary>
    /// The scroll position counts from the bottom and the stored rate from the top, hence the
    /// subtraction: a Y of 0.75 is kept as 0.25, and a Y of 1, the very top, as 0.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_LIST_ENTER_ROOM)]
    void Remember() => _leftAt = 1 - wnd.monoConsortPosBarGrid.scrollRect.NormalizedPosition.Y;

    /// <summary>
    /// Answers a random call, whose consort is known only from the reply. One who isn't in the
    /// roster starts nothing.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_RANDOM_CALL)]
    static void BeginEvening(GS2GC_008_004_RetCallRandom call)
    {
        if (Roster.getConsortInfo(call.consortId) is { } consort)
            new GQueueMainNodeConsortSleep(consort, ConsortSleepInfo.Of(call)).Open();
    }

    [Click(Toggles = true)] void btnConsortPos() => ListRanks(!monoPosList.isShow);
    [Click] static void btnDetails() => new GQueueConsortHaloList().Open();
}

public sealed class GGUIMonoConsortListLockItem : _TKVCNVMonoGridItem
{
    public Label txtConsortName, txtConsortIntimacy;
    public Image consortImage, crownImage;
    public RawImage bgImage;
    public SceneObject btnInfo, sfxCanUpgradeLevel, sfxCanUpgradePos;
}

[Window]
public sealed partial class GGUIWndConsortListLockItem : ListCell<ConsortInfo, GGUIMonoConsortListLockItem>
{
    protected override void Show(ConsortInfo consort)
    {
        wnd.txtConsortName.Text = consort.getName();
        wnd.txtConsortIntimacy.Text = $"{consort.Intimacy}";
        wnd.sfxCanUpgradePos.Active = consort.isUpgradePos();
        // A possible rise in rank takes precedence: if both are possible, only the rank effect is
        // shown.
        wnd.sfxCanUpgradeLevel.Active = !consort.isUpgradePos() && consort.isUpgradeLevel();
        wnd.consortImage.Show(consort.consortRefObj.image);
        wnd.bgImage.Show(consort.consortRefObj.bg_image);
        wnd.crownImage.Show(consort.CurConsortPosInfo.crown_icon);
    }

    [Click]
    void btnInfo()
    {
        // Sent before the node opens, while the list is still shown and its scroll position can be
        // read.
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_LIST_ENTER_ROOM);
        new GQueueMainNodeConsortInfoBody(Data).Open();
    }
}
