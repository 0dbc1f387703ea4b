using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A node of the world's tree: a name, a transform and components.</summary>
public sealed class SceneObject : Entity
{
    readonly List<Behaviour> _behaviours = [];
    bool _active = true;

    /// <param name="ui">Gives the object a <see cref="UIRect"/>; a child of one gets it anyway.</param>
    public SceneObject(string name, SceneObject? parent = null, bool ui = false)
        : this(name, parent, ui, active: true) { }

    internal SceneObject(string name, SceneObject? parent, bool ui, bool active)
    {
        Name = name;
        _active = active;
        Transform = ui || parent?.Transform is UIRect ? new UIRect { Object = this } : new Transform { Object = this };
        if (parent != null)
            Transform.SetParent(parent.Transform, keepWorld: false);
        else
            World.Current.Roots.Add(this);
        ActiveInHierarchy = _active && (parent?.ActiveInHierarchy ?? true);
    }

    public string Name { get; set; }

    /// <summary>0 to 31; cameras, lights and rays choose by it.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; }
    public UIRect Rect => (UIRect)Transform;
    public SceneObject? Parent => Transform.Parent?.Object;
    public IReadOnlyList<Behaviour> Behaviours => _behaviours;

    /// <summary>For loops that must not allocate. They leave out what is added meanwhile.</summary>
    public ReadOnlySpan<Behaviour> BehaviourSpan => CollectionsMarshal.AsSpan(_behaviours);

    /// <summary>The object's own flag; see <see cref="ActiveInHierarchy"/>.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || IsDestroyed)
                return;
            _active = value;
            RefreshActive();
            Transform.Parent?.ChildrenChanged();
        }
    }

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The names from the root down, for logs.</summary>
    public string Path => Parent == null ? Name : Parent.Path + "/" + Name;

    public T Add<T>() where T : Behaviour, new() => (T)Attach(new T());

    public Behaviour Add(Type type) => Attach((Behaviour)Activator.CreateInstance(type)!);

    /// <summary>The first component of the type, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var behaviour in _behaviours)
            if (behaviour is T found)
                return found;
        return Transform as T;
    }

    /// <summary>Whether it is the other one or lies somewhere below it.</summary>
    public bool IsWithin(SceneObject outer)
    {
        for (var at = this; at != null; at = at.Parent)
            if (at == outer)
                return true;
        return false;
    }

    /// <summary>On this object or the nearest ancestor that has one.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>On this object and all below it, parents first.</summary>
    public List<T> GetInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>A child by its path, as in "body/title"; or null.</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var range in path.AsSpan().Split('/'))
        {
            SceneObject? next = null;
            foreach (var child in at.Transform.Children)
                if (path.AsSpan(range).SequenceEqual(child.Object.Name))
                {
                    next = child.Object;
                    break;
                }
            if (next == null)
                return null;
            at = next;
        }
        return at;
    }

    /// <summary>This object, or the first of that name below it.</summary>
    public SceneObject? FindInChildren(string name)
    {
        if (Name == name)
            return this;
        foreach (var child in Transform.Children)
            if (child.Object.FindInChildren(name) is { } found)
                return found;
        return null;
    }

    /// <summary>A deep copy. References between the parts of the original point at the parts of the copy.</summary>
    public SceneObject Clone(SceneObject? parent = null) => Cloner.Clone(this, parent);

    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Transform.Detach();
        World.Current.Roots.Remove(this);
        DestroyTree();
    }

    internal void RefreshActive()
    {
        var active = _active && !IsDestroyed && (Parent?.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy)
            return;
        ActiveInHierarchy = active;
        ForEachBehaviour(static b => b.Refresh());
        ForEachChild(static child => child.RefreshActive());
    }

    Behaviour Attach(Behaviour behaviour)
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        behaviour.Object = this;
        _behaviours.Add(behaviour);
        behaviour.Refresh();
        return behaviour;
    }

    void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            return;
        foreach (var behaviour in _behaviours)
            if (behaviour is T match)
                found.Add(match);
        foreach (var child in Transform.Children)
            child.Object.Collect(found, includeInactive);
    }

    void DestroyTree()
    {
        IsDestroyed = true;
        ActiveInHierarchy = false;
        ForEachBehaviour(static b => b.Destroy());
        ForEachChild(static child => child.DestroyTree());
        Transform.MarkDestroyed();
    }

    // Callbacks may add and remove behaviours and children, so both loops walk a copy.
    void ForEachBehaviour(Action<Behaviour> action)
    {
        var count = _behaviours.Count;
        if (count == 0)
            return;
        var copy = ArrayPool<Behaviour>.Shared.Rent(count);
        _behaviours.CopyTo(copy);
        for (var i = 0; i < count; i++)
            action(copy[i]);
        ArrayPool<Behaviour>.Shared.Return(copy, clearArray: true);
    }

    void ForEachChild(Action<SceneObject> action)
    {
        var children = Transform.Children;
        var count = children.Count;
        if (count == 0)
            return;
        var copy = ArrayPool<SceneObject>.Shared.Rent(count);
        for (var i = 0; i < count; i++)
            copy[i] = children[i].Object;
        for (var i = 0; i < count; i++)
            action(copy[i]);
        ArrayPool<SceneObject>.Shared.Return(copy, clearArray: true);
    }

    public override string ToString() => Name;
}
