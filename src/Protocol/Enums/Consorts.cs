/*
 * Numbers the states, effects and values of consorts, by position from 0.
 */
namespace Protocol;

// Messages and tables carry the values: a new member goes last.

public enum EConsortActivityStatus { NONE, DONING, DONE }

/// <summary>
/// There is no NONE here, so an unset field reads as LEFT.
/// </summary>
public enum EConsortChatType { LEFT, RIGHT }

public enum EConsortConferStatus { NONE, IDLE, DOING, COOLING }

public enum EConsortEffectType { NONE, ADD_EXP, ADD_INTIMACY, INVITE, ADD_CHARM }

public enum EConsortEventRewardType { NONE, SINGLE, DOUBLE }

public enum EConsortPlayerEffectType
{
    NONE, CLICK_EMPTY, CLICK_HAND, CLICK_FACE, CLICK_WAIST, CLICK_LEG, CLICK_CHEST, GIFT, NORNAL_INVITATION,
    /// <summary>
    /// The explicit 9 equals the counted value; a member inserted above would make
    /// NORNAL_INVITATION 9 too, and the compiler accepts such duplicates.
    /// </summary>
    EFFECT_INVITATION = 9, UPGRADE, MARRY, GIFT_LIKE_VERY, GIFT_LIKE_NORMAL,
}

public enum EConsortRes { NONE, INTIMACY, EXP, EXPERIENCE, CHARM }

public enum EConsortValueType
{
    NONE, LVL, POS, GREET_COUNT, REWARD_COUNT, INVITE_COUNT, IS_UNLOCK, EXPERIENCE, CHARM,
}
