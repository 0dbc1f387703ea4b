/*
 * Plays clips on a small window through ClipPlayer and checks what they write to its objects. The
 * constructor puts the player on the window, so a track with an empty path sets the window itself
 * and one with "body" its child. Play writes the first values at once, and each later frame moves
 * the clip on by a sixtieth of a second. The tests cover wrapping, offsets, events, switching off
 * and very long play.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class ClipTests : WorldTest
{
    public sealed class Ear : Behaviour
    {
        [NotField] public readonly List<string> Heard = [];

        /// <summary>
        /// The events below carry an int, a double and a string, and each has to arrive here as an
        /// int.
        /// </summary>
        [Callable] public void Hear(int value) => Heard.Add($"{value}");
        /// <summary>
        /// Without Callable an event doesn't reach this method, so its word must not turn up in
        /// Heard.
        /// </summary>
        public void Unmarked() => Heard.Add("never");
    }

    readonly SceneObject _window, _body;
    readonly ClipPlayer _player;

    public ClipTests()
    {
        _window = new SceneObject("window", ui: true);
        _body = new SceneObject("body", _window);
        _player = _window.Add<ClipPlayer>();
    }

    [Fact]
    public void A_clip_plays_for_its_length_and_stops_the_others()
    {
        _body.Add<Image>();
        _player.Default = "show";
        _player.Clips =
        [
            ClipFile.Read(
                "show",
                """
                { "tracks": [ { "path": "body", "set": "Transform.LocalScale", "keys": [[0, 0.5], [0.5, 1]] },
                              { "path": "body", "set": "Graphic.Color", "keys": [[0, "#000000"], [0.5, "#FFFFFF", "hold"]] } ] }
                """),
            new Clip
            {
                Name = "shine",
                Wrap = WrapMode.PingPong,
                Tracks = [new("", "Transform.LocalEuler") { { 0, 0 }, { 1, new Vector3(0, 0, 90) } }],
            },
        ];
        Time.Scale = 0; // stops the game, not its windows

        Assert.True(_player.Play("shine"));
        // 90 frames are 1.5 s, so a swing of 1 s each way is half way back, at 45 degrees.
        Frames(90);
        Near(45, _window.Transform.LocalEuler.Z);
        Assert.True(_player.Play());
        Assert.False(_player.State("shine")!.IsPlaying);
        Near(0.5f, _body.Transform.LocalScale.X);
        Frames(15);
        Near(0.75f, _body.Transform.LocalScale.Y);
        // A key with hold keeps the colour of the key before it until its own time comes, here 0.5
        // s.
        Assert.Equal(Color.Black, _body.Get<Image>()!.Color);
        Frames(14);
        Assert.True(_player.IsPlaying);
        Frames();
        Assert.False(_player.IsPlaying);
        Assert.Equal((Vector3.One, Color.White), (_body.Transform.LocalScale, _body.Get<Image>()!.Color));

        // Played backwards the clip starts at its end: 6 frames at speed 2 go back 0.2 s, to 0.3
        // s, where the scale is 0.8.
        _player.Play("show", speed: -2);
        Frames(6);
        Near(0.8f, _body.Transform.LocalScale.X);
        // Sample takes a share of the length, so 0.5 means 0.25 s, and the clip stays there over
        // the next frames.
        _player.Sample("show", 0.5f);
        Frames(5);
        Near(0.75f, _body.Transform.LocalScale.X);
        Assert.Equal((0.5f, 0f, false), (_player.LengthOf("show"), _player.LengthOf("none"), _player.Play("none")));
    }

    [Fact]
    public void A_clip_goes_on_after_its_object_was_switched_off()
    {
        _window.Add<Group>();
        _player.Clips = [new Clip { Name = "show", Length = 0.5f, Tracks = [new("", "Group.Alpha") { { 0, 0 }, { 0.5f, 1 } }] }];
        _player.Play("show");
        Frames(10);
        _window.Active = false;
        // These 60 frames are longer than the whole clip, yet it stands still and plays the rest
        // once the object is back.
        Frames(60);
        Assert.True(_window.Get<Group>()!.Alpha < 0.5f);
        _window.Active = true;
        Frames(30);
        Assert.Equal(1, _window.Get<Group>()!.Alpha);
    }

    [Fact]
    public void An_offset_starts_from_wherever_the_object_rests()
    {
        _player.Clips =
        [
            new Clip
            {
                Name = "in",
                Tracks = [new("body", "UIRect.AnchoredPosition", isOffset: true) { { 0, new Vector2(0, -60) }, { 0.1f, 0 } }],
            },
            new Clip
            {
                Name = "out",
                Tracks = [new("body", "UIRect.AnchoredPosition", isOffset: true) { { 0, 0 }, { 0.1f, new Vector2(0, -60) } }],
            },
        ];
        _body.Rect.AnchoredPosition = new Vector2(10, 100);
        _player.Play("in");
        Assert.Equal(new Vector2(10, 40), _body.Rect.AnchoredPosition);
        Frames(2);
        // The body is still on its way in at this point. The new clip must count from the rest at
        // (10, 100) and not from where the body happens to be, or it wouldn't end at 100 - 60 =
        // 40.
        _player.Play("out");
        Frames(10);
        Assert.Equal(new Vector2(10, 40), _body.Rect.AnchoredPosition);

        // With no clip running, a position set from outside becomes the new rest as it is, even
        // though the last clip left the body 60 below the old one.
        _body.Rect.AnchoredPosition = new Vector2(0, 300);
        _player.Play("in");
        Assert.Equal(new Vector2(0, 240), _body.Rect.AnchoredPosition);
        Frames(10);
        Assert.Equal(new Vector2(0, 300), _body.Rect.AnchoredPosition);
    }

    [Fact]
    public void The_common_clips_fit_any_part_of_a_window()
    {
        _window.Add<Group>();
        _player.Clips = [.. Bundle.Find("clips/common.qpk")!.LoadAll<Clip>()];
        var faults = new List<string>();
        // Each line in the log counts as a fault, whatever its level. The listener is taken off
        // after the loop so that it doesn't go on hearing other tests.
        Action<LogLevel, string> listen = (_, text) => faults.Add(text);
        Log.Written += listen;
        foreach (var clip in _player.Clips)
        {
            _player.Play(clip.Name);
            Frames(30);
        }
        Log.Written -= listen;
        // Without this an empty bundle would pass, since the loop would play nothing.
        Assert.NotEmpty(_player.Clips);
        Assert.Empty(faults);
    }

    [Fact]
    public void Events_reach_marked_methods_once_a_round()
    {
        var ear = _body.Add<Ear>();
        ClipEvent[] events =
        [
            new(0, "body", "Hear", 1),
            new(0.25f, "body", "Hear", 2.0),
            new(0.5f, "body", "Hear", "3"),
            new(0.3f, "body", "Unmarked"),
        ];
        // With neither length nor tracks given, the last event, at 0.5 s, sets how long a round
        // is.
        _player.Clips = [new Clip { Name = "once", Events = events }, new Clip { Name = "loop", Loops = true, Events = events }];

        _player.Play("once");
        Frames(40);
        Assert.Equal(["1", "2", "3"], ear.Heard);
        _player.Play("loop");
        Frames(76);
        // 76 frames are 1.267 s: two full rounds, then the events at 0 and 0.25 s of the third.
        // The 3 of one round comes before the 1 of the next, though both fall on the same moment.
        Assert.Equal(["1", "2", "3", "1", "2", "3", "1", "2", "3", "1", "2"], ear.Heard);
        ear.Heard.Clear();
        _player.Play("once", speed: -1);
        Frames(40);
        Assert.Equal(["3", "2", "1"], ear.Heard);
    }

    static void Near(float expected, float actual) => Assert.Equal(expected, actual, 0.001f);

    [Theory]
    [InlineData(WrapMode.Loop)]
    [InlineData(WrapMode.PingPong)]
    public void A_clip_that_has_looped_for_days_still_moves_evenly(WrapMode wrap)
    {
        _player.Clips = [new Clip { Name = "turn", Wrap = wrap, Tracks = [new("", "Transform.LocalPosition") { { 0, 0 }, { 4, 40 } }] }];
        // 400,000 s are an even number of rounds of 4 s, so both wraps start at 0 and move up by
        // 10 a second. A float that large goes in steps of 1/32 s, longer than a frame, so a clock
        // kept in one would jerk.
        _player.Play("turn", from: 400_000);
        for (var frame = 1; frame <= 60; frame++)
        {
            Frames();
            Assert.Equal(frame / 6f, _window.Transform.LocalPosition.X, 0.01f);
        }
    }
}
