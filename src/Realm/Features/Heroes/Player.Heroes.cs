using Realm.Features.Heroes;

namespace Realm.Core;

partial class Player
{
    long? IPlayerState.Hero(long id, EHeroValueType type) =>
        this.Heroes().Find(hero => hero.heroId == id) is { } found ? ValueOf(found, type) : null;

    long IPlayerState.Heroes(EHeroValueType type, PTBLongRange range, IReadOnlyList<long> ids) =>
        this.Heroes().Count(hero =>
            (ids.Count == 0 || ids.Contains(hero.heroId)) && (type == EHeroValueType.NONE || range.inRange(ValueOf(hero, type))));

    static long ValueOf(Common_HeroInfo hero, EHeroValueType type) => type switch
    {
        EHeroValueType.LVL => hero.level,
        EHeroValueType.TITLE => hero.title,
        EHeroValueType.GREET_COUNT => hero.greetCount,
        EHeroValueType.IS_UNLOCK => 1,
        EHeroValueType.STAR => hero.star,
        _ => 0
    };
}
