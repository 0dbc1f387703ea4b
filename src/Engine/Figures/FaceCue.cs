namespace Engine;

/// <summary>What a face does at a moment.</summary>
public readonly record struct FaceCue(Expression Expression, bool AreEyesShut = false, bool IsMouthOpen = false)
{
    /// <summary>The column of the <see cref="Paintwork"/> with shut eyes and an open mouth.</summary>
    public const int Between = 5;

    public int Eyes => AreEyesShut ? Between : (int)Expression;
    public int Mouth => IsMouthOpen ? Between : (int)Expression;

    /// <summary>Both columns, as the shader takes them.</summary>
    public int Leaves => Eyes | Mouth << 3;

    /// <summary>As a rig keeps it.</summary>
    public int Number => (int)Expression | (AreEyesShut ? 8 : 0) | (IsMouthOpen ? 16 : 0);

    public static FaceCue Of(int number) => new((Expression)(number & 7), (number & 8) != 0, (number & 16) != 0);

    /// <summary>Two beats that don't divide each other, so that the pauses are uneven.</summary>
    public static bool Blinks(double time) => time % 4.7 < 0.12 || time % 7.9 < 0.12;
}
