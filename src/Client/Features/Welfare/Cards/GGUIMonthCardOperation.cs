/*
 * Draws the panel of one card, whose kind is set in the binding, and handles its two buttons. Card
 * looks the player's card up anew on each read, so updateView shows the state of the moment. While
 * the panel is shown it listens to both events of PlayerMonthCardComponent and redraws on either.
 */
namespace Client.Features.Welfare;

public sealed class MonthCardOptMono : _A_GGUI_BasicUIWndMono
{
    public EMonthCardType eMonthCardType;
    public Label txtFirstGiveCrystal, txtDailyGiveCrystal, txtBuyPrice, txtVipExp, txtEndDay;
    public SceneObject btnBuy, btnTakeReward, NotBuyState, AlreadyBuyState, NotTakeState, AlreadyTakeState;

    /// <summary>The second is for the super card together with the normal one, while that doesn't run.</summary>
    public long phpGoodsId, bindBuyGoodsId;
}

/// <summary>The panel of one card: what it costs and gives, and its daily reward.</summary>
[Window]
public sealed partial class GGUIMonthCardOperation : _A_GGUI_SubWnd<MonthCardOptMono>
{
    static PlayerMonthCardComponent Cards => PlayerMonthCardComponent.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    MonthCardInfo? Card => Cards.lookupMonthCard(wnd.eMonthCardType);

    /// <summary>
    /// The super card is sold as the bundle while the normal card is missing or has run out, and by
    /// itself once the normal one runs. The price label and the buy button both read this.
    /// </summary>
    long GoodsId =>
        wnd.eMonthCardType == EMonthCardType.SUPER_MONTH_CARD && Cards.lookupMonthCard(EMonthCardType.NORMAL_MONTH_CARD)?.IsRunning != true
            ? wnd.bindBuyGoodsId
            : wnd.phpGoodsId;

    public void updateView()
    {
        // Without a table row the panel keeps what it showed.
        if (Tables.monthCardRefCore.getRef((long)wnd.eMonthCardType) is not { } row)
            return;
        wnd.txtFirstGiveCrystal.Text = $"{row.give_crystal_init}";
        wnd.txtDailyGiveCrystal.Text = $"{row.give_crystal_daily}";
        wnd.txtVipExp.Say("#1welfare_vip_+{0}", row.vip_exp);
        if (Tables.phpGoodsRefCore.getRef(GoodsId) is { } goods)
            wnd.txtBuyPrice.Say("#1welfare_price_${0:F2}", goods.show_price);
        var isRunning = Card?.IsRunning == true;
        var canTake = Card?.CanTake == true;
        wnd.NotBuyState.Active = !isRunning;
        wnd.AlreadyBuyState.Active = isRunning;
        wnd.NotTakeState.Active = canTake;
        // Needs a running card, so that one never bought or already ended isn't marked as taken.
        wnd.AlreadyTakeState.Active = isRunning && !canTake;
        // Splits the yyyymmdd number: 20301205 gives 2030, 12 and 5. An ended card that is still
        // in the list shows its last day too.
        if (Card is { EndDay: var end })
            wnd.txtEndDay.Say("#1_timestamp_y_m_d", end / 10000, end % 10000 / 100, end % 100);
    }

    protected override void _onShowWnd()
    {
        // The local keeps the very instance subscribed to, so that the handlers are removed from
        // that one when the scope ends.
        var cards = Cards;
        cards.OnCardInfoChged += Changed;
        cards.OnGainNewMonthCard += Changed;
        scope.Token.Register(() =>
        {
            cards.OnCardInfoChged -= Changed;
            cards.OnGainNewMonthCard -= Changed;
        });
        updateView();
    }

    /// <summary>
    /// Redraws for a change to any card, since the normal card's state decides the super card's
    /// price.
    /// </summary>
    void Changed(MonthCardInfo card) => updateView();

    [Click] void btnTakeReward() => Cards.reqTakeDailyReward(wnd.eMonthCardType);

    [Click]
    void btnBuy()
    {
        if (Card?.IsRunning == true)
            updateView();
        else if (Tables.phpGoodsRefCore.getRef(GoodsId) != null)
            CenterTip.Show("#1_player_coming_soon");
        else
            GUIAddSceneGainTips.instance.showTip(Text($"PHPGoodsRefObj id:{GoodsId} not exists!"));
    }
}
