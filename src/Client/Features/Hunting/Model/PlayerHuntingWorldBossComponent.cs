/*
 * Keeps the state of the boss fight that the whole server shares: its times, its health, the
 * player's heroes and the pet that fights beside them. retWorldBossTime brings the times and ends
 * the initialisation; retJoinWorldBossHunting then brings the details of the fight, so
 * WorldBossInfo is null until that or a kill has been told. Handlers store first and raise
 * afterwards, so listeners can read the new state from here. Results and rewards go to a listening
 * window if there is one, otherwise into the notice queue.
 */
using Client.Features.Rankings;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>The boss that the whole server fights, and the player's part in it.</summary>
[PlayerComponent(
    EPlayerCompType.HUNTING_WORLD_BOSS, "huntingWorldBossComp", EPlayerCompType.HERO, Ask = typeof(GC2GS_026_001_ReqWorldBossTime))]
public sealed partial class PlayerHuntingWorldBossComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Begins as an empty message rather than null, so the owner's properties can be read before
    /// the first reply.
    /// </summary>
    Common_WorldBossTimeInfo _times = new();
    /// <summary>
    /// The last pet that the server has agreed to. FightingPetId may run ahead of it and falls back
    /// to it after a refusal.
    /// </summary>
    long _confirmedPetId;

    /// <summary>
    /// Made on first use, because an initializer could not reach scope or reqWorldBossTime.
    /// </summary>
    public OpeningHours Hours =>
        field ??= new(
            scope,
            reqWorldBossTime,
            WinMsgType.ON_HUNTING_WORLD_BOSS_OPEN,
            WinMsgType.ON_HUNTING_WORLD_BOSS_OPEN_CD_END,
            WinMsgType.ON_HUNTING_WORLD_BOSS_CLOSE_CD_END);

    public HuntingParty Party { get; } = new(static () => General.hunting_world_boss_hero_attack_count);

    public Signal OnHuntingWorldBossResultSuc { get; } = new();
    public Signal OnAttackRefused { get; } = new();
    public Signal<GS2GC_026_055_OnBatchAttackResult> OnHuntingWorldBossResult { get; } = new();
    public Signal OnHeroInfoListChg { get; } = new();
    public Signal OnJoinWorldBossHunting { get; } = new();
    public Signal<List<Common_WorldBossAttack>> OnGetAttackList { get; } = new();
    public Signal OnWorldBossTimeEnd { get; } = new();
    public Signal OnWorldBossKilled { get; } = new();
    public Signal<List<CommonRankInfo>> OnGetWorldBossKillerRecord { get; } = new();

    /// <summary>For the killer alone. Who hears it must queue the notice.</summary>
    public Signal<GS2GC_026_053_OnGainWorldBossRankReward> OnHuntingWorldBossRankReward { get; } = new();

    public long ActivityId { get; private set; }
    public long BossId { get; private set; }
    public long BossHp { get; private set; }
    public long FightingPetId { get; private set; }
    public Common_WorldBossInfo? WorldBossInfo { get; private set; }
    public List<long> attackingHeroQueue { get; private set; } = [];
    /// <summary>
    /// An empty name becomes null, and the badge below takes null to mean that the boss has no
    /// owner yet.
    /// </summary>
    public string? OwnerName => string.IsNullOrEmpty(_times.ownerName) ? null : _times.ownerName;
    public long LastKillBossCid => _times.ownerCid;
    /// <summary>
    /// The name that the owner gave the pet comes first, then the one from the reference rows, then
    /// an empty text, so it is never null.
    /// </summary>
    public string WorldBossName =>
        string.IsNullOrEmpty(_times.ownerPetName) ? Kennel.getPetDefaultVariationName(BossId) ?? "" : _times.ownerPetName;
    public HuntingPetInfo? FightingPet => Kennel.getPetById(FightingPetId);
    public bool IsOwner => ZRPlayer.instance.isPlayerSelf(LastKillBossCid);
    /// <summary>
    /// Rests on WorldBossInfo, so it is false until a join or a kill has filled that.
    /// </summary>
    public bool IsKiller => WorldBossInfo is { } boss && ZRPlayer.instance.isPlayerSelf(boss.killerCid);

    [Badge(10038, WinMsgType.ON_HUNTING_WORLD_BOSS_OPEN, WinMsgType.ON_HUNTING_GET_NEW_CD, WinMsgType.CUSTOM_RELOAD)]
    int Waiting => Hours.IsOpen && OwnerName == null && QXGame.instance.IsFuncUnlocked(EFunctionType.HUNTING_WORLD_BOSS) ? Party.Badge : 0;

    public void reqWorldBossTime() => Send(new GC2GS_026_001_ReqWorldBossTime());
    public void reqJoinWorldBossHunting() => Send(new GC2GS_026_002_ReqJoinWorldBossHunting());
    public void reqChooseFightingPet(long petId) => Send(new GC2GS_026_003_ReqChooseFightingPet(petId));
    public void reqAttackList(long lastSerial) => Send(new GC2GS_026_004_ReqAttackList(lastSerial));
    /// <summary>
    /// Sends a copy, so the caller's list stays its own.
    /// </summary>
    public void reqAttackBoss(List<long> heroList) => Send(new GC2GS_026_005_ReqAttackBoss([.. heroList]));
    public void reqQuitWorldBossHunting() => Send(new GC2GS_026_006_ReqQuitWorldBossHunting());
    public void reqReliveHero(long heroId) => Send(new GC2GS_026_007_ReqReliveHero(heroId));
    public void reqWorldBossKillLog() => Send(new GC2GS_026_008_ReqWorldBossKillLog());

    /// <summary>Notes the pet before the server has agreed.</summary>
    public void setFightingPetId(long petId) => FightingPetId = petId;

    /// <returns>False for an activity without a row.</returns>
    public bool AskForRanking()
    {
        if (Rows.activityMainRefCore.getRef(ActivityId) is not { } activity)
            return false;
        // A rank_id of 0 means that the row has none, and the alliance's is asked for instead: 0
        // and 7 ask for 7, while 4 and 7 ask for 4.
        PlayerCommonRankComponent.instance.reqPlayerRankList((int)(activity.rank_id != 0 ? activity.rank_id : activity.alliance_rank_id));
        return true;
    }

    [Handles]
    public void retWorldBossTime(GS2GC_026_001_RetWorldBossTime msg)
    {
        ActivityId = msg.activityId;
        Take(msg.timeInfo);
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_GET_NEW_CD);
        setInitDone();
    }

    [Handles]
    public void retJoinWorldBossHunting(GS2GC_026_002_RetJoinWorldBossHunting msg)
    {
        // The reply replaces the party, whereas onWorldBossHeroUpdated adds to it without
        // clearing.
        Party.Clear();
        Take(msg.heroList.heroList);
        attackingHeroQueue = msg.attackingHeroQueue;
        WorldBossInfo = msg.bossInfo;
        FightingPetId = msg.fightingPet;
        _confirmedPetId = msg.fightingPet;
        OnJoinWorldBossHunting.Raise();
    }

    [Handles(OnError = true)]
    public void retChooseFightingPet(GS2GC_026_003_RetChooseFightingPet msg)
    {
        // The right side is worked out before either field changes. With 3 confirmed and 5 noted
        // by setFightingPetId, agreement to 5 sets both to 5, and a refusal sets both to 3.
        FightingPetId = _confirmedPetId = msg.errCode == 0 ? msg.petId : _confirmedPetId;
        // Sent after a refusal as well, so that windows showing the noted pet can go back.
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_PET_IN_BATTLE);
    }

    [Handles] public void retAttackList(GS2GC_026_004_RetAttackList msg) => OnGetAttackList.Raise(msg.attackList);
    /// <summary>
    /// Tells only whether the attack was accepted; the damage arrives through onOneHeroAttackBoss
    /// and onBatchAttackResult.
    /// </summary>
    [Handles(OnError = true)] public void retAttackBoss(GS2GC_026_005_RetAttackBoss msg) =>
        (msg.errCode == 0 ? OnHuntingWorldBossResultSuc : OnAttackRefused).Raise();

    [Handles]
    public void retWorldBossKillLog(GS2GC_026_008_RetWorldBossKillLog msg) =>
        OnGetWorldBossKillerRecord.Raise([
            .. msg.logList.OrderByDescending(static kill => kill.killTimeSec).Select(static (kill, at) => new CommonRankInfo(kill, at + 1)),
        ]);

    [Handles]
    public void onWorldBossTimeEnd(GS2GC_026_050_OnWorldBossTimeEnd msg)
    {
        // Taken before the signal is raised, so that listeners find the new boss and hours.
        Take(msg.timeInfo);
        OnWorldBossTimeEnd.Raise();
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_GET_NEW_CD);
    }

    [Handles]
    public void onWorldBossHeroUpdated(GS2GC_026_051_OnWorldBossHeroUpdated msg)
    {
        Take(msg.heroUpdateList);
        OnHeroInfoListChg.Raise();
    }

    [Handles]
    public void onWorldBossKilled(GS2GC_026_052_OnWorldBossKilled msg)
    {
        var boss = msg.bossInfo;
        WorldBossInfo = boss;
        BossId = boss.bossId;
        BossHp = boss.hpCur;
        // Puts the new times in place and drops the alarm of the old ones. _times is left as it
        // was, so the owner's name and id change only with the next time message.
        Hours.Set(boss.timeToStartMs, boss.timeToEndMs);
        OnWorldBossKilled.Raise();
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_GET_NEW_CD);
    }

    [Handles]
    public void onGainWorldBossRankReward(GS2GC_026_053_OnGainWorldBossRankReward msg)
    {
        // IsKiller reads the boss info stored by onWorldBossKilled, so the kill must have been
        // handled before the reward. Anyone else, or a killer whom no window listens for, gets the
        // reward as a notice.
        if (IsKiller && OnHuntingWorldBossRankReward.IsHeard)
            OnHuntingWorldBossRankReward.Raise(msg);
        else
            ZRUINoticeMgr.instance.addDealer(new NoticeDealer_WorldBossRankReward(msg.rank, msg.itemList));
    }

    [Handles]
    public void onOneHeroAttackBoss(GS2GC_026_054_OnOneHeroAttackBoss msg)
    {
        // Does nothing before a join, though the message below is still sent. BossHp isn't touched
        // and keeps the value of the last time message or kill.
        WorldBossInfo?.hpCur = msg.hpLeft;
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_BOSS_SINGLE_DAMAGE, msg);
    }

    [Handles]
    public void onBatchAttackResult(GS2GC_026_055_OnBatchAttackResult msg)
    {
        // A new list instead of clearing the old one, because the old one came from the server's
        // message and may be held elsewhere.
        attackingHeroQueue = [];
        if (OnHuntingWorldBossResult.IsHeard)
            OnHuntingWorldBossResult.Raise(msg);
        else
            TellResult(WorldBossName, msg);
    }

    /// <summary>For who has left the fight before the last arrow.</summary>
    public static void TellResult(string bossName, GS2GC_026_055_OnBatchAttackResult result) =>
        ZRUINoticeMgr.instance.addDealer(new NodeNotice(() => result.isKilled
            ? new GQueueAddNodeHuntingWorldBossWin(bossName, result.gainShopScore, result.itemList)
            : new GQueueAddNodeHuntingWorldBossReward(bossName, result.totalDmg, result.gainShopScore)));

    protected override void _onInitFail() => Log.Error("PlayerHuntingComponent init Fail!!!");

    /// <summary>
    /// The one way in for times, shared by the first reply and the end of a period, so that boss,
    /// health and hours change together.
    /// </summary>
    void Take(Common_WorldBossTimeInfo times)
    {
        _times = times;
        BossId = times.bossId;
        BossHp = times.bossHp;
        Hours.Set(times.timeToStartMs, times.timeToEndMs);
    }

    void Take(List<Common_WorldBossHeroInfo> heroes)
    {
        heroes.ForEach(one => Party.Take(one.heroId, one.attackCount, one.canAttack));
        // Once for the whole list, after the last hero is in.
        RefreshBadges();
    }
}
