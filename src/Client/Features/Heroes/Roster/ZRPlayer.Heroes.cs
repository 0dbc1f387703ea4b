/*
 * Answers state queries about the player's heroes from heroComp, with null for one he doesn't own.
 */
namespace Client.Player;

partial class ZRPlayer
{
    long? IPlayerState.Hero(long id, EHeroValueType type) => heroComp.getHeroInfo(id)?.getValue(type);

    /// <summary>
    /// Empty ids admit all heroes, and NONE skips the range, so both together count the whole
    /// roster.
    /// </summary>
    long IPlayerState.Heroes(EHeroValueType type, PTBLongRange range, IReadOnlyList<long> ids) =>
        heroComp.heroes.Count(hero =>
            (ids.Count == 0 || ids.Contains(hero.id)) && (type == EHeroValueType.NONE || range.inRange(hero.getValue(type))));
}
