/*
 * Turns a figure's current order into a wished velocity before each crowd step and hands the
 * resulting position back afterwards. Between the two calls the crowd must step, as
 * updateAfterStep reads what it left in the agent. A maxSpeed of 0 marks a unit that isn't
 * walking, and both halves of the update rely on it.
 */
using System.Numerics;

namespace Client.Actors;

/// <summary>A figure of an <see cref="RVOMoveManager"/>, with its agent and its order.</summary>
sealed class RVOMoveUnit(Simulator crowd, _IRVOMoveAgent figure)
{
    enum Order { None, Move, MoveTo, Follow }

    Agent? _agent;
    Order _order;
    RVOMoveUnit? _followed;
    Vector2 _heading, _direction, _target;
    Action? _onArrival, _arrived;
    float _height, _distance;

    public long uId => figure.uId;
    public bool enable => _agent is { isRemoved: false };
    public Vector2 curPos => Place.ToXZPlane();

    Vector3 Place => figure.getLoomPos();

    public void init(float radius)
    {
        // Fixed here and reported with every later position, since the crowd only knows the plane.
        _height = Place.Y;
        if (!enable)
            _agent = crowd.addAgent(curPos) is >= 0 and var id ? crowd[id] : null;
        if (_agent != null)
        {
            _agent.position = curPos;
            _agent.maxSpeed = 0;
            _agent.radius = radius;
        }
    }

    public void discard()
    {
        cancelAllMoveFunc();
        if (enable)
            crowd.removeAgent(_agent!.id);
    }

    public void setRadius(float radius) => _agent?.radius = radius;

    /// <summary>
    /// Drops the arrival callback without calling it, so an order that is replaced never reports
    /// completion.
    /// </summary>
    public void cancelAllMoveFunc()
    {
        _order = Order.None;
        _followed = null;
        _onArrival = null;
        _agent?.maxSpeed = 0;
    }

    public void setMove(Vector2 direction)
    {
        cancelAllMoveFunc();
        _order = Order.Move;
        _direction = Unit(direction);
    }

    public void setMoveTo(Vector3 targetPos, Action? onComplete)
    {
        cancelAllMoveFunc();
        _order = Order.MoveTo;
        _target = targetPos.ToXZPlane();
        _onArrival = onComplete;
    }

    public void setFollowTarget(RVOMoveUnit target, float followDistance)
    {
        cancelAllMoveFunc();
        _order = Order.Follow;
        _followed = target;
        _distance = followDistance;
    }

    public void updateBeforeStep()
    {
        if (_agent is not { isRemoved: false } agent)
            return;
        var speed = figure.getSpeed();
        // One can be left over if the unit was removed after arriving but before its
        // updateAfterStep; it must not fire later.
        _arrived = null;
        agent.maxSpeed = MathF.Max(0, speed);
        switch (_order)
        {
            case Order.Move:
                _heading = _direction;
                break;
            case Order.MoveTo when Vector2.DistanceSquared(_target, curPos) > 0:
                _heading = Unit(_target - curPos);
                break;
            case Order.MoveTo:
                Arrive(agent);
                break;
            case Order.Follow when !_followed!.enable:
                cancelAllMoveFunc();
                break;
            // Measured with height, though the heading is flat. Within the distance the order
            // stays, and the unit rests until the target moves off.
            case Order.Follow when Vector3.Distance(_followed.Place, Place) > _distance:
                _heading = Unit(_followed.curPos - curPos);
                break;
            default:
                agent.maxSpeed = 0;
                break;
        }
        agent.prefVelocity = agent.velocity = _heading * speed;
    }

    /// <summary>
    /// A target counts as reached once it lies behind the heading: heading (1, 0), target x 5 and
    /// position x 5.2 give -0.2, so the agent is set back to 5.
    /// </summary>
    public void updateAfterStep()
    {
        if (_agent is not { isRemoved: false } agent)
            return;
        // An order that came during this update has not been walked by yet.
        if (_order == Order.MoveTo && agent.maxSpeed != 0 && Vector2.Dot(_heading, _target - agent.position) < 0)
            Arrive(agent);
        if (agent.maxSpeed != 0)
            figure.onDirectionChg(new Vector3(_heading.X, 0, _heading.Y));
        figure.onLoomPosChg(new Vector3(agent.position.X, _height, agent.position.Y));
        // Called last, with the old order already cleared, so that the callback can give a new
        // one.
        var arrived = _arrived;
        _arrived = null;
        arrived?.Invoke();
    }

    void Arrive(Agent agent)
    {
        agent.position = _target;
        // Must be taken before the cancelling below clears it.
        _arrived = _onArrival;
        cancelAllMoveFunc();
    }

    /// <summary>
    /// Normalizing a zero vector would give NaN, which would spread into the agent's velocity.
    /// </summary>
    static Vector2 Unit(Vector2 way) => way.LengthSquared() > 0 ? Vector2.Normalize(way) : default;
}
