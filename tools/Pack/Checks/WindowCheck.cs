/*
 * Builds a window under the UI root, then shows it once in each language and reports texts that
 * are missing or cut off, buttons that are too small, and things that leave the screen or lie over
 * each other. What doesn't depend on the language, such as expressions and badges, is checked once
 * before that. The origins of the nodes and the name of the language are kept in fields during a
 * run, because the reports need them.
 */
using System.Numerics;
using Engine;

namespace Pack.Checks;

/// <summary>Opens a window as the game does and looks at what the player would see, in every language.</summary>
sealed class WindowCheck(TextBook texts, BadgeCheck badges, ICollection<Fault> faults)
{
    /// <summary>
    /// Both are in units of the canvas. Rounding is the slack for inexact layout: once at each edge
    /// of the screen, twice where two areas meet.
    /// </summary>
    const float LeastButton = 80, Rounding = 1.5f;

    /// <summary>
    /// Replaced at the start of each run, before anything is reported, since Report finds the file
    /// and line of a node here.
    /// </summary>
    Dictionary<SceneObject, Origin> _origins = [];
    string _language = "";

    public void Run(WindowTemplate template)
    {
        var window = template.Make(UIRoot.Current.Object, out var made);
        _origins = made.ToDictionary(m => m.Node, m => m.Origin);
        foreach (var (origin, text) in template.Faults)
            faults.Add(new Fault(origin.File, origin.Line, text));
        badges.Add(template, made);
        CheckExpressions(made.Select(static one => one.Node));
        for (var i = 0; i < TextMaker.Languages.Length; i++)
        {
            // The order matters: the language is chosen before the window is active and the world
            // takes a step of zero time, and only then are texts and areas read. The same window
            // serves all languages.
            texts.Use(i);
            _language = TextMaker.Languages[i].Column;
            window.Active = true;
            World.Current.Step(0);
            CheckTexts(window, isSample: template.Bundle == "gui/gallery.qpk");
            CheckRoom(window);
        }
        window.Destroy();
    }

    void CheckExpressions(IEnumerable<SceneObject> nodes)
    {
        foreach (var node in nodes)
        {
            // One collector for each node, so that a fault in an expression is told of the node
            // that holds it.
            using var collecting = Tables.Faults.Collect(text => Report(node, text));
            foreach (var component in node.Behaviours)
                ExpressionCheck.ReadIn(component);
        }
    }

    void CheckTexts(SceneObject window, bool isSample)
    {
        // Inactive nodes count too, as their texts may show later. The first test asks what the
        // game would show, the second whether the text was written by hand. Has also notes the key
        // as asked for, which keeps it out of the book's idle texts.
        foreach (var text in window.GetInChildren<LocalText>(includeInactive: true))
            if (Texts.Current.Find(text.Key) == null)
                Report(text.Object, $"there is no text '{text.Key}'");
            else if (!isSample && !texts.Has(text.Key) && !text.Object.Path.Contains("/unseen/"))
                Report(text.Object, $"'{text.Key}' is only put together from the words of a name; give it a text, or the field a place");
    }

    void CheckRoom(SceneObject window)
    {
        // A little larger than the screen, so that an area 1 unit beyond the edge still passes.
        var canvas = UIRoot.Current.Rect.LocalRect.Grow(Rounding);
        var seen = new List<(SceneObject Node, Rect Area)>();
        foreach (var label in window.GetInChildren<Label>())
        {
            if (label.Text.Length == 0)
                continue;
            if (label.FindLack() is { } needed)
                Report(
                    label.Object,
                    $"the text '{label.Text}' is cut off ({_language}): it needs {needed.X:0} x {needed.Y:0} "
                        + $"and has {label.Rect.Width:0} x {label.Rect.Height:0}");
            seen.Add((label.Object, AreaOf(label.Rect)));
        }
        foreach (var control in window.GetInChildren<Control>().Where(control => control.Interactable))
        {
            var area = AreaOf(control.Rect);
            if (control is Button && (area.Width < LeastButton || area.Height < LeastButton))
                Report(control.Object, $"the button is {area.Width:0} x {area.Height:0}, less than {LeastButton} units");
            seen.Add((control.Object, area));
        }
        // An area that sticks out is changed by the cut with the canvas. What lies in a scroll
        // view may do so, as it can be scrolled into sight.
        foreach (var (node, area) in seen)
            if (area.Intersect(canvas) != area && !IsScrolled(node))
                Report(node, $"'{node.Name}' lies outside the screen ({_language})");
        CheckOverlaps(seen);
    }

    /// <summary>Texts and controls must not lie over each other, unless one is part of the other or covers all of it.</summary>
    void CheckOverlaps(List<(SceneObject Node, Rect Area)> seen)
    {
        for (var i = 0; i < seen.Count; i++)
            for (var k = i + 1; k < seen.Count; k++)
            {
                var (a, b) = (seen[i], seen[k]);
                var common = a.Area.Intersect(b.Area).Size;
                // An overlap counts only if it is more than 3 units both wide and high. A label of
                // 100 x 40 inside a button of 200 x 80 shares 100 x 40 with it, its own full size,
                // and so passes as a part of the button.
                if (MathF.Min(common.X, common.Y) <= 2 * Rounding
                    || common == a.Area.Size
                    || common == b.Area.Size
                    || IsScrolled(a.Node)
                    || IsScrolled(b.Node))
                    continue;
                Report(b.Node, $"'{b.Node.Name}' lies over '{a.Node.Name}' ({_language})");
            }
    }

    static bool IsScrolled(SceneObject node) => node.GetInParents<ScrollView>() != null;

    /// <summary>In units of the canvas.</summary>
    static Rect AreaOf(UIRect rect)
    {
        var area = rect.LocalRect;
        var (min, max) = (rect.TransformPoint(new Vector3(area.Min, 0)), rect.TransformPoint(new Vector3(area.Max, 0)));
        return Rect.FromCorners(new(min.X, min.Y), new(max.X, max.Y));
    }

    void Report(SceneObject node, string text)
    {
        while (!_origins.ContainsKey(node) && node.Parent != null)
            node = node.Parent;
        var origin = _origins.GetValueOrDefault(node) ?? new Origin("made", 0);
        faults.Add(new Fault(origin.File, origin.Line, text));
    }
}
