/*
 * Defines the skeleton of people and poses it for each move. Bake hands the skeleton, the moves in
 * All and HangSkirt on to be made into a rig. A move is a function of a pose and of t, which runs
 * from 0 to 1 over its length whatever its duration. Looping moves are built from Wave, which ends
 * where it began; the others mostly use Keys for turns and Path for shifts, with the time first in
 * each tuple. Angles are in degrees; around x, a positive one leans the trunk forwards and a
 * negative one swings a limb forwards.
 */
using System.Numerics;
using Engine;

namespace Pack.Models;

/// <summary>The bones of people, and how people move.</summary>
static class PeopleMoves
{
    /// <summary>
    /// The places are measured from the ground, not from the parent: the hand at 0.8 is below the
    /// elbow at 0.98. A parent is added before its children. The right side is +x. Moves find bones
    /// by these names, partly put together from a stem and "r" or "l", so a new name has to be
    /// changed there too.
    /// </summary>
    public static readonly Skeleton Skeleton = new Skeleton()
        .Add("root", "", 0, 0, 0)
        .Add("hips", "root", 0, 0.8f, 0)
        .Add("chest", "hips", 0, 0.96f, 0)
        .Add("head", "chest", 0, 1.25f, 0)
        .Add("arm_r", "chest", 0.165f, 1.185f, 0)
        .Add("elbow_r", "arm_r", 0.2f, 0.98f, 0)
        .Add("hand_r", "elbow_r", 0.215f, 0.8f, 0)
        .Add("arm_l", "chest", -0.165f, 1.185f, 0)
        .Add("elbow_l", "arm_l", -0.2f, 0.98f, 0)
        .Add("hand_l", "elbow_l", -0.215f, 0.8f, 0)
        .Add("leg_r", "hips", 0.085f, 0.77f, 0)
        .Add("knee_r", "leg_r", 0.09f, 0.42f, 0)
        .Add("leg_l", "hips", -0.085f, 0.77f, 0)
        .Add("knee_l", "leg_l", -0.09f, 0.42f, 0)
        .Add("skirt", "hips", 0, 0.77f, 0)
        .Add("cape", "chest", 0, 1.15f, -0.1f);

    /// <summary>
    /// HangSkirt is handed over apart from the moves, since none of them turns the skirt.
    /// </summary>
    public static Rig Bake() => Skeleton.Bake("people", new Bounds(new(-0.9f, -0.1f, -0.9f), new(0.9f, 2.1f, 0.9f)), HangSkirt, All);

    /// <summary>
    /// Each read makes a new array. A move marked true repeats, so its pose at t = 1 has to equal
    /// the one at 0.
    /// </summary>
    public static Move[] All =>
    [
        new Move("idle", 2.6f, true, Idle),
        new Move("walk", 1.05f, true, (p, t) => Step(p, t, stride: 27, bounce: 0.022f, lean: 2, arms: 22, elbows: 12)),
        new Move("run", 0.62f, true, (p, t) => Step(p, t, stride: 48, bounce: 0.055f, lean: 13, arms: 46, elbows: 72)),
        new Move("runidle", 0.6f, true, (p, t) => Step(p, t, stride: 16, bounce: 0.03f, lean: 6, arms: 9, elbows: 68)),
        new Move("attackrun", 0.58f, true, Charge),
        new Move("failrun", 0.54f, true, Flee),
        new Move("attack", 0.85f, false, Attack).Calls(0.45f, "PlayAudioClip", 3001),
        new Move("shoot", 1.1f, false, Shoot),
        new Move("hurt", 0.45f, false, Hurt),
        new Move("win", 1.3f, true, Win),
        new Move("death", 1.25f, false, Death),
        new Move("fail", 2.4f, true, Fail),
        new Move("bow", 2, false, Bow).Calls(0.15f, "PlayAudioClip", 1013),
        new Move("talk", 2.8f, true, Talk),
        new Move("sit", 3, true, Sit),
    ];

    /// <summary>Halfway between the legs, though it never swings as far.</summary>
    public static void HangSkirt(Pose p)
    {
        // The legs must have been turned before this. They and the skirt are all children of the
        // hips, so their turns can be compared directly. Legs at -20 and 20 leave the skirt
        // straight; both at -84, as in Sit, bring it to about -71.
        var between = Quaternion.Slerp(p.Turns[Skeleton["leg_r"]], p.Turns[Skeleton["leg_l"]], 0.5f);
        p.Turns[Skeleton["skirt"]] = Quaternion.Slerp(Quaternion.Identity, between, 0.85f);
    }

    /// <summary>
    /// The phase is in whole turns, not radians: 0.25 makes a cosine and 0.5 the opposite. A whole
    /// multiple of t closes the loop; any other factor would make it jump.
    /// </summary>
    static float Wave(float t, float phase = 0) => MathF.Sin((t + phase) * MathF.Tau);

    /// <summary>Arms hang a little away from the body, so that sleeves don't cut it.</summary>
    static Pose Rest(Pose p) => p.Turn("arm_r", 0, 0, 9).Turn("arm_l", 0, 0, -9).Turn("elbow_r", -14).Turn("elbow_l", -14);

    /// <summary>
    /// The phases differ from bone to bone, so that the parts don't all move at once, but each wave
    /// takes one full turn and the loop closes.
    /// </summary>
    static void Idle(Pose p, float t)
    {
        var breath = Wave(t);
        Rest(p)
            .Shift("hips", 0.006f * Wave(t, 0.2f), -0.006f - 0.005f * breath, 0)
            .Turn("chest", 1.2f * breath, 1.6f * Wave(t, 0.3f))
            .Turn("head", -1.5f * breath, -2.4f * Wave(t, 0.25f), 1.2f * Wave(t, 0.4f))
            .Turn("arm_r", 2 * Wave(t, 0.1f), 0, 1.5f * breath)
            .Turn("arm_l", 2 * Wave(t, 0.6f), 0, -1.5f * breath)
            .Turn("cape", 2 + 2 * Wave(t, 0.3f));
    }

    /// <summary>
    /// One pace with each foot. The body is lowest when a foot comes down and highest when the legs pass each other;
    /// hips and shoulders turn against each other.
    /// </summary>
    static void Step(Pose p, float t, float stride, float bounce, float lean, float arms, float elbows)
    {
        var swing = Wave(t);
        // The height takes 2 * t because a cycle holds two paces, while the sway to the side goes
        // once. The hips sink by between 0 and twice the bounce, 0.044 when walking.
        p.Shift("hips", 0.012f * Wave(t, 0.25f), -bounce + bounce * MathF.Cos(2 * t * MathF.Tau) * -1, 0);
        // Each bone carries the next, so the turns add up: 7 - 13 + 6 = 0, and the head keeps
        // facing ahead while the shoulders swing. Of the lean, 0.4 + 0.6 - 0.8 = 0.2 is left for
        // the head.
        p.Turn("hips", lean * 0.4f, 7 * swing, 2.5f * Wave(t, 0.25f))
            .Turn("chest", lean * 0.6f, -13 * swing, -2 * Wave(t, 0.25f))
            .Turn("head", -lean * 0.8f, 6 * swing);
        Leg("leg_r", "knee_r", t);
        // Half a cycle after the other leg.
        Leg("leg_l", "knee_l", t + 0.5f);
        // The sign is opposite to that of the right leg, so an arm goes back when the leg on its
        // side goes forwards.
        p.Turn("arm_r", arms * swing, 0, 8).Turn("elbow_r", -elbows + 0.35f * arms * swing);
        p.Turn("arm_l", -arms * swing, 0, -8).Turn("elbow_l", -elbows - 0.35f * arms * swing);
        p.Turn("cape", lean * 1.6f + 5 + 4 * Wave(2 * t));

        void Leg(string leg, string knee, float phase)
        {
            // It swings forward bent and comes down almost straight.
            var lift = MathF.Max(0, MathF.Cos(phase * MathF.Tau));
            // Lift is above 0 only while the leg travels from back to front, and it is greatest
            // halfway. The last term takes back the lean of the hips, which would otherwise tilt
            // the legs too.
            p.Turn(leg, -stride * Wave(phase) - 0.22f * stride * lift - lean * 0.4f);
            // With a stride of 27 the knee bends to 6 + 40.5 = 46.5 halfway through the swing, is
            // at 6 when the leg is furthest forwards and at 12.75 when it is furthest back.
            p.Turn(knee, 6 + stride * 1.5f * lift * lift + 0.25f * stride * MathF.Max(0, -Wave(phase)));
        }
    }

    /// <summary>The weapon is raised.</summary>
    static void Charge(Pose p, float t)
    {
        // Step swings no arms here, since the next line poses them; only the bend of its elbows
        // stays.
        Step(p, t, stride: 50, bounce: 0.05f, lean: 17, arms: 0, elbows: 40);
        p.Turn("arm_r", -148 + 8 * Wave(2 * t), 0, 10).Turn("arm_l", 34 * Wave(t, 0.5f));
    }

    /// <summary>Looking back, with both arms in the air.</summary>
    static void Flee(Pose p, float t)
    {
        Step(p, t, stride: 52, bounce: 0.06f, lean: 6, arms: 0, elbows: 30);
        // Both arms shake twice a cycle, half a wave apart, so one rises while the other sinks.
        // The head turns to one side only, during the first half, and looks ahead in the second.
        p.Turn("arm_r", -130 + 22 * Wave(2 * t), 0, 24)
            .Turn("arm_l", -130 + 22 * Wave(2 * t, 0.5f), 0, -24)
            .Turn("head", 0, 34 * MathF.Max(0, Wave(t)));
    }

    /// <summary>
    /// Winds up until about 0.32, strikes until 0.5, holds until 0.7 and returns. All keys are 0 at
    /// both ends, so the move starts and stops in the pose of Rest and joins others without a jump.
    /// The weapon arm peaks at 0.36 and lands at 0.52, a little after the trunk, which makes it
    /// seem pulled along.
    /// </summary>
    static void Attack(Pose p, float t)
    {
        Rest(p);
        p.Keys("hips", t, (0, 0, 0, 0), (0.32f, -4, 26, 0), (0.5f, 10, -30, 0), (0.7f, 8, -24, 0), (1, 0, 0, 0));
        p.Keys("chest", t, (0, 0, 0, 0), (0.32f, -10, 24, 0), (0.5f, 20, -26, 0), (0.7f, 16, -20, 0), (1, 0, 0, 0));
        p.Keys(
            "arm_r", t, (0, 0, 0, 0), (0.3f, -165, 0, 18), (0.36f, -172, 0, 18), (0.52f, -38, 0, -22), (0.7f, -30, 0, -20), (1, 0, 0, 0));
        p.Keys("elbow_r", t, (0, 0, 0, 0), (0.32f, -62, 0, 0), (0.5f, -6, 0, 0), (0.7f, -10, 0, 0), (1, 0, 0, 0));
        p.Keys("arm_l", t, (0, 0, 0, 0), (0.32f, -58, 0, 0), (0.52f, 30, 0, -12), (1, 0, 0, 0));
        p.Keys("leg_r", t, (0, 0, 0, 0), (0.32f, 12, 0, 0), (0.5f, 24, 0, 0), (0.7f, 22, 0, 0), (1, 0, 0, 0));
        // The left leg steps forwards with a bent knee while the hips move 0.16 ahead and sink by
        // 0.1; these keys share their times and should be changed together.
        p.Keys("leg_l", t, (0, 0, 0, 0), (0.32f, -14, 0, 0), (0.5f, -46, 0, 0), (0.7f, -42, 0, 0), (1, 0, 0, 0));
        p.Keys("knee_l", t, (0, 0, 0, 0), (0.32f, 20, 0, 0), (0.5f, 44, 0, 0), (0.7f, 42, 0, 0), (1, 0, 0, 0));
        p.Keys("cape", t, (0, 0, 0, 0), (0.5f, 30, 0, 0), (1, 0, 0, 0));
        p.Path("hips", t, (0, 0, 0, 0), (0.32f, 0, -0.03f, -0.06f), (0.5f, 0, -0.1f, 0.16f), (0.7f, 0, -0.09f, 0.15f), (1, 0, 0, 0));
    }

    static void Shoot(Pose p, float t)
    {
        Rest(p);
        // The chest turns sideways by 62 and the head back by 60, so the face still looks almost
        // straight ahead.
        p.Keys("chest", t, (0, 0, 0, 0), (0.25f, 0, 62, 0), (0.72f, 0, 62, 0), (1, 0, 0, 0));
        p.Keys("head", t, (0, 0, 0, 0), (0.25f, 0, -60, 0), (0.72f, 0, -60, 0), (1, 0, 0, 0));
        p.Keys("arm_l", t, (0, 0, 0, 0), (0.25f, -86, 0, -56), (0.72f, -86, 0, -56), (1, 0, 0, 0));
        // The left arm is held out from 0.25 to 0.72. Meanwhile the right one draws back until
        // 0.58, with its elbow bent to -110, and lets go by 0.64.
        p.Keys("arm_r", t, (0, 0, 0, 0), (0.25f, -70, 0, 0), (0.58f, -82, 0, 40), (0.64f, -74, 0, 62), (0.78f, -70, 0, 55), (1, 0, 0, 0));
        p.Keys("elbow_r", t, (0, 0, 0, 0), (0.25f, -40, 0, 0), (0.58f, -110, 0, 0), (0.64f, -90, 0, 0), (1, 0, 0, 0));
        p.Keys("leg_l", t, (0, 0, 0, 0), (0.25f, -14, 0, -6), (0.72f, -14, 0, -6), (1, 0, 0, 0));
        p.Keys("leg_r", t, (0, 0, 0, 0), (0.25f, 12, 0, 6), (0.72f, 12, 0, 6), (1, 0, 0, 0));
    }

    static void Hurt(Pose p, float t)
    {
        Rest(p);
        // The blow is strongest at 0.3; the head follows at 0.35, as if it were thrown back by the
        // chest.
        p.Keys("chest", t, (0, 0, 0, 0), (0.3f, -24, 14, 5), (1, 0, 0, 0))
            .Keys("head", t, (0, 0, 0, 0), (0.35f, -20, -12, 0), (1, 0, 0, 0));
        p.Keys("arm_r", t, (0, 0, 0, 0), (0.3f, -42, 0, 34), (1, 0, 0, 0))
            .Keys("arm_l", t, (0, 0, 0, 0), (0.3f, -34, 0, -38), (1, 0, 0, 0));
        p.Keys("leg_r", t, (0, 0, 0, 0), (0.3f, 18, 0, 0), (1, 0, 0, 0)).Keys("knee_r", t, (0, 0, 0, 0), (0.3f, 14, 0, 0), (1, 0, 0, 0));
        p.Path("hips", t, (0, 0, 0, 0), (0.3f, 0, -0.03f, -0.12f), (1, 0, 0, 0));
    }

    static void Win(Pose p, float t)
    {
        // Two halves of one wave, so at most one of them is above 0. The jump is highest at t =
        // 0.3, the crouch deepest at 0.8.
        var jump = MathF.Max(0, Wave(t, -0.05f));
        var crouch = MathF.Max(0, -Wave(t, -0.05f));
        // The jump lifts the root and so the whole body. The crouch lowers only the hips, while
        // the legs bend below them.
        p.Shift("root", 0, 0.26f * jump, 0).Shift("hips", 0, -0.07f * crouch, 0);
        p.Turn("chest", -6 * jump + 8 * crouch).Turn("head", -10 * jump);
        p.Turn("arm_r", -150 - 18 * jump + 22 * crouch, 0, 16).Turn("elbow_r", -34 + 26 * jump);
        p.Turn("arm_l", -140 - 18 * jump + 40 * crouch, 0, -22).Turn("elbow_l", -40 + 26 * jump);
        foreach (var side in (ReadOnlySpan<string>)["r", "l"])
            p.Turn("leg_" + side, -26 * crouch - 10 * jump).Turn("knee_" + side, 50 * crouch + 26 * jump);
        p.Turn("cape", 14 * crouch - 8 * jump);
    }

    /// <summary>
    /// Unlike the other moves that don't repeat, this one doesn't return to rest: its last keys are
    /// the lying pose. The root tips to -84, springs back to -80 and settles at -84.
    /// </summary>
    static void Death(Pose p, float t)
    {
        Rest(p);
        // The knees give way, then the body falls backwards and lies.
        p.Keys("root", t, (0, 0, 0, 0), (0.25f, 4, 0, 0), (0.72f, -84, 0, 0), (0.8f, -80, 0, 0), (0.88f, -84, 0, 0), (1, -84, 0, 0));
        // The body turns about its feet and falls towards -z, so it is moved 0.5 forwards to lie
        // nearer to where it stood. The 0.13 upwards keeps the back out of the ground.
        p.Path("root", t, (0, 0, 0, 0), (0.3f, 0, 0, 0.05f), (0.72f, 0, 0.13f, 0.5f), (1, 0, 0.13f, 0.5f));
        p.Keys("chest", t, (0, 0, 0, 0), (0.25f, 22, 10, 0), (0.7f, -4, 4, 0), (1, 0, 4, 0))
            .Keys("head", t, (0, 0, 0, 0), (0.25f, 24, 0, 0), (0.75f, -12, 16, 0), (1, -4, 22, 0));
        p.Keys("arm_r", t, (0, 0, 0, 0), (0.5f, -50, 0, 40), (0.78f, -8, 0, 66), (1, 0, 0, 62))
            .Keys("arm_l", t, (0, 0, 0, 0), (0.5f, -60, 0, -30), (0.78f, -14, 0, -48), (1, -4, 0, -44));
        p.Keys("leg_r", t, (0, 0, 0, 0), (0.3f, -38, 0, 0), (0.75f, -24, 0, 6), (1, -20, 0, 8))
            .Keys("knee_r", t, (0, 0, 0, 0), (0.3f, 66, 0, 0), (0.75f, 40, 0, 0), (1, 34, 0, 0));
        p.Keys("leg_l", t, (0, 0, 0, 0), (0.3f, -30, 0, 0), (0.75f, -4, 0, -6), (1, 0, 0, -8))
            .Keys("knee_l", t, (0, 0, 0, 0), (0.3f, 60, 0, 0), (0.75f, 8, 0, 0), (1, 3, 0, 0));
        // The hips sink only while the knees give way; by 0.7 the fall of the root has taken over.
        p.Path("hips", t, (0, 0, 0, 0), (0.3f, 0, -0.14f, 0), (0.7f, 0, 0, 0), (1, 0, 0, 0));
    }

    static void Fail(Pose p, float t)
    {
        var breath = Wave(t);
        // The bends add up along the spine: 8 + 20 + 26 = 54, so the face looks at the ground.
        Rest(p).Turn("hips", 8).Turn("chest", 20 + 3 * breath).Turn("head", 26 + 2 * breath, 5 * Wave(t, 0.2f));
        p.Turn("arm_r", -30).Turn("arm_l", -30).Shift("hips", 0, -0.02f, 0);
    }

    static void Bow(Pose p, float t)
    {
        // Both hands meet before the chest.
        const float hold = 0.3f, rise = 0.7f;
        // The hands meet at 0.2, before the trunk is down at 0.3, and part only after 0.82, when
        // it has begun to rise. Hips, chest and head together bend by 58.
        p.Keys("chest", t, (0, 0, 0, 0), (hold, 30, 0, 0), (rise, 30, 0, 0), (1, 0, 0, 0))
            .Keys("hips", t, (0, 0, 0, 0), (hold, 14, 0, 0), (rise, 14, 0, 0), (1, 0, 0, 0));
        p.Keys("head", t, (0, 0, 0, 0), (hold, 14, 0, 0), (rise, 14, 0, 0), (1, 0, 0, 0));
        foreach (var (side, sign) in (ReadOnlySpan<(string, int)>)[("r", 1), ("l", -1)])
        {
            // Rest isn't called here, so the keys of arms and elbows begin and end with its
            // values, 9 and -14, themselves.
            p.Keys("arm_" + side, t, (0, 0, 0, 9 * sign), (0.2f, -62, 0, -16 * sign), (0.82f, -62, 0, -16 * sign), (1, 0, 0, 9 * sign));
            p.Keys("elbow_" + side, t, (0, -14, 0, 0), (0.2f, -48, 0, -38 * sign), (0.82f, -48, 0, -38 * sign), (1, -14, 0, 0));
            // Takes back the 14 of the hips, so that the legs stay upright during the bow.
            p.Keys("leg_" + side, t, (0, 0, 0, 0), (hold, -14, 0, 0), (rise, -14, 0, 0), (1, 0, 0, 0));
        }
    }

    static void Talk(Pose p, float t)
    {
        // The breathing of Idle goes on below; only the right arm and the head get gestures on
        // top, in whole waves so that the loop closes.
        Idle(p, t);
        p.Turn("arm_r", -34 - 16 * Wave(2 * t), 0, 8 + 8 * Wave(t)).Turn("elbow_r", -50 - 18 * Wave(2 * t, 0.2f));
        p.Turn("head", 4 * Wave(2 * t), 6 * Wave(t));
    }

    static void Sit(Pose p, float t)
    {
        Idle(p, t);
        // Brings the hips from 0.8 down to 0.46, the height at which a seat is expected.
        p.Shift("hips", 0, -0.34f, 0);
        // The thighs go forwards by 84 and the knees back by as much, so the shins hang straight
        // down. The sign mirrors what turns outwards or inwards.
        foreach (var (side, sign) in (ReadOnlySpan<(string, int)>)[("r", 1), ("l", -1)])
            p.Turn("leg_" + side, -84, 8 * sign)
                .Turn("knee_" + side, 84)
                .Turn("arm_" + side, -24)
                .Turn("elbow_" + side, -40, 0, -14 * sign);
    }
}
