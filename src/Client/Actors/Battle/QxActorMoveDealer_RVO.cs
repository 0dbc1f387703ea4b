using System.Numerics;

namespace Client.Actors;

/// <summary>Finds its way through a crowd, whose owner advances it between the actors' updates and their late updates.</summary>
public sealed class QxActorMoveDealer_RVO(Simulator crowd, AgentSettings settings) : IQXActorMoveDealer
{
    Agent? _agent;
    Vector3 _pos;

    Vector2 Place
    {
        get
        {
            if (_agent == null)
                return _pos.ToXZPlane();
            return crowd.isSynchronous ? _agent.position : _agent.showPosition;
        }
    }

    public void init(QXActor? actor)
    {
        if (actor == null)
            return;
        dispose();
        _agent = crowd[crowd.addAgent(actor.pos.ToXZPlane(), settings)];
    }

    public void initPos(Vector3 pos)
    {
        _pos = pos;
        _agent?.initPosition(pos.ToXZPlane());
    }

    public void setPos(Vector3 pos)
    {
        _pos = pos;
        _agent?.position = pos.ToXZPlane();
    }

    public void setSpeed(float speed) => _agent?.maxSpeed = speed;

    /// <summary>Slows down over the last metre.</summary>
    public void setTargetPos(Vector3 targetPos, float speed, float deltaTime)
    {
        var way = targetPos.ToXZPlane() - Place;
        _agent?.prefVelocity = (way.LengthSquared() > 1 ? Vector2.Normalize(way) : way) * speed;
    }

    public Vector3 getResultPos() => new(Place.X, _pos.Y, Place.Y);

    public float getRadius() => _agent?.radius ?? 0;
    public void setRadius(float radius) => _agent?.radius = radius;
    public Vector2 getPreferVelocity() => _agent?.prefVelocity ?? default;

    public void dispose()
    {
        // After the crowd was cleared, its id is somebody else's.
        if (_agent is { isRemoved: false })
            crowd.removeAgent(_agent.id);
        _agent = null;
    }
}
