using Engine;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>Base of every test that touches the world: each begins with a new one.</summary>
public abstract class WorldTest : IDisposable
{
    protected WorldTest() => Statics.Reset();

    protected static World World => World.Current;

    /// <summary>Lets frames pass.</summary>
    protected static void Frames(int count = 1, double seconds = 1 / 60.0)
    {
        for (var i = 0; i < count; i++)
            World.Step(seconds);
    }

    public void Dispose()
    {
        Statics.Reset();
        GC.SuppressFinalize(this);
    }
}
