/*
 * Adds the components that make a node visible or active: frame, label, image, named components,
 * canvas and motion. TemplateBuilder calls Add after NodeShape.Arrange and before it builds the
 * children. A name that isn't found throws a FormatException, which skips the steps of Add after
 * it.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>What a node shows and does, as its element's attributes say.</summary>
static class NodeContent
{
    public static void Add(XElement element, SceneObject node)
    {
        if (element.Get("look") is { } look)
        {
            // Checked here because Frame takes an unknown name without complaint and then draws
            // nothing.
            if (Theme.Current.FindLook(look) == null)
                throw new FormatException($"the theme has no look '{look}'");
            node.Add<Frame>().Look = look;
        }
        if (element.Name == "label")
            AddLabel(element, node);
        if (element.Name == "image")
            AddImage(element, node);
        foreach (var name in element.Words("add"))
            node.Add(ComponentTypes.Find(name) ?? throw new FormatException($"there is no component '{name}'"));
        if (element.Get("layer") is { } layer)
            node.Add<Canvas>().SortingLayer = (int)NodeShape.Space(layer);
        // The node's children aren't built yet, so the element is searched for a direct child
        // named "frame". If there is one, it moves and scales while the whole node fades;
        // otherwise the node does it all.
        if (element.Get("motion") is { } motion)
            Motions.Add(node, motion, element.Elements().Any(child => child.Get("name") == "frame") ? "frame" : "");
    }

    static void AddLabel(XElement element, SceneObject node)
    {
        var name = element.Get("style") ?? "text";
        var role = Theme.Current.FindText(name) ?? throw new FormatException($"the theme has no text '{name}'");
        var label = node.Add<Label>();
        // The with expression makes a changed copy, so the theme's own style keeps its alignment
        // for other labels.
        label.Style = element.Get("text-align") is { } align
            ? role.Style with
            {
                Align = Enum.Parse<HorizontalAlign>(align, ignoreCase: true),
            }
            : role.Style;
        label.Color = element.Get("color") is { } color ? Theme.Current.Color(color) : role.Color;
        label.Text = element.Get("text") ?? "";
        // The label must hold the key first: LocalText replaces only a text that equals its key or
        // what it showed last.
        if (Texts.IsKey(label.Text))
            node.Add<LocalText>().Key = label.Text;
    }

    static void AddImage(XElement element, SceneObject node)
    {
        var image = node.Add<Image>();
        image.Fill = ImageFill.KeepAspect;
        if (element.Get("color") is { } color)
            image.Color = Theme.Current.Color(color);
        else // until code sets its picture, nothing is seen
            image.Sprite = Pictures.Find<Sprite>("clear");
        if (element.Get("fit") is { } fit)
            image.Fill = (ImageFill)FieldValues.Parse(typeof(ImageFill), fit)!;
        // This comes last so that it replaces the "clear" sprite set above for an image without a
        // colour.
        if (element.Get("picture") is { } picture)
            image.Sprite = Pictures.Find<Sprite>(picture) ?? throw new FormatException($"there is no picture '{picture}'");
    }
}
