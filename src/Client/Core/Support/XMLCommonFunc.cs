using System.Globalization;
using System.Xml.Linq;

namespace Client.Core;

/// <summary>Reads the elements of XML files, whose names may be written in any letter case.</summary>
public static class XMLCommonFunc
{
    /// <returns>True for an element that needs no more care.</returns>
    public delegate bool ReadingNodeFunc<in T>(T target, XElement node, string name);

    public delegate void ReadingNodeValueFunc<in T>(T target, string name, string text);

    /// <summary>All ".xml" files below a folder, except in folders whose names begin with a dot.</summary>
    public static List<string> findAllChildXMLFiles(string folder)
    {
        var files = Directory.GetFiles(folder).Where(static file => file.EndsWith(".xml", StringComparison.OrdinalIgnoreCase)).ToList();
        foreach (var inner in Directory.GetDirectories(folder))
            if (!Path.GetFileName(inner).StartsWith('.'))
                files.AddRange(findAllChildXMLFiles(inner));
        return files;
    }

    /// <summary>The elements at a path of names from the root on, as in "config:heroes:hero".</summary>
    public static List<XElement> findAllChildNode(string filePath, string nodePath)
    {
        IEnumerable<XContainer> level = [];
        Log.Guard($"Read File: {filePath}", () => level = [XDocument.Load(filePath)]);
        foreach (var name in nodePath.Split(':'))
            level = level.SelectMany(node => node.Elements().Where(child => IsNamed(child, name)));
        return [.. level.Cast<XElement>()];
    }

    public static void readXML<T>(string text, T target, ReadingNodeFunc<T>? readNode, ReadingNodeValueFunc<T>? readValue) =>
        readXML(XDocument.Parse(text).Root, target, readNode, readValue);

    /// <summary>Hands over each child, and the text of those that the first reader leaves to the second.</summary>
    public static void readXML<T>(XElement? rootNode, T target, ReadingNodeFunc<T>? readNode, ReadingNodeValueFunc<T>? readValue)
    {
        foreach (var node in rootNode?.Elements() ?? [])
            if (readNode?.Invoke(target, node, node.Name.LocalName) != true && node.Value != "")
                readValue?.Invoke(target, node.Name.LocalName, node.Value);
    }

    public static bool isNodeEnable(XNode? node) => node is XElement;

    public static List<int> readIntList(XElement rootNode, string nodeName) =>
        [.. rootNode.Elements().Where(child => IsNamed(child, nodeName))
            .Select(static child => int.Parse(child.Value, CultureInfo.InvariantCulture))];

    static bool IsNamed(XElement element, string name) => element.Name.LocalName.Equals(name, StringComparison.OrdinalIgnoreCase);
}
