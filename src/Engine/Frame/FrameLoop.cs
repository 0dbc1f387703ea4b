namespace Engine;

/// <summary>
/// Lets frames pass: at the pace the game asks for, or as fast as it goes where time is virtual.
/// Virtual time stands still while a socket, a download or a worker is at it, and the frames with it, so that it is the same
/// in every run.
/// </summary>
public sealed class FrameLoop
{
    /// <summary>A longer pause, such as a moved window, passes in slow motion instead of one leap.</summary>
    const double LongestFrame = 0.25;

    /// <summary>Seconds a system's sleep may last longer than asked.</summary>
    const double Oversleep = 0.0015;

    const double ListenInterval = 0.005;

    /// <summary>Seconds between two pictures of a loading screen. More pictures would leave less time for the loading.</summary>
    const double HurriedFrame = 1.0 / 30;

    /// <summary>Seconds to wait for what other threads are loading, while there is nothing else to do.</summary>
    const double HurriedPause = 0.001;

    /// <summary>Seconds between two frames of a minimised window. Without any the game server would miss the game.</summary>
    const double HiddenFrame = 0.2;

    /// <summary>Seconds until a window that is back is noticed.</summary>
    const double HiddenInterval = 0.02;

    /// <summary>
    /// Of the time between two frames. The screen's own beat fills the rest; waiting for all of it would miss a beat
    /// every few seconds, since no two clocks are alike.
    /// </summary>
    const double Waited = 0.97;

    /// <summary>Seconds that virtual time waits without a frame. What takes longer is held back, and may need frames to end.</summary>
    const double LongestWait = 5;

    readonly World _world = World.Current;
    double _waitsSince = Time.Machine;
    double _last = Time.Real;
    double _next = Time.Real;

    public void RunFrame()
    {
        if (Time.IsVirtual)
        {
            RunVirtualFrame();
            return;
        }
        for (var end = Time.Real + HurriedFrame; _world.IsHurried && Time.Real < end;)
        {
            _world.Step(0, isDrawn: false);
            _world.Main.DoPosts(_world.Routines.IsAny ? 0 : HurriedPause);
        }
        WaitForSight();
        WaitUntil(_next);
        var now = Time.Real;
        // Late frames don't have to be made up for.
        _next = Math.Max(_next + Waited / _world.FrameRate, now);
        _world.Step(Math.Min(now - _last, LongestFrame));
        _last = now;
    }

    void RunVirtualFrame()
    {
        if (!_world.Main.IsAwaiting)
        {
            _world.Step(1.0 / _world.FrameRate);
            _waitsSince = Time.Machine;
            return;
        }
        _world.Main.AwaitPost();
        if (Time.Machine - _waitsSince < LongestWait)
            _world.Main.Drain();
        else
            _world.Step(0);
    }

    /// <summary>A minimised window needs few frames.</summary>
    void WaitForSight()
    {
        while (_world.Device.IsMinimized && _last + HiddenFrame - Time.Real is > 0 and var rest)
        {
            _world.Main.DoPosts(Math.Min(rest, HiddenInterval));
            _world.Listen();
        }
    }

    /// <summary>
    /// Listens meanwhile, so that no short tap falls between two frames, and does what is posted: loading goes on in many small
    /// steps, of which none needs a frame.
    /// </summary>
    void WaitUntil(double time)
    {
        while (time - Time.Real - Oversleep is > 0 and var sleep)
        {
            _world.Main.DoPosts(Math.Min(sleep, ListenInterval));
            _world.Listen();
        }
        while (Time.Real < time)
            Thread.SpinWait(20);
    }
}
