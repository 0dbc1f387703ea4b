using System.Numerics;

namespace Engine;

/// <summary>A bar that shows a value and may be dragged. Where the player may not, it only shows.</summary>
public sealed class Slider : Control, IPointerClick, IPointerDrag
{
    float _value;

    [Field] public float Min { get; set { field = value; Value = _value; } }
    [Field] public float Max { get; set { field = value; Value = _value; } } = 1;
    [Field] public bool WholeNumbers { get; set { field = value; Value = _value; } }
    [Field] public bool Vertical { get; set; }

    [Field]
    public float Value
    {
        get => _value;
        set
        {
            // Until it runs, the limits may still be to come.
            var told = Created ? Fit(value) : value;
            if (told == _value || float.IsNaN(told))
                return;
            _value = told;
            Show();
            if (Created)
                Changed?.Invoke(_value);
        }
    }

    /// <summary>Grows with the value, within its parent.</summary>
    [Field] public UIRect? FillRect { get; set { field = value; Show(); } }

    /// <summary>Stands at the value, within its parent.</summary>
    [Field] public UIRect? Handle { get; set { field = value; Show(); } }

    /// <summary>The value as a part of the way from the lowest to the highest.</summary>
    public float Fraction => Max > Min ? (Fit(_value) - Min) / (Max - Min) : 0;

    /// <summary>Only after a real change.</summary>
    public event Action<float>? Changed;

    internal override bool OnlyShows => !Interactable;
    protected override bool IsSoft => false;

    protected override void OnCreate() => Value = _value;

    protected override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    // A list around a flat slider can still be dragged up and down, and the other way round.
    bool IPointerDrag.Wants(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return Vertical ? way.Y >= way.X : way.X >= way.Y;
    }

    void IPointerDrag.OnDrag(PointerEvent pointer) => Follow(pointer);
    void IPointerClick.OnClick(PointerEvent pointer) => Follow(pointer);

    void Follow(PointerEvent pointer)
    {
        var track = (Handle ?? FillRect)?.Parent as UIRect ?? Rect;
        var area = track.LocalRect;
        var at = (track.FromScreen(pointer.Position) - area.Min) / Vector2.Max(area.Size, Vector2.One);
        Value = Min + Math.Clamp(Vertical ? at.Y : at.X, 0, 1) * (Max - Min);
    }

    float Fit(float value)
    {
        value = Math.Clamp(value, Min, MathF.Max(Min, Max));
        return WholeNumbers ? MathF.Round(value) : value;
    }

    void Show()
    {
        var along = Vertical ? Vector2.UnitY : Vector2.UnitX;
        var across = Vector2.One - along;
        var at = along * Fraction;
        if (FillRect.Exists())
            FillRect.AnchorMax = at + across * FillRect.AnchorMax;
        if (Handle.Exists())
            (Handle.AnchorMin, Handle.AnchorMax) = (at + across * Handle.AnchorMin, at + across * Handle.AnchorMax);
    }
}
