using System.Text;

namespace Pack;

/// <summary>
/// Packs scenes and other trees of objects: the files of "scenes/gscene_1000" are the objects of
/// "scenes/gscene_1000.qpk", and those of "objects/actor/actor_1" the objects of "actor/actor_1.qpk".
/// </summary>
static class ObjectMaker
{
    public const string Objects = "object";

    /// <summary>Begins the names of scenes that must work before the game's own bundles are there.</summary>
    const string Platform = "scenes/pscene_";

    /// <summary>An object of a bundle: a file, or what is made from a line of one.</summary>
    public sealed record Source(string Bundle, string Name, string Text, string File, int Line = 1, string Type = Objects);

    public static IEnumerable<Job> Jobs(WorkTree tree) =>
        from source in Sources(tree)
        group source by source.Bundle into sources
        select new Job($"{DomainOf(sources.Key)}/{sources.Key}", sources.Select(static source => source.ToString()), bundle =>
        {
            foreach (var source in sources)
                bundle.Add(source.Name, source.Type, Encoding.UTF8.GetBytes(source.Text), ("source", "content/" + source.File));
        });

    static string DomainOf(string bundle)
    {
        if (bundle.StartsWith(Platform))
            return "plat";
        return bundle.StartsWith("refdata/gv_") ? "area" : "game";
    }

    public static IEnumerable<Source> Sources(WorkTree tree) =>
    [
        .. Files(tree),
        .. ActorMaker.Sources(tree),
        .. FighterMaker.Sources(tree),
        .. DomainMaker.Sources(tree),
        .. Lands.CityLand.Sources(tree),
        .. Creatures(tree),
    ];

    public static IEnumerable<Source> Creatures(WorkTree tree) =>
        from file in tree.Files("creatures", "*.xml")
        select new Source(
            Client.Actors.CreatureFile.BundlePath, Path.GetFileNameWithoutExtension(file), tree.Read(file), file, Type: "data");

    static IEnumerable<Source> Files(WorkTree tree) =>
        from file in tree.Files("scenes", "*.xml").Concat(tree.Files("objects", "*.xml"))
        let folder = Path.GetDirectoryName(file)!.Replace('\\', '/')
        let bundle = (folder.StartsWith("objects/") ? folder["objects/".Length..] : folder) + ".qpk"
        select new Source(bundle, Path.GetFileNameWithoutExtension(file), tree.Read(file), file);
}
