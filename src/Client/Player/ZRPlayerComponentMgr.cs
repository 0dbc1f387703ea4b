namespace Client.Player;

/// <summary>The components of one player.</summary>
public sealed class ZRPlayerComponentMgr
{
    readonly SortedList<EPlayerCompType, _AZRBasicPlayerComponent> _components = [];

    public void regComp(_AZRBasicPlayerComponent component)
    {
        if (_components.TryAdd(component.compType, component))
            component.Join(this);
        else
            Log.Error($"重复注册组件：{component.compType}");
    }

    public void unregComp(_AZRBasicPlayerComponent component)
    {
        if (getComp(component.compType) == component)
            _components.Remove(component.compType);
    }

    public _AZRBasicPlayerComponent? getComp(EPlayerCompType type) => _components.GetValueOrDefault(type);

    /// <summary>
    /// Loads all that must be there, in waves: first what depends on nothing, then what depends only on what has loaded. A
    /// component that fails holds up no other.
    /// </summary>
    public async Task initMustComp()
    {
        while (Ready().ToList() is { Count: > 0 } wave)
            await Task.WhenAll(wave.Select(static one => one.init()));
        if (_components.Values.Any(static one => one is { isMustInit: true, isInitDone: false }))
            Log.Error($"有必须加载的未加载完成，请检查依赖关系！！！ {getAllUnInitComp()}");
    }

    /// <summary>The names of those that have not finished.</summary>
    public string getAllUnInitComp() => string.Join(" & ", _components.Values.Where(static one => !one.isInitDone).Select(static one => one.compType));

    public void discard()
    {
        foreach (var component in _components.Values.ToArray())
            component.discard();
    }

    IEnumerable<_AZRBasicPlayerComponent> Ready() =>
        _components.Values.Where(one => one is { isMustInit: true, isInitDone: false }
            && one.dependCompList.All(needed => getComp(needed) is not { isMustInit: true, isInitDone: false }));
}
