using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>The UI as a player sees it, for the driver, for tests and for the developer tools.</summary>
public static class UITree
{
    /// <summary>What lists call the node that they make their cells of.</summary>
    const string Cell = "itemTemplate";

    /// <summary>
    /// The visible node of this path, such as "win_bag/btnClose". Its parts are names from the outside in; others may
    /// lie between them. Where several have the name, "cell[2]" is the third of them; "list/[2]" is the third of the
    /// cells that are seen of a list, in reading order, and "list/[Lin]" the first that shows this word, which
    /// has quotes if it is a number; in "list/[Lin]/btnJoin" it also has such a button.
    /// </summary>
    public static SceneObject? Find(string path)
    {
        var names = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        if (names.Length == 0)
            return null;
        var steps = names.Select(Step.Parse).ToArray();
        return Find(Roots, Screen, steps, steps[0].Index);
    }

    /// <summary>What is seen of the node on the screen, in pixels.</summary>
    public static Rect AreaOf(SceneObject node)
    {
        var area = node.Rect.OnScreen();
        for (var at = node; at != null; at = at.Parent)
            if (at.Get<Mask>() is { IsRunning: true })
                area = area.Intersect(at.Rect.OnScreen());
        return area;
    }

    /// <summary>The texts that the node shows, in reading order.</summary>
    public static string TextOf(SceneObject node) =>
        string.Join(' ', node.GetInChildren<Label>().Select(label => label.Text).Where(text => text.Length > 0));

    /// <summary>One line for each visible node that shows or does something, indented below its parents.</summary>
    public static string Write()
    {
        var text = new StringBuilder();
        foreach (var root in Roots)
            Write(root, Screen, 0, text);
        return text.ToString();
    }

    static IEnumerable<SceneObject> Roots =>
        World.Current.Roots.Where(root => root.Transform is UIRect && root.Active).OrderBy(root => root.InstanceId);

    static Rect Screen
    {
        get
        {
            UIRoot.Current.Fit();
            var size = World.Current.Device.ScreenSize;
            return new Rect(0, 0, size.X, size.Y);
        }
    }

    /// <summary>Whether anything below the node can be seen; narrows the clip to what its mask leaves.</summary>
    static bool IsOpen(SceneObject node, ref Rect clip)
    {
        if (!node.Active
            || node.Transform is not UIRect { LocalScale: { X: not 0, Y: not 0 } } rect
            || node.Get<Group>() is { IsRunning: true, Alpha: <= 0 })
            return false;
        if (node.Get<Mask>() is { IsRunning: true })
            clip = clip.Intersect(rect.OnScreen());
        return !clip.IsEmpty;
    }

    static bool IsIn(SceneObject node, Rect clip)
    {
        // Also where an object has no size of its own.
        var area = node.Rect.OnScreen();
        return area.X < clip.Right && area.Right > clip.X - 0.01f && area.Y < clip.Top && area.Top > clip.Y - 0.01f;
    }

    static void Write(SceneObject node, Rect clip, int depth, StringBuilder text)
    {
        if (!IsOpen(node, ref clip))
            return;
        var start = text.Length;
        text.Append(' ', depth * 2).Append(node.Name);
        var bare = text.Length;
        if (IsIn(node, clip))
            Describe(node, text);
        var says = text.Length > bare;
        text.Append('\n');
        var end = text.Length;
        foreach (var child in node.Transform.Children)
            Write(child.Object, clip, depth + 1, text);
        if (!says && text.Length == end)
            text.Length = start;
    }

    static void Describe(SceneObject node, StringBuilder text)
    {
        foreach (var behaviour in node.Behaviours)
        {
            if (!behaviour.IsRunning)
                continue;
            var state = behaviour switch
            {
                Label label => label.Text.Length > 0 ? $"\"{label.Text.Replace("\n", "\\n")}\"" : "",
                Image { Sprite.Name: { Length: > 0 } name } => $"({name})",
                RawImage { Texture.Name: { Length: > 0 } name } => $"({name})",
                Toggle toggle => toggle.IsOn ? "on" : "off",
                Slider slider => $"at {slider.Value:0.##} of {slider.Max:0.##}",
                InputField { HasFocus: true } => "typing",
                Button => "button",
                _ => "",
            };
            if (state.Length > 0)
                text.Append(' ').Append(state);
            if (behaviour is Control { Interactable: false, OnlyShows: false })
                text.Append(" shut");
        }
    }

    /// <summary>Looks for the first of the steps among the nodes and all below them, and for the others below it.</summary>
    static SceneObject? Find(IEnumerable<SceneObject> nodes, Rect clip, ReadOnlySpan<Step> steps, int left)
    {
        if (steps[0].Name != "")
            return Find(nodes, clip, steps, ref left);
        // A list uses its cells again as it scrolls, so that their order in the tree says nothing.
        var word = steps[0].Word;
        var cells = Cells(nodes, clip)
            .OrderBy(static one => -MathF.Round(one.Rect.OnScreen().Top))
            .ThenBy(static one => one.Rect.OnScreen().X);
        var named = word == ""
            ? cells.Skip(left).Take(1)
            : cells.Where(one => one.GetInChildren<Label>().Any(label => label.Text == word));
        foreach (var cell in named)
            if ((steps.Length == 1 ? cell : Find(ChildrenOf(cell), clip, steps[1..], steps[1].Index)) is { } found)
                return found;
        return null;
    }

    static IEnumerable<SceneObject> Cells(IEnumerable<SceneObject> nodes, Rect clip) => nodes.SelectMany(node =>
    {
        var inner = clip;
        if (!IsOpen(node, ref inner))
            return [];
        if (node.Name != Cell)
            return Cells(ChildrenOf(node), inner);
        return IsIn(node, inner) ? [node] : [];
    });

    static IEnumerable<SceneObject> ChildrenOf(SceneObject node) => node.Transform.Children.Select(static child => child.Object);

    static SceneObject? Find(IEnumerable<SceneObject> nodes, Rect clip, ReadOnlySpan<Step> steps, ref int left)
    {
        foreach (var node in nodes)
        {
            var inner = clip;
            if (!IsOpen(node, ref inner))
                continue;
            var children = ChildrenOf(node);
            if (node.Name == steps[0].Name && IsIn(node, inner) && (steps[0].Index == Step.Any || left-- == 0))
            {
                if (steps.Length == 1)
                    return node;
                if (Find(children, inner, steps[1..], steps[1].Index) is { } below)
                    return below;
            }
            if (Find(children, inner, steps, ref left) is { } found)
                return found;
        }
        return null;
    }

    readonly record struct Step(string Name, int Index, string Word = "")
    {
        public const int Any = -1;

        public static Step Parse(string text)
        {
            if (!text.EndsWith(']') || text.LastIndexOf('[') is not (>= 0 and var at))
                return new Step(text, Any);
            if (text[(at + 1)..^1] is var which && int.TryParse(which, out var index))
                return new Step(text[..at], index);
            return new Step(text[..at], 0, which.Trim('"'));
        }
    }
}
