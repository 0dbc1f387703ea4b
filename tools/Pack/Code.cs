using System.Reflection.Metadata;

namespace Pack;

/// <summary>
/// Tells whether the code that makes something has changed, by the checksums of the sources that this program was built
/// from.
/// </summary>
static class Code
{
    static readonly (string File, string Checksum)[] s_sources =
    [
        .. new[] { "Pack", "Engine", "Tables", "Protocol" }.SelectMany(Sources).Order(),
    ];

    static readonly string s_packages = File.ReadAllText(Path.Combine(WorkTree.Find().Root, "Directory.Packages.props"));

    /// <param name="places">Folders and files of the work tree.</param>
    public static string Of(params IEnumerable<string> places) => Shelf.Key(
        s_sources.Where(source => places.Any(place => source.File.StartsWith(place, StringComparison.Ordinal)))
            .Select(source => source.Checksum)
            .Append(s_packages));

    static List<(string, string)> Sources(string assembly)
    {
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(
            File.OpenRead(Path.Combine(AppContext.BaseDirectory, assembly + ".pdb")));
        var reader = symbols.GetMetadataReader();
        var root = WorkTree.Find().Root;
        return
        [
            .. reader.Documents.Select(reader.GetDocument).Select(source => (
                Path.GetRelativePath(root, reader.GetString(source.Name)).Replace('\\', '/'),
                Convert.ToHexString(reader.GetBlobBytes(source.Hash)))),
        ];
    }
}
