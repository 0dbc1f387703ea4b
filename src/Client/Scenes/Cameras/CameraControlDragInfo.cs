using System.Numerics;

namespace Client.Scenes;

/// <summary>How far the ground went with a finger, in this frame.</summary>
public readonly record struct CameraControlDragInfo(Vector3 dragDis)
{
    /// <summary>A finger that has rested longer before it left throws nothing.</summary>
    const float LongestRest = 0.2f;

    readonly double _opTimeTick = Time.Real, _dragTime = Time.UnscaledDelta;

    float Speed => _dragTime > 0 ? dragDis.Length() / (float)_dragTime : 0;

    /// <summary>How fast and where a finger went at the end, by its last two steps.</summary>
    public static (float Speed, Vector3 Direction) Throw(in CameraControlDragInfo beforeLast, in CameraControlDragInfo last)
    {
        var way = last.dragDis + beforeLast.dragDis;
        return Time.Real - beforeLast._opTimeTick > LongestRest || way == Vector3.Zero
            ? default : ((last.Speed + beforeLast.Speed) / 2, Vector3.Normalize(way));
    }
}
