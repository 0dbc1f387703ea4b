/*
 * Poses a beast for each of its moves and bakes them into a rig. Bake hands the list in All to the
 * skeleton, and each method there sets a pose for a time t from 0 to 1. They pose the body first,
 * then tail and wings through Swing and Flap, then the legs through Steps; Attack and Death add
 * more turns after that. Angles are in degrees, and a positive first angle lowers the head.
 */
using System.Numerics;
using Engine;
using Pack.Figurines;
using Pack.Models;

namespace Pack.Beasts;

/// <summary>How beasts on four legs move.</summary>
sealed class BeastMoves(Anatomy body)
{
    readonly Beast _beast = body.Beast;
    readonly Steps _steps = new(body);

    float Size => _beast.Height;

    public Rig Bake()
    {
        // The bounds follow from the beast's measures, not from the poses, so a move that reaches
        // farther needs more room here. They are as wide to the side as ahead, which leaves space
        // for the fall in Death.
        var reach = _beast.Length + _beast.Neck.X + 0.6f + (_beast.HasWings ? _beast.Height : 0);
        var top = _beast.Height + _beast.Neck.Y + 1 + (_beast.HasWings ? _beast.Height : 0);
        return body.Skeleton.Bake(_beast.Name + "_rig", new Bounds(new(-reach, -0.1f, -reach), new(reach, top, reach)), null, All);
    }

    public Move[] All
    {
        get
        {
            // Large ones move slowly.
            var pace = MathF.Sqrt(_beast.Height);
            // Those marked true repeat, so their waves take t in whole multiples and end where
            // they began. At a height of 2.25 the pace is 1.5, and a walk of 1.05 takes 1.575.
            return
            [
                new Move("idle", 2.8f, true, Idle), new Move("walk", 1.05f * pace, true, Walk), new Move("run", 0.52f * pace, true, Run),
                new Move("attackrun", 0.46f * pace, true, Charge), new Move("failrun", 0.42f * pace, true, Flee),
                new Move("attack", 0.9f, false, Attack), new Move("hurt", 0.5f, false, Hurt), new Move("win", 1.8f, false, Roar),
                new Move("death", 1.3f, false, Death),
            ];
        }
    }

    /// <summary>
    /// The phase is in parts of a round, not in radians: 0.25 starts at the crest.
    /// </summary>
    static float Wave(float t, float phase = 0) => MathF.Sin((t + phase) * MathF.Tau);

    /// <summary>Each piece of the tail follows the one before it.</summary>
    static void Swing(Pose p, float t, float aside, float up = 0, float lift = 0)
    {
        // The bones hang in a chain, so their turns add up, and the lift shrinks towards the tip:
        // -26 gives -26, -13 and about -8.7. A negative lift raises the tail.
        for (var i = 0; i < 3; i++)
            p.Turn(i == 0 ? "tail" : $"tail_{i + 1}", lift / (i + 1) + up * Wave(2 * t, -0.09f * i), aside * Wave(t, -0.12f * i));
    }

    void Flap(Pose p, float up, float back = 0)
    {
        // Without wings there are no such bones to turn. The left wing mirrors the right, so two
        // of its three angles change sign.
        if (_beast.HasWings)
            p.Turn("wing_r", -up * 0.2f, back, up).Turn("wing_l", -up * 0.2f, -back, -up);
    }

    /// <summary>It breathes, shifts its weight and looks about, though a fierce one hardly takes its eyes off its prey.</summary>
    void Idle(Pose p, float t)
    {
        var look = _beast.IsFierce ? 0.35f : 1;
        // The hips sink by 0 to 0.014 of the height and never rise above their rest, so the
        // standing legs need not stretch.
        p.Shift("hips", 0.014f * Size * Wave(t), -0.007f * Size * (1 + Wave(2 * t)), 0)
            .Turn("hips", 0, 0, -1.2f * Wave(t))
            .Turn("chest", 1.2f * Wave(2 * t, 0.1f), 1.5f * Wave(t, 0.1f))
            .Turn("neck", 2.5f * Wave(2 * t, 0.05f), 7 * look * Wave(t, 0.08f))
            .Turn("head", 2 * Wave(2 * t, -0.05f), 8 * look * Wave(t, 0.14f), 3 * Wave(t, 0.2f));
        Swing(p, t, 13, 3);
        Flap(p, 5 * Wave(t, 0.3f));
        // Comes after the body is posed, as in the other moves, since the pose is all that Stand
        // is given to place the legs by.
        _steps.Stand(p);
    }

    void Walk(Pose p, float t)
    {
        // The turns to the side cancel out along the chain: 4 for the hips, -6 for the chest and 2
        // for the neck make 0, so the head keeps looking ahead.
        p.Shift("hips", 0.012f * Size * Wave(t, 0.1f), 0.012f * Size * Wave(2 * t) - 0.015f * Size, 0)
            .Turn("hips", 0, 4 * Wave(t), 2.5f * Wave(t, 0.25f))
            .Turn("chest", 0, -6 * Wave(t), -3 * Wave(t, 0.25f))
            .Turn("neck", 3 + 4 * Wave(2 * t, 0.2f), 2 * Wave(t))
            .Turn("head", -3 * Wave(2 * t, 0.1f));
        Swing(p, t, 12, 2, 4);
        Flap(p, 4 * Wave(2 * t));
        // Each leg a quarter of the round after the one before: left back, left front, right back, right front.
        ReadOnlySpan<float> phases = [0.75f, 0.25f, 0.5f, 0];
        // The phases go by the order of Anatomy.Legs: fr, fl, br, bl. Change one list and the
        // other must follow.
        for (var i = 0; i < 4; i++)
            _steps.Stride(p, Anatomy.Legs[i], t + phases[i], 0.2f * Size, 0.11f * Size, 0.64f);
    }

    /// <summary>
    /// Charge and Flee turn neck, head and tail first and then call this, so the turns here must
    /// add to what the pose holds: in Charge the neck leans by 14 + 10 and the tail rises by 20 +
    /// 26, before the waves.
    /// </summary>
    void Run(Pose p, float t)
    {
        // The back folds as the hind legs come under it, and stretches as they push.
        p.Shift("root", 0, Size * (0.03f + 0.05f * Wave(t, 0.3f)), 0)
            .Turn("hips", 9 * Wave(t, 0.05f))
            .Turn("chest", -12 * Wave(t, 0.1f))
            .Turn("neck", 10 + 8 * Wave(t, 0.35f))
            .Turn("head", -6 - 6 * Wave(t, 0.3f));
        Swing(p, t, 6, 6, -26);
        Flap(p, 16 * Wave(t));
        // Both hind legs push almost together, then both front legs catch the body.
        ReadOnlySpan<float> phases = [0.5f, 0.6f, 0.02f, 0.1f];
        // The legs of a pair are 0.1 of a round or less apart, and the pairs about half a round.
        for (var i = 0; i < 4; i++)
            _steps.Stride(p, Anatomy.Legs[i], t + phases[i], 0.4f * Size, 0.2f * Size, 0.42f);
    }

    /// <summary>With the head down and the tail up.</summary>
    void Charge(Pose p, float t) => Run(p.Turn("neck", 14).Turn("head", 6).Turn("jaw", 16).Turn("tail", -20), t);

    /// <summary>Looking back, with the tail between the legs.</summary>
    void Flee(Pose p, float t) => Run(p.Turn("neck", -8, 24).Turn("head", 0, 22 + 8 * Wave(t)).Turn("tail", 46), t);

    /// <summary>It crouches, leaps and strikes with both front feet.</summary>
    void Attack(Pose p, float t)
    {
        // The crouch grows with the beast, but the leap is in metres: 0.1 up and 0.4 ahead for all
        // sizes.
        p.Path("root", t, (0, 0, 0, 0), (0.28f, 0, -0.1f * Size, -0.16f * Size), (0.5f, 0, 0.1f, 0.4f), (0.7f, 0, 0, 0.3f), (1, 0, 0, 0))
            .Keys("hips", t, (0, 0, 0, 0), (0.28f, 5, 0, 0), (0.48f, -28, 0, 0), (0.7f, 5, 0, 0), (1, 0, 0, 0))
            .Keys("neck", t, (0, 0, 0, 0), (0.28f, -14, 0, 0), (0.52f, 24, 0, 0), (0.7f, 14, 0, 0), (1, 0, 0, 0))
            .Keys("head", t, (0, 0, 0, 0), (0.4f, -16, 0, 0), (0.56f, 10, 0, 0), (1, 0, 0, 0))
            .Keys("jaw", t, (0, 0, 0, 0), (0.42f, 34, 0, 0), (0.58f, 4, 0, 0), (1, 0, 0, 0));
        // Half a sine wave, 0 at both ends and full at t = 0.5.
        Swing(p, t, 10, 0, -30 * Profile.Sin(t * 180));
        Flap(p, 24 * Wave(t));
        _steps.Stand(p);
        // Laid over the standing legs, so it must come after Stand. The left foot strikes 0.05
        // later; more than 0.14 would push its knee's third key past the last one at 0.7.
        foreach (var (leg, late) in (ReadOnlySpan<(string, float)>)[("fr", 0), ("fl", 0.05f)])
            p.Keys("leg_" + leg, t, (0.3f, 0, 0, 0), (0.46f + late, -62, 0, 0), (0.64f + late, 0, 0, 0))
                .Keys("knee_" + leg, t, (0.3f, 0, 0, 0), (0.42f + late, -34, 0, 0), (0.56f + late, 10, 0, 0), (0.7f, 0, 0, 0));
    }

    void Hurt(Pose p, float t)
    {
        // The neck is thrown aside at 0.22 and the head follows at 0.28. Both swing a little past
        // the middle before they come to rest.
        p.Path("hips", t, (0, 0, 0, 0), (0.26f, -0.05f * Size, -0.07f * Size, -0.09f * Size), (1, 0, 0, 0))
            .Keys("hips", t, (0, 0, 0, 0), (0.26f, -4, 5, 5), (1, 0, 0, 0))
            .Keys("neck", t, (0, 0, 0, 0), (0.22f, -8, 22, 0), (0.5f, 6, -8, 0), (1, 0, 0, 0))
            .Keys("head", t, (0, 0, 0, 0), (0.28f, 4, 18, 16), (0.6f, 0, -8, -5), (1, 0, 0, 0))
            .Keys("jaw", t, (0, 0, 0, 0), (0.24f, 26, 0, 0), (0.8f, 0, 0, 0), (1, 0, 0, 0));
        Swing(p, t, 16, 0, 14 * Profile.Sin(t * 180));
        Flap(p, -18 * Profile.Sin(t * 180));
        _steps.Stand(p);
    }

    /// <summary>It draws breath, thrusts the open mouth at whoever looks on, and shakes it.</summary>
    void Roar(Pose p, float t)
    {
        // Rises from 0.24 to 0.36, stays at 1 until 0.74 and is gone at 0.9. Jaw and shaking are
        // multiplied by it, so the mouth is shut at both ends.
        var loud = Profile.Step(0.24f, 0.36f, t) * Profile.Step(0.9f, 0.74f, t);
        var low = 0.07f * Size;
        // At 0.36 chest, neck and head add up to 7 + 14 - 36 = -15, which lifts the face while the
        // neck reaches forward. The shaking is then added to these keys.
        p.Path("hips", t, (0, 0, 0, 0), (0.2f, 0, 0, -low), (0.36f, 0, -low, low), (0.78f, 0, -low, low), (1, 0, 0, 0))
            .Keys("chest", t, (0, 0, 0, 0), (0.2f, -6, 0, 0), (0.36f, 7, 0, 0), (0.78f, 6, 0, 0), (1, 0, 0, 0))
            .Keys("neck", t, (0, 0, 0, 0), (0.2f, -12, 0, 0), (0.36f, 14, 0, 0), (0.78f, 12, 0, 0), (1, 0, 0, 0))
            .Keys("head", t, (0, 0, 0, 0), (0.2f, 10, 0, 0), (0.36f, -36, 0, 0), (0.78f, -34, 0, 0), (1, 0, 0, 0))
            .Turn("neck", 0, 5 * loud * Wave(3 * t))
            .Turn("head", 0, 4 * loud * Wave(6 * t), 7 * loud * Wave(6 * t, 0.2f))
            .Turn("jaw", (48 + 3 * Wave(9 * t)) * loud);
        Swing(p, 2 * t, 18, 0, -18 * loud);
        Flap(p, -14 * Profile.Sin(t * 180) + 5 * loud * Wave(5 * t));
        _steps.Stand(p);
    }

    /// <summary>Its legs give way under it, and it rolls onto its side; the head comes last.</summary>
    void Death(Pose p, float t)
    {
        // How far the hips sink. They stay down, and the last keys of neck, head and jaw are not 0
        // either, as the move ends lying and not in the stance.
        var sink = 0.2f * Size;
        p.Path("hips", t, (0, 0, 0, 0), (0.16f, 0, 0.02f * Size, -0.05f * Size), (0.5f, 0, -sink, 0), (1, 0, -sink, 0))
            .Keys("hips", t, (0, 0, 0, 0), (0.16f, -5, 0, 0), (0.36f, 7, 0, 0), (0.6f, 0, 0, 0), (1, 0, 0, 0))
            .Keys("neck", t, (0, 0, 0, 0), (0.18f, -20, 0, 0), (0.6f, 0, -14, 0), (0.84f, 12, 14, 0), (1, 12, 12, 0))
            .Keys("head", t, (0, 0, 0, 0), (0.2f, -20, 0, 0), (0.64f, 4, -12, 0), (0.86f, 8, 6, 0), (1, 8, 4, 0))
            .Keys("jaw", t, (0, 0, 0, 0), (0.2f, 36, 0, 0), (1, 12, 0, 0));
        // The sway dies out towards the end, and the tail stays where its lift has brought it.
        Swing(p, t, 10 * (1 - t), 0, 12 * Profile.Step(0.22f, 0.68f, t));
        Flap(p, -10 * Profile.Step(0.22f, 0.68f, t), back: 78 * Profile.Step(0.12f, 0.5f, t));
        // Folded as in standing; only then all of it turns over.
        _steps.Stand(p);
        // Lying on its side, the beast needs its middle nearly half its width above the ground:
        // 0.22 for a Bulk of 0.5. The shift aside is less by what the hips have sunk, since the
        // body then lies nearer to the root about which it turns.
        var (aside, up) = (Size * 0.45f - sink, _beast.Bulk * 0.44f);
        // The root carries the whole beast with its folded legs. It lands at 0.68, rocks back by 5
        // degrees and settles at 84.
        p.Path("root", t, (0.24f, 0, 0, 0), (0.68f, aside, up, 0))
            .Keys("root", t, (0.24f, 0, 0, 0), (0.68f, 0, 0, 84), (0.76f, 0, 0, 79), (0.86f, 0, 0, 84));
    }
}
