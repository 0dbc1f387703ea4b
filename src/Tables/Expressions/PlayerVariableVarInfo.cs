using System.Runtime.CompilerServices;

namespace Tables;

/// <summary>Values that a caller hands to a condition or formula.</summary>
public abstract class VariableValues<TSelf, TType> where TSelf : VariableValues<TSelf, TType>, new() where TType : struct, Enum
{
    readonly List<(TType Type, long Value)> _values = [];

    public void addObj(TType type, long value) => _values.Add((type, value));

    /// <summary>For none, an empty one is added.</summary>
    public void addInfo((TType Type, long Value)? entry) => _values.Add(entry ?? default);

    /// <summary>Adds all values of the other.</summary>
    public void setInfo(TSelf? other)
    {
        if (other != null)
            _values.AddRange(other._values);
    }

    /// <summary>The first of that type; 0 if there is none.</summary>
    public long getValue(TType type)
    {
        foreach (var one in _values)
            if (EqualityComparer<TType>.Default.Equals(one.Type, type))
                return one.Value;
        return 0;
    }

    public void reset() => _values.Clear();

    /// <summary>The bytes that <see cref="toBuffer"/> writes.</summary>
    public int getSize() => 2 + 10 * _values.Count;

    public void toBuffer(KVProtocolBuf buf)
    {
        buf.putCount(_values.Count);
        foreach (var (type, value) in _values)
        {
            buf.putShort((short)Unsafe.BitCast<TType, int>(type));
            buf.putLong(value);
        }
    }

    /// <summary>Null if there are none.</summary>
    /// <param name="take">Gives an empty one from a pool.</param>
    public static TSelf? fromBuffer(KVProtocolBuf buf, Func<TSelf?>? take = null)
    {
        var count = buf.getShort();
        if (count < 1)
            return null;
        var info = take?.Invoke() ?? new TSelf();
        for (; count > 0; count--)
            info.addObj(Unsafe.BitCast<int, TType>(buf.getShort()), buf.getLong());
        return info;
    }

    public override string ToString() => string.Join(", ", _values.Select(static one => $"{one.Type}:{one.Value}"));
}

public sealed class PlayerVariableVarInfo : VariableValues<PlayerVariableVarInfo, ELogicEventVarType>;
