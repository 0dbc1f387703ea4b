using System.Numerics;

namespace Client.Scenes;

/// <summary>Base of what things of the 3D world do when they are tapped. It may stand above what is hit.</summary>
public abstract class _ATDClickMono : Behaviour
{
    public void onClick() => _onClick();

    protected abstract void _onClick();
}

/// <summary>Base of those that also show that a finger is on them.</summary>
public abstract class _ATDPressDragStartMono : _ATDClickMono
{
    public void onPress() => _onPress();
    public void onUnPress() => _onUnPress();

    /// <summary>The finger began to drag the ground.</summary>
    public void onDragStart() => _onDragStart();

    protected abstract void _onPress();
    protected abstract void _onUnPress();
    protected abstract void _onDragStart();
}

/// <summary>Base of those that can be dragged themselves.</summary>
public abstract class _ATDDragMono : Behaviour
{
    public void OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime) => _onDragStart(go, touchInfo, pressToDragTime);
    public void OnDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo) => _onDrag(go, delta, touchInfo);
    public void OnDragEnd(SceneObject? go, TouchInfo touchInfo) => _onDragEnd(go, touchInfo);

    protected abstract void _onDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime);
    protected abstract void _onDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo);
    protected abstract void _onDragEnd(SceneObject? go, TouchInfo touchInfo);
}

/// <summary>Base of things that are tapped outside of battles.</summary>
public abstract class _AZRMonoOutCombatClick : Behaviour
{
    public void onClick() => _onClick();

    protected abstract void _onClick();
}
