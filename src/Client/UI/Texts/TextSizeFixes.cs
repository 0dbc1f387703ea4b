using System.Numerics;

namespace Client.UI;

/// <summary>Makes a rectangle, such as a speech bubble, as large as a text needs.</summary>
public abstract class TextSizeFix : Behaviour, ILateUpdate
{
    (string Text, float Width)? _fitted;

    [Field] public Label? textObj { get; set; }
    [Field] public UIRect? followRectTrans { get; set; }

    /// <summary>Fits it anew after a change of something else than the text.</summary>
    public void refreshTextAndFixTransformSize() => _fitted = null;

    public void LateUpdate()
    {
        if (textObj is not { } text || followRectTrans is not { } rect || _fitted == (text.Text, text.Rect.Width))
            return;
        rect.SetSize(Fit(text));
        _fitted = (text.Text, text.Rect.Width);
    }

    protected abstract Vector2 Fit(Label text);
}

/// <summary>The rectangle is as wide as the text likes, up to a limit.</summary>
public abstract class LimitedTextSizeFix : TextSizeFix
{
    /// <summary>What the rectangle has beyond the text.</summary>
    [Field] public Vector2 additionSize { get; set; }
    [Field] public bool is_limit_preferred_width { get; set; }
    [Field] public float maxPreferredWidth { get; set; }

    /// <summary>Where the text wraps, if it were to be that wide.</summary>
    protected abstract float WrapAt(Label text, float width);

    protected sealed override Vector2 Fit(Label text)
    {
        var width = text.PreferredSize().X;
        if (is_limit_preferred_width)
            width = MathF.Min(width, maxPreferredWidth);
        return new Vector2(width, text.PreferredSize(WrapAt(text, width)).Y) + additionSize;
    }
}

/// <summary>The text wraps at the limit.</summary>
[TemplateComponent]
public sealed class GLY_TextSizeFixMono : LimitedTextSizeFix
{
    protected override float WrapAt(Label text, float width) => width;
}

/// <summary>The text has a width of its own, at which its height is measured.</summary>
[TemplateComponent]
public sealed class PTBTextSizeFixMono : LimitedTextSizeFix
{
    protected override float WrapAt(Label text, float width) => text.Rect.Width;
}

/// <summary>Only the height follows the text.</summary>
[TemplateComponent]
public sealed class PTBTextSizeFixForceWidthMono : TextSizeFix
{
    [Field] public float forceWidth { get; set; }

    /// <summary>What the rectangle has beyond the text.</summary>
    [Field] public float additionHeight { get; set; }

    protected override Vector2 Fit(Label text) => new(forceWidth, text.PreferredSize(text.Rect.Width).Y + additionHeight);
}
