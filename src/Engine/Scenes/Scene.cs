using System.Numerics;

namespace Engine;

/// <summary>
/// A place of the world, loaded from a file: an object whose children are the roots of what is there. Several can be
/// loaded at once, each as often as wanted.
/// </summary>
public sealed class Scene : Behaviour
{
    static readonly Static<List<Scene>> s_loaded = new(() => []);
    static readonly Static<Holder> s_active = new(() => new Holder());

    /// <summary>Whether it is drawn and met by rays; what is in it lives on otherwise.</summary>
    [Field] public bool IsShown { get; set; } = true;

    /// <summary>It lies far from all others and is never the active one: only cameras in its light get its haze and sky.</summary>
    [Field] public bool IsApart { get; set; }

    [Field] public bool HasHaze { get; set; } = true;

    /// <summary>The colour of the haze and of the horizon.</summary>
    [Field] public Color Haze { get; set; } = new(0.93f, 0.82f, 0.7f);
    [Field] public Color Sky { get; set; } = new(0.5f, 0.66f, 0.82f);

    /// <summary>Distances at which the haze begins and hides everything.</summary>
    [Field] public float HazeStart { get; set; } = 30;
    [Field] public float HazeEnd { get; set; } = 160;

    public string Name => Object.Name;

    public IEnumerable<SceneObject> Roots => Transform.Children.Select(static child => child.Object);

    /// <summary>All that are there, in the order of their loading.</summary>
    public static IReadOnlyList<Scene> Loaded => s_loaded.Value;

    /// <summary>The one whose haze and sky are seen: the last one made so, else the first that is shown.</summary>
    public static Scene? Active
    {
        get => s_active.Value.Scene.Exists() ? s_active.Value.Scene : s_loaded.Value.Find(static scene => scene.IsShown && !scene.IsApart);
        set => s_active.Value.Scene = value;
    }

    public void Unload() => Object.Destroy();

    /// <summary>False in a scene that isn't shown.</summary>
    internal static bool IsShownAt(Transform transform)
    {
        if (s_loaded.Value.Count == 0)
            return true;
        var root = transform;
        while (root.Parent is { } parent)
            root = parent;
        foreach (var scene in s_loaded.Value)
            if (scene.Transform == root)
                return scene.IsShown;
        return true;
    }

    protected override void OnCreate() => s_loaded.Value.Add(this);
    protected override void OnDestroy() => s_loaded.Value.Remove(this);

    sealed class Holder
    {
        public Scene? Scene;
    }
}
