/*
 * Reads groups of property amounts from one table cell and looks up the amount of a given kind.
 * ParseFromString fills propertyObjList, Entries shows that same list under a more general type,
 * and getPropertyValue and ToString work on Entries. The classes without a body just fix which
 * entry type goes with which enum. SpecialPropertyModifier first takes a set of fighter kinds off
 * the front of the text.
 */
namespace Tables;

/// <summary>Properties that are added and taken away together. Each entry counts, also of one kind.</summary>
public abstract class Modifier<TType> where TType : struct, Enum
{
    public abstract IReadOnlyList<PropertyInfo<TType>> Entries { get; }

    /// <summary>The amount of the first entry of that kind.</summary>
    public long getPropertyValue(TType type)
    {
        foreach (var entry in Entries)
            if (EqualityComparer<TType>.Default.Equals(entry.type, type))
                return entry.value;
        return 0;
    }

    public override string ToString() => string.Join(';', Entries);
}

public abstract class Modifier<TInfo, TType> : Modifier<TType>, ICellValue
    where TInfo : PropertyInfo<TInfo, TType>, new() where TType : struct, Enum
{
    public List<TInfo> propertyObjList = [];

    public sealed override IReadOnlyList<PropertyInfo<TType>> Entries => propertyObjList;

    public virtual void ParseFromString(ReadOnlySpan<char> text)
    {
        // Empty text leaves the present list alone, while other text replaces it and does not add
        // to it.
        if (!text.IsEmpty)
            propertyObjList = PropertyInfo<TInfo, TType>.MakeListFromString(text);
    }
}

public class PropertyModifier : Modifier<PropertyInfoObj, EZRPropertyType>;
public sealed class BasicPropertyModifier : Modifier<BasicPropertyInfoObj, EBasicAttr>;
public sealed class HeroPropertyModifier : Modifier<HeroPropertyInfoObj, EHeroAttr>;
public sealed class PlayerPropertyModifier : Modifier<PlayerPropertyInfoObj, EPlayerPropertyType>;
public sealed class TeamPropertyModifier : Modifier<TeamPropertyInfoObj, EZRTeamPropertyType>;
public sealed class PTBCampPropertyModifier : Modifier<PTBCampPropertyInfoObj, EPTBCampPropertyType>;

/// <summary>For fighters of some kinds only, which stand before the properties: "HUGE|UNDEAD;ATK:100".</summary>
public sealed class SpecialPropertyModifier : PropertyModifier
{
    /// <summary>One bit for each <see cref="EPTBActorSpecialType"/>.</summary>
    public long specialTagValue;

    public override void ParseFromString(ReadOnlySpan<char> text)
    {
        if (text.IsEmpty)
            return;
        var end = text.IndexOf(';');
        var kinds = end < 0 ? text : text[..end];
        // Cleared first because the loop only sets bits; a second parse would otherwise keep the
        // kinds of the first.
        specialTagValue = 0;
        // Each kind sets the bit of its enum number, so number 3 adds 8. The numbers must lie
        // within 0 to 63, as a shift of a long uses six bits of the count.
        foreach (var kind in kinds.SplitAny('|', ':'))
            specialTagValue |= 1L << (int)Cell.Enum<EPTBActorSpecialType>(kinds[kind]);
        // For "HUGE|UNDEAD;ATK:100" kinds is 11 characters long, so the rest begins with the ";"
        // itself. Without a ";" the whole text is kinds and the list is made from empty text.
        propertyObjList = PropertyInfoObj.MakeListFromString(text[kinds.Length..]);
    }

    public override string ToString() => $"{specialTagValue} - {base.ToString()}";
}
