namespace Client.Core;

/// <summary>The children of an object by their names, level by level. Of children with one name the last is found.</summary>
public sealed class RecursiveGameObject
{
    readonly Dictionary<string, RecursiveGameObject> _children = [];

    /// <param name="ignoreName">Children to leave out, on every level.</param>
    public RecursiveGameObject(SceneObject gameObject, IReadOnlySet<string>? ignoreName = null)
    {
        this.gameObject = gameObject;
        foreach (var child in gameObject.Transform.Children)
            if (ignoreName?.Contains(child.Object.Name) != true)
                _children[child.Object.Name] = new RecursiveGameObject(child.Object, ignoreName);
    }

    public SceneObject gameObject { get; }
    public Transform transform => gameObject.Transform;

    public RecursiveGameObject this[string name] =>
        _children.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"{gameObject.Path} has no child '{name}'");
}
