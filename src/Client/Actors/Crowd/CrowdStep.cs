using System.Numerics;

namespace Client.Actors;

/// <summary>
/// One step of a crowd. It works on a copy of the agents, so it may run on any thread while they change, and one that
/// nobody publishes harms nothing. Its arrays serve the next step again.
/// </summary>
sealed class CrowdStep : IThreadPoolWorkItem
{
    /// <summary>More than stand around anybody; they must fit on the stack.</summary>
    const int MostNeighbors = 128;

    readonly NeighborTree _tree = new();
    readonly List<Agent> _agents = [];
    Disc[] _discs = [];
    Vector2[] _chosen = [];
    MainThread.BusyToken? _busy;
    volatile bool _isDone;
    int _workers;

    public float Seconds { get; private set; }
    public bool IsDone => _isDone;

    public void Take(List<Agent> agents, float seconds, int workers)
    {
        Seconds = seconds;
        _workers = workers;
        _isDone = false;
        if (_discs.Length < agents.Count)
        {
            _discs = new Disc[agents.Capacity];
            _chosen = new Vector2[agents.Capacity];
        }
        _agents.Clear();
        foreach (var agent in agents)
        {
            if (agent.isRemoved)
                continue;
            _discs[_agents.Count] = new Disc(
                agent.position, agent.velocity, agent.prefVelocity, agent.radius, MathF.Max(0, agent.maxSpeed),
                agent.neighborDist, Math.Clamp(agent.maxNeighbors, 0, MostNeighbors), agent.timeHorizon);
            _agents.Add(agent);
        }
    }

    /// <summary>Virtual time waits until it has been executed, so that every run is the same.</summary>
    public void HoldTime() => (_busy ??= World.Current.Main.Busy()).Renew();

    public void Execute()
    {
        try
        {
            _tree.Build(_discs, _agents.Count);
            if (_workers > 1)
                Parallel.For(0, _workers, Work);
            else
                Work(0);
        }
        catch (Exception fault)
        {
            Array.Clear(_chosen);
            Log.Error("[RVO]Worker Step 出错", fault);
        }
        // The next step must not renew the hold before this one has let go of it.
        lock (_tree)
        {
            _isDone = true;
            _busy?.Dispose();
        }
    }

    /// <summary>On the main thread, once it is done.</summary>
    public void Publish()
    {
        lock (_tree)
            for (var i = 0; i < _agents.Count; i++)
                if (_agents[i] is { IsFresh: false, isRemoved: false } agent)
                {
                    agent.velocity = _chosen[i];
                    agent.position = agent.position + _chosen[i] * Seconds;
                }
    }

    /// <summary>Whom an agent gives way to, the nearest first, and what each leaves of its velocities.</summary>
    public (Agent Neighbor, HalfPlane Limit)[] Explain(Agent agent)
    {
        if (_agents.IndexOf(agent) is not (>= 0 and var disc))
            return [];
        _tree.Build(_discs, _agents.Count);
        var nearest = new (float Square, int Disc)[_discs[disc].MostNeighbors];
        return [.. nearest.Take(_tree.Find(disc, nearest)).Select(near => (_agents[near.Disc], Limit(disc, near.Disc)))];
    }

    void Work(int worker)
    {
        Span<(float Square, int Disc)> nearest = stackalloc (float, int)[MostNeighbors];
        Span<HalfPlane> limits = stackalloc HalfPlane[MostNeighbors];
        for (var i = _agents.Count * worker / _workers; i < _agents.Count * (worker + 1) / _workers; i++)
        {
            var count = _tree.Find(i, nearest[.._discs[i].MostNeighbors]);
            for (var k = 0; k < count; k++)
                limits[k] = Limit(i, nearest[k].Disc);
            _chosen[i] = Avoidance.Choose(limits[..count], _discs[i].Wish, _discs[i].MaxSpeed);
        }
    }

    HalfPlane Limit(int disc, int other) =>
        Avoidance.Between(_discs[disc], _discs[other], Seconds, disc < other ? -Vector2.UnitX : Vector2.UnitX);
}
