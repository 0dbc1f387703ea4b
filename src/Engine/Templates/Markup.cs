using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Where something was written, for messages: "ui/game_gui/win_bag.xml:12".</summary>
public sealed record Origin(string File, int Line)
{
    public override string ToString() => $"{File}:{Line}";
}

/// <summary>Templates as they are written. Copies of elements remember where the original stands.</summary>
public static class Markup
{
    public static XElement Parse(string text, string file)
    {
        try
        {
            var root = XElement.Parse(text, LoadOptions.SetLineInfo);
            foreach (var element in root.DescendantsAndSelf())
                element.AddAnnotation(new Origin(file, ((IXmlLineInfo)element).LineNumber));
            return root;
        }
        catch (XmlException fault)
        {
            throw new ContentFault(new Origin(file, fault.LineNumber), fault.Message);
        }
    }

    public static Origin Origin(this XElement element)
    {
        for (var at = element; at != null; at = at.Parent)
            if (at.Annotation<Origin>() is { } origin)
                return origin;
        return new Origin("made", 0);
    }

    /// <summary>Reads or makes something of an element, so that whatever fails is told with its place.</summary>
    public static T Located<T>(this XElement element, Func<T> make) => ContentFault.At(element.Origin(), make);

    public static string? Get(this XElement element, string name) => element.Attribute(name)?.Value;

    public static IEnumerable<string> Words(this XElement element, string name) =>
        element.Get(name)?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    /// <summary>An element that belongs to the place of another.</summary>
    public static XElement From(this XElement made, XElement source)
    {
        made.AddAnnotation(source.Origin());
        return made;
    }
}
