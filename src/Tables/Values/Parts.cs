using System.Numerics;

namespace Tables;

/// <summary>The parts of a text such as "ARMY:5:200", read one after the other. Empty parts are left out.</summary>
public ref struct Parts
{
    readonly ReadOnlySpan<char> _separators;
    ReadOnlySpan<char> _rest;

    public Parts(ReadOnlySpan<char> text, string separators = ":")
    {
        _rest = text;
        _separators = separators;
        foreach (var part in text.SplitAny(separators))
            if (!text[part].IsEmpty)
                Count++;
    }

    /// <summary>Of all parts.</summary>
    public int Count { get; }

    /// <summary>The next part; empty when there is none.</summary>
    public ReadOnlySpan<char> Text()
    {
        while (!_rest.IsEmpty)
        {
            var end = _rest.IndexOfAny(_separators);
            var part = end < 0 ? _rest : _rest[..end];
            _rest = end < 0 ? default : _rest[(end + 1)..];
            if (!part.IsEmpty)
                return part;
        }
        return default;
    }

    /// <summary>0 when there is none.</summary>
    public T Whole<T>() where T : IBinaryInteger<T> => Text() is { IsEmpty: false } part ? Cell.Whole<T>(part) : T.Zero;

    public T Real<T>() where T : IFloatingPoint<T> => Text() is { IsEmpty: false } part ? Cell.Real<T>(part) : T.Zero;

    /// <summary>The first member, with a report, for a name that none has.</summary>
    public T Enum<T>() where T : struct, Enum => Cell.Member<T>(Text());

    /// <summary>All that are left.</summary>
    public List<T> Rest<T>(CellReader<T> read)
    {
        var list = new List<T>(Count);
        while (Text() is { IsEmpty: false } part)
            list.Add(read(part));
        return list;
    }
}
