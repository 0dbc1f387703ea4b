namespace Engine;

/// <summary>How developers' texts are set.</summary>
public readonly record struct DebugTextStyle()
{
    public float Size { get; init; } = 16;
    public Color Color { get; init; } = Color.White;
    public HorizontalAlign Align { get; init; }
    public VerticalAlign VerticalAlign { get; init; }

    /// <summary>Breaks lines at the area's width; else only at line ends.</summary>
    public bool Wrap { get; init; }
}
