using Engine;

namespace Pack.Figurines;

/// <summary>How a surface is painted.</summary>
/// <param name="Leaf">Of the paintwork; 0 for the plain colour.</param>
/// <param name="Tile">The size of the leaf in m. With 0 it covers the surface once; <see cref="Band"/> repeats it along the
/// longer side.</param>
readonly record struct Glaze(Color Color, MeshPaint Paint = MeshPaint.Own, int Leaf = 0, float Tile = 0)
{
    public const float Band = -1;

    public bool HasOutline { get; init; } = true;

    /// <summary>The colour of its inside, for what is open.</summary>
    public Color? Lining { get; init; }

    /// <summary>What it passes into towards its end.</summary>
    public Color? Fade { get; init; }

    public Glaze Bare => this with { HasOutline = false };

    public static implicit operator Glaze(Color color) => new(color);

    public static Glaze Metal(Color color) => new(color, MeshPaint.Metal);
    public static Glaze Gloss(Color color) => new(color, MeshPaint.Gloss);
}
