/*
 * Splits rule text into a keyword and the text after it, and puts off reading the latter until the
 * rule is asked for. Cut and AllOrNone make holders from raw text; the Rule getter passes Kind and
 * Text to TRule.Read, keeps the result and calls Fail if it is null. The derived holders differ in
 * their separators, in what they do on a failure and in whether the text outlives the reading.
 * Kind and Text must be set before the rule is first asked for, since later changes don't alter
 * it.
 */
namespace Client.Rules;

/// <summary>A keyword and its text, which is read when the rule object is first asked for, and never again.</summary>
public abstract class RuleHolder<TSelf, TKind, TRule>
    where TSelf : RuleHolder<TSelf, TKind, TRule>, new() where TKind : struct, Enum where TRule : class, IRuleFamily<TKind, TRule>
{
    bool _isRead;
    TRule? _rule;

    protected TKind Kind { get; set; }
    protected string? Text { get; set; } = "";

    /// <summary>
    /// The member with the value 0 is the one that counts as NONE.
    /// </summary>
    public bool IsNone => Kind.Equals(default(TKind));

    /// <summary>A fault that its reader throws reaches the first who asks.</summary>
    protected TRule? Rule
    {
        get
        {
            if (_isRead)
                return _rule;
            // Set before the reading, so that a throw from Read or Fail isn't repeated: the next
            // caller gets the null that is still in _rule.
            _isRead = true;
            _rule = TRule.Read(Kind, Text);
            // Has to come before the text is cleared, because the message shows it.
            if (_rule == null)
                Fail($"{Kind}:{Text}");
            // After a reading Text is "" even if the result was null. When Read or Fail throws,
            // this isn't reached and the text stays.
            if (!KeepsText)
                Text = "";
            return _rule;
        }
    }

    protected virtual bool KeepsText => false;

    protected abstract void Fail(string what);

    /// <summary>An unknown keyword counts as NONE.</summary>
    protected static TSelf Make(string keyword, string? text) => new() { Kind = KVCommon.EnumParse<TKind>(keyword), Text = text };

    /// <summary>Null where nothing stands before a separator.</summary>
    protected static TSelf? Cut(string text, char separator) =>
        text.Split(separator, 2) is [not "" and var keyword, var rest] ? Make(keyword, rest) : null;

    /// <summary>Null if any item has no keyword that is known.</summary>
    protected static List<TSelf>? AllOrNone(string text, char between, char separator)
    {
        var list = new List<TSelf>();
        foreach (var item in text.Split(between))
        {
            // One bad item drops the whole list. With ';' and ':' the text "A:1;" splits into
            // "A:1" and "", and that empty end makes the result null. An empty text does the same,
            // as Split gives one empty item for it.
            if (Cut(item, separator) is not { IsNone: false } holder)
                return null;
            list.Add(holder);
        }
        return list;
    }
}

public interface IRuleLeaf<out TSelf>
{
    bool IsNone { get; }

    static abstract TSelf? Read(string text);
}

public abstract class ConditionHolder<TSelf, TKind, TRule> : RuleHolder<TSelf, TKind, TRule>, IRuleLeaf<TSelf>
    where TSelf : ConditionHolder<TSelf, TKind, TRule>, new() where TKind : struct, Enum where TRule : class, IRuleFamily<TKind, TRule>
{
    /// <summary>
    /// Holds no condition; it lets the static readCondition ask the virtual Warns properties even
    /// when Cut gave no holder.
    /// </summary>
    static readonly TSelf s_traits = new();

    public TKind conditionType { get => Kind; set => Kind = value; }
    public string infoStr { get => Text!; set => Text = value; }
    public TRule? condition => Rule;

    protected virtual bool WarnsOfEmpty => true;
    protected virtual bool WarnsOfUnknown => true;

    public static TSelf? readCondition(string text)
    {
        // Only the first ':' cuts: "SK_OK:1001:2" gives the keyword SK_OK and the text "1001:2". A
        // text without ':' gives null, even if it is a known keyword.
        var holder = Cut(text, ':');
        if (holder is { IsNone: false })
            return holder;
        // Null means that the text couldn't be cut, otherwise its keyword is NONE or unknown. Each
        // case has its own switch and message, so a family can silence one and keep the other; the
        // result is null in both.
        if (holder == null ? s_traits.WarnsOfEmpty : s_traits.WarnsOfUnknown)
            Debug.LogWarning((holder == null ? "空的条件字符串:" : "错误的条件类型:") + text);
        return null;
    }

    static TSelf? IRuleLeaf<TSelf>.Read(string text) => readCondition(text);

    protected override void Fail(string what) => Debug.LogError("条件数据读取失败:" + what);
}

public abstract class VariableHolder<TSelf, TKind, TRule> : RuleHolder<TSelf, TKind, TRule>, IRuleLeaf<TSelf>
    where TSelf : VariableHolder<TSelf, TKind, TRule>, new() where TKind : struct, Enum where TRule : class, IRuleFamily<TKind, TRule>
{
    public TKind variableType { get => Kind; set => Kind = value; }
    public string infoStr { get => Text!; set => Text = value; }
    public TRule? variableInfo => Rule;

    /// <summary>
    /// Logs nothing when the '@' is missing or the keyword is unknown, unlike readCondition; the
    /// caller only sees null.
    /// </summary>
    public static TSelf? readVariable(string text) => Cut(text, '@') is { IsNone: false } holder ? holder : null;
    public static List<TSelf>? readVariablList(string text) => AllOrNone(text, '*', '@');

    static TSelf? IRuleLeaf<TSelf>.Read(string text) => readVariable(text);

    protected override void Fail(string what) => Debug.LogError("计算公式数据读取失败:" + what);
}

public abstract class TriggerHolder<TSelf, TKind, TRule> : RuleHolder<TSelf, TKind, TRule>
    where TSelf : TriggerHolder<TSelf, TKind, TRule>, new() where TKind : struct, Enum where TRule : class, IRuleFamily<TKind, TRule>
{
    public TKind triggerType { get => Kind; set => Kind = value; }
    public string infoStr { get => Text!; set => Text = value; }
    public TRule? triggerInfo => Rule;

    /// <summary>
    /// Items stand between ';' and each keyword ends at its first ':', so the text of a trigger can
    /// hold more ':' but no ';'.
    /// </summary>
    public static List<TSelf>? readTriggerList(string text) => AllOrNone(text, ';', ':');

    protected override void Fail(string what) => Debug.LogError("事件数据读取失败:" + what);
}

public abstract class EffectHolder<TSelf, TKind, TRule> : RuleHolder<TSelf, TKind, TRule>
    where TSelf : EffectHolder<TSelf, TKind, TRule>, new() where TKind : struct, Enum where TRule : class, IRuleFamily<TKind, TRule>
{
    public TKind effect_type { get => Kind; set => Kind = value; }
    public string? effect_info_str { get => Text; set => Text = value; }

    /// <exception cref="FormatException">For the first who asks for an effect that can't be read; later ones get null.</exception>
    public TRule? effectInfo => Rule;

    /// <summary>
    /// Lets effect_info_str still give the text after effectInfo was read; in the other holders it
    /// is "" by then.
    /// </summary>
    protected override bool KeepsText => true;

    /// <summary>
    /// Throws out of the Rule getter, where the holders for conditions, variables and triggers log
    /// an error and hand back null.
    /// </summary>
    protected override void Fail(string what) => throw new FormatException("效果没有读取成功: " + what);
}
