using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Anything but a <see cref="Graphic"/> that is drawn at its object's place in the UI: particles, a 3D picture, a caret.</summary>
public interface IDrawnInUI
{
    void Draw(UIPainter painter);
}

/// <summary>Keeps the pointer from its object and all below it wherever it says so, as for a hole in a veil.</summary>
public interface IHitFilter
{
    /// <param name="point">In pixels.</param>
    bool LetsThrough(Vector2 point);
}

/// <summary>
/// Walks a tree of the UI and lists its parts in drawing order: by layer, then by order, then by hierarchy. Gathers
/// either what is drawn or what lies under a point. The lists are kept, so that a steady frame allocates nothing.
/// </summary>
sealed class UIWalk
{
    public struct Part
    {
        public Behaviour Behaviour;
        public Matrix3x2 ToPixels;
        public Rect Clip;
        public float Alpha, Light;
        public bool IsGrey;
    }

    /// <summary>Neighbours in the hierarchy that share layer and order.</summary>
    readonly record struct Run(int Layer, int Order, int Start, int Count) : IComparable<Run>
    {
        public int CompareTo(Run other)
        {
            if (Layer != other.Layer)
                return Layer.CompareTo(other.Layer);
            return Order != other.Order ? Order.CompareTo(other.Order) : Start.CompareTo(other.Start);
        }
    }

    record struct Scope(Matrix3x2 View, Rect Clip, int Layer, int Order, float Alpha, float Light, bool IsGrey);

    readonly List<Part> _parts = [], _sorted = [];
    readonly List<Run> _runs = [];
    Vector2? _point;
    float _leastWidth;

    public Span<Part> Parts => CollectionsMarshal.AsSpan(_sorted);

    /// <param name="view">From the space of the UI to pixels.</param>
    /// <param name="point">Lists what takes the pointer there, in pixels; null lists what is drawn.</param>
    /// <param name="leastWidth">Of what takes the pointer.</param>
    public void Walk(UIRect root, in Matrix3x2 view, Rect clip, Vector2? point = null, float leastWidth = 0)
    {
        Clear();
        _point = point;
        _leastWidth = leastWidth;
        if (root.Object.ActiveInHierarchy)
            Visit(root, new Scope(view, clip, 0, 0, 1, 1, false));
        Sort();
    }

    public void Clear()
    {
        _parts.Clear();
        _sorted.Clear();
        _runs.Clear();
    }

    void Visit(UIRect rect, in Scope outer)
    {
        if (rect.LocalScale is { X: 0 } or { Y: 0 } || rect.Parent is UIRect { Layout: not null } && IsFarOut(rect, outer))
            return;
        var scope = outer;
        var behaviours = rect.Object.BehaviourSpan;
        foreach (var behaviour in behaviours)
            if (!Enter(behaviour, rect, ref scope))
                return;
        if (_point == null)
        {
            if (rect.Look is { } look)
                Show(look, rect, ref scope);
            foreach (var behaviour in behaviours)
                if (behaviour.IsRunning && behaviour is Graphic or IDrawnInUI)
                    Add(behaviour, rect, scope);
        }
        else if (TakesPointer(behaviours) is { } taker && Covers(rect, scope.View))
            Add(taker, rect, scope);
        foreach (var child in rect.ChildSpan)
            if (child.Object.Active && child is UIRect inner)
                Visit(inner, scope);
    }

    /// <summary>
    /// A long list is mostly out of sight. Its cells are passed over, with all that is in them, once they are more than
    /// their own size away from it; so far reaches no badge or shadow.
    /// </summary>
    static bool IsFarOut(UIRect cell, in Scope scope)
    {
        var area = cell.LocalRect.Transform(cell.ToFlat() * scope.View);
        return !area.IsEmpty && !area.Grow(MathF.Max(area.Width, area.Height)).Overlaps(scope.Clip);
    }

    /// <summary>Takes in what a component changes for its object and all below; false ends the walk there.</summary>
    bool Enter(Behaviour behaviour, UIRect rect, ref Scope scope)
    {
        if (!behaviour.IsRunning)
            return _point == null || behaviour is not HitArea;
        switch (behaviour)
        {
            case Canvas canvas:
                // Without a layer of its own a canvas counts from the one around it.
                (scope.Layer, scope.Order) = canvas.SortingLayer == 0
                    ? (scope.Layer, scope.Order + canvas.SortingOrder)
                    : (canvas.SortingLayer, canvas.SortingOrder);
                return true;
            case Group group:
                scope.Alpha *= Math.Clamp(group.Alpha, 0, 1);
                return _point == null ? scope.Alpha > 0 : group.IsHit;
            case Mask:
                scope.Clip = scope.Clip.Intersect(rect.LocalRect.Transform(rect.ToFlat() * scope.View));
                return _point is { } point ? scope.Clip.Contains(point) : !scope.Clip.IsEmpty;
            case IHitFilter filter:
                return _point is not { } place || LetsThrough(filter, place);
            default:
                return true;
        }
    }

    /// <summary>A filter that fails is as good as none: else it would shut off the whole UI.</summary>
    static bool LetsThrough(IHitFilter filter, Vector2 place)
    {
        try
        {
            return filter.LetsThrough(place);
        }
        catch (Exception fault)
        {
            Log.Error(filter.GetType().Name, fault);
            return true;
        }
    }

    static void Show(TouchLook look, UIRect rect, ref Scope scope)
    {
        look.Advance();
        scope.IsGrey |= look.IsGrey;
        scope.Light *= look.Light;
        if (look.Scale != 1)
            scope.View *= look.Around(Vector2.Transform(rect.LocalRect.Center, rect.ToFlat() * scope.View));
    }

    static Behaviour? TakesPointer(ReadOnlySpan<Behaviour> behaviours)
    {
        foreach (var behaviour in behaviours)
            if (behaviour.IsRunning
                && behaviour is Graphic { IsHit: true } or IPointerTarget { TakesPointer: true } and not Control { OnlyShows: true })
                return behaviour;
        return null;
    }

    bool Covers(UIRect rect, in Matrix3x2 view) =>
        rect.LocalRect.Width >= _leastWidth
        && Matrix3x2.Invert(rect.ToFlat() * view, out var toLocal) && rect.LocalRect.Contains(Vector2.Transform(_point!.Value, toLocal));

    void Add(Behaviour behaviour, UIRect rect, in Scope scope)
    {
        if (_runs.Count > 0 && _runs[^1] is var last && last.Layer == scope.Layer && last.Order == scope.Order)
            _runs[^1] = last with { Count = last.Count + 1 };
        else
            _runs.Add(new Run(scope.Layer, scope.Order, _parts.Count, 1));
        _parts.Add(new Part
        {
            Behaviour = behaviour,
            ToPixels = rect.ToFlat() * scope.View,
            Clip = scope.Clip,
            Alpha = scope.Alpha,
            Light = scope.Light,
            IsGrey = scope.IsGrey,
        });
    }

    void Sort()
    {
        var parts = CollectionsMarshal.AsSpan(_parts);
        CollectionsMarshal.AsSpan(_runs).Sort();
        foreach (var run in _runs)
            _sorted.AddRange(parts.Slice(run.Start, run.Count));
    }
}
