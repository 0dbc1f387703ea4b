using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>The UI as a player sees it, for the driver, for tests and for the developer tools.</summary>
public static class UITree
{
    /// <summary>
    /// The visible node of this path. Its parts are names from the outside in; others may lie between them.
    /// </summary>
    public static SceneObject? Find(string path)
    {
        var names = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        return names.Length == 0 ? null : Roots.Select(root => Find(root, names)).FirstOrDefault(found => found != null);
    }

    /// <summary>Where the node is on the screen, in pixels.</summary>
    public static Rect AreaOf(SceneObject node)
    {
        var area = node.Rect.LocalRect;
        var corners = new[] { area.Min, area.Max }.Select(corner => node.Transform.TransformPoint(new Vector3(corner, 0))).ToArray();
        return Rect.FromCorners(new(corners[0].X, corners[0].Y), new(corners[1].X, corners[1].Y));
    }

    /// <summary>The texts that the node shows, in reading order.</summary>
    public static string TextOf(SceneObject node) =>
        string.Join(' ', node.GetInChildren<Label>().Select(label => label.Text).Where(text => text.Length > 0));

    /// <summary>What a press at the place reaches.</summary>
    public static SceneObject? HitAt(Vector2 place) =>
        Roots.SelectMany(root => root.GetInChildren<Graphic>()).LastOrDefault(graphic => graphic.IsHit && AreaOf(graphic.Object).Contains(place))?.Object;

    /// <summary>One line for each visible node that shows or does something, indented below its parents.</summary>
    public static string Write()
    {
        var text = new StringBuilder();
        foreach (var root in Roots)
            Write(root, 0, text);
        return text.ToString();
    }

    static IEnumerable<SceneObject> Roots => World.Current.Roots.Where(root => root.Transform is UIRect && root.ActiveInHierarchy);

    static SceneObject? Find(SceneObject node, ReadOnlySpan<string> names)
    {
        if (!node.ActiveInHierarchy)
            return null;
        if (node.Name == names[0])
        {
            names = names[1..];
            if (names.IsEmpty)
                return node;
        }
        foreach (var child in node.Transform.Children)
            if (Find(child.Object, names) is { } found)
                return found;
        return null;
    }

    static void Write(SceneObject node, int depth, StringBuilder text)
    {
        if (!node.ActiveInHierarchy)
            return;
        text.Append(' ', depth * 2).Append(node.Name);
        if (node.TryGet<Label>(out var label))
            text.Append(" \"").Append(label.Text).Append('"');
        text.AppendLine();
        foreach (var child in node.Transform.Children)
            Write(child.Object, depth + 1, text);
    }
}
