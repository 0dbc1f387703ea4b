using System.Text;

namespace Pack;

/// <summary>
/// Packs scenes and other trees of objects: the files of "scenes/gscene_1000" are the objects of
/// "scenes/gscene_1000.qpk", and those of "objects/actor/actor_1" the objects of "actor/actor_1.qpk".
/// </summary>
static class ObjectMaker
{
    /// <summary>Begins the names of scenes that must work before the game's own bundles are there.</summary>
    const string Platform = "scenes/pscene_";

    public static IEnumerable<Job> Jobs(WorkTree tree) =>
        from entry in Files(tree)
        group entry.File by entry.Bundle into files
        let domain = files.Key.StartsWith(Platform) ? "plat" : "game"
        select new Job($"{domain}/{files.Key}", files.Concat(files.Select(tree.Read)), bundle =>
        {
            foreach (var file in files)
                bundle.Add(Path.GetFileNameWithoutExtension(file), "object", Encoding.UTF8.GetBytes(tree.Read(file)), ("source", "content/" + file));
        });

    /// <summary>Each file with the path of its bundle.</summary>
    public static IEnumerable<(string Bundle, string File)> Files(WorkTree tree) =>
        from file in tree.Files("scenes", "*.xml").Concat(tree.Files("objects", "*.xml"))
        let folder = Path.GetDirectoryName(file)!.Replace('\\', '/')
        select ((folder.StartsWith("objects/") ? folder["objects/".Length..] : folder) + ".qpk", file);
}
