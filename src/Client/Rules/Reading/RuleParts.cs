using System.Numerics;

namespace Client.Rules;

/// <summary>
/// The parts of a rule's text, one after another; empty ones count. What is missing or doesn't read throws a <see cref="FormatException"/>.
/// </summary>
sealed class RuleParts(string? text, char separator, int most)
{
    readonly string?[] _parts = most == 1 ? [text] : (string?[])Need(text).Split(separator, most);
    int _next;

    public int Count => _parts.Length;

    public static string Need(string? text) => text ?? throw new FormatException("the rule has no text");

    /// <summary>Reads "(1,2,3)". Fewer numbers are the origin.</summary>
    public static Vector3 Vector(string? text) => Need(text).Replace("(", "").Replace(")", "").Split(',') is [var x, var y, var z, ..]
        ? new(Cell.Single(x), Cell.Single(y), Cell.Single(z)) : default;

    /// <summary>Takes what stands before the separator off the text.</summary>
    public static string Take(ref string text, char separator)
    {
        if (text.Split(separator, 2) is not [var first, var rest])
            throw new FormatException($"'{text}' has no '{separator}'");
        text = rest;
        return first;
    }

    /// <summary>Takes the bracket at its beginning off the text, and one character after it, whatever that is.</summary>
    public static string TakeBracket(ref string text)
    {
        if (!text.StartsWith('('))
            throw new FormatException("readVarInBracket: _str is excepted begin with bracket.");
        for (int at = 0, open = 0; at < text.Length; at++)
        {
            open += text[at] switch { '(' => 1, ')' => -1, _ => 0 };
            if (open > 0)
                continue;
            var inner = text[1..at];
            text = text[Math.Min(at + 2, text.Length)..];
            return inner;
        }
        throw new FormatException("readVarInBracket: _str is excepted to be indexed of bracket.");
    }

    public string? TextOrNone() => _next < Count ? _parts[_next++] : throw new FormatException($"'{text}' has only {Count} parts");
    public string Text() => Need(TextOrNone());
    public int Int() => Cell.Int32(Text());
    public long Long() => Cell.Int64(Text());
    public float Float() => Cell.Single(Text());
    public bool Bool() => bool.Parse(Text());
    public T Member<T>() where T : struct, Enum => KVCommon.EnumParse<T>(TextOrNone());

    public int Relations() => (int)ResCommon.readRelationBitValue(Text());
    public int Armor() => (int)ResCommon.readArmorTypeBitValue(Text());
    public long Set<T>() where T : struct, Enum => ResCommon.readBitValue<T>(Text());
    public long Bits<T>() where T : struct, Enum => ResCommon.readBits<T>(Fill([], static parts => parts.Text(), null));

    /// <summary>What is logged before the faults of the condition that comes next.</summary>
    public string Header(string keyword) => $"{keyword} 内置条件配置错误: {_parts.ElementAtOrDefault(_next)}";

    public ZRBattleSpecialNoticeInfo Notice()
    {
        var notice = new ZRBattleSpecialNoticeInfo();
        using (Faults.Collect(Log.Warning))
            notice.readIndex(Text(), "");
        return notice;
    }

    /// <summary>Adds all that are left to the list, which keeps the earlier ones if one throws.</summary>
    /// <param name="skip">Is told of those that don't read, which are then left out.</param>
    public List<T> Fill<T>(List<T> list, Func<RuleParts, T> read, Action<FormatException>? skip)
    {
        while (_next < Count)
            try
            {
                list.Add(read(this));
            }
            catch (FormatException fault) when (skip != null)
            {
                skip(fault);
            }
        return list;
    }
}
