/*
 * Sets up four families of formula variables: actor or battle, player, team or camp, and scripted
 * battle. Each has an abstract base whose attribute names the enum of its kinds and '@' as
 * separator, a holder for one variable of that base, and a formula that combines such holders by
 * an enum of operations. A new family needs all three, with matching type arguments.
 */
namespace Client.Rules;

/// <summary>A number of an actor or the battle.</summary>
[RuleFamily(typeof(EPTBVariableType), "variableType", "readVariable", "readVariable", Separator = '@', Unread = "PLAYER_PARAM")]
public abstract partial class _APTBBasicVariableObj;

public sealed class PTBVariableObj : VariableHolder<PTBVariableObj, EPTBVariableType, _APTBBasicVariableObj>;
/// <summary>
/// Also the type of the last parameter of PTBVariableOwnerValue, so a formula can hold a variable
/// that holds a formula again.
/// </summary>
public sealed class PTBVariableGroupObj : RuleFormula<PTBVariableGroupObj, PTBVariableObj, EVariableCalType>;

/// <summary>A number of the player.</summary>
[RuleFamily(typeof(EPTBPlayerVariableType), "variableType", "readVariable", "readVariable", Separator = '@')]
public abstract partial class _APTBBasicPlayerVariableObj;

public sealed class PTBPlayerVariableObj : VariableHolder<PTBPlayerVariableObj, EPTBPlayerVariableType, _APTBBasicPlayerVariableObj>;
public sealed class PTBPlayerVariableGroupObj : RuleFormula<PTBPlayerVariableGroupObj, PTBPlayerVariableObj, EVariableCalType>;

/// <summary>A number of a team or a camp.</summary>
[RuleFamily(typeof(EPTBTeamVariableType), "variableType", "readVariable", "readVariable", Separator = '@', Unread = "AB_VALUE")]
public abstract partial class _APTBBasicTeamVariableObj;

public sealed class PTBTeamVariableObj : VariableHolder<PTBTeamVariableObj, EPTBTeamVariableType, _APTBBasicTeamVariableObj>;
public sealed class PTBTeamVariableGroupObj : RuleFormula<PTBTeamVariableGroupObj, PTBTeamVariableObj, EVariableCalType>;

/// <summary>A number of a scripted battle.</summary>
[RuleFamily(typeof(EPTBABVariableType), "variableType", "readVariable", "readVariable", Separator = '@')]
public abstract partial class _APTBBasicABVariableObj;

public sealed class PTBABVariableObj : VariableHolder<PTBABVariableObj, EPTBABVariableType, _APTBBasicABVariableObj>;
/// <summary>
/// Combines by its own EPTBABVariableCalType, where the other three formulas share
/// EVariableCalType; an operation added there doesn't appear here.
/// </summary>
public sealed class PTBABVariableGroupObj : RuleFormula<PTBABVariableGroupObj, PTBABVariableObj, EPTBABVariableCalType>;
