/*
 * Makes the moves of a four-legged beast and bakes them onto its skeleton. Bake calls Of, which
 * pairs each name and length with a function that poses the bones for a t from 0 to 1. The gaits
 * share Step, which moves one leg, and Charge and Flee lay the run over a changed neck, head and
 * tail. The bones are found by the names that Beast.WithBones gives them, so that must have run
 * before.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>How beasts on four legs move.</summary>
static class BeastMoves
{
    static readonly string[] s_legs = ["fr", "fl", "br", "bl"];

    public static Rig Bake(Beast beast, Bounds bounds) => beast.Skeleton.Bake(beast.Name + "_rig", bounds, null, Of(beast));

    /// <summary>
    /// Only the gaits scale with the root of the height: a walk takes about 0.76 s for a fox of
    /// 0.52 m and 1.33 s for a qilin of 1.6 m.
    /// </summary>
    public static Move[] Of(Beast beast)
    {
        // Large ones move slowly.
        var pace = MathF.Sqrt(beast.Height);
        return
        [
            new Move("idle", 2.8f, true, Idle), new Move("walk", 1.05f * pace, true, Walk), new Move("run", 0.52f * pace, true, Run),
            new Move("attackrun", 0.46f * pace, true, Charge), new Move("failrun", 0.42f * pace, true, Flee),
            new Move("attack", 0.9f, false, Attack), new Move("hurt", 0.5f, false, Hurt), new Move("win", 1.8f, false, Roar),
            new Move("death", 1.3f, false, (p, t) => Death(beast, p, t)),
        ];
    }

    /// <summary>
    /// The phase is in whole rounds, not radians. Looping moves may only multiply t by whole
    /// numbers, or their ends would not meet.
    /// </summary>
    static float Wave(float t, float phase = 0) => MathF.Sin((t + phase) * MathF.Tau);

    static void Idle(Pose p, float t) =>
        p.Shift("hips", 0, -0.006f * Wave(t), 0)
            .Turn("neck", 3 * Wave(t, 0.1f), 5 * Wave(t, 0.3f))
            .Turn("head", 3 * Wave(t, 0.4f))
            .Turn("tail", 6 + 4 * Wave(2 * t), 14 * Wave(t));

    static void Walk(Pose p, float t)
    {
        // Each leg a quarter of the round after the one before: left back, left front, right back, right front.
        ReadOnlySpan<float> phases = [0.75f, 0.25f, 0.5f, 0];
        // A leg is highest when t plus its phase is a whole number, and the phases follow the
        // order of s_legs: bl lifts at 0, fr at 0.25, br at 0.5 and fl at 0.75.
        for (var i = 0; i < 4; i++)
            Step(p, s_legs[i], t + phases[i], 22, 34);
        p.Shift("hips", 0, 0.012f * Wave(2 * t), 0)
            .Turn("hips", 0, 3 * Wave(t), 2 * Wave(t, 0.25f))
            .Turn("neck", 4 * Wave(2 * t, 0.2f))
            .Turn("tail", 8, 12 * Wave(t));
    }

    static void Run(Pose p, float t)
    {
        // Both hind legs push almost together, then both front legs catch the body.
        ReadOnlySpan<float> phases = [0.5f, 0.6f, 0.02f, 0.1f];
        for (var i = 0; i < 4; i++)
            Step(p, s_legs[i], t + phases[i], 44, 62);
        // The lift runs from 0 to 0.1, so the body never sinks below its standing height.
        p.Shift("root", 0, 0.05f + 0.05f * Wave(t, 0.3f), 0)
            .Turn("hips", 8 * Wave(t, 0.05f))
            .Turn("chest", -10 * Wave(t, 0.1f))
            .Turn("neck", 8 + 8 * Wave(t, 0.35f))
            .Turn("tail", -34 + 10 * Wave(t, 0.5f));
    }

    /// <summary>With the head down and the tail up.</summary>
    static void Charge(Pose p, float t) => Run(p.Turn("neck", 22).Turn("head", 10).Turn("tail", 70), t);

    /// <summary>Looking back, with the tail between the legs.</summary>
    static void Flee(Pose p, float t) => Run(p.Turn("neck", -18, 24).Turn("head", 0, 22 + 8 * Wave(t)).Turn("tail", -20), t);

    static void Step(Pose p, string leg, float t, float stride, float bend)
    {
        // The knee bends only in the half round in which the leg swings forward; in the other half
        // the cosine is negative, and the leg goes back straight. When walking, it swings from 22
        // degrees back to 22 forward.
        var lift = MathF.Max(0, MathF.Cos(t * MathF.Tau));
        p.Turn("leg_" + leg, -stride * Wave(t) - 0.3f * stride * lift).Turn("knee_" + leg, bend * lift);
    }

    static void Attack(Pose p, float t)
    {
        // Draws back until 0.3, lunges 0.4 m by 0.5 and returns. All the tracks begin and end at
        // zero, so the beast starts and finishes standing.
        p.Path("root", t, (0, 0, 0, 0), (0.3f, 0, -0.04f, -0.14f), (0.5f, 0, 0.1f, 0.4f), (0.7f, 0, 0, 0.3f), (1, 0, 0, 0));
        p.Keys("hips", t, (0, 0, 0, 0), (0.3f, 6, 0, 0), (0.5f, -26, 0, 0), (0.7f, 4, 0, 0), (1, 0, 0, 0));
        p.Keys("neck", t, (0, 0, 0, 0), (0.3f, -22, 0, 0), (0.52f, 26, 0, 0), (0.7f, 18, 0, 0), (1, 0, 0, 0))
            .Keys("head", t, (0, 0, 0, 0), (0.4f, -16, 0, 0), (0.56f, 14, 0, 0), (1, 0, 0, 0));
        p.Keys("leg_fr", t, (0, 0, 0, 0), (0.48f, -78, 0, 0), (0.62f, -14, 0, 0), (1, 0, 0, 0))
            .Keys("leg_fl", t, (0, 0, 0, 0), (0.44f, -60, 0, 0), (0.66f, -8, 0, 0), (1, 0, 0, 0));
        // The hind legs turn against the hips, which tip up by 26 at the same moment, and so push
        // out behind.
        p.Keys("leg_br", t, (0, 0, 0, 0), (0.5f, 34, 0, 0), (0.7f, 4, 0, 0), (1, 0, 0, 0))
            .Keys("leg_bl", t, (0, 0, 0, 0), (0.5f, 30, 0, 0), (0.7f, 4, 0, 0), (1, 0, 0, 0));
        p.Keys("tail", t, (0, 0, 0, 0), (0.4f, -40, 0, 0), (1, 0, 0, 0));
    }

    static void Hurt(Pose p, float t) =>
        p.Path("root", t, (0, 0, 0, 0), (0.3f, 0, -0.05f, -0.16f), (1, 0, 0, 0))
            .Keys("hips", t, (0, 0, 0, 0), (0.3f, 5, 8, 6), (1, 0, 0, 0))
            .Keys("neck", t, (0, 0, 0, 0), (0.3f, -24, 26, 0), (1, 0, 0, 0))
            .Keys("leg_fr", t, (0, 0, 0, 0), (0.3f, -20, 0, 0), (1, 0, 0, 0));

    static void Roar(Pose p, float t)
    {
        p.Keys("neck", t, (0, 0, 0, 0), (0.2f, 14, 0, 0), (0.4f, -34, 0, 0), (0.8f, -32, 0, 0), (1, 0, 0, 0))
            .Keys("head", t, (0, 0, 0, 0), (0.4f, -14, 0, 0), (0.8f, -14, 0, 0), (1, 0, 0, 0));
        p.Turn("head", 0, t is > 0.35f and < 0.85f ? 5 * Wave(7 * t) : 0)
            .Keys("chest", t, (0, 0, 0, 0), (0.4f, -7, 0, 0), (0.8f, -7, 0, 0), (1, 0, 0, 0))
            .Turn("tail", -10, 20 * Wave(2 * t));
    }

    /// <summary>It falls onto its side.</summary>
    static void Death(Beast beast, Pose p, float t)
    {
        // Sways 6 degrees the other way, falls to 86, and bounces once through 81.
        p.Keys("root", t, (0, 0, 0, 0), (0.25f, 0, 0, -6), (0.65f, 0, 0, 86), (0.74f, 0, 0, 81), (0.82f, 0, 0, 86), (1, 0, 0, 86));
        // The turn swings the body sideways about the feet, so the root moves back the other way,
        // and up by nearly half the body's width to lie on the ground. For a horse that is 0.61
        // and 0.21 m.
        p.Path(
            "root",
            t,
            (0, 0, 0, 0),
            (0.65f, beast.Height * 0.45f, beast.Bulk * 0.42f, 0),
            (1, beast.Height * 0.45f, beast.Bulk * 0.42f, 0));
        p.Keys("neck", t, (0, 0, 0, 0), (0.3f, 24, 0, 0), (0.8f, 10, 0, 14), (1, 14, 0, 18));
        // The front legs end stretched forward and the hind ones back.
        foreach (var leg in s_legs)
            p.Keys(
                    "leg_" + leg,
                    t,
                    (0, 0, 0, 0),
                    (0.3f, -16, 0, 0),
                    (0.8f, leg[0] == 'f' ? -24 : 20, 0, 0),
                    (1, leg[0] == 'f' ? -20 : 16, 0, 0))
                .Keys("knee_" + leg, t, (0, 0, 0, 0), (0.3f, 30, 0, 0), (1, 22, 0, 0));
    }
}
