/*
 * Keeps the roster and the liking records in memory and answers lookups, counts, sums and filtered
 * lists from them. _dealInit empties the roster and asks for the list; onRetConsortList rebuilds
 * it from the answer. Later records come in through onUpdateConsort, which adds an unknown consort
 * or hands a known one to Update, where old and new values are compared to decide which events to
 * send. Whoever changes the roster must also refresh the badges and tell the windows, as these
 * methods do.
 */
namespace Client.Features.Consorts;

/// <summary>
/// The player's consorts, in the order in which they came, and how the others like the player. Only the server changes them.
/// </summary>
[PlayerComponent(EPlayerCompType.CONSORT, "consortComp")]
public sealed partial class PlayerConsortComponent : _AZRBasicPlayerComponent
{
    /// <summary>In place of a rank: every one.</summary>
    public const long AllRanks = -1;

    /// <summary>
    /// onUpdateConsort adds an entry only when getConsortInfo finds none, which keeps the ids
    /// unique. Lookups walk the list and return the stored object itself.
    /// </summary>
    readonly List<ConsortInfo> _consorts = [];
    List<Common_ConsortLiking> _likings = [];

    /// <summary>
    /// This is the live list behind a read-only interface, so a caller who holds on to it sees
    /// later changes.
    /// </summary>
    public IReadOnlyList<ConsortInfo> consorts => _consorts;

    /// <summary>Those who aren't the player's, in the order of the table.</summary>
    public List<ConsortRefObj> Unmarried => Tables.consortRefCore.refList.FindAll(row => !isConsortUnlock(row.id));

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>
    /// Both badge counts are worked out from the roster on every read, so RefreshBadges has to be
    /// called after the roster changes.
    /// </summary>
    [Badge(10055)] int Rising => getonsortLevelRedCount();
    [Badge(10090)] int Learning => getconsortSkillRedCount();

    public ConsortInfo? getConsortInfo(long consortId) => _consorts.Find(one => one.id == consortId);
    public bool isConsortUnlock(long consortId) => getConsortInfo(consortId) != null;
    public int getConsortCount() => _consorts.Count;
    public int getConsortCountByPosId(long consortPosId) => OfRank(consortPosId).Count();
    /// <summary>
    /// The cast makes the sum run in long, so the total isn't bound by the range of a single count.
    /// </summary>
    public long consortGreetSum() => _consorts.Sum(static one => (long)one.GreetCount);
    public long calcConsortTotalIntimacy() => _consorts.Sum(static one => one.Intimacy);

    /// <summary>The halos of those who hold the rank.</summary>
    public long getTotalChildAttrValue(long posId) => OfRank(posId).Sum(static one => (long)one.CurConsortPosInfo.halo_value);

    /// <summary>True once ranks are open.</summary>
    public bool getConsortPosIsLock() =>
        _consorts.Exists(static one => one.CurConsortLevelRef.level >= Tables.general?.unlock_consort_pos_consort_lvl);

    /// <summary>
    /// Gives 0 when there is no record. It doesn't look at the roster, so it answers for consorts
    /// the player doesn't have as well.
    /// </summary>
    public int getUnlockConsortLiking(long consortId) => _likings.Find(one => one.consortId == consortId)?.liking ?? 0;
    /// <summary>
    /// A consort who can rise in both level and rank still counts once.
    /// </summary>
    public int getonsortLevelRedCount() => countConsort(static one => one.isUpgradeLevel() || one.isUpgradePos());
    public int getconsortSkillRedCount() => countConsort(static one => one.isSkillUpgradeLevel());
    public int getconsortStageNotEndCount() => countConsort(static one => one.isStageDialogNotEnd());
    /// <summary>
    /// Null means no condition: getMatchConsortList then returns null and the whole roster is
    /// counted. A condition that nobody meets gives an empty list and so 0.
    /// </summary>
    public int countConsort(Predicate<ConsortInfo>? match = null) => getMatchConsortList(match)?.Count ?? _consorts.Count;
    public List<ConsortInfo>? getMatchConsortList(Predicate<ConsortInfo>? match) => match == null ? null : _consorts.FindAll(match);
    public void addRangeToList(List<ConsortInfo>? recList) => recList?.AddRange(_consorts);
    public void addRangeUnlockToList(List<ConsortRefObj>? recList) => recList?.AddRange(Unmarried);
    /// <summary>
    /// The callback must not add or remove consorts, because List.ForEach throws when the list
    /// changes while it runs.
    /// </summary>
    public void dealAllConsortListSync(Action<ConsortInfo>? function) => _consorts.ForEach(one => function?.Invoke(one));

    /// <param name="order">One of <see cref="ConsortInfo"/>, such as <see cref="ConsortInfo.sortByList"/>.</param>
    public List<ConsortInfo> Sorted(Comparison<ConsortInfo> order, long rank = AllRanks) =>
        [.. OfRank(rank).Order(Comparer<ConsortInfo>.Create(order))];

    /// <summary>
    /// A consort is held once or not at all, so the count is 1 or 0; other item types give 0 here.
    /// </summary>
    public override long getItemCount(EItemType type, long id) => type == EItemType.CONSORT && isConsortUnlock(id) ? 1 : 0;

    public override long getValue(EPlayerValueType type) => type switch
    {
        EPlayerValueType.CONSORT_COUNT => getConsortCount(),
        EPlayerValueType.CONSORT_GREET => consortGreetSum(),
        _ => 0
    };

    [Handles]
    public void onRetConsortList(GS2GC_002_009_RetConsortList msg)
    {
        // Emptying first drops consorts missing from the new list and lets the entries below be
        // added in the list's order.
        clear();
        msg.consortList.ForEach(told => onUpdateConsort(told, isSilence: true));
        // The message's list is taken over whole, replacing the old records; later liking pushes
        // edit and extend it.
        _likings = msg.consortLikingList;
        setInitDone();
        RefreshBadges();
    }

    /// <summary>Also adds a consort who isn't in the roster yet, without announcing them.</summary>
    public void onUpdateConsort(Common_ConsortInfo? info, bool isSilence)
    {
        if (info == null)
            return;
        // A known consort is updated in place, so references held by windows stay valid. An id
        // with no row in the table is ignored, since an entry can't be built without one.
        if (getConsortInfo(info.consortId) is { } consort)
            Update(consort, info, isSilence);
        else if (Tables.consortRefCore.getRef(info.consortId) is { } row)
        {
            _consorts.Add(new(row));
            // The new entry has only its table row until this call, so it must be filled before
            // the badges and windows read it.
            _consorts[^1].onUpdateConsort(info);
            RefreshBadges();
            WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        }
    }

    /// <summary>
    /// Empties only the roster. The liking records stay until the next list replaces them.
    /// </summary>
    public void clear() => _consorts.Clear();

    /// <summary>The login doesn't wait for the answer.</summary>
    protected override void _dealInit()
    {
        // Until the answer comes the roster is empty, so every count reads 0 although the
        // component already reports itself ready.
        clear();
        reqConsortList();
        setInitDone();
    }

    protected override void _discard() => clear();

    /// <summary>
    /// Evaluated lazily over the live list, so a caller must finish reading before the roster
    /// changes.
    /// </summary>
    IEnumerable<ConsortInfo> OfRank(long rank) => _consorts.Where(one => rank == AllRanks || one.CurConsortPosInfo.id == rank);

    void Update(ConsortInfo consort, Common_ConsortInfo info, bool isSilence)
    {
        // These are read first because onUpdateConsort overwrites the same object, and the
        // comparisons below need the old values.
        var exp = consort.ConsortExp;
        var intimacy = consort.Intimacy;
        var speciality = consort.ConsortSpecLvlRef;
        consort.onUpdateConsort(info);
        // Before the pages hear of it, which show these marks.
        consort.setNewLockSkillList(intimacy, consort.Intimacy);
        RefreshBadges();
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_ATTR_CHANGE, consort.id, isSilence);
        // Only a rise is announced, with the old value passed along: experience going from 100 to
        // 120 sends 100, while a drop from 120 to 100 sends nothing. Intimacy follows the same
        // rule.
        if (consort.ConsortExp > exp)
            WinMsg.SendMsg(WinMsgType.ON_CONSORT_EXP_CHANGE, consort, exp, isSilence);
        if (consort.Intimacy > intimacy)
            WinMsg.SendMsg(WinMsgType.ON_CONSORT_INTIMACY_CHANGE, consort, intimacy, isSilence);
        // Any change of the speciality level opens the tip, and isSilence doesn't hold it back.
        if (consort.ConsortSpecLvlRef != speciality)
            new GQueueAddNodeSpecLevelUpgradeTip(speciality, consort.ConsortSpecLvlRef).Open();
    }
}
