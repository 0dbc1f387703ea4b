namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EDailyFlag { NONE, HUNTING_FAIL_TIP }

public enum EHuntingBossDegreeEnum { NONE, NORMAL, HARD, DANGER }

public enum EHuntingBossEnum { NONE, BOSS1, BOSS2, BOSS3, BOSS4 }

public enum EHuntingBoxType { NONE, ALREADY_OPEN, FAIL_ALLOPEN, FAIL_SELFBOX, FAIL_NOTIMES }

public enum EHuntingPetRareEnum { NONE, RARE1, RARE2, RARE3, RARE4, RARE5 }
