using Client.Features.Bag;

namespace Client.Features.Visits;

/// <summary>The day's visit: its flowers, who was met on it, and what waits to be shown there.</summary>
[PlayerComponent(EPlayerCompType.VISIT, "visitComp", EPlayerCompType.BASIC_INFO, EPlayerCompType.LAZYCD)]
public sealed partial class PlayerVisitComponent : _AZRBasicPlayerComponent
{
    readonly List<VisitAttrInfo> _attrs = [];
    readonly List<VisitMetConsort> _met = [];
    readonly List<_AZRUINoticeDealer> _parked = [];

    [Deadline(End = nameof(OnTimeUp))] readonly Deadline _close = new();

    /// <summary>Ends when the visit closes.</summary>
    Scope _day = new();

    VisitEventDlgRefObj? _event;

    /// <summary>The last answer was to a question that the server doesn't ask any more, or may have been taken.</summary>
    bool _isUnknown;

    int _usedFreeMeetings;

    public event Action? onVisitAttrsChanged, onMetConsortChg;
    public event Action<VisitMetConsort?>? onAddMetConsort, onRemoveMetConsort;

    /// <summary>Of the event that was shown last. It ends with the visit, or when the event has come up again elsewhere.</summary>
    public Scope Event { get; private set; } = new();

    public static long Energy => ZRPlayer.instance.lazyCdComp.getCountValue(EPlayerLazyCD.BAZAAR_ENERGY);
    public static long MostEnergy => ZRPlayer.instance.lazyCdComp.getMaxCountValue(EPlayerLazyCD.BAZAAR_ENERGY);
    public static long FreeMeetings => ZRPlayer.instance.playerPropertyMgr.getValue(EPlayerPropertyType.VISIT_FREE_MEET_NUM);

    public IReadOnlyList<VisitAttrInfo> attrs => _attrs;
    public IReadOnlyList<VisitMetConsort> metConsorts => _met;
    public bool isUseTenHit { get; set; }
    public int metConsortTimes { get; private set; }
    public int metConsortListCount => _met.Count;
    public long remainFreeMetTimes => Math.Max(0, FreeMeetings - _usedFreeMeetings);

    /// <summary>The highest slot that was ever taken.</summary>
    public int showSlotMaxId { get; private set; }

    /// <summary>Null while the next meeting is free.</summary>
    public CommonCostItem? meetCost { get; private set; }

    /// <summary>
    /// Whether the player is on the street. The server is told of each coming, and answers with what has happened meanwhile.
    /// </summary>
    public bool isEnterVisit
    {
        get;
        set
        {
            field = value;
            if (value)
                ReqEnterVisit_049_006();
        }
    }

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    static bool IsInFront => ZRGUIQueueMgr.instance.tryGetLastMainNode()?.nodeUIViewType == EZRUIQueueUIViewType.VISIT;

    [Badge(10010)] static bool IsRested => Energy >= MostEnergy;

    public VisitAttrInfo? getVisitAttrInfo(EVisitAttr type) => _attrs.Find(one => one.attrType == type);
    public long getValue(EVisitAttr type) => getVisitAttrInfo(type)?.value ?? 0;
    public VisitMetConsort? getVisitMetConsort(long consortId) => _met.Find(one => one.consortId == consortId);
    public VisitMetConsort? getMetConsortBySlotId(int slotId) => _met.Find(one => one.slotId == slotId);
    public override long getItemCount(EItemType type, long id) => type == EItemType.VISIT_ATTR ? getValue((EVisitAttr)id) : 0;
    public static void popItemNotEnough(VisitAttrRefObj? row) => row?.dealNotEnougthGoto();

    /// <summary>Whether the player has that much energy. Who has less is offered the item that restores it.</summary>
    public static bool checkVisitEnergy(long cost)
    {
        if (Energy >= cost)
            return true;
        OfferEnergy();
        return false;
    }

    public static void OfferEnergy()
    {
        var bag = PlayerBagComponent.instance;
        if (Tables.general?.bazaar_restore_energy_item is not { itemId: > 0 } item)
            KVLog.Error("Error, generalRef 表没有配置  bazaar_restore_energy_item");
        else if (ZRGCommon.isItemEnough(EItemType.BAG_ITEM, item.itemId, 1, popNotEnough: true) && bag.GetItem(item.itemId) is { } held)
            new GQueueAddNodeVisitUseTime(held, bag.useItemForPlayer, -1).Open();
    }

    /// <summary>
    /// Each pick tells of an event that is still open, but it is shown once, and only at the bazaar: who has left hears of it when
    /// they are back.
    /// </summary>
    public void dealCurEventDlg()
    {
        if (_event is { } waiting)
            ZRUINoticeMgr.instance.addDealer(
                new NoticeDealer_VisitEventAndEventResult(() => waiting == _event && IsInFront ? TakeEvent() : null));
    }

    /// <summary>
    /// The next question of a chain comes after the news of what the answer has brought. After a refusal the same one is asked
    /// again, unless that may be over: if it isn't, the next pick tells of it.
    /// </summary>
    public void Choose(VisitEventDlgRefObj asked, VisitOptionsRefObj option)
    {
        var day = _day;
        day.Run(async () =>
        {
            var isTaken = await day.Of(ReqChooseOptio_049_002(option.id, isTen: false));
            if (!isTaken && _isUnknown)
                return;
            _event = isTaken ? Tables.visitEventDlgRefCore.getRef(option.next_dlg) : asked;
            dealCurEventDlg();
        });
    }

    public void onVisitEnter()
    {
        dealCurEventDlg();
        var parked = _parked.ToList();
        _parked.Clear();
        parked.ForEach(ZRUINoticeMgr.instance.addDealer);
    }

    protected override void _dealInit() => ReqVisitInfo_049_001();

    protected override void _onInitDone()
    {
        ZRPlayer.instance.lazyCdComp.onCountChg += OnChargeChanged;
        ShortageOffers.instance.Others[EItemType.VISIT_ATTR] = static id => popItemNotEnough(Tables.visitAttrRefCore.getRef(id));
        RefreshBadges();
    }

    protected override void _discard()
    {
        ZRPlayer.instance.lazyCdComp.onCountChg -= OnChargeChanged;
        Begin([]);
        _parked.Clear();
        _tips.Clear();
        meetCost = null;
        showSlotMaxId = 0;
        _isTipShowing = false;
    }

    void Begin(List<Common_VisitAttrValue> attrList)
    {
        _day.End();
        _day = new();
        _attrs.Clear();
        _attrs.AddRange(attrList.Select(static told => new VisitAttrInfo(told)));
        _met.Clear();
        _event = null;
        isUseTenHit = false;
        _usedFreeMeetings = 0;
        metConsortTimes = 0;
    }

    VisitEventDlgRefObj? TakeEvent()
    {
        var waiting = _event;
        _event = null;
        Event.End();
        Event = _day.Inner();
        return waiting;
    }

    void OnChargeChanged(PlayerLazyCDInfo charge) => RefreshBadges();

    void OnTimeUp()
    {
        if (isEnterVisit)
            ReqEnterVisit_049_006();
    }

    [Listen(WinMsgType.ON_VIP_LEVEL_CHANGE)]
    void _refreshMeetCost()
    {
        var type = Tables.general?.visit_meet_price_type ?? 0;
        if (remainFreeMetTimes > 0)
            meetCost = null;
        else if (VisitExtension.PriceAfter(type, metConsortTimes) is { } price)
            meetCost = price;
        else
            KVLog.Error($"Error!取不到TimesPriceRefObj，priceType:  {type}\t\t次数:  {metConsortTimes}");
    }
}
