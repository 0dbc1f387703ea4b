namespace Engine;

/// <summary>A stored tree of objects, from which any number of copies can be made.</summary>
public abstract class Template : Asset
{
    /// <summary>Makes a copy below the parent; it is inactive until the caller activates it.</summary>
    public abstract SceneObject Make(SceneObject? parent);
}
