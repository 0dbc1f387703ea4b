using System.Numerics;

namespace Engine;

/// <summary>Tells the group around it what size an object wants.</summary>
public sealed class LayoutItem : Behaviour
{
    /// <summary>Negative: what the content prefers.</summary>
    [Field] public Vector2 Preferred { get; set => Rect.SetContent(ref field, value); } = new(-1);

    /// <summary>Shares of the room that is left.</summary>
    [Field] public Vector2 Flexible { get; set => Rect.SetContent(ref field, value); }

    /// <summary>The group neither places nor counts it.</summary>
    [Field] public bool IsIgnored { get; set => Rect.SetContent(ref field, value); }
}

/// <summary>Content that knows how large it wants to be.</summary>
public interface IPreferredSize
{
    /// <param name="width">What is there to fill; infinite for any.</param>
    Vector2 PreferredSize(float width);
}
