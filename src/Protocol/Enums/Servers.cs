/*
 * Numbers server kinds and states, log entries and stored parameters, by position from 0.
 */
namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EHSPHPCidType { NONE, CLOSE, FORBID }

public enum EMonitorLogType { NONE, SYS, GAME }

public enum EMonitorQuestEnum { NONE }

public enum EMonitorServerStatus { NONE, PREPARING, RUNNING }

public enum EOrderStatus { NONE, PAYED, DEALED }

/// <summary>
/// An unset field reads as OPEN, since there is no NONE.
/// </summary>
public enum EServerOnlineState { OPEN, CLOSED, TEMP_CLOSED }

public enum EServerShowState { NEW, FULL, RECOMMEND, NORMAL }

public enum EServerType { NONE, SINGLE, LOGIN, USER, GATE }

public enum ESingleServerType { NONE, COMMON, HTTP, INTERFACE, MONITOR }

/// <summary>
/// LVL is 6 here but 1 in EUSLogMiracleData, so a logged number has meaning only together with its
/// enum.
/// </summary>
public enum EUSLogConsortData { NONE, INVITE_COUNT, REWARD_COUNT, INTIMACY, EXP, POS, LVL }

public enum EUSLogDataStatus { NONE, INIT, SET, ADD, DEC, SET_GT, RESET, DEL, ERR_DEL }

public enum EUSLogMiracleData { NONE, LVL, CHANCE_COUNT }

/// <summary>
/// LAST_RUN_DAY takes 0. The explicit 6, 12 and 17 match the running count, which ends with
/// MAX_WINE_ID at 18.
/// </summary>
public enum EUsParam
{
    LAST_RUN_DAY, CHILD_BOY_COUNT, CHILD_GIRL_COUNT, MAX_CID, HUNTING_PLAYER_COUNT, CROSS_SERVER_RANKING_OPEN,
    MAX_CHILD_ID = 6, MAX_ADULT_ID, MAX_DINNER_ID, MAX_DIALOGUE_ID, MAX_ALLIANCE_ID, MAX_ACTIVITY_SERIAL,
    US_SINGLE_SESSION_ID = 12, SERVER_START_DAY, SERVER_START_TIME, SERVER_LUNCH_TIME, ACTIVITY_DINNER_SCORE_STAGE,
    ACTIVITY_DINNER_LUCKY_STAGE = 17, MAX_WINE_ID,
}
