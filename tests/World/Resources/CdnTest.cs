using System.Collections.Concurrent;
using Engine;
using Realm.Cdn;

namespace Tests;

/// <summary>Base of the tests with a content network of this machine.</summary>
public abstract class CdnTest : ResourceTest
{
    protected CdnTest()
    {
        Served = Path.Combine(Folders.Data, "served");
        Cdn = Wait(CdnServer.Start(Served));
        Cdn.Asked += Requests.Enqueue;
        Cdn.Asked += path =>
        {
            // The list of what they depend on comes before them.
            if (path.EndsWith(".qpk", StringComparison.Ordinal) && path != "/__dependence.qpk")
                Gate.Wait();
        };
        Statics.Register(() => Task.Run(() => Cdn.DisposeAsync().AsTask()).Wait());
        // Whoever still waits there would keep the network from closing.
        Statics.Register(Gate.Set);
    }

    /// <summary>The folder that it serves.</summary>
    protected string Served { get; }

    protected CdnServer Cdn { get; }

    /// <summary>While it is shut, bundles are asked for, but none comes.</summary>
    protected ManualResetEventSlim Gate { get; } = new(true);

    /// <summary>The paths that it was asked for.</summary>
    protected ConcurrentQueue<string> Requests { get; } = [];
}
