namespace Client.Player;

/// <summary>The components of one player.</summary>
public sealed class ZRPlayerComponentMgr
{
    readonly SortedList<EPlayerCompType, _AZRBasicPlayerComponent> _components = [];
    Task<bool>? _loading;

    /// <summary>Those that haven't loaded, or failed to.</summary>
    IEnumerable<_AZRBasicPlayerComponent> Missing => _components.Values.Where(static one => one is { isMustInit: true, isInitSuc: false });

    public void regComp(_AZRBasicPlayerComponent component)
    {
        if (_components.TryAdd(component.compType, component))
            component.Join(this);
        else
            KVLog.Crush($"重复注册组件：{component.compType}");
    }

    public void unregComp(_AZRBasicPlayerComponent component)
    {
        if (getComp(component.compType) == component)
            _components.Remove(component.compType);
        else if (getComp(component.compType) != null)
            KVLog.Crush($"注销组件不一致：{component.compType}");
    }

    public _AZRBasicPlayerComponent? getComp(EPlayerCompType type) => _components.GetValueOrDefault(type);

    /// <summary>
    /// Loads all that must be there, in waves: first what depends on nothing, then what depends only on what has loaded. A
    /// component that fails, or that the server leaves without an answer, holds up no other. Called again, it tries those anew.
    /// </summary>
    /// <returns>Whether all are there; <see cref="getAllUnInitComp"/> names the others.</returns>
    public Task<bool> initMustComp() => _loading is { IsCompleted: false } ? _loading : _loading = Load();

    /// <summary>The names of those that aren't there.</summary>
    public string getAllUnInitComp() => string.Join(" & ", Missing.Select(static one => one.compType));

    public void discard()
    {
        foreach (var component in _components.Values.ToArray())
            component.discard();
    }

    async Task<bool> Load()
    {
        foreach (var component in _components.Values)
        {
            component.Renew();
            foreach (var needed in component.dependCompList)
                if (component.isMustInit && getComp(needed) is { isMustInit: false })
                    KVLog.Crush($"一个必须加载模块：{component.compType} 依赖了一个非必须加载模块：{needed}");
        }
        while (Ready().ToList() is { Count: > 0 } wave)
            await Task.WhenAll(wave.ConvertAll(static one => one.init()));
        if (Missing.Any(static one => !one.isInitDone))
            KVLog.Crush("有必须加载的未加载完成，请检查依赖关系！！！");
        // Some count by what others have loaded after them.
        foreach (var component in _components.Values)
            component.RefreshBadges();
        return !Missing.Any();
    }

    IEnumerable<_AZRBasicPlayerComponent> Ready() =>
        _components.Values.Where(one => one is { isMustInit: true, isInitDone: false }
            && one.dependCompList.All(needed => getComp(needed) is not { isMustInit: true, isInitDone: false }));
}
