/*
 * Steps an animator through frames of a sixtieth of a second and checks its states, blending and
 * timing. The constructor gives each test the same four clips; a test then either sets a Machine,
 * which moves between states by triggers and conditions, or calls Play and CrossFade itself. The
 * expected numbers come from counting frames, so a change to a clip's length or to one Frames call
 * shifts those after it.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class AnimatorTests : WorldTest
{
    readonly Animator _animator;

    public AnimatorTests()
    {
        _animator = new SceneObject("figure").Add<Animator>();
        _animator.Clips =
        [
            new Clip { Name = "Idle", Length = 1, Loops = true, Tracks = [new("", "Transform.LocalPosition") { { 0, 0 } }] },
            new Clip { Name = "Attack", Tracks = [new("", "Transform.LocalPosition") { { 0, 10 }, { 0.5f, 20 } }] },
            new Clip { Name = "Run", Length = 2, Loops = true },
            new Clip { Name = "Death", Length = 0.5f },
        ];
    }

    [Fact]
    public void A_trigger_waits_until_a_transition_uses_it()
    {
        _animator.Machine = AnimatorMachine.Of(_animator.Clips, last: "Death");
        var entered = new List<string>();
        _animator.Entered += state => entered.Add(state.Name);
        _animator.SetTrigger("attack");
        Frames();
        Assert.True(_animator.IsInTransition && _animator.Next.Is("Attack"));
        // Death is asked for during the fade and has to wait. Run is withdrawn before a transition
        // can use it, so it doesn't turn up in entered.
        _animator.SetTrigger("Death");
        _animator.SetTrigger("Run");
        _animator.ResetTrigger("Run");
        Frames(8);
        Assert.Equal((true, true), (_animator.Current.Is("Idle"), _animator.Next.Is("Attack")));
        // The fade ends in this tenth frame, and the waiting Death trigger starts the next
        // transition in the same one.
        Frames();
        Assert.Equal((true, true), (_animator.Current.Is("Attack"), _animator.Next.Is("Death")));
        Frames(120);
        Assert.True(_animator.Current.Is("Death"));
        Assert.Equal(["Attack", "Death"], entered);

        // Switching the object off and on starts the machine again, which is the way out of Death
        // here.
        _animator.Object.Active = false;
        _animator.Object.Active = true;
        Assert.True(_animator.Current.Is("Idle"));
    }

    [Fact]
    public void A_cross_fade_mixes_the_clips_by_its_share()
    {
        Assert.Equal((false, true), (_animator.CrossFade("Dance", 1), _animator.CrossFade("Attack", 0.25f)));
        var places = new List<float>();
        for (var i = 0; i < 4; i++)
        {
            places.Add(_animator.Transform.LocalPosition.X);
            Frames(5);
        }
        // After 5 of the 15 frames of the fade Attack stands at 10 + 20 / 12 = 11.6667 and has a
        // share of one third, while Idle adds 0.
        Near([0, 11.6667f / 3, 13.3333f * 2 / 3, 15], places);

        _animator.Play("Run", 0.25f);
        Assert.Equal((0.25f, 2f), (_animator.Current.NormalizedTime, _animator.Current.Length));
        _animator.Speed = 2;
        // The part is one of Death's own length: 0.5 * 0.5 s = 0.25 s. Speed 2 hurries the fade
        // too, so 7 frames make 0.2333 s and 8 make 0.2667 s, which is 0.5333 of Death.
        _animator.CrossFadeByPart("Death", 0.5f);
        Frames(7);
        Assert.True(_animator.IsInTransition);
        Frames();
        Assert.Equal((false, true), (_animator.IsInTransition, _animator.Current.Is("Death")));
        Assert.Equal(0.5333f, _animator.Current.NormalizedTime, 0.001f);
        _animator.Enabled = false;
        Frames(10);
        Assert.Equal(0.5333f, _animator.Current.NormalizedTime, 0.001f);

        static void Near(float[] expected, List<float> actual) =>
            Assert.All(expected.Zip(actual), pair => Assert.Equal(pair.First, pair.Second, 0.001f));
    }

    [Fact]
    public void Conditions_choose_the_way()
    {
        // The way to Charge is listed first, so it wins once anger is above 0.5; until then the
        // same move leads to Run.
        _animator.Machine = AnimatorFile.Read("rider", """
            { "states": [ { "name": "Idle" }, { "name": "Run" }, { "name": "Charge", "clip": "Run", "speed": 2 } ],
              "transitions": [
                { "from": "Idle", "to": "Charge", "when": ["move", "anger > 0.5"], "fade": 0 },
                { "from": "Idle", "to": "Run", "when": ["move"], "fade": 0 },
                { "from": "Run", "to": "Idle", "when": ["!move"], "fade": 0, "after": 0.5 },
                { "from": "Charge", "to": "Idle", "fade": 0 } ] }
            """);
        var seen = new List<string>();
        _animator.Entered += state => seen.Add($"{state.Name} {Time.Frame}");
        _animator.SetBool("move", true);
        Frames(10);
        _animator.SetBool("move", false);
        _animator.SetFloat("anger", 1);
        Frames(60);
        _animator.SetBool("move", true);
        Frames(61);
        // Run leaves after half of its 2 s, 60 frames past frame 1, though move went false after
        // frame 10. Charge has no condition and leaves when its clip is through, which at speed 2
        // takes 60 frames as well.
        Assert.Equal(["Run 1", "Idle 61", "Charge 71", "Idle 131"], seen);
        Assert.Contains(
            "no state 'Fly'",
            Assert.Throws<FormatException>(() => AnimatorFile.Read("bird", """{ "transitions": [ { "to": "Fly" } ] }""")).Message);
    }

    [Fact]
    public void What_moves_for_ever_makes_no_garbage()
    {
        var player = _animator.Object.Add<ClipPlayer>();
        player.Clips = [new Clip { Name = "shine", Loops = true, Tracks = [new("", "Transform.LocalEuler") { { 0, 0 }, { 1, 360 } }] }];
        player.Play("shine");
        Tween.Value(0, 1, 1000, _ => { });
        _animator.Machine = AnimatorMachine.Of(_animator.Clips);
        // The first frames may allocate while things warm up, so only the hundred after them are
        // measured. The tween of 1000 s outlasts both.
        Frames(100);
        Assert.Equal(0, Allocated(() => Frames(100)));
    }
}
