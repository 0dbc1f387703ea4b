/*
 * Lists the kit's pieces as pairs of a name and a method that shapes it, and turns them into
 * meshes. Jobs describes one bundle, which holds a shared texture and the painted, fine and plain
 * pieces; its work is done only when the job calls the delegate. Make(string) builds a single
 * piece for a painting instead, from the painted, fine and still lists. Both ways end in the
 * private Make, which needs a Clay of its own for each piece.
 */
using Engine;
using Pack.Figurines;

namespace Pack.Sets;

/// <summary>Packs the kit that rooms and stages are built of: "set/pillar". What has a face looks towards -z.</summary>
static class SetMaker
{
    /// <summary>
    /// Relative to the game's folder: the job puts "game/" before it, while the meshes name their
    /// texture without that.
    /// </summary>
    const string Path = "models/set.qpk";

    /// <summary>
    /// A name is both the entry in the bundle and what Make(string) looks for. That search takes
    /// the first match, so a name used twice would hide the later piece from it.
    /// </summary>
    static readonly (string Name, Action<Clay> Shape)[] s_painted =
    [
        ("floor", Joinery.Floor),
        ("boards", Joinery.Boards),
        ("flagstones", Joinery.Flagstones),
        ("pillar", Joinery.Pillar),
        ("beam", Joinery.Beam),
        ("lattice", Joinery.Lattice),
        ("moon_gate", Joinery.MoonGate),
        ("gate", Joinery.Gate),
        ("railing", Joinery.Railing),
        ("dais", Joinery.Dais),
        ("throne", Furniture.Throne),
        ("screen", Furniture.Screen),
        ("desk", Furniture.Desk),
        ("censer", Furniture.Censer),
        ("lantern", Furniture.Lantern),
        ("lamp", Furniture.Lamp),
        ("drape", Furniture.Drape),
        ("banner", Furniture.Banner),
        ("runner", Furniture.Runner),
        ("rug", Furniture.Rug),
        ("vase", Garden.Vase),
        ("plum", Garden.Plum),
        ("bamboo", Garden.Bamboo),
        ("willow", Garden.Willow),
        ("reeds", Garden.Reeds),
        ("boat", Garden.Boat),
        ("jetty", Garden.Jetty),
        ("altar", Observatory.Altar),
        ("orbit", Observatory.Orbit),
        ("orb", Observatory.Orb),
        ("shrine", Treasures.Shrine),
        ("offering_table", Treasures.OfferingTable),
        ("cup", Treasures.Cup),
        ("stick", Treasures.Stick),
        ("chest", Treasures.Chest),
        ("ingots", Treasures.Ingots),
        ("cradle", Playthings.Cradle),
        ("rocking_horse", Playthings.RockingHorse),
        ("toys", Playthings.Toys),
        ("jar", Brewery.Jar),
        ("cauldron", Brewery.Cauldron),
        ("table", Feast.Table),
        ("board", Feast.Board),
        ("cushion", Feast.Cushion),
        ("tray", Feast.Tray),
        ("roast", Feast.Roast),
    ];

    /// <summary>So fine that stages take a rough one.</summary>
    static readonly (string Name, Action<Clay> Shape)[] s_fine = [("lotus", Flowers.Lotus), ("ewer", Goblets.Ewer)];

    /// <summary>Only for paintings.</summary>
    static readonly (string Name, Action<Clay> Shape)[] s_still =
    [
        ("peony", Flowers.Peony),
        ("blue_lotus", Flowers.BlueLotus),
        ("orchid", Flowers.Orchid),
        ("aster", Flowers.Aster),
        ("jasmine", Flowers.Jasmine),
        ("grass", Flowers.Grass),
        ("pond", Garden.Pond),
        ("bed", Garden.Bed),
        ("maple", Garden.Maple),
        ("pine", Garden.Pine),
        ("rock", Garden.Rock),
        ("archway", Archway.Shape),
        ("wine_cup", Goblets.Cup),
        ("rose_stall", static c => Stall.Draw(c, Color.Parse("#B83C64"))),
        ("blue_stall", static c => Stall.Draw(c, Color.Parse("#2F5C9C"))),
    ];

    /// <summary>
    /// Packed without a need for the paintwork. Make(string) doesn't search this list, so asking it
    /// for "water" throws a FormatException, as an unknown name does: the search then yields an
    /// empty pair whose Shape is null.
    /// </summary>
    static readonly (string Name, Action<Clay> Shape)[] s_plain = [("distance", Garden.Distance), ("water", Garden.Water)];

    public static IEnumerable<Job> Jobs() =>
    [
        new Job("game/" + Path, [], bundle =>
        {
            // Lives until the delegate ends; the PNG is taken from it before that.
            using var paintwork = Decor.Paint();
            bundle.Add("paintwork", "texture", paintwork.ToPng());
            foreach (var (name, shape) in s_painted)
                Add(name, shape, new Clay());
            // The same shapes on a coarser Clay. Make(string) gives them an ordinary one, so a
            // painting gets the full detail.
            foreach (var (name, shape) in s_fine)
                Add(name, shape, new Clay(isFar: true));
            foreach (var (name, shape) in s_plain)
                bundle.Add(name, "mesh", Make(name, shape, new Clay()).ToBytes());

            // Adds the mesh with a note that it needs the texture, named by the bundle's path and
            // the entry after "#". If the "paintwork" entry is renamed, this must be too.
            void Add(string name, Action<Clay> shape, Clay clay) =>
                bundle.Add(name, "mesh", Make(name, shape, clay).ToBytes(), ("needs", Path + "#paintwork"));
        }),
    ];

    /// <summary>For a painting.</summary>
    public static Mesh Make(string name) =>
        s_painted.Concat(s_fine).Concat(s_still).FirstOrDefault(piece => piece.Name == name).Shape is { } shape
            ? Make(name, shape, new Clay())
            : throw new FormatException($"The kit has no piece '{name}'");

    static Mesh Make(string name, Action<Clay> shape, Clay clay)
    {
        // The shape returns nothing and only fills the Clay, so it has to run before the mesh is
        // taken.
        shape(clay);
        return clay.ToMesh(name);
    }
}
