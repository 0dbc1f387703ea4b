namespace Engine;

/// <summary>A part of a scene object. Components are made by <see cref="SceneObject.Add{T}"/> only.</summary>
public abstract class Component : Entity
{
    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>The transform of an object of the UI.</summary>
    public UIRect Rect => Object.Rect;

    internal void MarkDestroyed() => IsDestroyed = true;
}
