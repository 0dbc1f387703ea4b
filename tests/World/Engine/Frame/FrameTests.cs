/*
 * Checks the world's events, its frame loop and its key input. The event tests subscribe handlers
 * that write to a list, then step or close the world and compare the calls and their order. The
 * loop test opens a world of its own on a timed device and runs a FrameLoop by hand.
 */
using Engine;

namespace Tests;

public sealed class FrameTests : WorldTest
{
    [Fact]
    public void A_fault_in_what_the_world_calls_keeps_nothing_from_others()
    {
        var told = new List<string>();
        // Fail is subscribed first: a plain multicast call would end at its exception and the
        // later handlers would not be reached.
        World.Drawing += Fail;
        World.Drawing += () => told.Add("drawing");
        World.DrawingCanvas += () => told.Add("canvas");
        World.Closing += Fail;
        World.Closing += () => told.Add("closing");
        Frames();
        World.Close();
        // The second Close must not raise Closing again, since the list may hold only one closing.
        World.Close();
        Assert.Equal(["drawing", "canvas", "closing"], told);

        static void Fail() => throw new InvalidOperationException("on purpose");
    }

    [Fact]
    public void The_world_tells_when_the_player_turns_away()
    {
        var device = (HeadlessDevice)World.Device;
        Frames();
        var told = new List<string>();
        World.FocusChanged += hasFocus => told.Add($"focus {hasFocus}");
        World.PauseChanged += isPaused => told.Add($"pause {isPaused}");
        device.IsFocused = false;
        device.IsMinimized = true;
        Frames(2);
        device.IsFocused = true;
        device.IsMinimized = false;
        Frames(2);
        Assert.Equal(["focus False", "pause True", "focus True", "pause False"], told);
    }

    [Fact]
    public void Many_small_steps_need_no_frame_each()
    {
        // At 4 frames a second, one Yield per frame would take Walk 100 frames, or 25 s. A single
        // RunFrame has to work through them all.
        World.Open(new HeadlessDevice { IsTimed = true }).FrameRate = 4;
        var loop = new FrameLoop();
        loop.RunFrame();
        var steps = Walk();
        loop.RunFrame();
        Assert.True(steps.IsCompletedSuccessfully);

        static async Task Walk()
        {
            for (var i = 0; i < 100; i++)
                await Task.Yield();
        }
    }

    [Fact]
    public void A_held_key_repeats_but_goes_down_once()
    {
        var input = World.Input;
        input.Press(Key.Escape);
        Assert.True(input.WentDown(Key.Escape));
        Frames();
        input.Press(Key.Escape);
        Assert.False(input.WentDown(Key.Escape));
        Assert.Equal([Key.Escape], input.Pressed);
        // Release and press within one frame count as going down anew.
        input.Release(Key.Escape);
        input.Press(Key.Escape);
        Assert.True(input.WentDown(Key.Escape));
    }
}
