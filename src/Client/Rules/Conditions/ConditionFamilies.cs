/*
 * Ties the conditions of rules into five families: of one actor, of both actors, of a team, of a
 * scripted battle and of the player. A family has three layers: an abstract base bound to an
 * enumeration of keywords, a holder for one condition of it, and a group made of such holders.
 * Holders and groups take their behaviour from ConditionHolder and RuleConditions, and the
 * overrides here change what gets logged. Families nest in one another, as a condition of one
 * actor can hold a group for a team and the other way round.
 */
namespace Client.Rules;

/// <summary>A condition about one actor.</summary>
[RuleFamily(typeof(EPTBSingleConditionType), "conditionType", "readCondition", "readCond")]
public abstract partial class _APTBBasicSingleCondition;

public sealed class PTBSingleConditionObj : ConditionHolder<PTBSingleConditionObj, EPTBSingleConditionType, _APTBBasicSingleCondition>;
/// <summary>
/// Passes itself as the first type argument, so that the shared static readConditionGroupList can
/// yield this very type, as ActorCount.Read needs.
/// </summary>
public sealed class PTBSingleConditionGroupObj : RuleConditions<PTBSingleConditionGroupObj, PTBSingleConditionObj>;

/// <summary>A condition about the two actors of a rule.</summary>
[RuleFamily(typeof(EPTBBothConditionType), "conditionType", "readCondition", "readCond")]
public abstract partial class _APTBBasicBothCondition;

public sealed class PTBBothConditionObj : ConditionHolder<PTBBothConditionObj, EPTBBothConditionType, _APTBBasicBothCondition>
{
    protected override bool WarnsOfEmpty => false;
    protected override bool WarnsOfUnknown => false;
}

public sealed class PTBBothConditionGroupObj : RuleConditions<PTBBothConditionGroupObj, PTBBothConditionObj>
{
    /// <summary>
    /// Drops the header, so the one a caller passes leaves no trace in this log.
    /// </summary>
    protected override ExpressionLog LogOf(string header) => new RuleLog.OfBothActors();
}

/// <summary>A condition about a team.</summary>
[RuleFamily(typeof(EPTBTeamConditionType), "conditionType", "readCondition", "readCond")]
public abstract partial class _APTBBasicTeamCondition;

public sealed class PTBTeamConditionObj : ConditionHolder<PTBTeamConditionObj, EPTBTeamConditionType, _APTBBasicTeamCondition>;
public sealed class PTBTeamConditionGroupObj : RuleConditions<PTBTeamConditionGroupObj, PTBTeamConditionObj>;

/// <summary>A condition about the values of a scripted battle.</summary>
[RuleFamily(typeof(EPTBABConditionType), "conditionType", "readCondition", "readCond")]
public abstract partial class _APTBBasicABCondition;

public sealed class PTBABConditionObj : ConditionHolder<PTBABConditionObj, EPTBABConditionType, _APTBBasicABCondition>;
public sealed class PTBABConditionGroupObj : RuleConditions<PTBABConditionGroupObj, PTBABConditionObj>;

/// <summary>A condition about the player, for the guides of battles.</summary>
[RuleFamily(
    typeof(EPTBTutorialConditionType), "conditionType", "readCondition", "readCond", Unread = "EVENT_PARAM GROWTH_COUNTER C_NEW_VERSION")]
public abstract partial class _APTBBasicTutorialCondition;

public sealed class PTBTutorialConditionObj
    : ConditionHolder<PTBTutorialConditionObj, EPTBTutorialConditionType, _APTBBasicTutorialCondition>
{
    protected override bool WarnsOfUnknown => false;

    // Its reader has said so.
    protected override void Fail(string what) { }
}

public sealed class PTBTutorialConditionGroupObj : RuleConditions<PTBTutorialConditionGroupObj, PTBTutorialConditionObj>;
