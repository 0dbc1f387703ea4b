/*
 * Turns the roles in the people tables into bundles: one with mesh, rig and paintwork for each
 * role, and atlases of portraits and outfits grouped by sprite number. Jobs reads the roles and
 * yields the work; Add and PictureOf do it later, each from a Sitter made from the role's
 * likeness. Pictures go through the Shelf, so one already drawn from the same code and looks can
 * be taken from there.
 */
using Engine;
using Pack.Drawing;
using SkiaSharp;

namespace Pack.Cast;

/// <summary>
/// Packs each line of "people/*.tsv" as a bundle of its own. Its "portrait" names the sprite with the face, its "outfit" one with
/// nothing but the clothes.
/// </summary>
static class CastMaker
{
    /// <summary>
    /// The code that goes into the key of each stored picture. Code that changes how people look
    /// belongs here, or old pictures would stay in use after a change to it.
    /// </summary>
    public static readonly string[] Places =
    [
        "tools/Pack/Cast",
        "tools/Pack/Figurines",
        "tools/Pack/Models/Skeleton.cs",
        "tools/Pack/Models/PeopleMoves.cs",
        "tools/Pack/Models/Palette.cs",
        "src/Engine/Figures",
        "src/Engine/Scenes/Mesh",
        "src/Engine/Scenes/Paintwork.cs",
    ];

    const int PortraitSide = 288;
    const float PortraitScale = 1.5f;

    public static List<Role> Roles(WorkTree tree) => Role.Of(
        tree.Files("people", "*.tsv")
            .SelectMany(file => new TableFile(tree, [file]).Rows)
            .Select(row => (row.Place.ToString(), row.Cells.AsEnumerable())));

    public static IEnumerable<Job> Jobs(WorkTree tree)
    {
        var roles = Roles(tree);
        foreach (var role in roles)
            yield return new Job("game/" + Figurine.BundleOf(role.Name), [role.Looks], bundle => Add(bundle, role));
        foreach (var kind in (string[])["portrait", "outfit"])
            foreach (var list in roles.Where(role => role[kind] != "").GroupBy(role => SpriteOf(role, kind).Main))
            {
                // One atlas for each main number, even if its roles come from several tables. A
                // number that also has a list of icons is refused.
                var path = $"sprites/spt_{list.Key}.qpk";
                if (PictureMaker.Lists(tree).FirstOrDefault(file => file.EndsWith($"/sprites/{list.Key}.tsv")) is { } icons)
                    throw new FormatException(
                        $"content/{icons}: the sprites {list.Key} are of people, and come from lines such as {list.First().Origin}");
                // Both the sprite's number and the looks go in, as either changes the atlas.
                yield return new Job("game/" + path, [.. list.Select(role => role[kind] + role.Looks)],
                    bundle => Atlas.Write([.. list.AsParallel().Select(role => PictureOf(role, kind))], "page", bundle, path, bundle));
            }
    }

    static void Add(BundleWriter bundle, Role role)
    {
        using var sitter = new Sitter(role.ToLikeness());
        var path = Figurine.BundleOf(role.Name);
        // The meshes name the paintwork as a need, and the figurine names meshes and rig, so these
        // names must change together.
        bundle.Add("paintwork", "texture", sitter.Paintwork.ToPng());
        bundle.Add("mesh", "mesh", sitter.Mesh.ToBytes(), ("needs", path + "#paintwork"));
        bundle.Add("far", "mesh", sitter.FarMesh.ToBytes(), ("needs", path + "#paintwork"));
        bundle.Add("rig", "rig", sitter.Manners.Bake().ToBytes());
        bundle.Add(
            role.Name,
            "figurine",
            null,
            ("mesh", path + "#mesh"),
            ("far", path + "#far"),
            ("rig", path + "#rig"),
            ("needs", $"{path}#mesh {path}#far {path}#rig"));
    }

    static (string Main, string Sub) SpriteOf(Role role, string kind) =>
        role[kind].Split(':') is [var main, var sub] && int.TryParse(main, out _) && int.TryParse(sub, out _)
            ? (main, sub) : throw new FormatException($"{role.Origin}: a {kind} is written 20:101");

    static Picture PictureOf(Role role, string kind)
    {
        // The kind is part of the key because one role can have both pictures. The Sitter is made
        // inside the function, so a picture found on the shelf doesn't cost one.
        var png = Shelf.Take(Shelf.Key([Code.Of(Places), kind, role.Looks]), () =>
        {
            using var sitter = new Sitter(role.ToLikeness());
            using var picture = kind == "outfit" ? sitter.Outfit(PortraitSide) : sitter.Portrait(PortraitSide);
            return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        });
        var (main, sub) = SpriteOf(role, kind);
        return new Picture($"spt_{main}_{sub}", SKBitmap.Decode(png)) { Scale = PortraitScale };
    }
}
