using Engine;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>Base of every test that touches the world: each begins with a new one.</summary>
public abstract class WorldTest : IDisposable
{
    protected WorldTest()
    {
        Time.VirtualStart = Desktop.Game.WalkStart;
        Statics.Reset();
        // Made inside an async method, the world's thread would be forgotten at the method's end.
        _ = World.Current;
    }

    protected static World World => World.Current;

    /// <summary>Lets frames pass.</summary>
    protected internal static void Frames(int count = 1, double seconds = 1 / 60.0)
    {
        for (var i = 0; i < count; i++)
            World.Step(seconds);
    }

    /// <summary>Lets frames pass until so many in a row had no work on another thread. Time stands still while there is some.</summary>
    protected static void FinishLoading(int calmFrames = 1, double seconds = 1 / 60.0)
    {
        var patience = new Patience();
        for (var calm = 0; calm < calmFrames; calm = World.Main.IsBusy ? 0 : calm + 1)
        {
            patience.Check();
            Frames(1, World.Main.IsBusy ? 0 : seconds);
        }
    }

    /// <summary>
    /// Bytes that the work allocates each time. The least of several rounds, since the runtime now and then books
    /// something of its own on the thread.
    /// </summary>
    protected static long Allocated(Action work)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 5 && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }

    public virtual void Dispose()
    {
        Statics.Reset();
        GC.SuppressFinalize(this);
    }
}
