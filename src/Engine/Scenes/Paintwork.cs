namespace Engine;

/// <summary>
/// The picture of a mesh that bears a close look: leaves in rows, of which each corner names one that is repeated over its
/// own colour. Such a mesh is lit pixel by pixel.
/// </summary>
public static class Paintwork
{
    public const int Columns = 6, Rows = 2;

    /// <summary>
    /// Leaves count from 1; 0 is none. This one stands for the whole first row: a face for each <see cref="Expression"/>,
    /// then one with shut eyes and an open mouth.
    /// </summary>
    public const int Face = 15;

    /// <summary>The part of a face's leaf, from the top, below which the mouth chooses the leaf and not the eyes.</summary>
    public const float MouthLine = 0.69f;
}
