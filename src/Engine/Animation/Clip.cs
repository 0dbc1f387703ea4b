namespace Engine;

/// <summary>Key frames over the properties of a tree of objects, by their paths.</summary>
public sealed class Clip : Asset
{
    /// <summary>In seconds.</summary>
    public float Length { get; init; }

    public bool Loops { get; init; }
}
