using System.Numerics;

namespace Client.Actors;

/// <summary>A figure that an <see cref="RVOMoveManager"/> moves.</summary>
public interface _IRVOMoveAgent
{
    long uId { get; }
    float getSpeed();
    Vector3 getLoomPos();
    void onLoomPosChg(Vector3 pos);
    void onDirectionChg(Vector3 direction);
}

/// <summary>
/// Leads a few figures around each other by orders. Each order ends the one before; those for unknown figures are ignored.
/// </summary>
public sealed class RVOMoveManager
{
    readonly Simulator _crowd = new();
    readonly List<RVOMoveUnit> _units = [];

    public void init(
        float neighborDist, int maxNeighbors, float timeHorizon, float timeHorizonObst, float radius, float maxSpeed, Vector2 velocity)
    {
        discard();
        _crowd.setAgentDefaults(new(neighborDist, maxNeighbors, timeHorizon, timeHorizonObst, radius, maxSpeed, velocity));
    }

    public void discard()
    {
        _crowd.Clear();
        _units.Clear();
    }

    public void update(float deltaTime)
    {
        // By index: who is told of an arrival may add figures or end everything.
        for (var i = 0; i < _units.Count; i++)
            _units[i].updateBeforeStep();
        _crowd.setTimeStep(deltaTime);
        _crowd.doStep();
        for (var i = 0; i < _units.Count; i++)
            _units[i].updateAfterStep();
    }

    /// <summary>Adds the figure. One that is known begins anew where it stands, also after it was removed.</summary>
    public void addAgent(_IRVOMoveAgent? agent, float radius)
    {
        if (agent == null)
            return;
        if (Find(agent.uId) is not { } unit)
        {
            unit = new RVOMoveUnit(_crowd, agent);
            _units.Add(unit);
        }
        unit.init(radius);
    }

    public void removeAgent(long agentUId) => Find(agentUId)?.discard();
    public void scaleAgent(long agentUId, float radius) => Enabled(agentUId)?.setRadius(radius);
    public void cancelMove(long agentUId) => Enabled(agentUId)?.cancelAllMoveFunc();
    public void moveAgent(long agentUId, Vector3 direction) => Enabled(agentUId)?.setMove(direction.ToXZPlane());

    /// <param name="onComplete">Called at once for a figure that can't go.</param>
    public void moveAgentTo(long agentUId, Vector3 targetPos, Action? onComplete) => MoveTo(Enabled(agentUId), targetPos, onComplete);

    public void followTarget(long moverUId, long targetUId, float followDistance) =>
        Follow(Enabled(moverUId), Enabled(targetUId), followDistance);

    public void removeAgent(_IRVOMoveAgent? agent) => Find(agent?.uId)?.discard();
    public void scaleAgent(_IRVOMoveAgent? agent, float radius) => Enabled(agent?.uId)?.setRadius(radius);
    public void cancelMove(_IRVOMoveAgent? mover) => Enabled(mover?.uId)?.cancelAllMoveFunc();
    public void moveAgent(_IRVOMoveAgent? agent, Vector3 direction) => Enabled(agent?.uId)?.setMove(direction.ToXZPlane());
    public void moveAgentTo(_IRVOMoveAgent? agent, Vector3 targetPos, Action? onComplete) =>
        MoveTo(Enabled(agent?.uId), targetPos, onComplete);

    public void followTarget(_IRVOMoveAgent? mover, _IRVOMoveAgent? target, float followDistance) =>
        Follow(Enabled(mover?.uId), Enabled(target?.uId), followDistance);

    static void MoveTo(RVOMoveUnit? unit, Vector3 targetPos, Action? onComplete)
    {
        if (unit != null)
            unit.setMoveTo(targetPos, onComplete);
        else
            onComplete?.Invoke();
    }

    static void Follow(RVOMoveUnit? mover, RVOMoveUnit? target, float distance)
    {
        if (target != null)
            mover?.setFollowTarget(target, distance);
    }

    RVOMoveUnit? Find(long? id) => _units.Find(unit => unit.uId == id);
    RVOMoveUnit? Enabled(long? id) => Find(id) is { enable: true } unit ? unit : null;
}
