using Client.Features.Bag;
using Client.Features.Stores;

namespace Client.Features.Draw;

/// <summary>The player at the Star Altar: the draws, the time of the high pool, and the heroes that feats have yet to unlock.</summary>
[PlayerComponent(
    EPlayerCompType.HERO_DRAW_CARD, "drawCardComp", EPlayerCompType.RESOURCE, EPlayerCompType.BASIC_INFO, EPlayerCompType.COMMON_SHOP)]
public sealed partial class PlayerDrawCardComponent : _AZRBasicPlayerComponent
{
    public const long RED_DRAWCARD_HIGH_MATCH_OPEN_NUM = 10087,
        RED_DRAWCARD_LOW_MATCH_COST_NUM = 10088,
        RED_DRAWCARD_HIGH_MATCH_COST_NUM = 10089;
    public const long RED_DRAWCARD_HERO_UNLOCK = 10098;

    [Deadline(End = nameof(HighPoolEnds))] readonly Deadline _highPool = new();
    CommonShopInfo? _store;

    /// <summary>With what the bag now holds of an item that pays for that pool.</summary>
    public event Action<long>? onLowRollItemRefresh, onHighRollItemRefresh;

    public HeroDrawCardInfo heroDrawCardInfo { get; private set; } = new();

    /// <summary>Whole seconds, despite the name, as they were last told.</summary>
    public long rollHeroLeftTimeMs { get; private set; }

    public bool canMatchHigh => !_highPool.IsOver;

    [Badge(RED_DRAWCARD_HERO_UNLOCK, WinMsgType.ON_LAST_DRAW_FEAT_STEP_CHANGE, WinMsgType.CUSTOM_RELOAD)]
    public bool HasFeatsForNextHero => ZRPlayer.instance.rescourceComp.getValue(ECurrency.FEATS) >= getNextUnlockHeroNeedFeats();

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    static IEnumerable<PlayerFeatsRewardRefObj> LockingSteps =>
        Tables.LockingSteps(ZRPlayer.instance.playerInfoComp.lastDrawFeatStepReward);

    public HeroRefObj? getNextUnlockHero() =>
        LockingSteps.Select(static step => Tables.heroRefCore.getRef(step.unlock_roll_hero)).FirstOrDefault(static hero => hero != null);
    public long getNextUnlockHeroNeedFeats() => LockingSteps.FirstOrDefault()?.feats ?? long.MaxValue;

    /// <summary>The player has something to draw with, or coins for something in the store.</summary>
    public bool canGetDrawCardHero()
    {
        if (heroDrawCardInfo is { lowOnceCostList: [var low, ..], highOnceCostList: [var high, ..] }
            && (ZRGCommon.getItemCount(low.item) > 0 || ZRGCommon.getItemCount(high.item) > 0))
            return true;
        return _store?.items.Any(CanBuy) == true;

        static bool CanBuy(CommonShopItemInfo goods) =>
            goods.leftCanBuyNum > 0 && goods.calcCostPrice() is { } price && ZRGCommon.isItemEnough(price);
    }

    /// <summary>Lets a label count the high pool's time down, until it is told anew.</summary>
    /// <param name="ended">Told while the label is seen, and not if the pool is closed already.</param>
    public void CountDown(Label label, Action? ended = null) =>
        label.Show(_highPool, TimeUtil.SecondsToTime_dhms, "#1_draw_card_high_match_hold", ended);

    /// <summary>Opens a station. While the high pool is closed, the low one takes the place of the square with both.</summary>
    public void setMatchType(EHeroDrawCardMatch matchType) => ZRGUIQueueMgr.instance.AddNode(matchType switch
    {
        EHeroDrawCardMatch.MAIN when canMatchHigh => new GQueueMainNodeHeroDrawCard(),
        EHeroDrawCardMatch.MAIN or EHeroDrawCardMatch.LOW => new GQueueAddNodeHeroDrawCardLowMatch(),
        EHeroDrawCardMatch.HIGH => new GQueueAddNodeHeroDrawCardHighMatch(),
        _ => null
    });

    /// <summary>Sends the player away from a high pool that has closed.</summary>
    public void checkMatchType()
    {
        if (canMatchHigh)
            return;
        MesMgr.instance.showOneBtnMes(Text("#1_draw_card_high_match_end"), Text("#1_confirm"), static () =>
        {
            ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueAddNodeHeroDrawCardTeamList));
            ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueAddNodeHeroDrawCardHighMatch));
        });
    }

    /// <summary>Tells the player what is missing, if anything is.</summary>
    public static bool CanPay(EHeroRollType rollType, bool isTenRoll) =>
        HeroDrawCardInfo.CostOf(rollType, isTenRoll) is { } cost && ZRGCommon.isItemEnough(cost, popNotEnough: true);

    public void reqRollHero(EHeroRollType rollType, bool isTenRoll)
    {
        if (!HeroDrawCardShowMgr.instance.CanBegin || !CanPay(rollType, isTenRoll))
            return;
        heroDrawCardInfo.isDrawCardNow = true;
        HeroDrawCardShowMgr.instance.readyForDrawCard(isTenRoll);
        Send(
            rollType == EHeroRollType.HIGH_CHANGE
                ? new GC2GS_048_002_ReqRollHighHero(isTenRoll)
                : new GC2GS_048_001_ReqRollLowHero(isTenRoll));
    }

    [Handles]
    public void retHeroRollList(GS2GC_002_042_RetHeroRollList msg)
    {
        heroDrawCardInfo = new();
        heroDrawCardInfo.addHeroRollLogList(msg.logList);
        SetHighPool(msg.rollHeroLeftTimeMs);
        setInitDone();
    }

    [Handles(OnError = true)]
    internal void OnLowRoll(GS2GC_048_001_RetRollLowHero msg) =>
        retRollHero(msg.errCode, msg.heroItemList, EHeroRollType.LOW_CHANGE, msg.dropCoin);

    [Handles(OnError = true)]
    internal void OnHighRoll(GS2GC_048_002_RetRollHighHero msg) =>
        retRollHero(msg.errCode, msg.heroItemList, EHeroRollType.HIGH_CHANGE, msg.dropCoin);

    [Handles]
    internal void retRollHeroLogList(GS2GC_048_004_RetRollHeroLogList msg) => heroDrawCardInfo.addHeroRollLogList(msg.newLogList);

    [Handles(Then = WinMsgType.ON_HERO_ROLL_LEFR_TIME_CHANGE)]
    internal void onUpdateHeroRollLeftTime(GS2GC_048_054_OnUpdateHeroRollLeftTime msg) => SetHighPool(msg.leftTimeMs);

    protected override void _dealInit()
    {
        Send(new GC2GS_002_042_ReqHeroRollList());
        // The shops keep this very object current.
        CommonShopComponent.instance.getShopInfo(GGUIWndDrawCardStore.ShopId, shop => _store = shop);
    }

    protected override void _discard()
    {
        heroDrawCardInfo.clear();
        _store = null;
        HeroDrawCardShowMgr.instance.clear();
    }

    static void Tag(long badge, long? tag = null) =>
        RefdataRedTipMgr.instance.setTagByRefRedTipId(badge, tag ?? TimeUtil.getTimeStampSec());
    static void HighPoolEnds() => RefdataRedTipMgr.instance.setReadByRefRedTipId(RED_DRAWCARD_HIGH_MATCH_OPEN_NUM);

    void retRollHero(int errCode, List<Common_RollHero> heroes, EHeroRollType rollType, Common_ItemInfo dropCoin)
    {
        heroDrawCardInfo.isDrawCardNow = false;
        if (errCode == 0)
            HeroDrawCardShowMgr.instance.onGetDrawCardShow(heroes, rollType, dropCoin);
        else
            HeroDrawCardShowMgr.instance.onDrawCardErr();
    }

    void SetHighPool(long leftMs)
    {
        rollHeroLeftTimeMs = leftMs / 1000;
        _highPool.Start(rollHeroLeftTimeMs * 1000);
        // Each login tells of the same opening again. It is known by the hour at which it ends on the server's clock.
        if (leftMs > 0)
            Tag(RED_DRAWCARD_HIGH_MATCH_OPEN_NUM, (long)Math.Round((ZRFpsAndPingMgr.instance.serverTimeTag + leftMs) / 3_600_000.0));
    }

    [Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void _onItemChg(BagItem item, long change)
    {
        if (change > 0)
            _onItemAdd(item);
    }

    [Listen(WinMsgType.ON_BAG_ITEM_ADD)]
    void _onItemAdd(BagItem item)
    {
        if (heroDrawCardInfo.checkDrawCardLowMatchItem(item.itemId))
        {
            onLowRollItemRefresh?.Invoke(item.count);
            Tag(RED_DRAWCARD_LOW_MATCH_COST_NUM);
        }
        if (canMatchHigh && heroDrawCardInfo.checkDrawCardHighMatchItem(item.itemId))
        {
            onHighRollItemRefresh?.Invoke(item.count);
            Tag(RED_DRAWCARD_HIGH_MATCH_COST_NUM);
        }
    }
}
