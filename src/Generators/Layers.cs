using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>The order of a project's folders, as its layers.txt tells it.</summary>
sealed class Layers
{
    /// <summary>Of what lies in no listed folder, which all may name.</summary>
    public const int None = -1;

    readonly string _root;
    readonly List<string> _folders = [];
    readonly HashSet<(string User, string Name)> _exceptions = [];

    public Layers(string path, string text)
    {
        _root = path.Substring(0, path.Length - Path.GetFileName(path).Length);
        foreach (var line in text.Split('\n').Where(static line => line.Trim().Length > 0 && line[0] != '#'))
        {
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 2 && words[1] == "->")
                _exceptions.Add((words[0], words[2]));
            else
                _folders.Add(words[0]);
        }
    }

    public string this[int layer] => _folders[layer];

    /// <summary>The folder of the project in which the file lies; null for its root and for generated code.</summary>
    public string? FolderOf(SyntaxTree file) =>
        file.FilePath.StartsWith(_root, StringComparison.Ordinal) && file.FilePath.IndexOfAny(['/', '\\'], _root.Length) is > 0 and var end
            ? file.FilePath.Substring(_root.Length, end - _root.Length)
            : null;

    public int Of(SyntaxTree file) => Of(FolderOf(file));

    /// <summary>What is declared in several folders belongs to the lowest; what is generated, to where it was made for.</summary>
    public int Of(ISymbol symbol)
    {
        var written = symbol.Locations.Where(static place => place.IsInSource)
            .Select(place => Of(place.SourceTree!))
            .Where(static layer => layer != None)
            .ToList();
        return written.Count > 0 ? written.Min() : symbol switch
        {
            _ when !symbol.Locations.Any(static place => place.IsInSource) => None,
            INamedTypeSymbol type => Of(type.ContainingNamespace.ToDisplayString().Split('.').ElementAtOrDefault(1)),
            IPropertySymbol property => Of(property.Type.OriginalDefinition),
            _ => None,
        };
    }

    /// <summary>Folders that are joined by "+" are one layer.</summary>
    int Of(string? folder) => _folders.FindIndex(layer => layer == folder || layer.IndexOf('+') > 0 && layer.Split('+').Contains(folder));

    public bool Allows(SyntaxTree user, string name) =>
        _exceptions.Contains((FolderOf(user)!, name)) || _exceptions.Contains((Path.GetFileNameWithoutExtension(user.FilePath), name));
}
