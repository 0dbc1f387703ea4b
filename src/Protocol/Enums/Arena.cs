/*
 * Numbers the choices used in arena ranking and battles. Members count up from 0, and NONE is 0 in
 * each enum, so a field that was never set reads as NONE.
 */
namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EArenaBuffLevel { NONE, LOW, MEIDUM, HIGH }

public enum EArenaFightingType { NONE, RANK, CHALLEGE, REVENGE, CHASE }

public enum EChampionListType { NONE, SCORE, SERIAL_KILL }

/// <summary>
/// Runs from 0 to BE_HIT at 11.
/// </summary>
public enum EBattleOperation
{
    NONE,
    ATTACK,
    CAST_SKILL,
    HP_CHG,
    ATK_CHG,
    RAGE_CHG,
    ADD_BUFF,
    REMOVE_BUFF,
    HERO_DIE,
    RUN_TO_TARGET,
    SHIELD_CHG,
    BE_HIT,
}

public enum EFightingFixParams { NONE, ATK_ADD_PER, RAGE_GEN_PER, CRITICAL_DMG_PER, CRITICAL_RATE_PER, ATTACK_SPEED_PER }

public enum ESkillTargetSelect { NONE, SELF, TAGET, FRIEND_ALL, ENEMY_ALL, FRIEND_CLASS, ENEMY_CLASS, ENEMY_ALL_RAND_ONE }
