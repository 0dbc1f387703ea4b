/*
 * Keeps the level of each rite as the server reports it, and finds the table rows that go with it.
 * Requests change nothing here; the replies do, through setData, which holds one entry for each
 * ceremony id. A level-up reply also raises onRitesLevelChg, while the reply with the list stays
 * silent. RitesInfo carries just the id and the level and looks its rows up at each access, so its
 * list properties build a new list every time.
 */
namespace Client.Features.Tribes;

/// <summary>A rite at one level, with the rows that belong to that.</summary>
public sealed record RitesInfo(long CeremonyId, int Level)
{
    public RiteRefObj? RiteInfo => RitesComponent.getRiteRefObj(CeremonyId);
    public RiteLevelRefObj? RiteLevelInfo => RitesComponent.getRiteLevelRefObj(CeremonyId, Level);
    public List<MiracleRefObj>? MiracleInfoList => RitesComponent.getMiracleRefObjs(CeremonyId);
    public List<MiracleLevelRefObj>? MiracleLevelList => RitesComponent.getMiracleLevelRefObjs(CeremonyId, Level);
    /// <summary>
    /// A miracle list that is empty still counts, since only null fails: where no miracle has a row
    /// for this level, the rite's own level row decides alone.
    /// </summary>
    public bool IsUsableLevel => RiteLevelInfo != null && MiracleLevelList != null;

    /// <summary>Null at the top.</summary>
    public RitesInfo? Next => this with { Level = Level + 1 } is { IsUsableLevel: true } next ? next : null;

    /// <summary>Of the items that lead to this level, the one that the windows show.</summary>
    public CommonCostItem? Cost => RiteLevelInfo?.cost_item_list.FirstOrDefault();
}

/// <summary>The levels of the player's rites. The map asks for them once they have opened.</summary>
[PlayerComponent(EPlayerCompType.RITES, "ritesComp")]
public sealed partial class RitesComponent : _AZRBasicPlayerComponent
{
    readonly List<RitesInfo> _rites = [];

    public event Action<RitesInfo>? onRitesLevelChg;

    public IReadOnlyList<RitesInfo> ritesInfoList => _rites;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public static RiteRefObj? getRiteRefObj(long ceremonyId) => Tables.ritesRefCore.getRef(ceremonyId);
    public static RiteLevelRefObj? getRiteLevelRefObj(long ceremonyId, int level) => getRiteRefObj(ceremonyId)?.GetLevelRefObj(level);

    /// <summary>
    /// Ids without a row are dropped, so the list can be shorter than miracle_id_list and its
    /// positions need not match.
    /// </summary>
    public static List<MiracleRefObj>? getMiracleRefObjs(long ceremonyId) =>
        getRiteRefObj(ceremonyId)?.miracle_id_list is { Count: > 0 } ids
            ? [.. ids.Select(static id => Tables.miracleRefCore.getRef(id)).OfType<MiracleRefObj>()]
            : null;

    public static List<MiracleLevelRefObj>? getMiracleLevelRefObjs(long ceremonyId, int level) =>
        getMiracleRefObjs(ceremonyId) is { Count: > 0 } rows
            ? [.. rows.Select(row => row.getLevelRefObj(level)).OfType<MiracleLevelRefObj>()]
            : null;

    /// <summary>What the player must have reached for all rites.</summary>
    public static SimpleUnlockRefObj? Opening => Tables.simpleUnlockMap.getRef(Tables.general?.ceremony_simple_unlock_id ?? 0);

    /// <summary>
    /// Without an opening row the comparison is null == true, which is false, so the rites count as
    /// locked.
    /// </summary>
    public bool checkOboRiteUnLock() => Opening?.isConditionEnable(ZRPlayer.instance.context) == true;
    /// <summary>
    /// TrueForAll holds for an empty list, hence the count: before any reply the answer must be
    /// false.
    /// </summary>
    public bool checkHasRitesInfo() => _rites.Count > 0 && _rites.TrueForAll(static rite => rite.IsUsableLevel);

    public void setData(RitesInfo rite)
    {
        // A known rite is replaced in place, which keeps the order of the list.
        if (_rites.FindIndex(known => known.CeremonyId == rite.CeremonyId) is >= 0 and var at)
            _rites[at] = rite;
        else
            _rites.Add(rite);
    }

    public void reqRitesInfo() => Send(new GC2GS_034_001_ReqCeremonyInfo());

    /// <param name="level">The one that is wanted.</param>
    public void reqRiteLevelUp(long ceremonyId, int level) => Send(new GC2GS_034_002_ReqUpgradeMiracle(ceremonyId, level));

    [Handles] internal void retRitesInfo(GS2GC_034_001_RetCeremonyInfo msg) =>
        msg.infoList.ForEach(told => setData(new(told.ceremonyId, told.ceremonyLevel)));

    [Handles]
    internal void retRiteLevelUp(GS2GC_034_002_RetUpgradeMiracle msg)
    {
        var rite = new RitesInfo(msg.upgradeInfo.ceremonyId, msg.upgradeInfo.ceremonyLevel);
        // Stored before the event is raised, so that a listener who reads ritesInfoList finds the
        // new level.
        setData(rite);
        onRitesLevelChg?.Invoke(rite);
    }

    protected override void _discard()
    {
        onRitesLevelChg = null;
        _rites.Clear();
    }
}
