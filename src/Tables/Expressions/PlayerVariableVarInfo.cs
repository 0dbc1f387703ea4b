namespace Tables;

/// <summary>Values that a caller hands to a condition or formula.</summary>
public sealed class PlayerVariableVarInfo
{
    readonly List<(ELogicEventVarType Type, long Value)> _values = [];

    public void addObj(ELogicEventVarType type, long value) => _values.Add((type, value));

    /// <summary>Adds all values of the other.</summary>
    public void setInfo(PlayerVariableVarInfo? other)
    {
        if (other != null)
            _values.AddRange(other._values);
    }

    /// <summary>The first of that type; 0 if there is none.</summary>
    public long getValue(ELogicEventVarType type)
    {
        foreach (var one in _values)
            if (one.Type == type)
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
            buf.putShort((short)type);
            buf.putLong(value);
        }
    }

    /// <summary>Null if there are none.</summary>
    public static PlayerVariableVarInfo? fromBuffer(KVProtocolBuf buf)
    {
        var count = buf.getShort();
        if (count < 1)
            return null;
        var info = new PlayerVariableVarInfo();
        for (; count > 0; count--)
            info.addObj((ELogicEventVarType)buf.getShort(), buf.getLong());
        return info;
    }

    public override string ToString() => string.Join(", ", _values.Select(static one => $"{one.Type}:{one.Value}"));
}
