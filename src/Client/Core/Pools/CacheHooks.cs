namespace Client.Core;

/// <summary>What every pool is told by its kind: how items are made from the template, readied for reuse and destroyed.</summary>
public abstract class CacheHooks<T1, T2> where T1 : class where T2 : class
{
    /// <summary>Names the pool where it reports that it outgrew its maximum.</summary>
    protected virtual string _warningTxt => GetType().Name;

    /// <returns>Null where none can be made now.</returns>
    protected abstract T1? _createItem(T2? template);

    protected abstract void _resetItem(T1 item);
    protected virtual void _discardItem(T1 item) => _resetItem(item);
    protected virtual void _onInit(T2? template) { }
    protected virtual void _discard() { }

    private protected void WarnOfGrowth(int count) => Log.Debug($"{_warningTxt} has grown to {count} items");
}
