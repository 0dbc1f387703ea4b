using System.Numerics;

namespace Client.Actors;

/// <summary>Moves many agents over a plane as they wish, but never through each other. Each battle has one of its own.</summary>
public sealed partial class Simulator
{
    const float UsualTimeStep = 0.1f;

    readonly List<Agent> _agents = [];
    readonly Queue<int> _unused = [];
    CrowdStep _step = new();
    AgentSettings? _defaults;
    float _timeStep = UsualTimeStep, _preferTimeStep = UsualTimeStep, _globalTime;
    int _workers = 1;

    public Agent this[int id] => _agents[id];

    /// <summary>How many agents there are; those that were removed count too.</summary>
    public int getNumAgents() => _agents.Count;

    public int GetNumWorkers() => _workers;
    public void SetNumWorkers(int count) => _workers = Math.Max(1, count);

    public float getTimeStep() => _timeStep;
    public void setTimeStep(float seconds) => _timeStep = _preferTimeStep = seconds;

    /// <summary>What steps in the background return to when none is late.</summary>
    public void setPreferTimeStep(float seconds) => _preferTimeStep = seconds;

    /// <summary>The seconds of all steps that are done.</summary>
    public float getGlobalTime() => _globalTime;
    public void setGlobalTime(float seconds) => _globalTime = seconds;

    public void setAgentDefaults(in AgentSettings settings) => _defaults = settings;

    /// <returns>Its id; -1 while there are no defaults.</returns>
    public int addAgent(Vector2 position)
    {
        if (_defaults is { } settings)
            return addAgent(position, settings);
        Log.Error("[RVO]未设置默认agent，请检");
        return -1;
    }

    /// <returns>Its id, which may have been that of a removed one.</returns>
    public int addAgent(Vector2 position, in AgentSettings settings)
    {
        if (_unused.TryDequeue(out var id))
            _agents[id] = new Agent(id, position, settings);
        else
        {
            id = _agents.Count;
            _agents.Add(new Agent(id, position, settings));
        }
        return id;
    }

    public void removeAgent(int id)
    {
        if (id < 0 || id >= _agents.Count)
            Log.Error($"[RVO]_agentId:{id}不合");
        else if (_agents[id] is { isRemoved: false } agent)
        {
            agent.isRemoved = true;
            agent.maxSpeed = 0;
            agent.radius = 0;
            agent.velocity = default;
            agent.ShownVelocity = default;
            _unused.Enqueue(id);
            // Room for all, so that no later fall has to make any.
            _unused.EnsureCapacity(_agents.Count);
        }
    }

    /// <summary>Whom an agent gives way to just now, the nearest first, and what each leaves of its velocities.</summary>
    public (Agent Neighbor, HalfPlane Limit)[] getAgentNeighbors(int id)
    {
        var look = new CrowdStep();
        look.Take(_agents, _timeStep, 1);
        return look.Explain(_agents[id]);
    }

    /// <summary>One step, here and now.</summary>
    public void doStep()
    {
        if (_timeStep <= 0)
            return;
        Abandon();
        Begin();
        _step.Execute();
        Publish();
    }

    /// <summary>Back to how it was made. A step that is under way comes to nothing.</summary>
    public void Clear()
    {
        Abandon();
        foreach (var agent in _agents)
            agent.isRemoved = true;
        _agents.Clear();
        _unused.Clear();
        _defaults = null;
        _workers = 1;
        _globalTime = 0;
        _clock = new();
        setTimeStep(UsualTimeStep);
    }

    void Begin()
    {
        foreach (var agent in _agents)
            agent.IsFresh = false;
        _step.Take(_agents, _timeStep, _workers);
    }

    void Publish()
    {
        _step.Publish();
        _globalTime += _step.Seconds;
    }
}
