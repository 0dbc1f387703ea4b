using System.Numerics;

namespace Client.UI;

/// <summary>Makes a rectangle, such as a speech bubble, as large as a text needs.</summary>
[TemplateComponent]
public sealed class GLY_TextSizeFixMono : Behaviour, ILateUpdate
{
    string _shown = "";

    [Field] public Label? textObj { get; set; }
    [Field] public UIRect? followRectTrans { get; set; }

    /// <summary>What the rectangle has beyond the text.</summary>
    [Field] public Vector2 additionSize { get; set; }
    [Field] public bool is_limit_preferred_width { get; set; }
    [Field] public float maxPreferredWidth { get; set; }

    /// <summary>Above 0 the rectangle always has this width, and only its height follows the text.</summary>
    [Field] public float forceWidth { get; set; }

    public void LateUpdate()
    {
        if (textObj is not { } text || followRectTrans is not { } rect || text.Text == _shown)
            return;
        _shown = text.Text;
        var width = text.PreferredSize().X;
        if (is_limit_preferred_width)
            width = MathF.Min(width, maxPreferredWidth);
        if (forceWidth > 0)
            width = forceWidth - additionSize.X;
        rect.SetSize(new Vector2(width, text.PreferredSize(width).Y) + additionSize);
    }
}
