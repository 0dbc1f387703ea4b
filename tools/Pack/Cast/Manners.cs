/*
 * Builds the rig of a person's moves by writing bone turns, hand holds and face cues into a Pose
 * for a time t from 0 to 1. Bake gathers the moves, passes each through Trailing and bakes them on
 * the skeleton. Moves of their own start from Stand, which sets the whole body by temper, and then
 * add turns to it; moves of the crowd go through Adapt, which corrects what the crowd's shape has
 * written. Right and Left are the holds to which the hands return.
 */
using System.Numerics;
using Engine;
using Pack.Models;
using static Pack.Figurines.Profile;

namespace Pack.Cast;

/// <summary>How a person moves: as the crowd does, but for standing, talking, bowing and the like, which go by temper.</summary>
sealed class Manners(Likeness who, Bones bones)
{
    float Side => who.Build.Arm;
    /// <summary>
    /// How far the front of the body lies ahead of its middle, 0.175 for a waist of 1. Holds before
    /// or behind the body build on it, so that hands clear a wide belly.
    /// </summary>
    float Belly => 0.1f * who.Build.Waist + 0.075f;
    bool HoldsPole => Props.IsPole(who.Prop);
    bool IsFree => who.Prop == Prop.Nothing;

    /// <summary>
    /// The holds name no side: X is measured outwards from the middle, and Hold is told 1 for the
    /// right hand or -1 for the left. That is why OnHip can serve both.
    /// </summary>
    Arm Hanging => new(new(Side + 0.085f * who.Build.Waist, 0.81f, 0.05f), new(0.4f, 0, -1), new(-0.2f, 0.3f, 1));
    Arm OnHip => new(new(0.128f * who.Build.Waist + 0.065f, 0.93f, 0.045f), new(1, 0, -0.45f), new(0.2f, 0.4f, -1));
    Arm Folded => new(new(0.07f, 0.945f, Belly), new(1, -0.6f, -0.2f), new(0, 1, 0.2f));
    /// <summary>
    /// Around compares its start with this hold, which is built anew at each read, so the match
    /// rests on equal values. From here it swings the hand out, by 0.2 * 1 * 0.75 = 0.15 halfway
    /// and by nothing at either end.
    /// </summary>
    Arm Behind => new(new(0.09f, 0.9f, -Belly + 0.02f), new(1, 0, -0.3f), new(0, 1, -0.3f));
    Arm AtChest => new(new(Side * 0.95f, 0.985f, Belly + 0.03f), new(0.7f, -1, -0.3f), new(0.3f, 1, 0.22f));
    Arm Saluting => new(new(0.062f, 1.1f, Belly + 0.07f), new(1, -0.5f, 0), new(0, 1, -0.2f));
    Arm Offering => new(new(Side + 0.1f, 1.02f, 0.22f), new(0.3f, -1, -0.4f), new(0.8f, 0.7f, 0));
    Arm Cheeky => new(new(Side * 0.8f, 1.1f, Belly + 0.01f), new(0.5f, -1, 0), new(0.5f, 0.3f, -1));
    Arm Airy => new(new(Side + 0.17f, 0.91f, 0.12f), new(0.1f, -0.4f, -1), new(-0.3f, 1, 0.6f));
    Arm Raised => new(new(Side + 0.17f, 1.3f, 0.12f), new(0.6f, -1, 0), new(-1, 0.1f, -0.2f));

    /// <summary>
    /// Temper only has a say when the hand is empty; otherwise the prop decides. For a pole the
    /// thumb leans back by the sine of the stoop, against the bend that Stand gives the chest.
    /// </summary>
    Arm Right => who.Prop switch
    {
        Prop.Nothing => who.Temper switch
        {
            Temper.Gentle => Folded.Moved(0, 0.012f, 0.02f),
            Temper.Scholarly => AtChest.Moved(-0.04f, 0, 0),
            Temper.Fierce => OnHip,
            Temper.Merry => Cheeky,
            _ => AtChest.Moved(-0.05f, -0.05f, -0.01f),
        },
        // Along the leg, not at whoever stands beside them.
        Prop.Sword => Hanging with { Thumb = new(0.08f, -0.9f, 0.4f) },
        _ when HoldsPole => new(new(Side + 0.15f, 0.96f, 0.15f), new(0.3f, -1, -0.6f), new(0.05f, 1, -Sin(who.Build.Stoop))),
        _ => AtChest,
    };

    /// <summary>
    /// Nothing is held on this side, so temper alone decides.
    /// </summary>
    Arm Left => who.Temper switch { Temper.Gentle => Folded, Temper.Scholarly => Behind, Temper.Merry => Airy, _ => OnHip };

    public Rig Bake()
    {
        var trailing = new Trailing(who, bones);
        // The bounds grow with the person's height, and so leave room for arms and poles at each
        // size.
        return bones.Skeleton.Bake(
            "rig",
            new Bounds(new Vector3(-0.9f, -0.1f, -0.9f) * who.Build.Height, new Vector3(0.9f, 2.3f, 0.9f) * who.Build.Height),
            null,
            Moves().Select(trailing.Follow));
    }

    /// <summary>A rig with the one frame in which they sit for their portrait.</summary>
    public Rig Still() => bones.Skeleton.Bake(
        "still",
        default,
        null,
        new Trailing(who, bones).Follow(new Move("still", 0, true, (p, _) => Stand(p, 0, Right, Left))));

    /// <summary>
    /// The crowd's moves come first and keep their names and order; only their shapes are replaced.
    /// An idle lasts from 6 to just under 8 seconds, as Chance stays below 1. Infants get moods in
    /// place of archery, and only a staff brings the stirring.
    /// </summary>
    IEnumerable<Move> Moves() =>
    [
        .. PeopleMoves.All.Select(move => move.Name switch
        {
            // Each at a pace of their own, so that no two stay in step.
            "idle" => move with { Seconds = 6 + 2 * who.Chance, Shape = Idle },
            "talk" => move with { Shape = Talk },
            "bow" => move with { Shape = Bow },
            _ => move with { Shape = (p, t) => Adapt(move, p, t) },
        }),
        new Move("greet", 1.8f, false, Greet),
        new Move("joy", 1.6f, false, Joy),
        new Move("sulk", 1.6f, false, Sulk),
        .. who.Build.IsInfant ? Moods() : ArmyMoves.Archery.Select(move => move with { Shape = (p, t) => Hunt(move, p, t) }),
        .. who.Prop == Prop.Staff ? [new Move("stir", 0.8f, true, Stir)] : Array.Empty<Move>(),
    ];

    /// <summary>How an infant tells what it wants.</summary>
    Move[] Moods() =>
        [
            new Move("restless", 1.2f, true, (p, t) =>
                Fidget(p, t, Raised, Raised, new(Expression.Smiling, IsMouthOpen: true))
                    .Shift("root", 0, 0.07f * MathF.Abs(Sin(t * 360)), 0)),
            new Move("curious", 3, true, (p, t) =>
                Fidget(p, t, Cheeky, Offering, new(Expression.Surprised)).Turn("head", 0, 24 * Sin(t * 360))),
            new Move("hungry", 1.6f, true, (p, t) =>
                Fidget(p, t, Folded, Folded, new(Expression.Sad, IsMouthOpen: t < 0.6f)).Turn("head", -8)),
            new Move("drowsy", 3.6f, true, (p, t) =>
                Fidget(p, t, Hanging, Cheeky, new(Expression.Calm, AreEyesShut: t > 0.25f)).Turn("head", 16 * Pulse(t, 0.25f, 1, 0.3f))),
        ];

    /// <summary>The weight is on one leg.</summary>
    void Stand(Pose p, float breath, Arm right, Arm left)
    {
        // Lean, apart and chin are in degrees. A positive lean puts the weight on the right leg, a
        // negative one on the left.
        var (lean, apart, chin) = who.Temper switch
        {
            Temper.Proud => (3f, 3f, -4f),
            Temper.Gentle => (-3, 0, 3),
            Temper.Scholarly => (1.5f, 1, 1),
            Temper.Fierce => (1, 8, 4),
            _ => (-4, 2, -1),
        };
        // Feet set wide would push at a long skirt: a fierce 8 becomes 2.4.
        apart *= who.HasLongSkirt ? 0.3f : 1;
        var stoop = who.Build.Stoop;
        var free = lean > 0 ? -1 : 1;
        // Legs set apart reach less far down, so the hips sink with them, by 0.012 in all when
        // apart is 8.
        p.Shift("hips", lean * 0.006f, -0.004f - apart * 0.001f, 0).Turn("hips", 0, 0, lean);
        // Chest and head undo much of what lies below them. For a lean of 3 the rolls are 3, -4.8
        // and 1.8, which leaves the head level; for a negative lean the head keeps a tilt. It also
        // takes back nine tenths of the stoop, to look ahead.
        p.Turn("chest", stoop + chin * 0.5f - 1.3f * breath, lean, -lean * 1.6f)
            .Shift("chest", 0, 0.003f * breath, 0)
            .Turn("head", chin * 0.5f - stoop * 0.9f + breath, -lean, lean * (lean < 0 ? -0.6f : 0.6f));
        // The roll against the lean keeps the legs from tipping over with the hips.
        foreach (var side in (int[])[1, -1])
            p.Turn(Bones.Of("leg", side), 0, side * apart * 1.5f, -lean * 1.45f + side * apart);
        if (!who.HasLongSkirt)
            p.Turn(Bones.Of("leg", free), -8, free * 12).Turn(Bones.Of("knee", free), 10);
        // The hands come after the body's turns, since a hold has to be met from where the
        // shoulders have ended up. A pole does not rise with the breath.
        right.Moved(0, HoldsPole ? 0 : 0.004f * breath, 0).Hold(p, bones.Skeleton, 1);
        left.Moved(0, 0.004f * breath, 0).Hold(p, bones.Skeleton, -1);
        // A fan or a blade shows its flat side to the front.
        var hand = bones.Skeleton.Find(p, bones.Skeleton["hand_r"]).Turn;
        var up = Vector3.Transform(Vector3.UnitZ, hand);
        // The inverse takes out the hand's own turn, so what is held faces as Look says and only
        // keeps the direction of the fist.
        p.Turns[bones.Skeleton["held"]] = Quaternion.Inverse(hand) * Angles.Look(up, Vector3.Cross(up, Vector3.UnitZ));
    }

    /// <summary>
    /// Rises from 0 to 1 within ease after from, and is back at 0 by to. From 0.2 to 0.46 with an
    /// ease of 0.07 it is full between 0.27 and 0.39. An ease over half the span would never reach
    /// 1.
    /// </summary>
    static float Pulse(float t, float from, float to, float ease = 0.1f) => Step(from, from + ease, t) * Step(to, to - ease, t);

    void Idle(Pose p, float t)
    {
        // The name decides which way they look, the same in each build.
        var glance = Pulse(t, 0.2f, 0.46f, 0.07f) * (who.Chance < 0.5f ? 1 : -1);
        var habit = Pulse(t, 0.58f, 0.92f);
        // Seven whole swings fit the loop, so it closes without a jump. A pole or an empty hand
        // stays still.
        var right = HoldsPole || IsFree ? Right : Right.Moved(0.012f * habit * Sin(t * 360 * 7), 0.025f * habit, 0);
        Stand(p, Sin(t * 720), right, Left);
        p.Turn("head", 0, 17 * glance, 2 * glance).Turn("chest", 0, 3 * glance);
        // The switch is there for its effects: Turn changes the pose itself, and the result is
        // dropped.
        _ = who.Temper switch
        {
            Temper.Proud => p.Turn("head", -6 * habit, -7 * habit),
            Temper.Gentle => p.Turn("head", 3 * habit, 0, 7 * habit),
            Temper.Scholarly => p.Turn("head", habit * (4 + 3 * Sin(t * 360 * 6))),
            Temper.Fierce => p.Turn("head", 0, 0, 7 * habit * Sin(t * 360 * 3)).Turn("chest", -3 * habit),
            _ => p.Turn("chest", 0, 0, 3 * Sin(t * 360 * 3)).Turn("head", 0, 0, 4 * Sin(t * 360 * 3 - 50)),
        };
        if (habit > 0.5f && who.Temper != Temper.Scholarly)
            p.Face = new FaceCue(who.Temper == Temper.Fierce ? Expression.Stern : Expression.Smiling);
    }

    void Talk(Pose p, float t)
    {
        Stand(p, Sin(t * 360), Right, Offering.Moved(0.04f * Sin(t * 360), 0.03f * Sin(t * 720), 0));
        // Two waves of 9 and 4 beats open the mouth unevenly, and the last fifth of the move is
        // silent.
        p.Turn("head", 3 * Sin(t * 720 + 60), 5 * Sin(t * 360)).Face = new FaceCue(
            Expression.Calm,
            IsMouthOpen: t < 0.8f && Sin(t * 360 * 9) + 0.5f * Sin(t * 360 * 4) > 0);
    }

    void Bow(Pose p, float t)
    {
        // The hands meet by 0.25, while the body starts down at 0.12 and is lowest from 0.38 to
        // 0.64, so the salute comes before the bow.
        var hands = Pulse(t, 0, 1, 0.25f);
        var depth = Pulse(t, 0.12f, 0.9f, 0.26f);
        var meet = who.Build.IsFemale && who.HasLongSkirt ? Folded : Saluting;
        var right = Right.Moved(0.05f * depth, -0.04f * depth, 0);
        // A free hand joins the left one. A pole is tipped back by 0.45, about the tangent of the
        // 24 degrees that hips and chest bend, and so stays upright.
        if (IsFree)
            right = Right.Towards(meet.Moved(0, 0, 0.015f), hands);
        else if (HoldsPole)
            right = Right with { Thumb = Right.Thumb - Vector3.UnitZ * 0.45f * depth };
        Stand(p, 0, right, Around(Left, meet, hands));
        // The legs turn back by the 9 degrees of the hips, which keeps them standing straight.
        p.Turn("hips", 9 * depth)
            .Turn("chest", 15 * depth)
            .Turn("head", 6 * depth)
            .Turn("leg_r", -9 * depth)
            .Turn("leg_l", -9 * depth)
            .Shift("hips", 0, 0, -0.03f * depth);
        p.Face = new FaceCue(t > 0.6f && who.Temper != Temper.Fierce ? Expression.Smiling : Expression.Calm, AreEyesShut: depth > 0.8f);
    }

    void Greet(Pose p, float t)
    {
        var share = Pulse(t, 0, 1, 0.28f);
        Stand(p, 0, Right, Around(Left, Raised.Moved(0.035f * Sin(t * 360 * 3), 0, 0), share));
        p.Turn("head", -2 * share, 0, -6 * share).Turn("chest", 0, 0, -3 * share).Face = new FaceCue(Expression.Smiling);
    }

    void Joy(Pose p, float t)
    {
        var share = Pulse(t, 0, 1, 0.22f);
        // Five half waves make five bounces, and share brings them to rest at both ends.
        var laugh = share * MathF.Abs(Sin(t * 180 * 5));
        Stand(
            p,
            laugh,
            Right,
            Around(
                Left,
                who.Temper is Temper.Gentle or Temper.Scholarly ? Saluting.Moved(0.02f, 0.06f, -0.04f) : Raised.Moved(-0.03f, 0.1f, 0),
                share));
        p.Turn("chest", -4 * share)
            .Turn("head", -6 * share, 0, 5 * share)
            .Shift("root", 0, (who.Temper == Temper.Merry ? 0.06f : 0.008f) * laugh, 0);
        p.Face = new FaceCue(Expression.Smiling, AreEyesShut: share > 0.9f);
    }

    void Sulk(Pose p, float t)
    {
        var share = Pulse(t, 0, 1, 0.22f);
        // What the right hand holds keeps it from the hip.
        Stand(p, 0, IsFree ? Right.Towards(OnHip, share) : Right, Around(Left, OnHip, share));
        p.Turn("chest", 6 * share, 14 * share).Turn("head", 10 * share, share * (12 + 14 * Sin(t * 360 * 3))).Face = new FaceCue(
            Expression.Sad);
    }

    Pose Fidget(Pose p, float t, Arm right, Arm left, FaceCue face)
    {
        // The hands beat against each other, one up as the other goes down. Stand comes first
        // because the callers' turns are added to the pose returned.
        Stand(p, Sin(t * 720), right.Moved(0, 0.03f * Sin(t * 720), 0), left.Moved(0, -0.03f * Sin(t * 720), 0));
        p.Face = face;
        return p.Turn("chest", 0, 0, 5 * Sin(t * 360));
    }

    /// <summary>The staff goes round in a cauldron that stands before them.</summary>
    void Stir(Pose p, float t)
    {
        var across = Sin(t * 360);
        // A quarter turn ahead of across, so the fist draws an oval, 0.1 to the side and 0.06
        // forward and back.
        var ahead = Sin(t * 360 + 90);
        Stand(p, 0, new(new(0.06f + 0.1f * across, 1.14f, Belly + 0.16f + 0.06f * ahead), new(1, -0.4f, -0.3f), new(0, 1, -0.7f)), OnHip);
        p.Turn("chest", 8 + 3 * ahead, 8 * across).Turn("head", 6, 0, -4 * across);
        p.Face = new FaceCue(Expression.Smiling);
    }

    /// <summary>The bow is lent to the left hand, so that what they hold otherwise is out of the way: deep in the ground.</summary>
    void Hunt(Move move, Pose p, float t)
    {
        // Adapt may slide a pole through the hand, so it has to run before the shift is
        // overwritten below.
        Adapt(move, p, t);
        var hand = bones.Skeleton.Find(p, bones.Skeleton["hand_r"]).Turn;
        // Undoing the hand's turn makes the 9 point straight down, wherever the hand points.
        p.Shifts[bones.Skeleton["held"]] = Vector3.Transform(new(0, -9, 0), Quaternion.Inverse(hand));
    }

    /// <summary>From one hold to another; a hand behind the back goes around the hip.</summary>
    Arm Around(Arm from, Arm to, float share) =>
        from.Towards(to, share).Moved(from == Behind ? 0.2f * Sin(share * 180) * (1 - share * 0.5f) : 0, 0, 0);

    /// <summary>Fits a move of the crowd to a skirt, to what is held and to a face.</summary>
    void Adapt(Move move, Pose p, float t)
    {
        // The crowd's pose has to be there first, as all that follows adds to it or replaces parts
        // of it.
        move.Shape(p, t);
        var skeleton = bones.Skeleton;
        foreach (var side in (int[])[1, -1])
        {
            p.Turn(Bones.Of("arm", side), 0, 0, side * 11);
            // Half of each leg turn is kept, so knees stay under the cloth. The moves named here
            // need their legs in full.
            if (who.HasLongSkirt && move.Name is not ("sit" or "death" or "ride" or "gallop" or "gallopshoot"))
                foreach (var bone in (int[])[skeleton[Bones.Of("leg", side)], skeleton[Bones.Of("knee", side)]])
                    p.Turns[bone] = Quaternion.Slerp(Quaternion.Identity, p.Turns[bone], 0.5f);
        }
        // Eyes stay on the foe, a blade lengthens the arm, and raised arms clear the larger head.
        if (move.Name == "attack")
            p.Turn("head", -24 * Pulse(t, 0.35f, 1, 0.18f), 30 * Pulse(t, 0.35f, 1, 0.18f)).Turn("hand_r", 45 * Pulse(t, 0.36f, 1, 0.16f));
        // A looping move holds the arm up throughout; one that ends lets it down by 0.52.
        if (move.Name is "win" or "attackrun" or "attack")
            p.Turn("arm_r", 0, 0, 16 * (move.Loops ? 1 : Pulse(t, 0, 0.52f, 0.2f))).Turn("hand_r", move.Loops ? 70 : 0);
        if (move.Name == "death")
            p.Turn("hand_r", 85 * Step(0.4f, 0.8f, t));
        if (move.Name == "sit")
            p.Shift("train", 0, 0.3f, -0.08f).Shift("held", 0, 0, HoldsPole ? 0.33f : 0);
        // The condition after && covers all four names: a free hand that isn't gentle keeps the
        // crowd's swing. In other moves a pole slides 0.558 up through the fist, leaving 0.372
        // below it.
        if (move.Name is "walk" or "run" or "sit" or "fail" && (!IsFree || who.Temper == Temper.Gentle))
            Right.Hold(p, skeleton, 1);
        else if (HoldsPole)
            p.Shift("held", 0, 0, Props.Butt * 0.6f);
        if (move.Name is "walk" or "sit" && who.Temper == Temper.Gentle)
            Left.Hold(p, skeleton, -1);
        // Replaces any cue the crowd's move has set; names not listed get the default one.
        p.Face = move.Name switch
        {
            "attack" => new(Expression.Stern, IsMouthOpen: t is > 0.3f and < 0.7f),
            "attackrun" or "shoot" or "loose" or "gallopshoot" => new(Expression.Stern),
            "hurt" or "failrun" => new(Expression.Surprised),
            "win" => new(Expression.Smiling),
            "fail" or "death" => new(Expression.Sad, AreEyesShut: move.Name == "death" && t > 0.5f),
            _ => default,
        };
    }
}
