/*
 * Draws the scene objects as an indented tree, walking depth first from the world's roots and
 * going below an object only if it is in _open. _height is the position of the next row while
 * drawing, and its final value tells the next frame how tall the scrolled content is.
 */
namespace Client.App;

/// <summary>Shows what the world consists of, for developers. A click on an object shows or hides what it holds.</summary>
public sealed class RuntimeHierarchy : DebugOverlay
{
    const float Width = 460, Row = 22, Indent = 16;

    readonly HashSet<SceneObject> _open = [];
    float _scroll, _height;

    protected override void Draw(DebugGui gui)
    {
        gui.BeginScroll(new Rect(10, 10, Width, World.Current.Device.ScreenSize.Y - 20), _height, ref _scroll);
        _height = 0;
        foreach (var root in World.Current.Roots)
            Draw(gui, root, 0);
        gui.EndScroll();
        // Lets go of destroyed objects, which would otherwise stay in the set.
        _open.RemoveWhere(static one => !one.Exists());
    }

    void Draw(DebugGui gui, SceneObject one, int depth)
    {
        var row = new Rect(depth * Indent, _height, Width - depth * Indent, Row - 1);
        _height += Row;
        // Remove runs only on a click: it closes an open object, and if there was nothing to
        // remove, the object is opened.
        if (gui.Button(row, "") && !_open.Remove(one))
            _open.Add(one);
        var children = one.Transform.Children;
        gui.Label(
            row with { X = row.X + 4 }, $"{one.Name}{(children.Count > 0 ? $" ({children.Count})" : "")}",
            one.ActiveInHierarchy ? Color.White : new Color(0.6f, 0.6f, 0.6f));
        if (_open.Contains(one))
            foreach (var child in children)
                Draw(gui, child.Object, depth + 1);
    }
}
