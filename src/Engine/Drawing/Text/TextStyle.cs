using System.Numerics;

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
    public bool Italic { get; init; }

    /// <summary>Breaks lines at the box's width; else only at line ends.</summary>
    public bool Wrap { get; init; }

    /// <summary>Ends with "…" what does not fit its box.</summary>
    public bool Ellipsis { get; init; }

    /// <summary>Reads the marks color, b, i and size inside the text; see <see cref="TextMarks"/>.</summary>
    public bool Rich { get; init; } = true;
    public HorizontalAlign Align { get; init; }

    /// <summary>Distance of base lines in heights of a line.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Multiplies the colour at the foot of each line, and less and less above it.</summary>
    public Color Foot { get; init; } = Color.White;

    /// <summary>Width of the outline; 0 for none.</summary>
    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>Opacity 0 for no shadow.</summary>
    public Color ShadowColor { get; init; } = Color.Clear;

    /// <summary>Right and up.</summary>
    public Vector2 ShadowOffset { get; init; } = new(0, -2);

    /// <summary>How far the shadow's edge fades.</summary>
    public float ShadowBlur { get; init; } = 4;
}
