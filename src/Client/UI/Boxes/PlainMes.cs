/*
 * Builds a message box wholly in code, from coloured areas and labels, so that no template has to
 * be loaded. Make lays veil, frame and panel under the parent, then the text and a row of buttons
 * on the panel, and returns the box with its root still inactive. Message, captions and clicks are
 * left to whoever holds the box, through textLabel and Buttons.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>The message box that needs no file, and so can tell that files are missing.</summary>
public sealed class PlainMes : PGUIMonoMes
{
    static readonly Vector2 s_middle = new(0.5f), s_size = new(900, 560);
    static readonly Color s_veil = new(0, 0, 0, 0.7f),
        s_panel = new(0.16f, 0.07f, 0.05f),
        s_button = new(0.45f, 0.13f, 0.09f),
        s_gold = new(0.91f, 0.66f, 0.24f);

    readonly List<(SceneObject? Button, Label? Text)> _buttons = [];

    public override IReadOnlyList<(SceneObject? Button, Label? Text)> Buttons => _buttons;

    public static PlainMes Make(SceneObject parent, int buttonCount)
    {
        var root = Area("mes", parent, s_veil);
        root.Active = false;
        root.Rect.Stretch();
        // Eight larger than the panel, so that 4 units of gold show on each side.
        Area("frame", root, s_gold).Rect.Anchor(s_middle, s_middle, default, s_size + new Vector2(8));
        var panel = Area("panel", root, s_panel);
        panel.Rect.Anchor(s_middle, s_middle, default, s_size);
        var box = root.Add<PlainMes>();
        box.textLabel = Text(panel, wraps: true);
        box.textLabel.Rect.Anchor(s_middle, s_middle, new Vector2(0, 70), s_size - new Vector2(80, 220));
        // Each button is centred in an equal share of the width: two get 450 each, centres at 225
        // and 675, and are 360 wide; three get 300 and shrink to 270.
        var room = s_size.X / buttonCount;
        for (var i = 0; i < buttonCount; i++)
        {
            var button = Area("button", panel, s_button);
            button.Rect.Anchor(Vector2.Zero, s_middle, new Vector2(room * (i + 0.5f), 90), new Vector2(Math.Min(360, room - 30), 104));
            var text = Text(button, wraps: false);
            text.Rect.Stretch();
            text.Text = "×";
            box._buttons.Add((button, text));
        }
        return box;
    }

    static SceneObject Area(string name, SceneObject parent, Color color)
    {
        var area = new SceneObject(name, parent);
        var image = area.Add<Image>();
        image.Color = color;
        image.IsHit = true;
        return area;
    }

    static Label Text(SceneObject parent, bool wraps)
    {
        var label = new SceneObject("text", parent).Add<Label>();
        label.Style = new TextStyle { Size = 36, Align = HorizontalAlign.Center, Wrap = wraps };
        return label;
    }
}
