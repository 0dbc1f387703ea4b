using System.Numerics;

namespace Engine;

public enum LayoutDirection { Row, Column, Grid }

/// <summary>
/// Places its active children one after another. Children without a <see cref="LayoutItem"/> get what they prefer.
/// </summary>
public sealed class LayoutGroup : Behaviour
{
    [Field] public LayoutDirection Direction { get; set; } = LayoutDirection.Column;
    [Field] public Vector2 Spacing { get; set; }

    /// <summary>Left, bottom, right and top.</summary>
    [Field] public Vector4 Padding { get; set; }

    /// <summary>Where children stand in the room they don't fill: 0 is left or bottom, 1 right or top.</summary>
    [Field] public Vector2 Align { get; set; } = new(0.5f);

    /// <summary>Children fill the group across its direction.</summary>
    [Field] public bool Stretch { get; set; } = true;

    /// <summary>Of a grid.</summary>
    [Field] public Vector2 CellSize { get; set; } = new(100);

    /// <summary>Of a grid; 0 is as many as fit.</summary>
    [Field] public int Columns { get; set; }

    /// <summary>The group takes the size its children need, on these axes.</summary>
    [Field] public bool FitWidth { get; set; }
    [Field] public bool FitHeight { get; set; }

    /// <summary>Places the children at once instead of before the frame is drawn.</summary>
    public void Arrange() { }
}

/// <summary>Tells the group around it what size an object wants.</summary>
public sealed class LayoutItem : Behaviour
{
    /// <summary>Negative: what the content prefers.</summary>
    [Field] public Vector2 Preferred { get; set; } = new(-1);

    /// <summary>Shares of the room that is left.</summary>
    [Field] public Vector2 Flexible { get; set; }

    /// <summary>The group neither places nor counts it.</summary>
    [Field] public bool IsIgnored { get; set; }
}

/// <summary>Content that knows how large it wants to be.</summary>
public interface IPreferredSize
{
    /// <param name="width">What is there to fill; infinite for any.</param>
    Vector2 PreferredSize(float width);
}
