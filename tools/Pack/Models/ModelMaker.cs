/*
 * Lists the jobs that fill the model bundles and does much of their work. Each job holds a
 * callback that gets a BundleWriter and adds named objects to it. Shapes drawn by code go through
 * Add, which has Make draw them on a Sculptor of their own and pass the facets to MeshMaker;
 * soldiers, beasts, particles and .glb files come from other makers. A set's place in s_built and
 * a shape's HasShade decide together whether it bears a paintwork. Some objects name others by
 * path and object name, so renaming one means renaming what points at it.
 */
using System.Numerics;
using System.Security.Cryptography;
using Engine;
using Pack.Beasts;
using Pack.Drawing;
using Pack.Figurines;

namespace Pack.Models;

/// <summary>Packs all models. The set "palace" is "models/palace.qpk", and its "hall" an object there.</summary>
static class ModelMaker
{
    /// <param name="StandsOnGround">Its foot is in the shade.</param>
    /// <param name="Trees">What grows in its courtyard.</param>
    readonly record struct Shape(
        string Name,
        Action<Sculptor> Draw,
        bool StandsOnGround = true,
        bool HasShade = true,
        bool IsFar = false,
        Action<Clay>? Trees = null);

    /// <summary>The sets whose shapes show what they are built of.</summary>
    static readonly string[] s_built = ["palace", "town", "garden", "city", "arena", "alliance", "march"];

    /// <summary>
    /// The key becomes the file's name and a shape's name the object's. HasShade: false leaves out
    /// the search for dark corners, and in a built set the paintwork too, as for the garden's
    /// "path". StandsOnGround: false keeps the ground from darkening the foot; unless the shape is
    /// painted, it also keeps the darkest corner at 0.45 instead of black. The drawing methods are
    /// only stored here and run when the bundle is filled.
    /// </summary>
    static readonly Dictionary<string, Shape[]> s_sets = new()
    {
        ["palace"] =
        [
            new("hall", Palace.Hall),
            new("great_hall", Palace.GreatHall),
            new("pavilion", Palace.Pavilion),
            new("gate", Palace.Gate),
            new("pagoda", Palace.Pagoda),
            new("wall", Palace.Wall),
            new("wall_corner", Palace.WallCorner),
            new("archway", Palace.Archway),
        ],
        ["plain"] =
        [
            new("picture", s => Sheet(s, Vector3.UnitY), HasShade: false),
            new("decal", s => Sheet(s, Vector3.UnitZ), HasShade: false),
            new("mark", s => Sheet(s, Vector3.UnitZ, MeshPaint.Glow), HasShade: false),
        ],
        ["town"] =
        [
            new("house", Town.House),
            new("small_house", Town.SmallHouse),
            new("inn", Town.Inn),
            new("stall", Town.Stall),
            new("bridge", Town.Bridge),
            new("stone_lantern", Town.StoneLantern),
            new("lantern_post", Town.LanternPost),
            new("lantern", Town.HangingLantern, StandsOnGround: false),
            new("banner", Town.Banner),
            new("well", Town.Well),
            new("cart", Town.Cart),
            new("drum", Town.Drum),
            new("dummy", Town.Dummy),
            new("target", Town.Target),
            new("fence", Town.Fence),
            new("boat", Town.Boat),
        ],
        ["garden"] =
        [
            new("plot", GardenHalls.Plot),
            new("path", GardenHalls.Path, HasShade: false),
            new("echoes", GardenHalls.Echoes),
            new("ink", GardenHalls.Ink, Trees: GardenHalls.InkBamboo),
            new("tea", GardenHalls.Tea, Trees: GardenHalls.TeaTree),
            new("gallop", GardenHalls.Gallop),
        ],
        ["rooms"] = [new("carpet", Rooms.Carpet, HasShade: false)],
        ["city"] =
        [
            new("inside_city", CityHalls.InsideCity),
            new("harem", CityHalls.Harem, Trees: CityHalls.HaremTrees),
            new("child", CityHalls.Nursery),
            new("training", CityHalls.Training),
            new("arena", CityHalls.Arena),
            new("bazaar", CityHalls.Bazaar),
            new("chapter", CityHalls.WarGate),
            new("tribe", CityCamps.Tribe),
            new("alliance", CityHalls.Alliance),
            new("hunting", CityCamps.Hunting, Trees: CityCamps.HuntingTrees),
            new("dinner", CityCamps.Banquet),
            new("sign", CityHalls.BellTower),
            new("rank", CityHalls.FameTower),
            new("hero_draw", CityHalls.StarAltar),
            new("rampart", CityCamps.Rampart),
            new("corner", CityCamps.CornerTower),
            new("crane", CityCamps.Crane, StandsOnGround: false),
        ],
        ["arena"] = [new("ground", Tiltyard.Ground, HasShade: false), new("stand", Tiltyard.Stand), new("gate", Tiltyard.Gate)],
        ["alliance"] =
        [
            new("council", AllianceHalls.Council),
            new("lodge", AllianceHalls.Lodge),
            new("shrine", AllianceHalls.Shrine),
            new("blessings", AllianceHalls.Blessings),
            new("chest", AllianceHalls.Chest),
            new("caravan", AllianceHalls.Caravan),
            new("altar", AllianceHalls.Altar),
            new("brazier", AllianceHalls.Brazier),
        ],
        ["explore"] =
        [
            new("wagon", Caravans.Wagon),
            new("wheel", Caravans.Wheel, StandsOnGround: false),
            new("sacks", Caravans.Sacks, StandsOnGround: false),
            new("treasure", Caravans.Treasure, StandsOnGround: false),
            new("tilt", Caravans.Tilt, StandsOnGround: false),
        ],
        ["battle"] = [new("field", Battlefield.Ground, HasShade: false), new("river", Battlefield.Water, HasShade: false)],
        ["march"] = [new("stakes", Palisade.Stakes), new("tower", Palisade.Tower)],
        ["nature"] =
        [
            new("pine", Nature.Pine),
            new("plum", Nature.Plum),
            new("maple", Nature.Maple),
            new("willow", Nature.Willow),
            new("lotus", Nature.Lotus, HasShade: false),
            new("rock", Nature.Rock),
            new("scholar_rock", Nature.ScholarRock),
            new("mountain", Nature.Mountain, HasShade: false),
            new("meadow", Nature.Meadow, HasShade: false),
            new("paving", Nature.Paving, HasShade: false),
            new("pond", Nature.Pond, HasShade: false),
        ],
    };

    /// <summary>
    /// The list is put together in full on each call, so Imported looks up and hashes its files at
    /// once, while drawing waits for a job's callback. The list in the middle of a Job is empty for
    /// what code alone makes, and holds file names and hashes for what is imported. No two jobs may
    /// share a path, so a folder of .glb files must not bear the name of a set.
    /// </summary>
    public static IEnumerable<Job> Jobs(WorkTree tree) =>
    [
        .. Imported(tree),
        Sparks(),
        Marks(),
        Craft.Job(),
        .. s_sets.Select(set => new Job(
            $"game/models/{set.Key}.qpk", [], bundle => Add(bundle, set.Value, isBuilt: s_built.Contains(set.Key)))),
        new Job("game/models/people.qpk", [], bundle =>
        {
            // One rig serves all the people in this bundle, so their meshes must number their
            // bones as it does.
            bundle.Add("rig", "rig", PeopleMoves.Bake().ToBytes());
            // Every person is drawn twice by the same method; for "_far" the Sculptor is told to
            // be rough through IsFar. No paintwork is asked for here, since isBuilt stays false.
            Add(bundle, People.All.SelectMany(person => (Shape[])
            [
                new(person.Name, s => People.Draw(s, person), StandsOnGround: false),
                new(person.Name + "_far", s => People.Draw(s, person), StandsOnGround: false, IsFar: true),
            ]));
        }),
        new Job("game/models/army.qpk", [], bundle =>
        {
            bundle.Add("foot_rig", "rig", ArmyMoves.BakeFoot().ToBytes());
            bundle.Add("rider_rig", "rig", ArmyMoves.BakeRider().ToBytes());
            // Both meshes of a soldier are made on worker threads, but the loop takes them one at
            // a time and in the order of Army.All. So one thread alone writes to the bundle, and
            // its order does not hang on which soldier is done first. Army.Make has to bear being
            // run for several soldiers at once.
            foreach (var (name, near, far) in Army.All.AsParallel().AsOrdered().Select(static soldier =>
                (soldier.Person.Name, Army.Make(soldier, isFar: false), Army.Make(soldier, isFar: true))))
            {
                bundle.Add(name, "mesh", near.ToBytes());
                bundle.Add(name + "_far", "mesh", far.ToBytes());
            }
        }),
        new Job("game/models/yard.qpk", [], bundle =>
        {
            bundle.Add("rig", "rig", Yard.Bake().ToBytes());
            // Body, helmet, cape and sword are meshes of their own, so each can be shown or left
            // out by itself. The helmet is drawn from a copy of the swordsman with another
            // headdress, which leaves Yard.Swordsman as it was.
            Add(bundle,
            [
                new("floor", Yard.Floor, HasShade: false), new("wall", Yard.Wall), new("terrace", Yard.Terrace),
                new("body", s => People.Draw(s, Yard.Swordsman), StandsOnGround: false),
                new("helmet", s => People.DrawHelmet(s, Yard.Swordsman with { Head = Headdress.Plume }), StandsOnGround: false),
                new("cape", s => new Body(s, Yard.Swordsman, isFar: false).Cape(), StandsOnGround: false),
                new("sword", s => Weapons.Draw(s, Held.Sword, Palette.Gold), StandsOnGround: false),
            ]);
        }),
        new Job("game/models/beasts.qpk", [], static bundle =>
            BeastMaker.Add(bundle, "models/beasts.qpk", Kinds.Models, hasFar: true)),
    ];

    /// <summary>
    /// The files of "models/animals" are the objects of "models/animals.qpk"; what has bones brings its rig as "name_rig".
    /// </summary>
    static IEnumerable<Job> Imported(WorkTree tree) =>
        from file in tree.Files("models", "*.glb")
        group file by file.Split('/')[1] into files
        select new Job(
            $"game/models/{files.Key}.qpk",
            files.Concat(files.Select(file => Convert.ToHexString(SHA256.HashData(tree.ReadBytes(file))))),
            bundle =>
            {
                // The group is named by the second part of the path: "models/animals/horse.glb"
                // goes into "animals.qpk". A file must therefore lie in a folder below "models".
                foreach (var file in files)
                {
                    // Reads the file again, since only its hash was kept when the job was listed.
                    var model = new GltfFile(Path.GetFileNameWithoutExtension(file), tree.ReadBytes(file));
                    bundle.Add(model.Mesh.Name, "mesh", model.Mesh.ToBytes());
                    if (model.Rig is { } rig)
                        bundle.Add(rig.Name + "_rig", "rig", rig.ToBytes());
                }
            });

    /// <summary>The pictures of particles: "particles/glow".</summary>
    static Job Sparks() =>
        new("game/models/particles.qpk", [], bundle => Atlas.Write(SparkPainter.All(), "page", bundle, "models/particles.qpk", bundle));

    /// <summary>"marks/disc" for projectors, and "marks/disc_page" for meshes, which need a texture to themselves.</summary>
    static Job Marks() => new("game/models/marks.qpk", [], bundle =>
    {
        // Each mark gives two objects from one bitmap. The page carries the pixels; the sprite
        // carries no bytes, only the page it needs and the area on it, which for a bitmap of 64 x
        // 32 is "0 0 64 32", the whole page.
        foreach (var (name, bitmap) in MarkPainter.All().Select(static one => (one.Name, one.Bitmap)))
        {
            bundle.Add(name + "_page", "texture", bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray());
            bundle.Add(name, "sprite", null, ("needs", $"models/marks.qpk#{name}_page"), ("area", $"0 0 {bitmap.Width} {bitmap.Height}"));
        }
    });

    /// <param name="isBuilt">But for the ground, the shapes show what they are built of.</param>
    static void Add(BundleWriter bundle, IEnumerable<Shape> shapes, bool isBuilt = false)
    {
        // Meshes are made in parallel and written one by one in the order of the shapes. The
        // drawing methods therefore must not share anything they change. If one throws, as when a
        // mesh has too many corners, the loop gets it wrapped in an AggregateException. The need
        // for the paintwork is noted under the very condition that Make is given, so a mesh never
        // bears leaves of it without naming it.
        foreach (var (shape, mesh) in shapes.AsParallel().AsOrdered().Select(shape => (shape, Make(shape, isBuilt && shape.HasShade))))
            bundle.Add(shape.Name, "mesh", mesh.ToBytes(), isBuilt && shape.HasShade ? [("needs", Craft.Path + "#paintwork")] : []);
    }

    static Mesh Make(Shape shape, bool isBuilt)
    {
        // A new Sculptor for each shape keeps the pen, colour and grain that one shape leaves
        // behind from reaching the next.
        var sculptor = new Sculptor { IsRough = shape.IsFar, IsBuilt = isBuilt };
        shape.Draw(sculptor);
        // The facets are complete only once Draw has returned. isBuilt goes in as isPainted, which
        // lifts the darkest corners to 0.8.
        var mesh = MeshMaker.Make(shape.Name, sculptor.Facets, shape.StandsOnGround, shape.HasShade, isBuilt);
        if (shape.Trees == null)
            return mesh;
        // Trees are modelled in Clay, apart from the facets, so the building's shade does not take
        // them into account. The joined mesh is what goes under the shape's name.
        var clay = new Clay();
        shape.Trees(clay);
        return Mesh.Join([mesh, clay.ToMesh(shape.Name)]);
    }

    /// <summary>A square of 1 m that is seen from the front, or from above.</summary>
    static void Sheet(Sculptor s, Vector3 up, MeshPaint paint = MeshPaint.Own)
    {
        s.Pen = new Pen(paint, HasOutline: false);
        var side = Vector3.UnitX / 2;
        var half = up / 2;
        // The corners run from lower left over upper left to the right, with the picture's top at
        // v = 0. With up as Y the sheet faces -z; with up as Z the same order makes it face the
        // sky, its top towards +z.
        s.Quad(-side - half, -side + half, side + half, side - half, new(0, 1), default, new(1, 0), new(1, 1));
    }
}
