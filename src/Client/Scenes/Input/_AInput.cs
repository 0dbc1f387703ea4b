using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// Hears the gestures on the 3D world. Each tells the object that was under the pointer when it was pressed, if any.
/// </summary>
public abstract class _AInput
{
    /// <summary>Each frame, after the gestures.</summary>
    public virtual void Update() { }

    /// <param name="press">False at the end, after everything else of the press.</param>
    public virtual void OnPress(SceneObject? go, bool press, TouchInfo touchInfo) { }
    public virtual void OnClick(SceneObject? go, TouchInfo touchInfo) { }
    public virtual void OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime) { }

    /// <param name="delta">Pixels since the last call; calls come each frame.</param>
    public virtual void OnDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo) { }
    public virtual void OnDragEnd(SceneObject? go, TouchInfo touchInfo) { }

    /// <param name="changeValue">By how much the fingers moved apart, as a part of their distance.</param>
    public virtual void OnScaleChg(float changeValue) { }

    /// <param name="holdingTime">Seconds since the press; calls come each frame.</param>
    public virtual void OnHold(SceneObject? go, TouchInfo touchInfo, float holdingTime) { }

    /// <summary>From now on it hears the gestures.</summary>
    public virtual void OnEnter() { }
    public virtual void OnExit() { }
}
