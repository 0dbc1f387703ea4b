/*
 * Numbers tribe areas, buildings, resources and rites by position, with NONE as 0 in each enum.
 */
namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum ECeremonyType { NONE, RED_RITE, WINE_RITE, FIRE_RITE, JADE_RITE }

public enum ELevyType { NONE, GOLD, FOOD, SOLDIER }

public enum ETribeAreaType { NONE, LINEAR, SPECIAL }

public enum ETribeBuildingType { NONE, HERO, CONSORT, LOW, MEIDIUM, HIGH, MAIN_BUILDING }

public enum ETribeBuildingValueType { NONE, LVL, IS_UNLOCK }

public enum ETribeEffectType { NONE, ADD_POPULATION, ADD_METERIAL }

public enum ETribeRes { NONE, POPULATION, METERIAL, HELP_EXP, CONSORT_LIKING, HERO_LOYALTY, HERO_AFFINITY }

/// <summary>
/// IS_UNLOCK is 4 here but 2 in ETribeBuildingValueType, so the two can't be exchanged by number.
/// </summary>
public enum ETribeValueType { NONE, EXPAND, DISPATCH, HELP, IS_UNLOCK, LEVEL }
