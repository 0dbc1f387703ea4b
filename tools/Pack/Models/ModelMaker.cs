using Engine;
using Pack.Drawing;

namespace Pack.Models;

/// <summary>Packs all models. The set "palace" is "models/palace.qpk", and its "hall" an object there.</summary>
static class ModelMaker
{
    /// <param name="StandsOnGround">Its foot is in the shade.</param>
    readonly record struct Shape(string Name, Action<Sculptor> Draw, bool StandsOnGround = true, bool HasShade = true, bool IsFar = false);

    static readonly Dictionary<string, Shape[]> s_sets = new()
    {
        ["palace"] =
        [
            new("hall", Palace.Hall), new("great_hall", Palace.GreatHall), new("pavilion", Palace.Pavilion), new("gate", Palace.Gate),
            new("pagoda", Palace.Pagoda), new("wall", Palace.Wall), new("wall_corner", Palace.WallCorner), new("archway", Palace.Archway),
        ],
        ["nature"] =
        [
            new("pine", Nature.Pine), new("plum", Nature.Plum), new("maple", Nature.Maple), new("tree", Nature.Tree), new("willow", Nature.Willow),
            new("bamboo", Nature.Bamboo), new("bush", Nature.Bush), new("rock", Nature.Rock), new("scholar_rock", Nature.ScholarRock),
            new("mountain", Nature.Mountain, HasShade: false), new("meadow", Nature.Meadow, HasShade: false),
            new("paving", Nature.Paving, HasShade: false), new("pond", Nature.Pond, HasShade: false),
        ],
    };

    public static IEnumerable<Job> Jobs() =>
    [
        Sparks(),
        .. s_sets.Select(set => new Job($"game/models/{set.Key}.qpk", [], bundle => Add(bundle, set.Value))),
        new Job("game/models/people.qpk", [], bundle =>
        {
            bundle.Add("rig", "rig", PeopleMoves.Bake().ToBytes());
            Add(bundle, People.All.SelectMany(person => (Shape[])
            [
                new(person.Name, s => People.Draw(s, person), StandsOnGround: false),
                new(person.Name + "_far", s => People.Draw(s, person), StandsOnGround: false, IsFar: true),
            ]));
        }),
    ];

    /// <summary>The pictures of particles: "particles/glow".</summary>
    static Job Sparks() => new("game/models/particles.qpk", [], bundle => Atlas.Write(SparkPainter.All(), "page", bundle, "models/particles.qpk", bundle));

    static void Add(BundleWriter bundle, IEnumerable<Shape> shapes)
    {
        foreach (var mesh in shapes.AsParallel().AsOrdered().Select(Make))
            bundle.Add(mesh.Name, "mesh", mesh.ToBytes());
    }

    static Mesh Make(Shape shape)
    {
        var sculptor = new Sculptor { IsRough = shape.IsFar };
        shape.Draw(sculptor);
        return MeshMaker.Make(shape.Name, sculptor.Facets, shape.StandsOnGround, shape.HasShade);
    }
}
