namespace Client.Rules;

/// <summary>
/// Declares what a keyword of a rule text is read into: <c>[Rule(SK_OK, "…")] partial class PTBConditionSkillCD(long SkillID,
/// int SkillLevel = 0);</c> reads "SK_OK:1001:2". The parameters become properties and read the parts in their order, empty
/// ones too; those with a default may be left out. A single one takes the whole text, and so does a condition at the end. A
/// class that has a static "read…" method reads by that. The class for NONE stands for all keywords that have none.
/// </summary>
/// <param name="error">Logged before the text where a part doesn't read; the result is null. Without it the fault is thrown.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RuleAttribute(object keyword, string? error = null) : Attribute
{
    public object Keyword => keyword;
    public string? Error => error;

    /// <summary>Logged in its place where parts are missing; "" logs nothing.</summary>
    public string? TooFew { get; set; }

    /// <summary>An empty or absent text counts as too few parts.</summary>
    public bool NotEmpty { get; set; }

    /// <summary>For an absent text the fault is thrown, though others are logged.</summary>
    public bool NeedsText { get; set; }

    /// <summary>After a part that doesn't read, the result has what was read before it.</summary>
    public bool Keeps { get; set; }

    /// <summary>An item of its list that doesn't read is logged and left out.</summary>
    public bool SkipsItems { get; set; }

    /// <summary>A single parameter takes the first part only.</summary>
    public bool Cuts { get; set; }

    public Logged Logs { get; set; }
}

/// <summary>Marks the base of all rule objects whose keywords are of one enumeration. Each keyword needs a class.</summary>
/// <param name="property">Tells an object's keyword.</param>
/// <param name="dispatch">Reads the text of any keyword.</param>
/// <param name="reader">Reads the text of one class.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RuleFamilyAttribute(Type keywords, string property, string dispatch, string reader) : Attribute
{
    public (Type Keywords, string Property, string Dispatch, string Reader) Names => (keywords, property, dispatch, reader);

    public char Separator { get; set; } = ':';

    /// <summary>The keywords that have no class on purpose, between spaces.</summary>
    public string Unread { get; set; } = "";
}

public interface IRuleFamily<in TKind, out TRule>
{
    static abstract TRule? Read(TKind type, string? text);
}

/// <summary>The number must fit into 32 bits.</summary>
sealed class NarrowAttribute : Attribute;

/// <summary>Takes all that is left of the text, with its separators.</summary>
sealed class RestAttribute : Attribute;

/// <summary>A bit for each name in one part, as in "BLUE$PURPLE".</summary>
sealed class SetAttribute<T> : Attribute where T : struct, Enum;

/// <summary>The same for relations, of which an empty part means all.</summary>
sealed class RelationsAttribute : Attribute;

/// <summary>The same for kinds of armour.</summary>
sealed class ArmorAttribute : Attribute;

/// <summary>A bit for the name in each part that is left.</summary>
sealed class BitsAttribute<T> : Attribute where T : struct, Enum;

/// <summary>Is logged before the faults of this formula or condition.</summary>
sealed class HeaderAttribute(string text) : Attribute
{
    public string Text => text;
}

/// <summary>The same with a line that names this keyword and shows the condition.</summary>
sealed class WithinAttribute(string keyword) : Attribute
{
    public string Keyword => keyword;
}
