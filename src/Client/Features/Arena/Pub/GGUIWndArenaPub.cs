/*
 * Runs the pub window, where wines are bought with ARENA_GEM. Refresh redraws prices, balance and
 * season state, and is called on showing, on a tab click and on messages about resources or the
 * season, while ShowTime also runs each second. Buying only sends a request; the wines come back
 * by message and enter the brewing, which locks the buttons until it is over. The pub's talk is
 * polled at an interval, each time from the highest serial id seen.
 */
using Client.Features.City;

namespace Client.Features.Arena;

[Page(typeof(GGUIWndArenaPub), typeof(GGUIWndResBar), View = ETDSceneType.ARENA_PUB)]
[Node("GQueueArenaPub", NeedEnterLastNode = true, Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
public sealed partial class GUIAddSceneArenaPub : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_arena_Pub")]
public sealed class GGUIMonoArenaPub : _A_GGUI_BasicUIWndMono
{
    public List<SceneObject> goStartShowList = [], goEndShowList = [], listComposeShow = [], listComposeHide = [];
    public SceneObject btnReturn, btnBuy, btnWineCellar, btnSkipCompose, goOrigCost;
    public Label txtBusinessRemainTime, txtCloseRemainTime, txtBubble, txtOrigCost, txtCost, txtCurrency;
    public GGUIMonoSubScrollTextInfo monoSubScrollText;
    public GGUIMonoCommonTab monoTab;
    public GGUIMonoWineItem monoItemLeft, monoItemCenter, monoItemRight;
    public ClipPlayer? animCompose;
    public string composetName = "";
    public Color normalColor = new(1, 1, 1), notEnoughColor = new(1, 0, 0);

    /// <summary>
    /// Seconds from one request for the pub's talk to the next, from the clip's start until the host stirs, and that he stirs.
    /// </summary>
    public float requestScrollDataTime = 10, fDelayComposeTime, fComposeTime = 3;
}

/// <summary>Sells wines for seals, one or ten at a time.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaPub : _A_GGUI_Wnd<GGUIMonoArenaPub>
{
    /// <summary>
    /// Prices is the key of the one table row that holds the single, tenfold and original prices.
    /// LastDayMs is 24 hours plus 999 ms: the time is cut to whole seconds, so 86,400,999 ms still
    /// reads as 86,400 s and counts as the last day.
    /// </summary>
    const long Prices = 1, LastDayMs = 86_400_999;

    [Part] GGUIWndSubScrollTextInfo monoSubScrollText;
    /// <summary>
    /// A single tab used as a switch: on means ten wines at a time, off means one.
    /// </summary>
    [Part("monoTab")] GGUIWndCommonTab _ten;
    long _lastMaxId;

    static ArenaWineComponent Wines => ArenaWineComponent.instance;
    static PlayerArenaSeasonComponent Season => PlayerArenaSeasonComponent.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>
    /// Null if the table has no such row; the cost is then blank and btnBuy does nothing.
    /// </summary>
    CommonCostItem? Price
    {
        get
        {
            var row = Tables.arenaRollWineRefCore.getRef(Prices);
            return _ten.isOn ? row?.ten_cost_item : row?.one_cost_item;
        }
    }

    protected override void _onWndInitDoneQX()
    {
        _ten.setSelected(false, force: true);
        // The tab doesn't flip by itself, so the click does it, and the refresh has to follow
        // because Price depends on the new state.
        _ten.onClickTab = tab =>
        {
            tab.setSelected(!tab.isOn);
            Refresh();
        };
    }

    protected override void _onShowWndQX()
    {
        _host = new(scope);
        Season.EachSecond(scope, ShowTime);
        ZRPlayer.instance.playerInfo.Watch(scope, Refresh, EPlayerParam.DRAW_WINE_COUNT);
        Refresh();
        // Resets the look before the brewing may start; the other way round it would wipe out a
        // stirring that had just begun.
        ShowBrewing(false);
        // Takes up combinations that are still possible with the wines at hand, even if nothing
        // was bought now.
        startCompose();
        AskForTalk();
        scope.Every(wnd.requestScrollDataTime, AskForTalk);

        // Reads _lastMaxId at each call, so later requests ask from the newest line received.
        void AskForTalk() => Wines.reqWineMarqueeList(_lastMaxId);
    }

    /// <summary>
    /// Purchases not yet presented are forgotten, so they don't pop up at the next showing. The
    /// wines themselves stay in the component.
    /// </summary>
    protected override void _onHideWndQX() => _bought.Clear();
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueArenaPub));

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE), Listen(WinMsgType.ON_ARENA_SEASON_STATE_CHANGE)]
    void Refresh()
    {
        wnd.goStartShowList.ShowIf(Season.seasonState == EArenaSeasonState.COMPETITION);
        wnd.goEndShowList.ShowIf(Season.seasonState != EArenaSeasonState.COMPETITION);
        // Who buys one after another needn't wait each time that the page comes back from the brewing.
        wnd.btnBuy.Get<Button>()?.IsForGood = _ten.isOn;
        wnd.txtCost.Text = $"{Price?.count}";
        KVCNVCommon.setUIObjColor(wnd.txtCost, ZRGCommon.isItemEnough(Price) ? wnd.normalColor : wnd.notEnoughColor);
        wnd.goOrigCost.Active = _ten.isOn;
        wnd.txtOrigCost.Text = $"{Tables.arenaRollWineRefCore.getRef(Prices)?.orig_ten_cost_item.count}";
        wnd.txtCurrency.Text = ZRPlayer.instance.rescourceComp.getValue(ECurrency.ARENA_GEM).ToLargeString();
        // Counts down to the limit: with a wine_roll_max of 100 and 30 wines drawn, it says 70.
        wnd.txtBubble.Say(
            "#1_win_arena_pub_wine_cumulative",
            Tables.general!.wine_roll_max - ZRPlayer.instance.playerInfo[EPlayerParam.DRAW_WINE_COUNT]);
        ShowTime();
    }

    void ShowTime()
    {
        // During a break the time left runs to the opening, in any other state to the closing.
        var closedMs = Season.seasonState == EArenaSeasonState.BREAK ? Season.openLeftMs : Season.closeLeftMs;
        wnd.txtBusinessRemainTime.SayIf(
            Season.endLeftMs <= LastDayMs,
            "#1_arena_pub_closeing_time",
            TimeUtil.SecondsToTime_ms(Season.endLeftMs / 1000));
        wnd.txtCloseRemainTime.Say("#1_arena_pub_opening_time", TimeUtil.SecondsToTime_DayHourMin(closedMs / 1000));
    }

    [Listen(WinMsgType.ON_ARENA_WINE_SCROLL_TEXT)]
    void ShowTalk(List<Common_WineMarquee> talk)
    {
        _lastMaxId = talk.Select(static line => line.serialId).Append(_lastMaxId).Max();
        monoSubScrollText.setShowData(talk.ConvertAll(Tell));
    }

    /// <summary>
    /// A wine without a known quality is left out of the line, since its text and colour come from
    /// the quality.
    /// </summary>
    static string Tell(Common_WineMarquee line)
    {
        var wines =
            from id in line.wineIdList
            let wine = Tables.arenaWineRefCore.getRef(id)
            let quality = GGUIWndWineItem.QualityOf(wine)
            where quality != null
            select ZRGCommon.addColorForRichText(Text("#1_{0}·{1}", quality.desc, wine.wine_name), quality.font_color.ToColor());
        return Text("#1_arena_wine_scroll_text", ArenaTexts.Name(line.playerName), Listed(wines));
    }

    [Click]
    void btnBuy()
    {
        // The balance is checked last because that check may pop up a notice, which should appear
        // only when a purchase is otherwise possible.
        if (!_isBrewing && Price is { } price && ZRGCommon.isItemEnough(price, popNotEnough: true))
            Wines.reqBuyWine(_ten.isOn);
    }

    [Click]
    void btnWineCellar()
    {
        if (!_isBrewing)
            new GQueueArenaPubWarehouse().Open();
    }
}
