namespace Engine;

public enum HorizontalAlign { Left, Center, Right }

public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>How a text is set. Sizes are units of the canvas.</summary>
public readonly record struct TextStyle
{
    public TextStyle() { }

    /// <summary>A font of the theme: "body" or "title".</summary>
    public string Font { get; init; } = "body";
    public float Size { get; init; } = 32;
    public bool Bold { get; init; }

    /// <summary>Breaks lines at the box's width; else only at line ends.</summary>
    public bool Wrap { get; init; }

    /// <summary>Reads the marks color, b, i and size inside the text.</summary>
    public bool Rich { get; init; } = true;
    public HorizontalAlign Align { get; init; }

    /// <summary>Distance of base lines in heights of a line.</summary>
    public float LineSpacing { get; init; } = 1;
}
