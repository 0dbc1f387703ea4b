/*
 * Names the kinds of battle marks, icons and notices, and gives enumerations comparers that work
 * on their numbers, for use with keyed collections.
 */
using System.Runtime.CompilerServices;

namespace Client.Rules;

public enum EPTBBloodBarType
{
    NONE, ARM_BLOOD, BUILDING_BLOOD, HERO_BLOOD, FRI_ARM_BLOOD, FRI_BUILDING_BLOOD, FRI_HERO_BLOOD, ENEMY_ARM_BLOOD, ENEMY_BUILDING_BLOOD,
    ENEMY_HERO_BLOOD,
}

/// <summary>
/// Numbers come from the order, so SINGLE is 1 and CIRCLE 2; a member put in the middle shifts
/// those after it.
/// </summary>
public enum EPTBEffectRangeType { NONE, SINGLE, CIRCLE, RECT, LIMIT_RECT, SECTOR, LIMIT_SECTOR, ALL, TEAM }

/// <summary>
/// Has no NONE, so the default value is TASK_ACTIVE.
/// </summary>
public enum EPTBFlyGoType { TASK_ACTIVE, GOLD }

public enum EPTBLiveCompetitionType { NONE, ONE_TO_ONE, TWO_TO_TWO, THREE_TO_THREE }

public enum EPTBMiniMapIconType
{
    NONE, UNIT, HERO, BUILDING_MINI, BUILDING_MID, BUILDING_BIG, STRONGHOLD, CREEPS, MINERALBUILDING, CITY, TOWER_BUILDING, HEROBUILDING,
    ROUGH_FACTORY, CREEPS_1, CREEPS_2, CREEPS_3, CREEPS_4, CREEPS_5, CREEPS_6,
}

public enum EPTBMiniMapNoticeType
{
    BUILDINGDONE, MONSTERSHOW, POINTGET, BUILDINGUPGRADE, MINERGET, MINERDONE, FAMERDONE, HEROBUILDINGDONE, HERODEATH_ALLY, HERODEATH_ENEMY,
    MONSTERSHOW_MINI, MONSTERSHOW_MID, MONSTERSHOW_BIG, HEROBIRTH,
}

public enum EPTBOperationGridType { NORMAL, HERO }

/// <summary>Compares the members of an enumeration by their numbers.</summary>
public abstract class EnumComparer<T> : IEqualityComparer<T> where T : struct, Enum
{
    /// <summary>
    /// The hash is the number itself, so equal hashes mean equal members and no collision can make
    /// two look alike.
    /// </summary>
    public bool Equals(T x, T y) => GetHashCode(x) == GetHashCode(y);
    /// <summary>
    /// BitCast needs both types to have the same size: an enumeration based on byte or long would
    /// throw at run time.
    /// </summary>
    public int GetHashCode(T x) => Unsafe.BitCast<T, int>(x);
}

public sealed class EPTBBloodBarTypeComparer : EnumComparer<EPTBBloodBarType>;
public sealed class EPTBCustomMatchTypeComparer : EnumComparer<EPTBCustomMatchType>;
public sealed class EPTBEffectRangeTypeComparer : EnumComparer<EPTBEffectRangeType>;
public sealed class EPTBFlyGoTypeComparer : EnumComparer<EPTBFlyGoType>;
public sealed class EPTBLiveCompetitionTypeComparer : EnumComparer<EPTBLiveCompetitionType>;
public sealed class EPTBMatchingTypeComparer : EnumComparer<EPTBMatchingType>;
public sealed class EPTBMiniMapIconTypeComparer : EnumComparer<EPTBMiniMapIconType>;
public sealed class EPTBMiniMapNoticeTypeComparer : EnumComparer<EPTBMiniMapNoticeType>;
public sealed class EPTBOperationGridTypeComparer : EnumComparer<EPTBOperationGridType>;
public sealed class EPTBTeamSkillClassComparer : EnumComparer<EPTBTeamSkillClass>;
