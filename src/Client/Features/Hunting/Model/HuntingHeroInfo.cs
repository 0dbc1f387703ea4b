using Client.Features.Heroes;

namespace Client.Features.Hunting;

public enum EHuntingHeroState { CAN_ATTACK, CAN_RECOVER, ALREADY_ATTACK }

public enum EHuntingType { BOSS, WORLD_BOSS }

/// <summary>A hero in a hunt.</summary>
public sealed record HuntingHeroInfo(long HeroId, int AttackCount = 0, EHuntingHeroState HeroHuntingState = EHuntingHeroState.CAN_ATTACK)
{
    /// <summary>Null for one who isn't the player's.</summary>
    public HeroInfo? HeroInfo => PlayerHeroComponent.instance.getHeroInfo(HeroId);

    /// <summary>Marked for the next attack.</summary>
    public bool IsSelect { get; init; }

    public long Power => HeroInfo?.power ?? 0;
    public bool CanAttack => HeroHuntingState == EHuntingHeroState.CAN_ATTACK;
}

/// <summary>The heroes of whom the server has told, in the hunt or at the world boss. All others are fresh.</summary>
public sealed class HuntingParty(Func<int> mostAttacks)
{
    readonly List<HuntingHeroInfo> _told = [];
    readonly HashSet<long> _marked = [];

    public IReadOnlyList<HuntingHeroInfo> Told => _told;

    /// <summary>All the player's heroes: the fresh first, and among them the strong.</summary>
    public List<HuntingHeroInfo> Everybody =>
    [
        .. from hero in PlayerHeroComponent.instance.heroes
           let one = _told.Find(told => told.HeroId == hero.id) ?? new(hero.id)
           orderby one.HeroHuntingState, hero.power descending, hero.titleId descending, hero.level descending
           select one with { IsSelect = _marked.Contains(hero.id) },
    ];

    public int Badge =>
        (_told.Exists(static one => one.CanAttack) ? 1 : 0) + (_told.Count < PlayerHeroComponent.instance.heroCount ? 1 : 0);

    public bool isAllHeroCantRecover() => Everybody.TrueForAll(static one => one.HeroHuntingState == EHuntingHeroState.ALREADY_ATTACK);

    public void setHeroSelect(long heroId, bool isSelect) => _ = isSelect ? _marked.Add(heroId) : _marked.Remove(heroId);

    /// <summary>The weakest who does it alone, else the strongest; 0 where all are tired.</summary>
    public long getRecommendHeroInfoId(long blood)
    {
        var fresh = Everybody.FindAll(static one => one.CanAttack);
        return (fresh.Where(one => one.Power >= blood).MinBy(static one => one.Power) ?? fresh.FirstOrDefault())?.HeroId ?? 0;
    }

    public HuntingHeroInfo Take(long heroId, int attackCount, bool canAttack)
    {
        var state = canAttack ? EHuntingHeroState.CAN_ATTACK : EHuntingHeroState.CAN_RECOVER;
        if (attackCount >= mostAttacks())
            state = EHuntingHeroState.ALREADY_ATTACK;
        var hero = new HuntingHeroInfo(heroId, attackCount, state);
        _told.RemoveAll(one => one.HeroId == heroId);
        _told.Add(hero);
        _marked.Remove(heroId);
        return hero;
    }

    public void Clear()
    {
        _told.Clear();
        _marked.Clear();
    }
}
