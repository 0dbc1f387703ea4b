using System.Numerics;

namespace Tables;

/// <summary>
/// The parts of a text such as "ARMY:5:200", read one after the other. Empty parts are left out, unless they are asked for.
/// </summary>
public ref struct Parts
{
    readonly ReadOnlySpan<char> _separators;
    readonly bool _keepsEmpty;
    ReadOnlySpan<char> _rest;
    int _taken;

    public Parts(ReadOnlySpan<char> text, string separators = ":", bool keepsEmpty = false)
    {
        _rest = text;
        _separators = separators;
        _keepsEmpty = keepsEmpty && !text.IsEmpty;
        foreach (var part in text.SplitAny(separators))
            if (_keepsEmpty || !text[part].IsEmpty)
                Count++;
    }

    /// <summary>Of all parts.</summary>
    public int Count { get; }

    /// <summary>The next part; empty when there is none.</summary>
    public ReadOnlySpan<char> Text()
    {
        _taken++;
        while (!_rest.IsEmpty)
        {
            var end = _rest.IndexOfAny(_separators);
            var part = end < 0 ? _rest : _rest[..end];
            _rest = end < 0 ? default : _rest[(end + 1)..];
            if (_keepsEmpty || !part.IsEmpty)
                return part;
        }
        return default;
    }

    /// <summary>0 when there is none.</summary>
    public long Int64() => Text() is { IsEmpty: false } part ? Cell.Int64(part) : 0;
    public int Int32() => Text() is { IsEmpty: false } part ? Cell.Int32(part) : 0;
    public float Single() => Text() is { IsEmpty: false } part ? Cell.Single(part) : 0;

    /// <summary>The first member, with a report, for a name that none has.</summary>
    public T Enum<T>() where T : struct, Enum => Cell.Member<T>(Text());

    /// <summary>All that are left.</summary>
    public List<T> Rest<T>(CellReader<T> read)
    {
        var list = new List<T>(Count);
        while (_taken < Count)
            list.Add(read(Text()));
        return list;
    }
}
