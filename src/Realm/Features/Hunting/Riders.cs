using Realm.Features.Heroes;

namespace Realm.Features.Hunting;

/// <summary>Which heroes have been out in this period, against the beasts or against the world boss.</summary>
sealed class Riders
{
    [Reason] public const int TooMany = 14202, Spent = 14203, NoRecovery = 14204;

    public List<Common_HuntingBossHeroInfo> Heroes = [];

    /// <summary>Refuses a party that can't ride.</summary>
    public void Check(Player player, List<long> party)
    {
        Refusal.Unless(party.Count > 0 && party.Distinct().Count() == party.Count);
        Refusal.Unless(party.Count <= player.Tables.general!.hunting_boss_hero_count, TooMany);
        Refusal.Unless(party.TrueForAll(id => Of(player.Hero(id).heroId).canAttack), Spent);
    }

    public Common_HuntingBossHeroInfo Of(long heroId) => Heroes.Find(one => one.heroId == heroId) ?? new(heroId, 0, true);

    public Common_HuntingBossHeroInfo Spend(long heroId)
    {
        var after = new Common_HuntingBossHeroInfo(heroId, Of(heroId).attackCount + 1, false);
        Heroes.RemoveAll(one => one.heroId == heroId);
        Heroes.Add(after);
        return after;
    }

    public Common_HuntingBossHeroInfo Recover(Player player, long heroId, int mostAttacks, CommonCostItem cost)
    {
        var hero = Of(heroId);
        Refusal.Unless(!hero.canAttack && hero.attackCount < mostAttacks, NoRecovery);
        player.Pay(cost);
        hero.canAttack = true;
        return hero;
    }
}
