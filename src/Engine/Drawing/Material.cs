namespace Engine;

public enum Shading { Plain, Grey, Blur, Additive }

/// <summary>How the pixels of a graphic are computed. Graphics with one material are drawn together.</summary>
public sealed class Material : Asset
{
    public static readonly Material Grey = new() { Name = "grey", Shading = Shading.Grey };

    public static readonly Material Additive = new() { Name = "additive", Shading = Shading.Additive };

    public Shading Shading { get; init; }

    /// <summary>Numbers that the shading reads, by name.</summary>
    public Dictionary<string, float> Values { get; } = [];
}
