/*
 * Hangs pooled effects on the controlled camera and returns them to their pool on clearing. Loads
 * end in a callback, so each carries the _time it began with, which Attach compares. Loading adds
 * to what is shown; clear first to replace it.
 */
using System.Numerics;

namespace Client.Scenes;

/// <summary>Effects that stay before the camera as long as a place is seen, such as its weather.</summary>
public sealed class TDSceneFollowGoMgr : PTBSingleton<TDSceneFollowGoMgr>
{
    readonly SFXGo_CacheMgr _pools = new("tdSceneFollowGo_TDScene_Root");
    readonly List<(BasicResIndexInfo Index, SceneObject Object)> _shown = [];
    int _time;

    public void loadAllFollowGo(IEnumerable<GSfxIndex?>? sfxIndexList)
    {
        var time = _time;
        foreach (var index in sfxIndexList ?? [])
            if (index is not null)
                _pools.popItem(index, (_, effect) => Attach(index, effect, time));
    }

    public void clearAllFollowGo()
    {
        // A load begun at 0 then finds 1 in Attach and goes back to the pool.
        _time++;
        foreach (var (index, effect) in _shown)
            _pools.pushBackItem(index, effect);
        _shown.Clear();
    }

    void Attach(BasicResIndexInfo index, SceneObject? effect, int time)
    {
        if (effect == null)
            return;
        // The place may have been left while it was loading.
        if (time != _time)
        {
            _pools.pushBackItem(index, effect);
            return;
        }
        _shown.Add((index, effect));
        // With no camera the effect keeps its parent, and is still shown at that parent's origin.
        if (PTBCameraController.instance.controlCamera is { } camera)
            effect.Transform.SetParent(camera.Transform, keepWorld: false);
        effect.Transform.LocalPosition = Vector3.Zero;
        effect.Transform.LocalEuler = Vector3.Zero;
        effect.Transform.LocalScale = Vector3.One;
        effect.Active = true;
    }
}
