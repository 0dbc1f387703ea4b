/*
 * Builds the mesh and the rig of one beast from its Anatomy. Shape thickens a copy of the muscles,
 * has Net draw a skin over them, lets several makers add their parts to one Clay, and joins both
 * into a mesh, with Dress to colour the skin. Near keeps its mesh, while each call of Shape builds
 * a new one.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Beasts;

/// <summary>From how near a shape is seen.</summary>
enum Sight { Near, Crowd, Far }

/// <summary>A beast in the flesh.</summary>
/// <param name="rig">If it moves in other ways than its kind does.</param>
sealed class BeastModel(Beast beast, Rig? rig = null)
{
    readonly Lock _lock = new();

    public Beast Beast => beast;
    public Anatomy Anatomy { get; } = new(beast);
    public Rig Rig => field ??= rig ?? new BeastMoves(Anatomy).Bake();

    /// <summary>Made once, though several bundles may ask for it at the same time.</summary>
    public Mesh Near
    {
        get
        {
            // The lock is held while the mesh is built, so a second caller waits and gets the same
            // one. If Shape throws, nothing is kept and the next call tries again.
            lock (_lock)
                return field ??= Shape(Sight.Near);
        }
    }

    public Mesh Shape(Sight sight)
    {
        // By the root, the net widens more slowly than the beast grows: the near step is 0.042 at
        // a height of 1 m and 0.084 at 4 m.
        var step = 0.042f * MathF.Sqrt(beast.Height) * sight switch
        {
            Sight.Near => 1,
            Sight.Crowd => 1.9f,
            _ => 2.3f,
        };
        // What would slip through a wide net is thickened.
        var least = sight == Sight.Near ? 0 : step * 0.8f;
        // Only copies are thickened; places found through Anatomy still lie on its own flesh.
        // Width scales the thickness sideways, hence the division: a least of 0.064 at a Width of
        // 0.8 asks for 0.08.
        var flesh = new Flesh([.. Anatomy.Muscles.Select(muscle => muscle with
        {
            Thick = MathF.Max(muscle.Thick, least / muscle.Width),
            Thin = MathF.Max(muscle.Thin, least / muscle.Width),
        })]);
        var skin = Net(flesh, step, sight);
        if (!skin.IsClosed())
            throw new InvalidDataException($"The {beast.Name} has a hole in its skin");
        var clay = new Clay(isFar: sight != Sight.Near);
        new Features(clay, Anatomy).Shape(sight);
        new Horns(clay, Anatomy).Shape(sight);
        new Fur(clay, Anatomy).Shape(sight);
        if (sight != Sight.Far)
            new Markings(clay, Anatomy).Shape();
        if (beast.HasWings)
            new Wings(clay, Anatomy).Shape();
        new Tack(clay, Anatomy).Shape(sight);
        return Mesh.Join([skin.ToMesh(Dress), clay.ToMesh("")]);
    }

    /// <summary>Finer over the head, where everybody looks.</summary>
    Skin Net(Flesh flesh, float step, Sight sight)
    {
        var head = beast.HeadPlace;
        var size = beast.Head.Length() * 0.55f;
        // The smaller of the two, so the head is never coarser than the trunk.
        var fine = sight == Sight.Far ? step : MathF.Min(step, size * (sight == Sight.Near ? 0.08f : 0.15f));
        var bounds = flesh.Bounds;
        var room = new Vector3(2 * step);
        var (low, high) = (bounds.Min - room, bounds.Max + room);
        var right = Skin.Planes(0, high.X, x => x < beast.Head.X * 0.6f ? fine : step);
        // The right half is mirrored without its plane at 0, which would otherwise come twice: 0,
        // 0.04, 0.08 gives -0.08, -0.04, 0, 0.04, 0.08.
        return new Skin(
            flesh,
            beast.Height * 0.12f,
            [.. right.Skip(1).Reverse().Select(static x => -x), .. right],
            Skin.Planes(-step, high.Y, y => MathF.Abs(y - head.Y) < size ? fine : step),
            Skin.Planes(low.Z, high.Z, z => z > head.Z - size * 0.7f ? fine : step));
    }

    /// <summary>Darker along the back, and light below.</summary>
    Glaze Dress(Vector3 place, Vector3 outward, Color color)
    {
        // Fades to 0 just below the belly, so the legs keep their own colour.
        var trunk = Profile.Step(beast.Height - Anatomy.Depth * 1.1f, beast.Height - Anatomy.Depth * 0.7f, place.Y);
        var tail = Profile.Step(-0.5f, -0.56f, place.Z / beast.Length);
        color = Color.Lerp(color, beast.Belly, Profile.Step(-0.1f, -0.75f, outward.Y) * trunk * (1 - tail));
        var back = Profile.Step(0.25f, 0.95f, outward.Y) * trunk;
        color = beast is { Coat: Coat.Plain, Marks.A: > 0 } ? Color.Lerp(color, beast.Marks, back * 0.8f) : color.Darker(0.14f * back);
        if (beast.Coat == Coat.Patches)
            color = Color.Lerp(color, beast.Marks, Band(place.Z / beast.Length));
        // The limit in height keeps out feet that stand as far forward. It matters only for
        // scales, where the face takes 0 in their place.
        var isFace = place.Z > Anatomy.InHead(0, 0, 0.12f).Z && place.Y > beast.HeadPlace.Y - beast.Head.Y;
        return beast.Coat == Coat.Scales
            ? new Glaze(color, MeshPaint.Gloss, isFace ? 0 : Hides.Scales, Hides.Tile * beast.Height)
            : new Glaze(color, MeshPaint.Dye, Hides.Fur, Hides.Tile * beast.Height);

        // Over the shoulders.
        static float Band(float at) => Profile.Step(0.1f, 0.15f, at) * Profile.Step(0.4f, 0.34f, at);
    }
}
