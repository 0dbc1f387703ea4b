using System.Runtime.CompilerServices;

namespace Client.Core;

/// <summary>Numbers that are never given twice. An owner ends its pending work by taking a new one.</summary>
public static class KVSerializeOpMgr
{
    static readonly Static<StrongBox<int>> s_last = new(static () => new(1));

    public static int next() => ++s_last.Value.Value;
}
