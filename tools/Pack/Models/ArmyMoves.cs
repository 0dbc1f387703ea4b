/*
 * Bakes three rigs: men on foot, a horse alone, and a rider joined with his horse. The moves are
 * functions that set a pose for a time t from 0 to 1, and many start from a move found by name in
 * PeopleMoves or among the horse's. For the joined rig, Together poses man and horse apart, seats
 * the man on the horse's chest, and writes both into one pose, man first. BakeRider adds the bones
 * in that same order, which the meshes of Army also count on.
 */
using System.Numerics;
using Engine;
using Pack.Beasts;

namespace Pack.Models;

/// <summary>How footmen brace and are thrown, and how a rider and his horse move as one.</summary>
static class ArmyMoves
{
    /// <summary>How far the saddle lifts a man.</summary>
    const float Seat = 0.66f;

    /// <summary>
    /// Takes over six of the common moves and adds four. The shot first tips the hips back by 32
    /// degrees, held from t = 0.25 to 0.72, and then lays the common shot over that pose. The two
    /// sideways deaths share Tumble and differ only in the sign of the side.
    /// </summary>
    public static Rig BakeFoot() => PeopleMoves.Skeleton.Bake(
        "foot_rig",
        new Bounds(new(-1.6f, -0.1f, -1.6f), new(1.6f, 2.1f, 1.6f)),
        PeopleMoves.HangSkirt,
        [
            .. PeopleMoves.All.Where(static move => move.Name is "idle" or "run" or "attack" or "win" or "death" or "fail"),
            new Move("shoot", 1, false, (p, t) =>
                Of(PeopleMoves.All, "shoot")
                    .Shape(p.Keys("hips", t, (0, 0, 0, 0), (0.25f, -32, 0, 0), (0.72f, -32, 0, 0), (1, 0, 0, 0)), t)),
            new Move("brace", 1.2f, true, Brace),
            new Move("deathleft", 0.8f, false, (p, t) => Tumble(p, t, -1)),
            new Move("deathright", 0.8f, false, (p, t) => Tumble(p, t, 1)),
        ]);

    /// <summary>What somebody with a bow does on foot and, by the names of a steed's moves, in the saddle.</summary>
    public static Move[] Archery =>
    [
        Of(PeopleMoves.All, "idle") with { Name = "stand" },
        Of(PeopleMoves.All, "run") with { Name = "stalk" },
        Of(PeopleMoves.All, "shoot") with { Name = "loose" },
        new("ride", 2.8f, true, (p, t) => Sit(p, lean: 1 + MathF.Sin(t * MathF.Tau))),
        new("gallop", 0.42f, true, Gallop),
        new("gallopshoot", 0.84f, false, ShootRiding),
    ];

    /// <summary>A horse for somebody who has a figure of their own.</summary>
    public static Rig BakeSteed()
    {
        var horse = new BeastMoves(Army.Horse.Anatomy).All;
        var gallop = Of(horse, "run").Shape;
        // A mounted shot lasts 0.84 s, two strides of 0.42 s, so the gallop gets 2 * t and keeps
        // its pace. This needs a run that repeats after each whole unit of t.
        return Army.Horse.Anatomy.Skeleton.Bake("steed_rig", new Bounds(new(-1.6f, -0.1f, -1.8f), new(1.6f, 3.2f, 1.8f)), null,
            Of(horse, "idle") with { Name = "ride" },
            new Move("gallop", 0.42f, true, gallop),
            new Move("gallopshoot", 0.84f, false, (p, t) => gallop(p, 2 * t)));
    }

    public static Rig BakeRider()
    {
        var both = new Skeleton();
        // The man's bones keep their names and the horse's get a prefix, so "chest" and
        // "horse_chest" can stand side by side. A bone without a parent stays a root, which leaves
        // two roots. Only the X of Stable is added here, while Army moves the mesh by the whole
        // vector, so Stable must lie on the x axis.
        foreach (var (prefix, bones, offset) in (ReadOnlySpan<(string, IReadOnlyList<Bone>, Vector3)>)
            [("", BakeFoot().Bones, default), ("horse_", Army.Horse.Rig.Bones, Army.Stable)])
            foreach (var (name, place, parent) in bones)
                both.Add(prefix + name, parent < 0 ? "" : prefix + bones[parent].Name, place.X + offset.X, place.Y, place.Z);
        var horse = new BeastMoves(Army.Horse.Anatomy).All;
        var stand = Of(horse, "idle").Shape;
        var gallop = Of(horse, "run").Shape;
        // No skirt function is passed, since Together hangs the skirt itself while the man's pose
        // is still apart.
        return both.Bake(
            "rider_rig",
            new Bounds(new(-2, -0.1f, -1.6f), new(2, 3.2f, 1.6f)),
            null,
            Together("idle", 2.8f, true, stand, (p, t) => Sit(p, lean: 1 + MathF.Sin(t * MathF.Tau))),
            Together("run", 0.42f, true, gallop, Gallop),
            Together("attack", 0.7f, true, (p, t) => gallop(p, 2 * t), Strike),
            Together("shoot", 0.84f, false, (p, t) => gallop(p, 2 * t), ShootRiding),
            Together("block", 0.84f, false, (p, t) => gallop(p, 2 * t), Block),
            Together("win", 1.8f, true, Rear, (p, t) =>
                Sit(p, lean: 16 * Rise(t)).Turn("arm_r", -120 - 25 * Rise(t), 0, 14).Turn("hand_r", 170)),
            Together("death", 0.9f, false, Of(horse, "death").Shape, (p, t) =>
                Sit(p, lean: -30 * t).Turn("arm_r", -90 * t, 0, 30 * t).Turn("arm_l", -80 * t)));
    }

    /// <summary>
    /// Throws if no move has the name, so renaming a move elsewhere stops the bake.
    /// </summary>
    static Move Of(Move[] moves, string name) => moves.First(move => move.Name == name);
    /// <summary>
    /// Goes from 0 up to 1 at t = 0.5 and back to 0, so a looping move meets its own start.
    /// </summary>
    static float Rise(float t) => 0.5f - 0.5f * MathF.Cos(t * MathF.Tau);

    /// <summary>The man is carried by the horse's chest.</summary>
    static Move Together(string name, float seconds, bool loops, Action<Pose, float> horse, Action<Pose, float> man) =>
        new(name, seconds, loops, (pose, t) =>
        {
            var bones = Army.Horse.Anatomy.Skeleton;
            var below = new Pose(bones);
            var above = new Pose(PeopleMoves.Skeleton);
            horse(below, t);
            man(above, t);
            PeopleMoves.HangSkirt(above);
            var (turn, place) = bones.Find(below, bones["chest"]);
            // Carries the man as if fixed to the chest: his offset from it, raised by Seat, is
            // turned with the chest and added to its posed place. With the horse at rest this
            // leaves just a lift of 0.66. It replaces whatever the man's move set on bone 0.
            above.Shifts[0] = place + Vector3.Transform(Vector3.UnitY * Seat - bones.PlaceOf("chest"), turn);
            above.Turns[0] = turn;
            // Brings the horse from its stable to under the man. It must follow the search for the
            // chest, or he would be seated 2 m to the side.
            below.Shifts[0] -= Army.Stable;
            ((Quaternion[])[.. above.Turns, .. below.Turns]).CopyTo(pose.Turns, 0);
            ((Vector3[])[.. above.Shifts, .. below.Shifts]).CopyTo(pose.Shifts, 0);
        });

    static Pose Straddle(Pose p) =>
        p.Turn("leg_r", -42, 0, 30).Turn("knee_r", 62, 0, -14).Turn("leg_l", -42, 0, -30).Turn("knee_l", 62, 0, 14);

    /// <summary>
    /// The head turns back by four fifths of the lean, so that he still looks ahead: a lean of 20
    /// leaves it 4 degrees forward.
    /// </summary>
    static Pose Sit(Pose p, float lean) => Straddle(p).Turn("chest", lean).Turn("head", -lean * 0.8f)
        .Turn("arm_r", -14, 0, 16).Turn("elbow_r", -48).Turn("hand_r", 52).Turn("arm_l", -24, 0, -12).Turn("elbow_l", -52);

    static void Gallop(Pose p, float t) => Sit(p, lean: 20 + 5 * MathF.Sin(t * MathF.Tau)).Turn("cape", 48 + 8 * MathF.Sin(t * MathF.Tau));
    /// <summary>
    /// Starts from Straddle and not Sit, as the arms and chest belong to the shot.
    /// </summary>
    static void ShootRiding(Pose p, float t) => Of(PeopleMoves.All, "shoot").Shape(Straddle(p).Turn("cape", 50), t);

    /// <summary>
    /// The first and last keys are equal, so the looping blow has no jump.
    /// </summary>
    static void Strike(Pose p, float t) => Sit(p, lean: 22).Turn("cape", 52)
        .Keys("chest", t, (0, -10, 20, 0), (0.3f, -16, 30, 0), (0.55f, 14, -22, -10), (1, -10, 20, 0))
        .Keys("arm_r", t, (0, -100, 0, 20), (0.3f, -140, 0, 24), (0.55f, -10, 0, 20), (1, -100, 0, 20)).Turn("hand_r", 50);

    /// <summary>The shield goes up over the head.</summary>
    static void Block(Pose p, float t)
    {
        // The shield is fully up after an eighth of the move, about 0.1 s, and then stays there.
        var up = MathF.Min(1, t * 8);
        Sit(p, lean: 26).Turn("cape", 48).Turn("head", 24 * up);
        // Blends from the arm that Sit has set towards a fixed turn, so Sit must come first; at
        // the end nothing of its arm is left.
        foreach (var (bone, euler) in (ReadOnlySpan<(string, Vector3)>)[("arm_l", new(0, 0, -165)), ("elbow_l", new(0, 0, -105))])
            p.Turns[PeopleMoves.Skeleton[bone]] = Quaternion.Slerp(p.Turns[PeopleMoves.Skeleton[bone]], Angles.FromEuler(euler), up);
        // So that it clears the helmet, and faces the sky.
        p.Shift("arm_l", 0, 0.42f * up, 0.05f * up).Turn("elbow_l", 0, 180 * up);
    }

    static void Rear(Pose p, float t)
    {
        var up = Rise(t);
        // The hind legs turn back by as much as the hips tip up, so that they stay upright under
        // the raised body.
        p.Turn("hips", -38 * up).Turn("leg_br", 38 * up).Turn("leg_bl", 38 * up).Turn("neck", 12 * up).Turn("tail", 30 * up);
        // The front legs paw three times in opposite beats, and the factor stills them at both
        // ends.
        p.Turn("leg_fr", (-40 + 16 * MathF.Sin(3 * t * MathF.Tau)) * up)
            .Turn("knee_fr", 70 * up)
            .Turn("leg_fl", (-40 - 16 * MathF.Sin(3 * t * MathF.Tau)) * up)
            .Turn("knee_fl", 70 * up);
    }

    /// <summary>Low, behind the shield, with the weapon drawn back.</summary>
    static void Brace(Pose p, float t) => p
        .Shift("hips", 0, -0.13f + 0.012f * MathF.Sin(t * MathF.Tau), 0).Turn("hips", 10, 50).Turn("chest", 10, 22).Turn("head", -12, -66)
        .Turn("leg_l", -30, 0, -22).Turn("knee_l", 52).Turn("leg_r", -22, 0, 24).Turn("knee_r", 40)
        .Turn("arm_l", -20, 0, -40).Turn("elbow_l", -84, 0, 30).Turn("arm_r", -70, 0, 40).Turn("elbow_r", -70);

    /// <summary>Spun round, and onto one side.</summary>
    static void Tumble(Pose p, float t, int side) =>
        p.Keys("root", t, (0, 0, 0, 0), (0.6f, -20, 40 * side, 88 * side), (1, -20, 40 * side, 84 * side))
            .Shift("root", 0, 0.16f * MathF.Min(1, 2 * t), 0)
            .Keys("arm_r", t, (0, 0, 0, 0), (0.3f, -90, 0, 70), (1, -50, 0, 20))
            .Keys("arm_l", t, (0, 0, 0, 0), (0.3f, -70, 0, -80), (1, -60, 0, -20))
            .Keys("leg_r", t, (0, 0, 0, 0), (0.3f, -60, 0, 14), (1, -40, 0, 0))
            .Turn("knee_r", 60 * t)
            .Turn("leg_l", 14 * t)
            .Turn("head", 0, 0, 16 * side * t);
}
