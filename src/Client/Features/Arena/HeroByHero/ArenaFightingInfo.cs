namespace Client.Features.Arena;

// A fight of one hero against one at a time. No server tells of such fights; whoever opens their windows fills these.

public sealed record ArenaHeroSelectionInfo(long heroId, int title, int level)
{
    public ArenaHeroSelectionInfo(Common_ArenaHeroSelection told) : this(told.heroId, told.title, told.level) { }
}

/// <summary>A fight that is going on.</summary>
public sealed class ArenaFightingInfo
{
    public long fightingHeroId { get; init; }
    public long fightingHeroMaxHp { get; init; }
    public int killedHeroNum { get; init; }
    public int enemyScore { get; init; }
    public List<ArenaHeroSelectionInfo> Selection { get; init; } = [];
    public long fightingHeroHp { get; private set; }
    public long skillBonus { get; private set; }
    public long atkBonus { get; private set; }
    public long boughtBuffId { get; private set; }

    public bool isFighting => fightingHeroId != 0;
    public int enemySelectionHeroCount => Selection.Count;

    public ArenaHeroSelectionInfo? getEnemySelectionHeroByIndex(int index) => Selection.ElementAtOrDefault(index);
    public void setHeroLeftHp(long leftHp) => fightingHeroHp = leftHp;
    public void setSkillBonus(long value) => skillBonus = value;
    public void setAtkBonus(long value) => atkBonus = value;
    public void setBuyBuffId(long buffId) => boughtBuffId = buffId;
}

/// <summary>One blow.</summary>
public sealed record ArenaBattleStepInfo(int round, bool isOurAttack, long damage, long targetLeftLife, bool isCritical)
{
    public ArenaBattleStepInfo(Common_ArenaBattleRound told)
        : this(told.round, told.attackerIndex == 0, told.damage, told.leftLife, told.isCritial) { }
}

/// <summary>What the outcomes of both kinds have in common.</summary>
public abstract class ArenaOutcome
{
    public int killNum { get; init; }
    public int scoreChg { get; init; }
    public List<CommonItemData> Rewards { get; init; } = [];

    /// <summary>What has an icon and a count.</summary>
    public IEnumerable<CommonItemData> Goods => Rewards.Where(static item => item.itemType is EItemType.CURRENCY or EItemType.BAG_ITEM);

    public void dealAllRewardItem(Action<CommonItemData>? action) => Rewards.ForEach(item => action?.Invoke(item));

    /// <summary>The last of that kind counts.</summary>
    public CommonItemData? Gained(EHeroRes kind) =>
        Rewards.FindLast(item => item.itemType == EItemType.HERO_RES && item.subId == (long)kind);
    public CommonItemData? Gained(ECurrency kind) =>
        Rewards.FindLast(item => item.itemType == EItemType.CURRENCY && item.subId == (long)kind);
}

/// <summary>How the fight against one hero ended.</summary>
public sealed class ArenaBattleInfo : ArenaOutcome
{
    public bool isWin { get; init; }
    public bool canGetReward { get; init; }
    public ArenaBattleHeroInfo? playerHeroInfo { get; init; }
    public ArenaBattleHeroInfo? enemyHeroInfo { get; init; }
    public List<ArenaBattleStepInfo> Steps { get; init; } = [];

    public void dealAllStepInfo(Action<ArenaBattleStepInfo>? action) => Steps.ForEach(step => action?.Invoke(step));
}

/// <summary>How a fight ended that was fought against all heroes at one press.</summary>
public sealed class ArenaOneKeyBattleInfo : ArenaOutcome
{
    public int totalNum { get; init; }
    public int enemyScoreChg { get; init; }
    public int enemyScore { get; init; }
}
