using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle of the UI, y up. The anchors are a rectangle in fractions of the parent; <see cref="SizeDelta"/> is
/// added to its size, and <see cref="AnchoredPosition"/> leads from it to the pivot.
/// </summary>
public sealed class UIRect : Transform
{
    Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f), _anchored, _sizeDelta = new(100);

    Vector2 _size;
    bool _sizeKnown;

    [Field] public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value, resizes: true); }
    [Field] public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value, resizes: true); }
    [Field] public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }
    [Field] public Vector2 AnchoredPosition { get => _anchored; set => Set(ref _anchored, value); }
    [Field]
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            OwnSize = value;
            Set(ref _sizeDelta, value, resizes: true);
        }
    }

    /// <summary>The size last given by anyone but a layout, so that what a layout gave is never taken for a wish.</summary>
    internal Vector2 OwnSize { get; set; } = new(100);

    /// <summary>Raised after a change of this rectangle's own values, or of its children.</summary>
    public event Action? Changed;

    /// <summary>What places this rectangle's children, if anything does.</summary>
    internal Layout? Layout { get; set; }

    /// <summary>How a control shows that it is touched; drawn only, so that no layout and no hit depends on it.</summary>
    internal TouchLook? Look { get; set; }

    UIRect? Outer => Parent as UIRect;

    public Vector2 Size
    {
        get
        {
            if (!_sizeKnown)
            {
                _size = Stretches && Outer is { } outer ? outer.Size * (_anchorMax - _anchorMin) + _sizeDelta : _sizeDelta;
                _sizeKnown = true;
            }
            return _size;
        }
    }

    bool Stretches => _anchorMax != _anchorMin;

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>In its own space, whose origin is the pivot.</summary>
    public Rect LocalRect
    {
        get
        {
            var size = Size;
            return new Rect(-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y);
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + _anchored, base.LocalPosition.Z);
        set
        {
            base.LocalPosition = value;
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _anchored - _sizeDelta * _pivot;
        set
        {
            var grown = OffsetMin - value;
            SizeDelta += grown;
            AnchoredPosition -= grown * (Vector2.One - _pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _anchored + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var grown = value - OffsetMax;
            SizeDelta += grown;
            AnchoredPosition += grown * _pivot;
        }
    }

    /// <summary>Sets the size and keeps the anchors.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - (Outer?.Size ?? Vector2.Zero) * (_anchorMax - _anchorMin);
    public void SetWidth(float width) => SetSize(new Vector2(width, Height));
    public void SetHeight(float height) => SetSize(new Vector2(Width, height));

    /// <summary>Fills the parent, less a margin on every side.</summary>
    public UIRect Stretch(float margin = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        SizeDelta = new Vector2(-2 * margin);
        AnchoredPosition = Vector2.Zero;
        return this;
    }

    /// <summary>Ties the pivot to one point of the parent, given in fractions of it.</summary>
    public UIRect Anchor(Vector2 point, Vector2 pivot, Vector2 position, Vector2 size)
    {
        AnchorMin = point;
        AnchorMax = point;
        Pivot = pivot;
        AnchoredPosition = position;
        SizeDelta = size;
        return this;
    }

    /// <param name="upperLeft">From the parent's upper left corner, y down.</param>
    internal void PlaceByLayout(Vector2 upperLeft, Vector2 size)
    {
        var own = OwnSize;
        Anchor(Vector2.UnitY, _pivot, new Vector2(upperLeft.X + size.X * _pivot.X, -upperLeft.Y - size.Y * (1 - _pivot.Y)), size);
        OwnSize = own;
    }

    Vector2 AnchorPoint
    {
        get
        {
            if (Outer is not { } outer)
                return Vector2.Zero;
            var area = outer.LocalRect;
            return area.Min + area.Size * Vector2.Lerp(_anchorMin, _anchorMax, _pivot);
        }
    }

    /// <summary>
    /// To be told when what is shown here wants another size: the groups around it place their children anew before
    /// the next drawing.
    /// </summary>
    public void ContentChanged()
    {
        Layout?.Mark();
        Outer?.Layout?.Mark();
    }

    /// <summary>Sets a value of what is shown here, on which the wanted size depends.</summary>
    internal void SetContent<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        ContentChanged();
    }

    protected internal override void ChildrenChanged()
    {
        Layout?.Mark();
        Changed?.Invoke();
    }

    protected override void ParentChanged()
    {
        ForgetSize();
        Layout?.MarkAnew();
    }

    // A known size of a stretched rectangle implies known ones around it, so the walk ends at the first unknown one.
    void ForgetSize()
    {
        if (!_sizeKnown)
            return;
        _sizeKnown = false;
        Layout?.Mark();
        foreach (var child in ChildSpan)
            if (child is UIRect { Stretches: true } inner)
                inner.ForgetSize();
    }

    void Set(ref Vector2 field, Vector2 value, bool resizes = false)
    {
        if (field == value)
            return;
        field = value;
        Invalidate();
        if (resizes)
        {
            ForgetSize();
            Outer?.Layout?.Mark();
        }
        Changed?.Invoke();
    }
}
