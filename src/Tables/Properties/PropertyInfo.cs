using System.Globalization;

namespace Tables;

/// <summary>A property and an amount of it, written as in "STR:100".</summary>
public abstract class PropertyInfo<TType> : ICellValue where TType : struct, Enum
{
    public TType type;
    public long value;

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        if (PropertyText.Read(typeof(TType), text) is var (member, amount))
        {
            type = Cell.As<TType>(member);
            value = amount;
        }
    }

    public override string ToString() => $"{type}:{value}";
}

static class PropertyText
{
    /// <summary>A member and its amount. What can't be read of them is reported and 0; null for a text without both.</summary>
    public static (long Member, long Value)? Read(Type type, ReadOnlySpan<char> text)
    {
        Span<Range> parts = stackalloc Range[3];
        if (text.IsEmpty)
            return null;
        if (text.Split(parts, ':') < 2)
        {
            Faults.Report($"read property info err! : {text}");
            return null;
        }
        if (!Cell.TryEnum(type, text[parts[0]], out var member))
            Faults.Report($"Enum [{type.Name}] Parse err value: {text[parts[0]]}");
        if (!long.TryParse(text[parts[1]], CultureInfo.InvariantCulture, out var value))
            Faults.Report($"read property info err! : {text}");
        return (member, value);
    }
}

/// <summary>The readers of one family.</summary>
public abstract class PropertyInfo<TSelf, TType> : PropertyInfo<TType>
    where TSelf : PropertyInfo<TSelf, TType>, new() where TType : struct, Enum
{
    /// <summary>Null for a text that holds none.</summary>
    public static TSelf? readInfoObj(ReadOnlySpan<char> text)
    {
        if (!text.Contains(':'))
        {
            if (!text.IsEmpty)
                Faults.Report($"read property info err! : {text}");
            return null;
        }
        var info = new TSelf();
        info.ParseFromString(text);
        return info;
    }

    /// <summary>Reads "STR:1;INT:2" or "STR:1|INT:2"; what can't be read is reported and left out.</summary>
    public static List<TSelf> MakeListFromString(ReadOnlySpan<char> text) => Cell.List(text, ";|", readInfoObj);
}

public sealed class PropertyInfoObj : PropertyInfo<PropertyInfoObj, EZRPropertyType>;
public sealed class BasicPropertyInfoObj : PropertyInfo<BasicPropertyInfoObj, EBasicAttr>;
public sealed class HeroPropertyInfoObj : PropertyInfo<HeroPropertyInfoObj, EHeroAttr>;
public sealed class PlayerPropertyInfoObj : PropertyInfo<PlayerPropertyInfoObj, EPlayerPropertyType>;
public sealed class VisitPropertyInfoObj : PropertyInfo<VisitPropertyInfoObj, EVisitAttr>;
public sealed class TeamPropertyInfoObj : PropertyInfo<TeamPropertyInfoObj, EZRTeamPropertyType>;
public sealed class PTBCampPropertyInfoObj : PropertyInfo<PTBCampPropertyInfoObj, EPTBCampPropertyType>;
