/*
 * Holds the client's copy of the arena's state and asks the server for it. Answers and pushes are
 * turned into info objects, stored here and then announced through the events. A callback given
 * with a request waits in a field of its own, and Take empties that field as the callback is
 * called, so it runs once. The defence and foe lists need a full answer first; Change passes over
 * pushes that come sooner. _discard drops the held state and lifts a mask that is still up.
 */
using Client.Features.Heroes;

namespace Client.Features.Arena;

/// <summary>Whom the player can fight: the opponent, the wanted, those who attacked, and who is found by an id.</summary>
[PlayerComponent(EPlayerCompType.ARENA, "arenaComp")]
public sealed partial class PlayerArenaComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Null means that no full list has come, which is not the same as empty: Ask hands out an
    /// empty list, and Change alters and announces it.
    /// </summary>
    List<ArenaDefenceInfo>? _defences;
    List<ArenaRevengeInfo>? _foes;
    /// <summary>
    /// Numbers the opponents as they come: the first message gives 0, the next 1, even if it names
    /// the same opponent. It starts again at 0 after _discard.
    /// </summary>
    long _fightIds;
    Action? _infoCame;
    Action<List<ArenaDefenceInfo>>? _defencesCame;
    Action<List<ArenaRevengeInfo>>? _foesCame;
    (long Cid, Action<ArenaChaseTargetInfo>? Found, Action? Failed) _search;

    public event Action<List<ArenaDefenceInfo>>? onDefenceListRefresh;
    public event Action<List<ArenaRevengeInfo>>? onRevengeListRefresh;
    public event Action<List<ArenaWantedInfo>>? onWantedListRefresh;
    public event Action<ArenaOpponentInfo>? onOpponentInfoChg;
    public event Action<ArenaLastChallengeInfo>? onLastChallengeInfoChg;
    public event Action<ArenaWantedInfo?>? onMarqueeInfoChg;

    public ArenaOpponentInfo? opponentInfo { get; private set; }
    public ArenaLastChallengeInfo? lastChallengeInfo { get; private set; }
    public ArenaWantedInfo? marqueeInfo { get; private set; }

    /// <summary>Enough heroes may enter the ring.</summary>
    internal static bool HasTeam =>
        ZRPlayer.instance.heroComp.heroes.Count(static hero => hero.level >= General.arena_attack_min_lv)
            >= GGUIWndArenaChoiceHero.HERO_LIMIT_NUM;

    static GeneralRefObj General => GRefdataCoreMgr.instance.general!;

    /// <summary>
    /// A hero the player doesn't have gives a null level, and comparing null with the minimum is
    /// false, so he can't attack.
    /// </summary>
    public bool checkHeroCanDailyRankFightAttack(long heroId) =>
        ZRPlayer.instance.heroComp.getHeroInfo(heroId)?.level >= General.arena_attack_min_lv;
    /// <summary>
    /// Challenges keep to the same level rule as ranked fights.
    /// </summary>
    public bool checkHeroCanDailyChallengeAttack(long heroId) => checkHeroCanDailyRankFightAttack(heroId);

    /// <summary>
    /// Whole division drops the rest: 7 able heroes with a factor of 3 give 2. A factor of 0 gives
    /// 0 instead of a division by zero.
    /// </summary>
    public int getItemAttackTimeMax() =>
        General.arena_max_item_attack_factor == 0
            ? 0
            : Fighters(HeroInfo.sortByID, checkHeroCanDailyRankFightAttack).Count / General.arena_max_item_attack_factor;

    /// <summary>
    /// The filter keeps the sorted order, and the result is a new list, so a caller may change it
    /// without touching the heroes that are held.
    /// </summary>
    public static List<HeroInfo> Fighters(Comparison<HeroInfo> order, Func<long, bool> mayFight) =>
        [.. ZRPlayer.instance.heroComp.Sorted(order).Where(hero => mayFight(hero.id))];

    public void reqArenaInfo(Action? onComplete = null)
    {
        // Only the latest caller is remembered, and a call without a callback clears one that was
        // still waiting.
        _infoCame = onComplete;
        Send(new GC2GS_021_001_ReqAreanInfo());
    }

    /// <param name="forceRequest">Otherwise the list is the one that is held. Before the first has come, nobody is called.</param>
    public void reqDefenceList(Action<List<ArenaDefenceInfo>>? onComplete, bool forceRequest) =>
        Ask(new GC2GS_021_009_ReqDefenceList(), _defences, ref _defencesCame, onComplete, forceRequest);

    public void reqFoeList(Action<List<ArenaRevengeInfo>>? onComplete, bool forceRequest) =>
        Ask(new GC2GS_021_011_ReqFoeList(), _foes, ref _foesCame, onComplete, forceRequest);

    public void reqSuperKillList() => Send(new GC2GS_021_012_ReqSuperKillList());

    /// <summary>A new opponent comes as a push.</summary>
    public void reqResearchOpponent() => Send(new GC2GS_021_015_ReqResearchOpponent());

    public void reqChaseTargetInfo(long cid, Action<ArenaChaseTargetInfo>? onComplete, Action? onFailed = null)
    {
        // The id is kept with the callbacks so that retChaseTargetInfo can match an answer to the
        // latest search.
        _search = (cid, onComplete, onFailed);
        Send(new GC2GS_021_013_ReqChaseTargetInfo(cid));
    }

    [Handles]
    internal void retArenaInfo(GS2GC_021_001_RetArenaInfo msg)
    {
        // All three values are set before the first event, so a listener to one of them never
        // reads an old value of another.
        opponentInfo = new(msg.opponent, _fightIds++);
        lastChallengeInfo = new(msg.lastChallegeInfo);
        // Only the first entry counts. An empty or missing list clears the marquee.
        marqueeInfo = msg.marquees is [var first, ..] ? new(first) : null;
        onOpponentInfoChg?.Invoke(opponentInfo);
        onLastChallengeInfoChg?.Invoke(lastChallengeInfo);
        onMarqueeInfoChg?.Invoke(marqueeInfo);
        // Runs after the events. The field is emptied first, so a callback that asks again isn't
        // wiped out.
        Take(ref _infoCame)?.Invoke();
    }

    [Handles]
    internal void retDefenceList(GS2GC_021_009_RetDefenceList msg)
    {
        _defences = msg.defenceList.ConvertAll(static one => new ArenaDefenceInfo(one));
        // The waiting callback runs as the change itself, so whoever asked gets the list before
        // the listeners of onDefenceListRefresh. Both get the held list, not a copy.
        ChangeDefences(list => Take(ref _defencesCame)?.Invoke(list));
    }

    [Handles]
    internal void retFoeList(GS2GC_021_011_RetFoeList msg)
    {
        _foes = msg.foeList.ConvertAll(static one => new ArenaRevengeInfo(one));
        ChangeFoes(list => Take(ref _foesCame)?.Invoke(list));
    }

    [Handles]
    internal void retSuperKillList(GS2GC_021_012_RetSuperKillList msg) =>
        onWantedListRefresh?.Invoke(msg.superKillList.ConvertAll(static one => new ArenaWantedInfo(one)));

    /// <summary>An answer that names another player belongs to an earlier search, and is dropped.</summary>
    [Handles(OnError = true)]
    internal void retChaseTargetInfo(GS2GC_021_013_RetChaseTargetInfo msg)
    {
        // While 42 is sought, an answer for 7 is dropped, but one for 42 or for 0 ends the search.
        // Taking the search sets its id back to 0, so a second answer for 42 is dropped as well.
        if (msg.cid != _search.Cid && msg.cid != 0)
            return;
        var search = Take(ref _search);
        if (msg.errCode == 0)
            search.Found?.Invoke(new(msg));
        else
            search.Failed?.Invoke();
    }

    [Handles]
    internal static void retFightReduceInfo(GS2GC_021_019_retFightReduceInfo msg) =>
        WinMsg.SendMsg(WinMsgType.ON_ARENA_BATTLE_REDUCE_INFO, msg.fightType, msg.reduceInfo, msg.cid);

    /// <summary>
    /// An opponent already held is updated in place, so those who keep a reference to it see the
    /// new one. If none is held, one is made with 0 and is given the next number at once.
    /// </summary>
    [Handles]
    internal void onFightOpponentChged(GS2GC_021_053_OnFightOpponentChged msg)
    {
        (opponentInfo ??= new(msg.opponent, 0)).updateInfo(msg.opponent, _fightIds++);
        onOpponentInfoChg?.Invoke(opponentInfo);
    }

    [Handles]
    internal void onLastChallengeChged(GS2GC_021_057_OnLastChallegeChged msg)
    {
        (lastChallengeInfo ??= new(msg.lastChallege)).updateInfo(msg.lastChallege);
        onLastChallengeInfoChg?.Invoke(lastChallengeInfo);
    }

    [Handles]
    internal void onSuperKillMarquee(GS2GC_021_062_OnSuperKillMarquee msg)
    {
        (marqueeInfo ??= new(msg.marquee)).updateInfo(msg.marquee);
        onMarqueeInfoChg?.Invoke(marqueeInfo);
    }

    /// <summary>
    /// New records go to the front, here and for foes.
    /// </summary>
    [Handles]
    internal void onAddNewDefenceRecord(GS2GC_021_055_OnAddNewDefenceRecord msg) => ChangeDefences(list => list.Insert(0, new(msg.record)));
    [Handles]
    internal void onRemoveAllDefenceRecords(GS2GC_021_068_OnRemoveAllDefenceRecords msg) => ChangeDefences(static list => list.Clear());
    [Handles] internal void onAddNewFoe(GS2GC_021_059_OnAddNewFoe msg) => ChangeFoes(list => list.Insert(0, new(msg.foeInfo)));
    [Handles] internal void onRemoveFoe(GS2GC_021_060_OnRemoveFoe msg) => ChangeFoes(list => list.RemoveAll(foe => foe.cid == msg.cid));
    [Handles] internal void onRemoveAllFoe(GS2GC_021_067_OnRemoveAllFoe msg) => ChangeFoes(static list => list.Clear());

    /// <summary>
    /// One attacker may stand in several records, and revenge marks them all.
    /// </summary>
    [Handles]
    internal void onArenaRevenged(GS2GC_021_058_OnArenaRevenged msg) =>
        ChangeDefences(list => list.FindAll(one => one.cid == msg.targetCid).ForEach(static one => one.setRevenged()));

    [Handles]
    internal void onFoeUpdate(GS2GC_021_063_OnFoeUpdated msg) =>
        ChangeFoes(list => list.FindAll(foe => foe.cid == msg.foeInfo.cid).ForEach(foe => foe.updateInfo(msg.foeInfo)));

    protected override void _discard()
    {
        opponentInfo = null;
        lastChallengeInfo = null;
        marqueeInfo = null;
        _fightIds = 0;
        _defences = null;
        _foes = null;
        // Lifts the mask of a fight that is still waiting for its answer, so it can't outlive the
        // state.
        Unmask();
    }

    /// <summary>
    /// Clears before the caller acts on the value, which lets a callback set the same field again.
    /// For a flag the cleared value is false, for _search a tuple of 0 and nulls.
    /// </summary>
    static T? Take<T>(ref T? pending)
    {
        var taken = pending;
        pending = default;
        return taken;
    }

    static void Ask<T>(
        _IKVProtocolStructure request, List<T>? held, ref Action<List<T>>? pending, Action<List<T>>? onComplete, bool isForced)
    {
        if (!isForced)
        {
            if (held != null)
                onComplete?.Invoke(held);
            return;
        }
        // Replaces whoever was waiting. A null callback is allowed: the answer then reaches only
        // the event's listeners.
        pending = onComplete;
        Send(request);
    }

    /// <summary>A list that hasn't come yet will come with the change.</summary>
    static void Change<T>(List<T>? list, Action<List<T>> change, Action<List<T>>? changed)
    {
        if (list == null)
            return;
        change(list);
        changed?.Invoke(list);
    }

    /// <summary>
    /// The event's listeners are read before the change runs, so one who subscribes from inside the
    /// change isn't called until the next.
    /// </summary>
    void ChangeDefences(Action<List<ArenaDefenceInfo>> change) => Change(_defences, change, onDefenceListRefresh);
    void ChangeFoes(Action<List<ArenaRevengeInfo>> change) => Change(_foes, change, onRevengeListRefresh);
}
