/*
 * Numbers hero attributes, classes, equipment and related choices by position from 0.
 */
namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EBasicAttr { NONE, STR, INT, POL, CHM, S_I_P_C, STR_PER, INT_PER, POL_PER, CHM_PER, S_I_P_C_PER }

public enum EHeroAttr
{
    NONE, TALENT_V, ARMS_PER, HELMET_PER, CLOTHES_PER, SHOES_PER, POWER_PER, TALENT_STR_PER, TALENT_INT_PER,
    TALENT_POL_PER = 9, TALENT_CHM_PER, TALENT_S_I_P_C_PER,
}

/// <summary>
/// The classes run from 1 to 4 in the same order as STR, INT, POL and CHM in EBasicAttr and
/// EHeroRes.
/// </summary>
public enum EHeroClass { NONE, CLASS_STR, CLASS_INT, CLASS_POL, CLASS_CHM }

public enum EHeroEffectType
{
    NONE, ADD_STR, ADD_INT, ADD_POL, ADD_CHM, ADD_RND_ATTR, ADD_SKILL_EXP, ADD_TALENT_EXP, ADD_ALL_ATTR,
}

/// <summary>
/// Each piece is one below its percentage in EHeroAttr: ARMS is 1, ARMS_PER is 2.
/// </summary>
public enum EHeroEquip { NONE, ARMS, HELMET, CLOTHES, SHOES }

/// <summary>
/// Zero is a real choice here, HERO_NUM, and can't stand for unset.
/// </summary>
public enum EHeroHaloUpType { HERO_NUM, COST_ITEM }

public enum EHeroRes { NONE, STR, INT, POL, CHM, TALENT_EXP, SKILL_EXP }

public enum EHeroRollType { NONE, LOW_BASE, LOW_CHANGE, HIGH_BASE, HIGH_CHANGE }

public enum EHeroValueType { NONE, LVL, TITLE, GREET_COUNT, POWER, IS_UNLOCK, STAR }

public enum EModelType { NONE, MODEL_2D, MODEL_3D, MODEL_3D_GPUSKIN }

public enum ESourcesType { NONE, PERSUADE, CHAPTER, VIP, LOGIN }

public enum EZRActorTag { NONE, SHORT, REMOTE }
