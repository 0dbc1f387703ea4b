/*
 * Keeps what the server tells of the current hunt and passes it on through signals, window
 * messages and a badge. retHuntingBoss fills the whole state and ends the initialisation;
 * afterwards the handlers for times, refresh and heroes each replace their own share. The req
 * methods only send, so the state changes when a handler runs. Hours holds the times and itself
 * calls reqHuntingBossLeftTimeMs when a window watches times that have run out.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>The hunt: its hours, its round, the beast of that round, and who has ridden out.</summary>
[PlayerComponent(EPlayerCompType.HUNTING_BOSS, "huntingBossComp", EPlayerCompType.HERO, Ask = typeof(GC2GS_002_025_ReqHuntingBoss))]
public sealed partial class PlayerHuntingBossComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Made on first use, because an initializer could not reach scope or the request method.
    /// </summary>
    public OpeningHours Hours =>
        field ??= new(
            scope,
            reqHuntingBossLeftTimeMs,
            WinMsgType.ON_HUNTING_BOSS_OPEN,
            WinMsgType.ON_HUNTING_BOSS_OPEN_CD_END,
            WinMsgType.ON_HUNTING_BOSS_CLOSE_CD_END);

    public HuntingParty Party { get; } = new(static () => General.hunting_boss_hero_attack_count);

    public Signal<HuntingBossInfo> OnGetCurBoss { get; } = new();

    /// <summary>Raised for each hero who has recovered.</summary>
    public Signal<HuntingHeroInfo> OnHeroInfoChg { get; } = new();

    public Signal OnHeroInfoListChg { get; } = new();

    /// <summary>Raised also for a refused attack, of which the player has been told.</summary>
    public Signal<GS2GC_024_005_RetHuntBoss> OnHuntingBossResult { get; } = new();

    /// <summary>0 after the last.</summary>
    public long Round { get; private set; }

    public int curBossAttackCount { get; private set; }
    public HuntingBossInfo? CurHuntingBossInfo { get; private set; }

    /// <summary>Those to choose from; the server offers none.</summary>
    public List<HuntingBossInfo> HuntingBossInfoList { get; } = [];

    public bool isFirstEnterHuntingBoss { get; set; } = true;

    /// <summary>
    /// When the opening time comes, the alarm in Hours sends ON_HUNTING_BOSS_OPEN, which is among
    /// the messages named here.
    /// </summary>
    [Badge(10037, WinMsgType.ON_HERO_GAIN_NEW, WinMsgType.ON_HUNTING_BOSS_OPEN, WinMsgType.ON_HUNTING_GET_NEW_CD, WinMsgType.CUSTOM_RELOAD)]
    int Waiting => Hours.IsOpen && Round > 0 && QXGame.instance.IsFuncUnlocked(EFunctionType.HUNTING_BOSS) ? Party.Badge : 0;

    /// <summary>
    /// The list is copied, so the caller may change its own afterwards without altering the
    /// message.
    /// </summary>
    public void reqHuntBoss(long round, long bossId, List<long> heroIdList, int regionIdx) =>
        Send(new GC2GS_024_005_ReqHuntBoss(round, bossId, [.. heroIdList], regionIdx));
    public void reqRecoverHeroHuntBoss(long heroId) => Send(new GC2GS_024_006_ReqRecoverHeroHuntBoss(heroId));
    public void reqHuntingBossLeftTimeMs() => Send(new GC2GS_024_007_ReqHuntingBossLeftTimeMs());
    public void resetCurBoss() => CurHuntingBossInfo = null;

    [Handles]
    public void retHuntingBoss(GS2GC_002_025_RetHuntingBoss msg)
    {
        Round = msg.round;
        curBossAttackCount = msg.attackCount;
        CurHuntingBossInfo = new(msg.boss, msg.round);
        // Emptied first, so that heroes missing from the new list don't linger.
        Party.Clear();
        msg.heroList.ForEach(one => Take(one));
        // Goes through the handler of the times with an errCode of 0, so that the hours are set
        // and announced in one place.
        onHuntBossLeftTimeMs(new(0, msg.openHuntingBossLeftMs, msg.endHuntingBossLeftMs));
        setInitDone();
    }

    [Handles(OnError = true)]
    public void onHuntBossLeftTimeMs(GS2GC_024_007_RetHuntingBossLeftTimeMs msg)
    {
        if (msg.errCode != 0)
        {
            // Without this the earlier request would still count as made, and Hours would not ask
            // again until new times had been set.
            Hours.AskAnew();
            return;
        }
        Hours.Set(msg.openHuntingBossLeftMs, msg.endHuntingBossLeftMs);
        // With 0 ms left to the opening, Set starts no alarm and sends no opening message, so the
        // badge learns of it from this one.
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_GET_NEW_CD);
    }

    [Handles]
    public void onHuntBossRefresh(GS2GC_024_055_OnHuntBossRefresh msg)
    {
        Round = msg.round;
        curBossAttackCount = msg.attackCount;
        CurHuntingBossInfo = new(msg.boss, msg.round);
        OnGetCurBoss.Raise(CurHuntingBossInfo);
        RefreshBadges();
    }

    [Handles]
    public void onHuntBossHeroChg(GS2GC_024_054_OnHuntBossHeroChg msg)
    {
        // All heroes are in the party before the first listener hears, so none sees it half
        // updated.
        var heroes = msg.heroList.ConvertAll(Take);
        RefreshBadges();
        if (msg.isRecover)
            heroes.ForEach(OnHeroInfoChg.Raise);
        else
            OnHeroInfoListChg.Raise();
    }

    [Handles(OnError = true)] public void retHuntBoss(GS2GC_024_005_RetHuntBoss msg) => OnHuntingBossResult.Raise(msg);

    protected override void _onInitFail() => Log.Error("PlayerHuntingComponent init Fail!!!");

    HuntingHeroInfo Take(Common_HuntingBossHeroInfo told) => Party.Take(told.heroId, told.attackCount, told.canAttack);
}
