using Engine;
using Pack.Figurines;

namespace Pack.Models;

/// <summary>What something is built of: its colour, and the leaf of <see cref="Craft"/> that lies over it.</summary>
readonly record struct Material(Color Color, int Leaf = Craft.None)
{
    public static implicit operator Material(Color color) => new(color);
    public static implicit operator Color(Material material) => material.Color;

    public static implicit operator Glaze(Material material) => new(material.Color);

    public Material Darker(float by = 0.2f) => this with { Color = Color.Darker(by) };
    public Material Lighter(float by = 0.2f) => this with { Color = Color.Lighter(by) };
}
