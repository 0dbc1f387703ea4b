/*
 * Passes each load and discard on to all listed objects, so every loadAllObj needs one
 * discardAllObj.
 */
namespace Client.Resources;

/// <summary>Loads and discards several objects together.</summary>
public abstract class _AKVLoadObjMgr
{
    readonly List<_AKVBasicLoadObj> _objects = [];

    /// <summary>
    /// Runs before the subclass's constructor body, so the override can't use what that body sets.
    /// </summary>
    protected _AKVLoadObjMgr() => _getLoadObjList(_objects);

    /// <summary>Lists the objects, once.</summary>
    protected abstract void _getLoadObjList(List<_AKVBasicLoadObj> list);

    public Task loadAllObj() => Task.WhenAll(_objects.Select(static one => one.load()));

    public async void loadAllObj(Action? done)
    {
        await loadAllObj();
        done?.Invoke();
    }

    public virtual void discardAllObj() => _objects.ForEach(static one => one.discard());
}
