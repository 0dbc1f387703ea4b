namespace Client.Config;

/// <summary>The properties that a card shows.</summary>
public enum EZRCardUIPanelPropertyType
{
    NONE, HP, HP_PER, SP, SP_PER, ATK, ATK_PER, POW, POW_PER, ARMOR, ARMOR_PER, MAGIC_ARMOR, MAGIC_ARMOR_PER, ARMOR_IGNORE,
    ARMOR_IGNORE_PER, MAGIC_ARMOR_IGNORE, MAGIC_ARMOR_IGNORE_PER, HEALED, HEALED_PER, DMG_REDUCE, DMG_REDUCE_RATE, PHYS_REDUCE,
    PHYS_REDUCE_RATE, MAGIC_REDUCE, MAGIC_REDUCE_RATE, ATK_SPEED, MOVE_SPEED, MOVE_SPEED_PER, HP_STEAL, HP_STEAL_PER,
    CRIT_V = 30, CRIT_PER, CRIT_DEF_V, CRIT_DEF_PER, CRIT_DMG_PER, CRIT_DMG_DEF_PER, DODGE_V, DODGE_PER, HIT_V, HIT_PER,
    _ATTACK_INTERVAL = 40, _ATTACK_RANGE, _TARGET_TYPE_LIST, SUMMON_TIME, DEPLOY_TIME,
}

partial class ZRGCommon
{
    /// <summary>The one of the same name; NONE for what cards don't show, such as the time of a summons.</summary>
    public static EZRCardUIPanelPropertyType cardPropToCardUIPanelProp(EZRPropertyType type) =>
        type != EZRPropertyType.SUMMON_TIME && Enum.TryParse($"{type}", out EZRCardUIPanelPropertyType same)
            ? same
            : EZRCardUIPanelPropertyType.NONE;
}
