using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle of the UI, y up. The anchors are a rectangle in fractions of the parent; <see cref="SizeDelta"/> is
/// added to its size, and <see cref="AnchoredPosition"/> leads from it to the pivot.
/// </summary>
public sealed class UIRect : Transform
{
    Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f), _anchored, _sizeDelta = new(100);

    [Field] public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }
    [Field] public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }
    [Field] public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }
    [Field] public Vector2 AnchoredPosition { get => _anchored; set => Set(ref _anchored, value); }
    [Field] public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }

    /// <summary>Raised after a change of this rectangle's own values, or of its children.</summary>
    public event Action? Changed;

    UIRect? Outer => Parent as UIRect;

    public Vector2 Size => (Outer?.Size ?? Vector2.Zero) * (_anchorMax - _anchorMin) + _sizeDelta;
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
        (SizeDelta, AnchoredPosition) = (new Vector2(-2 * margin), Vector2.Zero);
        return this;
    }

    /// <summary>Ties the pivot to one point of the parent, given in fractions of it.</summary>
    public UIRect Anchor(Vector2 point, Vector2 pivot, Vector2 position, Vector2 size)
    {
        (AnchorMin, AnchorMax, Pivot) = (point, point, pivot);
        (AnchoredPosition, SizeDelta) = (position, size);
        return this;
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

    protected override void ChildrenChanged() => Changed?.Invoke();

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Invalidate();
        Changed?.Invoke();
    }
}
