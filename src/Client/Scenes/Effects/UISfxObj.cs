/*
 * Wraps a pooled effect for the time of one play. UISfxMgr makes the handle and calls init,
 * callers steer the effect through it, and discard gives the component back to the manager. The
 * manager's timer and the caller can hold the same handle, so either may end it.
 */
using System.Numerics;

namespace Client.Scenes;

public interface _IUISfxObj
{
    bool isMonoExist { get; }
    void discard();
}

/// <summary>One effect that is being played. Once that is over, or destroyed with its parent, nothing here does anything.</summary>
public class BaseUISfxObj<T> : _IUISfxObj where T : UISfxMono
{
    UISfxMgr? _manager;
    GSfxIndex? _index;

    /// <summary>
    /// Checked at each read, so a destroyed component reads as null.
    /// </summary>
    public T? sfxMono { get => field.Exists() ? field : null; private set; }
    public bool isMonoExist => sfxMono != null;

    public void discard()
    {
        if (sfxMono is not { } mono)
            return;
        _onDiscard();
        // Emptied after _onDiscard, which can still use it, and before the return to the pool; a
        // second discard stops above.
        sfxMono = null;
        _manager!.pushBackCacheItem(_index, mono);
    }

    public void setGoEnable() => sfxMono?.setEnable();
    public void setLayer(int layer) => sfxMono?.setLayer(layer);
    public void setParent(Transform? parent) => sfxMono?.setParent(parent);
    public void setLocalPos(Vector3 pos) => sfxMono?.setLocalPos(pos);
    public void setLocalRotation(Vector3 euler) => sfxMono?.setLocalRotation(euler);
    public void setScale(float scale) => sfxMono?.setScale(scale);

    /// <summary>Adds to the order that it has.</summary>
    public void setSortingOrder(int order) => sfxMono?.setSortingOrder(order);

    protected virtual void _onInit() { }
    protected virtual void _onDiscard() { }

    internal void init(UISfxMgr mgr, T go, GSfxIndex sfxIndex)
    {
        _manager = mgr;
        sfxMono = go;
        _index = sfxIndex;
        _onInit();
    }
}

public sealed class UISfxObj : BaseUISfxObj<UISfxMono>;
