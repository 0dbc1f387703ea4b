namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EBazaarEvent
{
    NONE, CONSORT, HERO, GOLD_MIN, GOLD_MEDIUM, GOLD_MAX, FOOD_MIN, FOOD_MEDIUM, FOOD_MAX, SOLDIER_MIN, SOLDIER_MEDIUM,
    SOLDIER_MAX = 11,
}

public enum EBazaarNpcEnum { NONE, NPC, CONSORT, HERO }
