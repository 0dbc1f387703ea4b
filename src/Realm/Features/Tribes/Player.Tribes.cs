/*
 * Answers what conditions ask about the player's tribes, buildings and levy. A tribe or building
 * that the tables don't know gives null, while one that is known but not the player's gives 0.
 */
using Realm.Features.Tribes;

namespace Realm.Core;

partial class Player
{
    bool IPlayerState.HasTribe(long id) => OwnTribe(id) != null;

    long? IPlayerState.Tribe(long id, ETribeValueType type) => Tables.tribeRefCore.getRef(id) == null ? null : type switch
    {
        ETribeValueType.LEVEL => OwnTribe(id)?.tribeLevel ?? 0,
        ETribeValueType.IS_UNLOCK => OwnTribe(id) == null ? 0 : 1,
        _ => 0
    };

    long? IPlayerState.Building(long tribe, int index, ETribeBuildingValueType type)
    {
        // An index outside the list reads as 0, so it gives null just like an unknown tribe.
        if (Tables.tribeRefCore.getRef(tribe)?.building_list.ElementAtOrDefault(index) is not (> 0 and var id))
            return null;
        if (type == ETribeBuildingValueType.IS_UNLOCK && OwnTribe(tribe)?.buildingList.Exists(one => one.buildingId == id) == true)
            return 1;
        return 0;
    }

    /// <summary>
    /// Types without a case of their own count the tribes of the table, owned or not.
    /// </summary>
    long IPlayerState.Tribes(ETribeValueType type, PTBLongRange range) => type switch
    {
        ETribeValueType.DISPATCH => this.Tribes().Count(static tribe => tribe.heroId != 0),
        ETribeValueType.IS_UNLOCK => this.Tribes().Count,
        ETribeValueType.LEVEL => this.Tribes().Count(tribe => range.inRange(tribe.tribeLevel)),
        _ => Tables.tribeRefCore.Keys.Count()
    };

    /// <summary>
    /// Scales the stored speed to a minute: with a unit of 30 seconds, 60 / 30 = 2, so 400 becomes
    /// 800.
    /// </summary>
    long IPlayerState.LevyPerMinute(ECurrency currency) => this.LevyNow().tribeLevy is var levy ? 60L / Tables.LevyUnit * currency switch
    {
        ECurrency.GOLD => levy.levyGoldSpeed,
        ECurrency.FOOD => levy.levyFoodSpeed,
        ECurrency.SOLDIER => levy.levySoldierSpeed,
        _ => 0
    } : 0;

    Common_TribeInfo? OwnTribe(long id) => this.Tribes().Find(tribe => tribe.tribeId == id);
}
