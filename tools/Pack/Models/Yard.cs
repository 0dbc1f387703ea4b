/*
 * Models a practice yard and the moves of the swordsman in it. Floor, Wall and Terrace each build
 * one solid shape in the sculptor they are handed; a colour holds until the next is set, so it has
 * to come before its boxes. Bake joins a choice of the shared moves with four of its own, which
 * are posed by Crouch, Fly and Reel. One unit is one cell throughout, and boxes are placed by the
 * middle of their bottom.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>A training yard of whole cells, and the swordsman who practises there.</summary>
static class Yard
{
    const int Width = 11, Length = 16, Planks = 12;

    public static readonly Person Swordsman = new("swordsman", Dress.Armour, Headdress.Band, Color.Parse("#B5483E"), Palette.Gold);

    /// <summary>
    /// The shared moves are picked by name, so one that is renamed in PeopleMoves.All drops out
    /// here without an error.
    /// </summary>
    public static Rig Bake() => PeopleMoves.Skeleton.Bake(
        "yard",
        new Bounds(new(-1.2f, -0.1f, -1.8f), new(1.2f, 2.3f, 1.2f)),
        PeopleMoves.HangSkirt,
        [
            .. PeopleMoves.All.Where(static move =>
                move.Name is "idle" or "walk" or "run" or "attackrun" or "attack" or "hurt" or "death"),
            new Move("ready", 0.14f, false, (p, t) => Crouch(p, t).Turn("arm_r", 40 * t).Turn("arm_l", 40 * t)),
            new Move("flight", 0.8f, true, Fly),
            new Move("land", 0.28f, false, (p, t) =>
                Crouch(p, MathF.Sin(MathF.PI * (0.3f + 0.7f * t))).Turn("arm_r", 0, 0, 40 * (1 - t)).Turn("arm_l", 0, 0, -40 * (1 - t))
            ),
            new Move("stun", 1.1f, true, Reel),
        ]);

    /// <summary>A slab for each cell, with its middle on the cell's numbers.</summary>
    public static void Floor(Sculptor s)
    {
        s.Pen = Pen.Plain with { HasOutline = false };
        s.Color = Palette.DarkStone;
        // The bed's top lies at -0.02 and the slabs' tops at 0, so it shows as dark joints in the
        // 0.04 gaps between them. Cells run from 0 to 10 and 0 to 15, which puts its middle at (5,
        // 7.5).
        s.Box(new Vector3((Width - 1) / 2f, -0.32f, (Length - 1) / 2f), new Vector3(Width + 0.3f, 0.3f, Length + 0.3f));
        for (var cell = 0; cell < Width * Length; cell++)
        {
            s.Color = Palette.Stone.Lighter(s.Between(0, 0.22f));
            s.Box(new Vector3(cell % Width, -0.1f, cell / Width), new Vector3(0.96f, 0.1f, 0.96f));
        }
    }

    /// <summary>Fills one cell.</summary>
    public static void Wall(Sculptor s)
    {
        s.Color = Palette.DarkStone;
        s.Box(1, 0.25f, 1);
        s.Color = Palette.Vermilion;
        s.Box(new Vector3(0, 0.25f, 0), new Vector3(0.94f, 1.05f, 0.94f));
        s.Color = Palette.Tile;
        s.Box(new Vector3(0, 1.3f, 0), new Vector3(1.12f, 0.08f, 1.12f));
        s.Box(new Vector3(0, 1.38f, 0), new Vector3(1.06f, 0.22f, 1.06f), top: 0.35f);
    }

    /// <summary>Three cells by three and 1.6 m high, with a slope of four cells towards -z.</summary>
    public static void Terrace(Sculptor s)
    {
        const float Height = 1.6f;
        s.Color = Palette.DarkStone;
        s.Box(3, Height, 3);
        var top = new Vector3(0, Height, -1.5f);
        var foot = new Vector3(0, 0, -1.5f);
        var toe = new Vector3(0, 0, -5.5f);
        var side = Vector3.UnitX * 1.5f;
        // The corners run the other way round on the second side, so that both triangles face
        // outwards.
        s.Triangle(toe - side, foot - side, top - side);
        s.Triangle(toe + side, top + side, foot + side);
        for (var plank = 0; plank < Planks; plank++)
        {
            // Each plank ends at the fraction where the next begins, so the slope has no gaps:
            // plank 0 covers 0 to 1/12, the last 11/12 to 1.
            var (from, to) = (Vector3.Lerp(toe, top, plank / (float)Planks), Vector3.Lerp(toe, top, (plank + 1f) / Planks));
            s.Color = Palette.Wood.Lighter(plank % 2 * 0.12f + s.Between(0, 0.06f));
            s.Quad(from - side, to - side, to + side, from + side);
        }
    }

    /// <summary>
    /// Changes the pose in place. The elbows bend by 24 at any depth, even 0. "land" passes a sine
    /// that starts at 0.81, is deepest near t = 0.29 and ends at 0, upright.
    /// </summary>
    static Pose Crouch(Pose p, float depth)
    {
        foreach (var side in (ReadOnlySpan<string>)["r", "l"])
            p.Turn("leg_" + side, -58 * depth).Turn("knee_" + side, 88 * depth).Turn("elbow_" + side, -24);
        return p.Shift("hips", 0, -0.2f * depth, -0.05f * depth)
            .Turn("hips", 12 * depth)
            .Turn("chest", 16 * depth)
            .Turn("head", -16 * depth);
    }

    static void Fly(Pose p, float t)
    {
        // Two whole beats for t from 0 to 1, so the loop closes without a jump.
        var flutter = MathF.Sin(2 * MathF.Tau * t);
        p.Turn("leg_r", -62).Turn("knee_r", 84).Turn("leg_l", 14).Turn("knee_l", 46).Turn("chest", 6).Turn("cape", 48 + 9 * flutter);
        p.Turn("arm_r", -30, 0, 68 + 3 * flutter).Turn("arm_l", 20, 0, -62 - 3 * flutter).Turn("elbow_r", -20).Turn("elbow_l", -20);
    }

    static void Reel(Pose p, float t)
    {
        // Sine and cosine are a quarter turn apart, so the chest circles instead of rocking. Both
        // arms sway the same way: at sin = 1 they stand at 6 and -18.
        var (sin, cos) = MathF.SinCos(MathF.Tau * t);
        Crouch(p, 0.22f)
            .Turn("chest", 10 + 8 * cos, 0, 9 * sin)
            .Turn("head", 16 + 12 * sin, 0, -14 * cos)
            .Turn("arm_r", 0, 0, 12 - 6 * sin)
            .Turn("arm_l", 0, 0, -12 - 6 * sin);
    }
}
