/*
 * Offers the ways to take a given seat, those paid with crystals apart from the rest. setInfo
 * turns the configured rows into DinnerJoinWay entries that carry their own callback, so a click
 * in a cell ends in Join. Join checks cost and limit, sends the request and closes the window, and
 * the banquet window handles the answer. Beside this runs a count of the remaining gem joins,
 * which is asked for on showing and again when its recovery time has passed.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Binding("gui/game_gui.qpk", "win_join_dinner")]
public sealed class GGUIMonoJoinDinner : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtDailyJoinCostGem;
    public _TKVCNVMonoContainerWnd<GGUIMonoJoinDinnerItem> monoJoinUseGem, monoJoinUseItem;
}

/// <summary>The ways to take a seat.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndJoinDinner : _A_GGUI_Wnd<GGUIMonoJoinDinner>
{
    [Part] Container<DinnerJoinWay, GGUIWndJoinDinnerItem> monoJoinUseGem, monoJoinUseItem;
    /// <summary>
    /// When it runs out, AskGemJoins fetches the new count, and OnGemJoins starts it again if more
    /// recovery is pending.
    /// </summary>
    [Deadline(End = nameof(AskGemJoins))] readonly Deadline _recovery = new();
    DinnerInfo _banquet = null!;
    int _seat;

    [Node("GQueueAddNodeJoinDinner", View = EZRUIQueueUIViewType.DINNER)]
    public void setInfo(DinnerInfo dinnerInfo, int seatIndex)
    {
        // Must be set before Ways is called, which reads it to decide what is free.
        _banquet = dinnerInfo;
        _seat = seatIndex;
        // The two filters are opposites, so a row appears in one container and not in both.
        monoJoinUseGem.Show(Ways(static row => row.join_type == EDinnerJoinType.CRYSTAL));
        monoJoinUseItem.Show(Ways(static row => row.join_type != EDinnerJoinType.CRYSTAL));
    }

    protected override void _onShowWndQX()
    {
        // A countdown from an earlier showing is dropped, as the request below brings a current
        // one.
        _recovery.Stop();
        // Shows the count known so far; the answer replaces it.
        ShowGemJoins();
        AskGemJoins();
    }

    static void AskGemJoins() => Dinners.ReqDinnerGemJoinGame_022_027();
    /// <summary>
    /// Remaining joins before the limit, such as 3/5 when two of five are used.
    /// </summary>
    void ShowGemJoins() => wnd.txtDailyJoinCostGem.Text = $"{Dinners.remainDinnerGemJoinCount}/{General.dinner_gem_join_limit}";

    [Listen(WinMsgType.ON_RET_DINNER_GEM_JOIN_GAME)]
    void OnGemJoins()
    {
        if (Dinners.remainDinnerGemRecoverMs > 0)
            _recovery.Start(Dinners.remainDinnerGemRecoverMs);
        ShowGemJoins();
    }

    List<DinnerJoinWay> Ways(Predicate<DinnerJoinRefObj> filter)
    {
        var rows = new List<DinnerJoinRefObj>();
        Refs.addRangeDinnerRef(rows, filter);
        // Free needs three things at once: a row that allows it, a banquet of the ALLIANCE kind,
        // and isAlliance being true. This is settled when the window is filled, not at the click.
        return rows.ConvertAll(row => new DinnerJoinWay(
            row,
            row.is_alliance_free && _banquet.OpenType == EDinnerOpenType.ALLIANCE && _banquet.isAlliance(),
            Join));
    }

    void Join(DinnerJoinWay way)
    {
        // A free way skips both checks. The cost is tested first, so a player who lacks the item
        // gets that notice and not the one about the limit.
        if (!way.IsFree && !ZRGCommon.isItemEnough(way.Row.cost_item, popNotEnough: true))
            return;
        // The limit concerns ways that cost gems, so paying with items still works at a count of
        // 0.
        if (!way.IsFree && way.Row.cost_item.IsGems() && Dinners.remainDinnerGemJoinCount == 0)
        {
            CenterTip.Show("#1_dinner_gem_join_limit");
            return;
        }
        // The window closes without waiting for the answer, so the seat isn't shown as taken until
        // the server confirms it.
        Dinners.reqJoinDinner(_banquet.id, (int)way.Row.id, _seat);
        _doQuitNode();
    }
}

partial class GQueueAddNodeJoinDinner
{
    /// <summary>An earlier answer may have come late, and brought the seat.</summary>
    protected override Lack? Lacks => dinnerInfo.isGuest(ZRPlayer.instance.cid) ? null : Lack.Untold;
}

/// <param name="IsFree">For the members of the host's alliance.</param>
public sealed record DinnerJoinWay(DinnerJoinRefObj Row, bool IsFree, Action<DinnerJoinWay> Choose);

public sealed class GGUIMonoJoinDinnerItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtDesc;
    public Image icon;
    public GGUIMonoCommonCostItem monoCostGem;
    public SceneObject btnJoin, btnAllianceFreeJoin;
}

[Window]
public sealed partial class GGUIWndJoinDinnerItem : ListCell<DinnerJoinWay, GGUIMonoJoinDinnerItem>
{
    [Part] GGUIWndCommonCostItem monoCostGem;

    protected override void Show(DinnerJoinWay way)
    {
        wnd.icon.Show(way.Row.spt_icon);
        wnd.txtName.Say(way.Row.name);
        wnd.txtDesc.Say(way.Row.join_type_desc, way.Row.dinner_coin, way.Row.dinner_score);
        // The number owned is hidden for currencies. A cost without an item compares as not a
        // currency and keeps it.
        monoCostGem.setItemInfo(way.Row.cost_item, forceHideBagItemNum: way.Row.cost_item.item?.itemType == EItemType.CURRENCY);
        // One of the two buttons is shown, and both lead to the same Choose, where IsFree makes
        // the difference.
        wnd.btnJoin.Active = !way.IsFree;
        wnd.btnAllianceFreeJoin.Active = way.IsFree;
    }

    [Click("btnJoin"), Click("btnAllianceFreeJoin")] void Choose() => Data.Choose(Data);
}
