/*
 * Lists the packs on offer and handles their purchase. A changed list goes through _refreshWnd,
 * which redraws everything, while a changed count redraws one row. The page decides whether one
 * countdown serves all or each row shows its own, and gives the rows their buy action, so that a
 * row needs to know nothing of the store.
 */
namespace Client.Features.Stores;

[Binding("gui/game_gui.qpk", "store_page_packs")]
public sealed class GGUIMonoTimeLimitedPacksPage : _A_GGUI_BasicUIWndMono
{
    public Label txtTime;
    public SceneObject goTime;
    public _TKVCNVMonoContainerWnd<GGUIMonoTimeLimitedPacksItem> monoStoreItemGrid;
    public List<SceneObject> endShowList = [], endHideList = [];
}

/// <summary>The packs on offer. Where all end together, one countdown stands for those of the rows.</summary>
[Window]
public sealed partial class GGUIWndTimeLimitedPacksPage : _A_GGUI_PrefabSubWnd<GGUIMonoTimeLimitedPacksPage>
{
    internal const string TimeLeft = "#1_lefttime_{0}";

    [Part] Container<TimeLimitedPack, GGUIWndTimeLimitedPacksItem> monoStoreItemGrid;

    /// <summary>
    /// Ends of 500 and 500 leave one distinct value and give true; 500 and 900 leave two and give
    /// false. No packs leave zero, also false, so _refreshWnd may read packs[0] whenever this is
    /// true.
    /// </summary>
    public bool allLeftTimeSame => Store.packs.DistinctBy(static pack => pack.activityInfo.timeToEnd).Count() == 1;

    static PlayerStoreComponent Store => PlayerStoreComponent.instance;

    protected override void _onWndInitDoneQX()
    {
        // The buy action is the same for all packs and is set when a cell is made. The countdown
        // is decided at each filling, since it depends on the packs of the moment.
        monoStoreItemGrid.Made += cell => cell.onClickBuyButton = Buy;
        monoStoreItemGrid.Filled += (cell, _) => cell.ShowCountDown(!allLeftTimeSame);
    }

    protected override void _onShowWndQX()
    {
        var store = Store;
        store.onPackBuyTimesChanged += updateItem;
        store.onPackListChanged += _refreshWnd;
        scope.Token.Register(() =>
        {
            store.onPackBuyTimesChanged -= updateItem;
            store.onPackListChanged -= _refreshWnd;
        });
        _refreshWnd();
        // Only a new showing starts at the top; the refreshes in between keep the player's place.
        monoStoreItemGrid.moveToTop();
    }

    [Listen(WinMsgType.CUSTOM_RELOAD)]
    void _refreshWnd()
    {
        var end = allLeftTimeSame ? Store.packs[0].activityInfo.UntilEnd : null;
        wnd.goTime.Active = end != null;
        // The callback turns the page to its ended state when the shared time runs out, even if no
        // list change arrives then.
        wnd.txtTime.Show(end, TimeUtil.SecondsToTime_DayHourOrHMS, TimeLeft, () => ShowEnded(true));
        // An empty list counts as ended. Where the packs end at different times, end is null and
        // doesn't match the pattern, so the page stays open as long as it has packs.
        ShowEnded(Store.packs.Count == 0 || end is { IsOver: true });
        monoStoreItemGrid.Show(Store.packs, keepsPlace: true);
    }

    void updateItem(TimeLimitedPack pack) => monoStoreItemGrid.forceRefreshItem(monoStoreItemGrid.IndexOf(pack));

    void ShowEnded(bool isEnded)
    {
        wnd.endShowList.ShowIf(isEnded);
        wnd.endHideList.ShowIf(!isEnded);
    }

    void Buy(TimeLimitedPack pack)
    {
        // Checked again at the tap, since a row can still be on screen when its activity has
        // stopped.
        if (pack.activityInfo.ActivityStatus != EActivityStatus.START)
            Alert.Show("#1_time_limited_packs_end", then: () =>
            {
                // The page may have been closed while the alert was up; its next showing refreshes
                // it anyway.
                if (isShow)
                    _refreshWnd();
            });
        else if (pack.getRemainBuyTimes() == 0)
            CenterTip.Show("#1_buy_times_reach_limit");
        else if (ZRGCommon.isItemEnough(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, pack.refObj.price, popNotEnough: true))
            Store.reqBuyTimeLimitedPack(pack.packId);
    }
}

public sealed class GGUIMonoTimeLimitedPacksItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtLeft, txtLeftTime, txtOrigPrice, txtCurPrice;
    public RawImage imgBackGround;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public SceneObject btnBuy;
    public List<Graphic> buyBtnGrayControl = [];
    public List<SceneObject> countDownShow = [];
}

[Window]
public sealed partial class GGUIWndTimeLimitedPacksItem : ListCell<TimeLimitedPack, GGUIMonoTimeLimitedPacksItem>
{
    [Part] GGUIWndCommonItemGrid monoItemGrid;

    /// <summary>
    /// Set by the page that owns the row; until then a tap does nothing.
    /// </summary>
    public Action<TimeLimitedPack>? onClickBuyButton { get; set; }

    public void ShowCountDown(bool isShown) => wnd.countDownShow.ShowIf(isShown);

    protected override void Show(TimeLimitedPack pack)
    {
        var row = pack.refObj;
        wnd.txtName.Text = pack.name;
        wnd.txtLeft.Text = $"{pack.getRemainBuyTimes()}/{row.buy_time_limit}";
        wnd.txtOrigPrice.Text = $"{row.old_price}";
        wnd.txtCurPrice.Text = $"{row.price}";
        wnd.txtLeftTime.Show(pack.activityInfo.UntilEnd, TimeUtil.SecondsToTime_DayHourOrHMS, GGUIWndTimeLimitedPacksPage.TimeLeft);
        wnd.imgBackGround.Show(row.bg_pic);
        // The button still works when grey: the tap reaches the page's Buy, which shows the limit
        // tip.
        wnd.buyBtnGrayControl.ForEach(graphic => graphic.Grey(pack.getRemainBuyTimes() == 0));
        monoItemGrid.showItemList(pack.itemList);
    }

    [Click] void btnBuy() => onClickBuyButton?.Invoke(Data);
}
