namespace Engine;

/// <summary>Something of the UI that is seen. Draw and hit order is layer, order, hierarchy.</summary>
public abstract class Graphic : Behaviour
{
    public delegate void Effect(Span<Vertex> corners);

    [Field] public Color Color { get; set; } = Color.White;

    /// <summary>Null is plain.</summary>
    [Field] public Material? Material { get; set; }

    /// <summary>Stops the pointer, also where nothing listens for it.</summary>
    [Field] public bool IsHit { get; set; }

    /// <summary>May bend and tint what was just drawn: four corners a quad, in pixels.</summary>
    [NotField] public Effect? Drawn;

    public abstract void Draw(UIPainter painter);
}
