namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EChatSessionType { NONE, US_SINGLE, US_MULTI, ALLIANCE }

public enum EMsgFlag { SYS, NORMAL, ALLIANCE }

public enum EMsgType
{
    NONE, TEXT, VOICE, SHARE_CONSORT, SHARE_HERO, SHARE_UNMARRIED_CHILD, MARRIAGE_ADULT, HUNTING_BOX, KILL_BOSS,
    DINNER_APPLY = 9, DINNER_JOIN, ALLIANCE_EXPLORE,
}

public enum EPlayerChatReport { NONE, ILLEGAL_ADVERTISEMENT, ILLEGAL_CHEAT, STOLEN_ACCOUNT, OTHER }
