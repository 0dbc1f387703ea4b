using System.Runtime.CompilerServices;

namespace Client.Core;

/// <summary>
/// An amount for each property of an enumeration. Modifiers and other containers are added and taken out by value;
/// a manager hears which properties changed. A property that the enumeration lacks is 0 and can't be set.
/// </summary>
public class PropertyContainer<TType> where TType : struct, Enum
{
    internal static readonly int Count = Enum.GetValues<TType>().Length;

    readonly long[] _values = new long[Count];

    /// <summary>Of the manager that this container is registered with.</summary>
    internal PropertyChgRecorder? Changes { get; set; }

    public long getValue(int type) => getValue(Unsafe.BitCast<int, TType>(type));

    public virtual long getValue(TType type) => GetStored(type);

    public void setValue(int type, long value)
    {
        if ((uint)type >= Count)
            return;
        _values[type] = value;
        Changes?.addPropertyChg(type);
    }

    public void setValue(TType type, long value) => setValue(Index(type), value);

    public void chgValue(TType type, long change)
    {
        if (change != 0)
            setValue(type, GetStored(type) + change);
    }

    /// <param name="stackNum">How many times.</param>
    public void addValue(PropertyInfo<TType>? info, long stackNum = 1)
    {
        if (info != null)
            chgValue(info.type, info.value * stackNum);
    }

    public void removeValue(PropertyInfo<TType>? info, long stackNum = 1) => addValue(info, -stackNum);

    public void addModifier(Modifier<TType>? modifier, long stackNum = 1)
    {
        foreach (var info in modifier?.Entries ?? [])
            addValue(info, stackNum);
    }

    public void removeModifier(Modifier<TType>? modifier, long stackNum = 1) => addModifier(modifier, -stackNum);

    /// <summary>Adds what the other holds now; later changes of it don't come along.</summary>
    public void addContainer(PropertyContainer<TType>? other, long stackNum = 1)
    {
        for (var i = 0; other != null && i < Count; i++)
            chgValue(Unsafe.BitCast<int, TType>(i), other._values[i] * stackNum);
    }

    public void removeContainer(PropertyContainer<TType>? other, long stackNum = 1) => addContainer(other, -stackNum);

    public void clear()
    {
        for (var i = 0; i < Count; i++)
            if (_values[i] != 0)
                setValue(i, 0);
    }

    protected long GetStored(TType type) => (uint)Index(type) < Count ? _values[Index(type)] : 0;

    static int Index(TType type) => Unsafe.BitCast<TType, int>(type);
}

/// <summary>The four attributes, raised by their own percentages and by those for all.</summary>
public sealed class BasicPropertyContainer : PropertyContainer<EBasicAttr>
{
    const int ToPercent = EBasicAttr.STR_PER - EBasicAttr.STR;

    public override long getValue(EBasicAttr type) => getFinalValue(type);

    public long getFinalValue(EBasicAttr type)
    {
        var flat = GetStored(type) + GetStored(EBasicAttr.S_I_P_C);
        var percent = GetStored(EBasicAttr.S_I_P_C_PER);
        if (type is >= EBasicAttr.STR and <= EBasicAttr.CHM)
            percent += GetStored(type + ToPercent);
        // In this order and rounded up, as the server reckons: 100 and 10 % make 111.
        return (long)Math.Ceiling((percent + 10000) / 10000.0 * flat);
    }

    /// <summary>All four together.</summary>
    public long calcAllPropertyValue() =>
        getFinalValue(EBasicAttr.STR) + getFinalValue(EBasicAttr.INT) + getFinalValue(EBasicAttr.POL) + getFinalValue(EBasicAttr.CHM);
}

public sealed class HeroPropertyContainer : PropertyContainer<EHeroAttr>
{
    public long calcAllPropertyValue()
    {
        var sum = 0L;
        for (var type = EHeroAttr.NONE + 1; (int)type < Count; type++)
            sum += GetStored(type);
        return sum;
    }
}

public sealed class PropertyContainer : PropertyContainer<EZRPropertyType>;
public sealed class PlayerPropertyContainer : PropertyContainer<EPlayerPropertyType>;
public sealed class TeamPropertyContainer : PropertyContainer<EZRTeamPropertyType>;
public sealed class PTBCampPropertyContainer : PropertyContainer<EPTBCampPropertyType>;
