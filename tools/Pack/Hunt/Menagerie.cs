/*
 * Packs the beasts of the hunt in two jobs: one writes the meshes of the pets, the steed, the bow
 * and the arrow, the other paints a portrait of each pet and each quarry. Both use s_pets, built
 * once from Pets.All, whose order decides the numbers of the pets' portraits. Portrait frames a
 * model by its turned bounds and lets an Easel draw it.
 */
using System.Numerics;
using Engine;
using Pack.Beasts;
using Pack.Drawing;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Hunt;

/// <summary>The beasts of the hunt with their portraits: all forms of the pets, and the quarry.</summary>
static class Menagerie
{
    const int PortraitSide = 200;
    const string Shapes = "models/hunt.qpk", Portraits = "sprites/spt_4200.qpk";

    /// <summary>In the order of their ids.</summary>
    static readonly string[] s_quarry = ["deer", "boar", "wolf", "tiger", "fox", "ox", "bear", "qilin"];

    static readonly BeastModel[] s_pets = [.. Pets.All.Select(static pet => new BeastModel(pet))];

    static readonly Beast s_steed = Army.Horse.Beast with { Name = "steed", Color = Color.Parse("#F4EEE4"), Belly = Color.White };

    public static IEnumerable<Job> Jobs() => [new("game/" + Shapes, [], Models), new("game/" + Portraits, [], PaintPortraits)];

    static void Models(BundleWriter bundle)
    {
        BeastMaker.Add(bundle, Shapes, [.. s_pets, new BeastModel(s_steed, ArmyMoves.BakeSteed())]);
        bundle.Add("bow", "mesh", Make("bow", Archery.Bow));
        bundle.Add("arrow", "mesh", Make("arrow", Archery.Arrow));
    }

    static void PaintPortraits(BundleWriter bundle)
    {
        using var hides = Hides.Paint();
        // Those of a pet end in the number of its form.
        var pets = s_pets.Select(static (pet, at) => (10 * (at / 4 + 1) + at % 4 + 1, pet));
        // The quarry takes 1 to 8 and the pets begin at 11, so no two names clash: at = 6, the
        // third form of the second pet, gives 10 * 2 + 2 + 1 = 23.
        var quarry = s_quarry.Select(static (kind, at) => (at + 1, Kinds.Of(kind)));
        // The list is complete before Write is called, so the hides are not disposed of while
        // portraits still need them. AsOrdered keeps the order although they are drawn in
        // parallel.
        Atlas.Write(
            [.. pets.Concat(quarry).AsParallel().AsOrdered().Select(one => Portrait(one.Item1, one.Item2, hides))],
            "page",
            bundle,
            Portraits,
            bundle);
    }

    static byte[] Make(string name, Action<Sculptor> draw)
    {
        var sculptor = new Sculptor();
        draw(sculptor);
        return MeshMaker.Make(name, sculptor.Facets, ground: false).ToBytes();
    }

    /// <summary>From the tips of its wings to its feet.</summary>
    static Picture Portrait(int number, BeastModel model, Brush hides)
    {
        const float turn = -32;
        var view = Matrix4x4.CreateFromQuaternion(Angles.FromEuler(new(0, turn, 0)));
        // Measured after the turn, since the width seen from the side differs from the model's
        // own.
        var seen = Bounds.Around([.. model.Near.Vertices.ToArray().Select(vertex => Vector3.Transform(vertex.Position, view))]);
        var easel = new Easel(model.Near, hides.Picture, bone => model.Rig.Matrix(bone, new FigurePose(0)), default);
        // The centre lies in turned space; the transpose of a rotation is its inverse and brings
        // it back. The longer side gets a tenth more: 2 wide and 1.5 high gives 2.2.
        return new(
            $"spt_4200_{number}",
            easel.Draw(
                PortraitSide,
                PortraitSide,
                Vector3.Transform(seen.Center, Matrix4x4.Transpose(view)),
                1.1f * MathF.Max(seen.Size.X, seen.Size.Y),
                turn));
    }
}
