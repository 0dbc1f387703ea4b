/*
 * Keeps a list of counters that refill step by step, each known by its type and sub id. Set takes
 * over the server's values and creates an entry when it first hears of one. Between messages Tick
 * runs every frame, counts down the time to the next step, adds steps that are due and stops the
 * deadline when the counter is full. Both paths report a changed count through TellCount, which
 * also refreshes the visit badge.
 */
namespace Client.Player;

/// <summary>The player's energies and charges. They grow here as they do on the server, which now and then tells the true values.</summary>
[PlayerComponent(EPlayerCompType.LAZYCD, "lazyCdComp", Ask = typeof(GC2GS_019_001_ReqPlayerLazyCDList))]
public sealed partial class PlayerLazyCDComponent : _AZRBasicPlayerComponent
{
    const long VisitBadge = 10095;

    readonly List<PlayerLazyCDInfo> _all = [];

    /// <summary>Told of each second.</summary>
    public Action<PlayerLazyCDInfo>? onCDChg { get; set; }

    /// <summary>Told when one is full.</summary>
    public Action<PlayerLazyCDInfo>? onCDDone { get; set; }

    /// <summary>Told of another count, and of another maximum.</summary>
    public Action<PlayerLazyCDInfo>? onCountChg { get; set; }

    public long getCountValue(EPlayerLazyCD type, long subId = 0) => Find(type, subId)?.Count ?? 0;
    public long getMaxCountValue(EPlayerLazyCD type, long subId = 0) => Find(type, subId)?.MaxCount ?? 0;
    public long getLastCountValue(EPlayerLazyCD type, long subId = 0) => Find(type, subId)?.LastCount ?? 0;
    public long getSecValue(EPlayerLazyCD type, long subId = 0) => Find(type, subId)?.remainSec ?? 0;

    /// <summary>Offers what refills it.</summary>
    public void popItemNotEnough(PlayerLazyCDRefObj? row) => row?.dealNotEnougthGoto();

    public override long getItemCount(EItemType type, long id) => type == EItemType.LAZY_CD ? getCountValue((EPlayerLazyCD)id) : 0;

    [Handles]
    public void retPlayerCDList(GS2GC_019_001_RetPlayerLazyCDList msg)
    {
        msg.cdList.ForEach(Set);
        setInitDone();
    }

    [Handles]
    public void onPlayerCdChged(GS2GC_019_050_OnPlayerLazyCdChged msg) => Set(msg.cdInfo);

    [Handles]
    public void onAddNewLazyCd(GS2GC_019_051_OnAddNewLazyCd msg) => Set(msg.cdInfo);

    protected override void _onInitDone() => scope.EveryFrame(Tick);

    protected override void _discard()
    {
        _all.Clear();
        onCDChg = null;
        onCDDone = null;
        onCountChg = null;
    }

    PlayerLazyCDInfo? Find(EPlayerLazyCD type, long subId) => _all.Find(one => one.lazyCdType == type && one.subId == subId);

    void Set(Common_PlayerLazyCD info)
    {
        var type = (EPlayerLazyCD)info.cd_type;
        if (Find(type, info.sub_id) is not { } one)
        {
            one = new PlayerLazyCDInfo(type, info.sub_id);
            // Must be in the list before LightVisits runs, which looks the counts up there. A new
            // entry raises none of the callbacks.
            _all.Add(one);
            one.setInfo(info);
            LightVisits(one);
            return;
        }
        // The old values are read first because setInfo overwrites them, and the callbacks fire
        // only for what differs.
        var second = one.remainSec;
        var count = one.Count;
        var most = one.MaxCount;
        one.setInfo(info);
        if (one.remainSec != second)
            onCDChg?.Invoke(one);
        if (one.Count != count)
            TellCount(one);
        if (one.MaxCount != most)
            TellCount(one);
    }

    void Tick()
    {
        // An index loop goes on when a callback adds an entry, where foreach would throw.
        for (var i = 0; i < _all.Count; i++)
            if (_all[i].IsGrowing)
                Tick(_all[i]);
    }

    void Tick(PlayerLazyCDInfo one)
    {
        if (one.Left.Ticks())
            onCDChg?.Invoke(one);
        if (one.Left.IsOver && one.Count < one.MaxCount)
        {
            // Grow catches up on all periods that have ended. With a period of 1000 ms and the end
            // 2500 ms ago, Repeat returns 1 + 2 = 3 and leaves 500 ms; with a step of 1, a count
            // of 4 becomes 7, capped at the maximum.
            one.Grow();
            TellCount(one);
        }
        if (one.Count < one.MaxCount)
            return;
        // Stopping makes IsGrowing false, so onCDDone comes once and not every frame. The next
        // setInfo starts the deadline again, and if the counter is still full then, onCDDone is
        // raised once more.
        one.Left.Stop();
        onCDDone?.Invoke(one);
    }

    void TellCount(PlayerLazyCDInfo one)
    {
        // The badge is set before the listeners hear of the count, so they find it up to date.
        LightVisits(one);
        onCountChg?.Invoke(one);
    }

    /// <summary>Lights the badge for who has all visits left.</summary>
    void LightVisits(PlayerLazyCDInfo one)
    {
        if (one.lazyCdType == EPlayerLazyCD.CONSORT_VISIT_ENERGY)
            RefdataRedTipMgr.instance.setCountByRefRedTipId(
                VisitBadge,
                getCountValue(one.lazyCdType) == getMaxCountValue(one.lazyCdType) ? 1 : 0);
    }
}
