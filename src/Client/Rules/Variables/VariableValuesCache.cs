/*
 * Reuses lists of formula values through caches, one for each list type.
 * PTBPlayerVariableVarInfo.fromBuffer gets its list from PTBPlayerVariableVarCache, and the shared
 * base class creates the lists and empties them by reset.
 */
namespace Client.Rules;

/// <summary>Values that a caller hands to a formula about the player.</summary>
public sealed class PTBPlayerVariableVarInfo : VariableValues<PTBPlayerVariableVarInfo, EPTBPlayerVariableVarType>
{
    /// <summary>
    /// Passes popItem as a method, not its result, so taking a list from the cache is left to the
    /// inherited overload.
    /// </summary>
    public static PTBPlayerVariableVarInfo? fromBuffer(KVProtocolBuf buf) => fromBuffer(buf, PTBPlayerVariableVarCache.instance.popItem);
}

/// <summary>Keeps lists of such values, emptied, for the next caller.</summary>
public abstract class VariableValuesCache<TSelf, TValues, TType> : _AKVUnsafeCacheController<TValues, TValues>
    where TSelf : class, new() where TValues : VariableValues<TValues, TType>, new() where TType : struct, Enum
{
    /// <summary>
    /// A static field of a generic class exists once for each set of type arguments, so the two
    /// caches below don't share an instance.
    /// </summary>
    static readonly Static<TSelf> s_instance = new(static () => new());

    protected VariableValuesCache() : base(1, 20) => init(new TValues());

    public static TSelf instance => s_instance.Value;

    protected override string _warningTxt => typeof(TValues).Name;

    protected override TValues _createItem(TValues? template) => new();
    protected override void _resetItem(TValues item) => item.reset();
    protected override void _discardItem(TValues item) => item.reset();
}

public sealed class PTBPlayerVariableVarCache
    : VariableValuesCache<PTBPlayerVariableVarCache, PTBPlayerVariableVarInfo, EPTBPlayerVariableVarType>;
public sealed class PlayerVariableVarCache : VariableValuesCache<PlayerVariableVarCache, PlayerVariableVarInfo, ELogicEventVarType>;
