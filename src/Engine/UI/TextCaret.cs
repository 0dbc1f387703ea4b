/*
 * Each draw reads the edit state of the focused field afresh, lays translucent quads over the
 * selected text, then adds the caret bar in the phases when it is lit.
 */
using System.Numerics;

namespace Engine;

/// <summary>Draws an input field's caret and selection over its label.</summary>
sealed class TextCaret : Behaviour, ILateUpdate, IDrawnInUI
{
    public const float Width = 3;
    const double Blink = 0.53;

    static readonly Color s_selection = new(0.95f, 0.75f, 0.35f, 0.35f);

    readonly List<Rect> _areas = [];
    double _wokenAt;

    [NotField] public InputField? Field;

    public override int Order => FrameOrder.Layout + 1;

    public void LateUpdate() => Field?.KeepCaretInSight();

    /// <summary>Shows the caret at once, so that it is seen while it moves.</summary>
    public void Wake() => _wokenAt = Time.Real;

    public void Draw(UIPainter painter)
    {
        if (Field is not { HasFocus: true, Label: { } label })
            return;
        var edit = Field.Edit;
        var origin = label.Origin;
        // The list is reused between draws, so without this an old selection would still be
        // painted once nothing is selected.
        _areas.Clear();
        if (edit.HasSelection)
            label.Block.Cover(edit.Start, edit.End, _areas);
        foreach (var area in _areas)
            painter.Quad(area with { X = area.X + origin.X, Y = area.Y + origin.Y }, null, s_selection);
        // Even spans of Blink since the last Wake show the caret, odd ones hide it: 0.6 s gives 1,
        // hidden; 1.1 s gives 2, shown. The selection is already drawn, so it doesn't blink.
        if ((int)((Time.Real - _wokenAt) / Blink) % 2 != 0)
            return;
        var foot = origin + label.Block.CaretAt(edit.Caret);
        var height = label.Style.Size * TextBlock.LineHeight;
        painter.Quad(new Rect(foot.X, foot.Y + height * 0.1f, Width, height * 0.8f), null, label.Color);
    }
}
