/*
 * Numbers the kinds and states of dinners, with NONE as 0 in each enum.
 */
namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EDinnerApplyEndStatus { NONE, VAILD, TIMEOUT, REFUSED, CANCEL, ACCEPT }

public enum EDinnerGameType { NONE, DINNER_POURWINE, DINNER_PLAYMUSIC, DINNER_OPEN }

public enum EDinnerJoinGameType { NONE, TOAST, PLAY }

public enum EDinnerJoinType { NONE, CRYSTAL, BAG_ITEM, TROUBLE }

public enum EDinnerOpenGameServeContentType { NONE, MEAT, WINE }

public enum EDinnerOpenGameStatus { NONE, DOING, SETTLED }

public enum EDinnerOpenType { NONE, PERSONAL, ALLIANCE, MARRIAGE }

public enum EDinnerSettleStatus { NONE, HANDLE, TIMEOUT }

/// <summary>
/// SINGLE is 1, as PERSONAL is in EDinnerOpenType, so a cast between the two keeps the number but
/// not the meaning.
/// </summary>
public enum EDinnerType { NONE, SINGLE, DOUBLE }
