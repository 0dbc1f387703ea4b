/*
 * Puts a creature in a yard through keys and orders such as Strike, and checks what comes of it in
 * the mixer, the state machines, the attached objects and the log. Actions, poses and meshes
 * change during frames, so a test lets Frames or Until pass between an order and its check. Until
 * also gives back the seconds it waited, which measures how long a stun or an action lasts.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class CreatureActionTests : YardTest
{
    [Fact]
    public void A_strike_in_a_run_has_the_arms_of_one_move_and_the_legs_of_the_other()
    {
        Yard.Send(new(10, 3));
        Frames(15);
        Yard.First.Strike();
        Frames(20);
        var mixer = He.Mixer;
        var rig = He.Mixer.Rig!;
        // The matrix that a move alone would give at the time its state has reached. The pattern
        // with var matches whatever it gets and only names the state.
        Matrix4x4 Baked(string move, string bone) => mixer.States.Single(state => state.Move.Clip.Name == move) is var state
            ? rig.Matrix(rig.IndexOfBone(bone), new(state.Move.FrameAt(state.Wrap.Wrap(state.Time, state.Length)))) : default;
        Matrix4x4 Mixed(string bone) => mixer.MatrixOf(rig.IndexOfBone(bone));
        // Takes the motion of the upper bone out of the lower one.
        static Matrix4x4 Within(Matrix4x4 bone, Matrix4x4 above) => Matrix4x4.Invert(above, out var back) ? bone * back : default;
        // Moving a point that lies off the axes shows a difference in rotation as well as in
        // place.
        static float Apart(Matrix4x4 a, Matrix4x4 b) =>
            Vector3.Distance(Vector3.Transform(Vector3.One, a), Vector3.Transform(Vector3.One, b));

        Assert.InRange(Apart(Mixed("knee_l"), Baked("run", "knee_l")), 0, 0.01f);
        // The hips follow the run, so the hand matches the attack only when both are measured from
        // the hips.
        Assert.InRange(Apart(Within(Mixed("hand_r"), Mixed("hips")), Within(Baked("attack", "hand_r"), Baked("attack", "hips"))), 0, 0.01f);
        var hand = Vector3.Transform(rig.Bones[rig.IndexOfBone("hand_r")].Place, Mixed("hand_r") * He.Transform.LocalToWorld);
        Assert.InRange(Vector3.Distance(hand, He.getBoneMgr()!.getBone("hand_r")!.Position), 0, 0.001f);
        Assert.True(He.isVisible);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(1)]
    [InlineData(2)]
    public void Trail_and_sparks_come_and_go_on_time(float pace)
    {
        Yard.First.Strike();
        He.getActionControler().setCreatureActionTimeScale(pace);
        var start = Time.Now;
        // The times must rise, since Until only goes forward. At pace 2 the sparks are due after
        // 0.43 / 2 = 0.215 seconds.
        foreach (var (at, isMet) in ((double, Func<bool>)[])[
            (0.26, () => Wears("trail")), (0.43, () => World.Roots.Any(static root => root.Name == "sparks")), (0.6, () => !Wears("trail")),
            (0.75, () => He.getActionControler().isActionEmpty)])
        {
            Until(isMet);
            Assert.Equal(at / pace, Time.Now - start, 0.04);
        }
    }

    [Fact]
    public void Stunned_he_refuses_what_the_mirror_obeys_and_dead_both_refuse_until_they_rise()
    {
        var mirror = Yard.mirror;
        // The keys are obeyed in this order: S stuns him first, so he refuses A and Space, while
        // the mirror takes both.
        Press(Key.S, Key.A, Key.Space);
        Assert.Equal(("INTERRUPT IDLE", "ACTION JUMP"), (States(He), States(mirror)));
        Frames(90);
        Press(Key.S);
        Assert.Equal(2.5, Until(() => States(He) == "IDLE IDLE"), 0.05);
        // X comes first, so the keys after it meet the dead and must change nothing.
        Press(Key.X, Key.A, Key.S, Key.D, Key.Space);
        Frames(200);
        Assert.Equal(("DEAD IDLE", "DEAD IDLE"), (States(He), States(mirror)));
        Assert.Contains("death", Seen);
        Press(Key.X, Key.A);
        Assert.Equal("ACTION IDLE", States(He));
        // The action that follows the rise refuses the lock. After 38 more frames it is accepted,
        // and a second lock is refused while the first one holds.
        Assert.False(Actions.tryChgToState(new KVLockActionState(He)));
        Frames(38);
        Assert.True(Actions.tryChgToState(new KVLockActionState(He)));
        Assert.False(Actions.tryChgToState(new KVLockActionState(He)));

        void Press(params Key[] keys) => Array.ForEach(keys, Yard.Obey);
        static string States(_AKVBasicCreatureControl one) =>
            $"{one.getActionStateMachine()!.getCurState().getState()} {one.getMoveStateMachine()!.getCurState().getState()}";
    }

    [Fact]
    public void Speeds_multiply_change_in_the_late_phase_and_an_idle_action_wakes_for_a_new_event()
    {
        var file = Write("""
            <KVSOCreatureActionInfo id="slow" timeScale="0.5">
              <KVSOBaseAnimationInfo defaultPlaySpeed="0">
                <KVSOBaseAnimationInfoObj animationClipObj="hurt" removeType="REMOVE"/>
                <animationEventList><KVSOAnimationChgTimeScaleEvent timeScale="2"/></animationEventList>
              </KVSOBaseAnimationInfo>
            </KVSOCreatureActionInfo>
            """);
        var action = He.getActionControler().addAction(file.Find<KVSOCreatureActionInfo>("slow"), 2)!;
        var state = He.Mixer.States[^1];
        action.setActionTimeScale(3);
        // 0.5 from the file times the 2 given to addAction makes 1; the 3 set just before doesn't
        // count until the late phase.
        Assert.Equal((1, 0), (action.getRealTimeScale(), state.Speed));
        Frames(10);
        // The 3 has taken the place of 0.5, so the action has 3 · 2 = 6. The event's 2 has taken
        // the place of the animation's 0, so the state has 6 · 2 = 12.
        Assert.Equal((6, 12), (action.getRealTimeScale(), state.Speed));
        action.addEvent(new() { activeTime = 0.6f, eventObj = new KVSOActionFinishEvent() });
        // At scale 6 the 0.6 seconds of the event pass in 0.1, counted from its addition and not
        // from the start of the action.
        Assert.Equal(0.1, Until(() => He.getActionControler().isActionEmpty), 0.02);
        Assert.DoesNotContain(state, He.Mixer.States);
    }

    [Fact]
    public void What_a_file_gets_wrong_is_reported_and_left_out()
    {
        var faults = new List<string>();
        var file = Write(
            """
            <KVSOBaseAnimationInfo id="odd">
              <KVSOBaseAnimationInfoObj animationClipObj="waltz"/>
              <KVSOBaseAnimationInfoObj animationClipObj="walk" mixTransformPath="tail head" initAdditionObjList="lute"
                                        firstFrame="6" lastFrame="11"/>
            </KVSOBaseAnimationInfo>
            <Process/>
            """,
            (origin, text) => faults.Add($"{origin.Line} {text}"));
        // Line numbers count from 1 within the text above. Sorting makes the check independent of
        // the order in which faults are found.
        Assert.Equal(
            [
                "2 the rig has no move 'waltz'",
                "3 the rig has no bone 'tail'",
                "3 there is no _AKVSOBasicAdditionObjInfo 'lute'",
                "6 there is no kind 'Process'",
            ],
            faults.Order());
        KVCreatureAnimationSession? session = null;
        Assert.Contains(
            "into creature fail!",
            Assert.Single(Logged(() => session = He.getAnimationControler().addAnimation(file.Find<KVSOBaseAnimationInfo>("odd"), 1))));
        // The second entry is still played in spite of its unknown bone and object, cut to its
        // frames 6 to 11, which last 0.1 seconds.
        Assert.Equal(($"{session!.getSerialize()}_1", 0.1f), (He.Mixer.States[^1].Name, He.Mixer.States[^1].Length));
    }

    [Fact]
    public void The_helmet_comes_and_goes_with_the_mesh()
    {
        var figure = He.Object.Get<Figure>()!;
        var whole = figure.Mesh!.VertexCount;
        // Wear switches over: the first call takes the helmet off and the second puts it on again.
        // The mesh follows in the next frame.
        Yard.First.Wear("helmet");
        Frames();
        Assert.True(figure.Mesh.VertexCount < whole);
        Yard.First.Wear("helmet");
        Frames();
        Assert.Equal(whole, figure.Mesh.VertexCount);
    }

    [Fact]
    public void The_chain_runs_on_while_time_stands_still()
    {
        Yard.Obey(Key.Tab);
        var chain = Yard.chain!.Object.Get<Renderer>()!;
        var offsets = new List<float>();
        for (var i = 0; i < 60; i++, Frames())
            offsets.Add(chain.TextureOffset.Y);
        // At most 21 values in 60 frames show that the offset moves in steps and repeats them; the
        // maximum shows that it doesn't grow beyond 1.
        Assert.InRange(offsets.Distinct().Count(), 10, 21);
        Assert.InRange(offsets.Max(), 0.9f, 1);
    }

    [Fact]
    public void A_yard_that_is_left_in_a_strike_leaves_nothing_behind()
    {
        // Counts an object together with all that is below it.
        static int Count(SceneObject one) => 1 + one.Transform.Children.Sum(static child => Count(child.Object));
        var left = new List<int>();
        for (var i = 0; i < 20; i++, Enter())
        {
            Yard.Obey(Key.A);
            // Half a second into the strike the sparks, due at 0.43, are out and the trail is
            // still worn, so both have to be cleared away.
            Frames(30);
            Scene.Object.Destroy();
            Frames();
            left.Add(World.Roots.Sum(Count));
            Assert.DoesNotContain(World.Roots, static root => root.Name == "sparks");
        }
        // Objects that outlive a yard are allowed, but their number must not change from round to
        // round.
        Assert.Single(left.Distinct());
    }

    [Fact]
    public void A_discarded_creature_does_and_wears_nothing()
    {
        // The strike has to get along without anyone to take its events.
        He.regEventDealer(null);
        Yard.First.Strike();
        Frames(20);
        He.discard();
        Frames(2);
        Assert.Equal((0, 0), (He.Mixer.States.Count, He.additionObjMgr.additionObjList.Count));
        // After discard a new action is refused with null instead of being started.
        Assert.Null(He.getActionControler().addAction(new KVSOCreatureActionInfo(), 1));
    }
}
