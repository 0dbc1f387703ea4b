using System.Numerics;

namespace Client.Actors;

/// <summary>Moves an actor: it is told the destination in each update, and asked for the place in the late update.</summary>
public interface IQXActorMoveDealer
{
    void init(QXActor? actor);

    /// <summary>A fresh start.</summary>
    void initPos(Vector3 pos);

    void setPos(Vector3 pos);

    /// <summary>The most that it may use.</summary>
    void setSpeed(float speed);

    void setTargetPos(Vector3 targetPos, float speed, float deltaTime);
    Vector3 getResultPos();
    void dispose();
}

/// <summary>Goes straight, whoever stands in the way.</summary>
public sealed class QXActorMoveDealer_Default : IQXActorMoveDealer
{
    Vector3 _pos, _target;
    float _speed, _deltaTime;

    public void init(QXActor? actor) { }
    public void initPos(Vector3 pos) => _pos = pos;
    public void setPos(Vector3 pos) => _pos = pos;
    public void setSpeed(float speed) { }
    public void setTargetPos(Vector3 targetPos, float speed, float deltaTime)
    {
        _target = targetPos;
        _speed = speed;
        _deltaTime = deltaTime;
    }
    public Vector3 getResultPos() => _pos = _pos.MoveTo(_target, _speed, _deltaTime);
    public void dispose() { }
}
