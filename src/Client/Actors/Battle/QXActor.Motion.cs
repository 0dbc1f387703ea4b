using System.Numerics;

namespace Client.Actors;

public sealed partial class QXActor
{
    float _standardSpeed = 5, _speedMul = 1, _speedAppend, _targetSpeed, _acceleration, _moveAnimSpeedMul = 1, _attackAnimSpeedMul = 1;
    Vector3 _groundNormal = Vector3.UnitY;

    /// <summary>It keeps its own height; only the model is put on the ground.</summary>
    public Vector3 pos { get; private set; }

    public Vector3 destPos { get; private set; }
    public IQXActorMoveDealer? moveDealer { get; private set; }
    public float MoveSpeed { get; private set; }
    public float FinalMoveSpeed => MoveSpeed * _speedMul + _speedAppend;

    float Pace => FinalMoveSpeed / _standardSpeed;

    public void setMoveDealer(IQXActorMoveDealer dealer)
    {
        moveDealer?.dispose();
        moveDealer = dealer;
        dealer.init(this);
    }

    public void disposeMoveDealer()
    {
        moveDealer?.dispose();
        moveDealer = null;
    }

    /// <summary>Moves actor and view without telling the mover.</summary>
    public void setActorPos(Vector3 pos)
    {
        this.pos = pos;
        actorView?.setPosition(pos);
    }

    public void setPos(Vector3 pos)
    {
        setActorPos(pos);
        moveDealer?.setPos(pos);
    }

    public void initPos(Vector3 pos)
    {
        setActorPos(pos);
        moveDealer?.initPos(pos);
    }

    public void setDestPos(Vector3 pos) => destPos = IsAlive ? pos : destPos;

    /// <summary>The speed for which its run was made.</summary>
    public void setStandardMoveSpeed(float speed) => _standardSpeed = speed;

    /// <summary>Ends a change of speed that is under way.</summary>
    public void SetMoveSpeed(float speed)
    {
        if (!IsAlive)
            return;
        _acceleration = 0;
        UseSpeed(speed);
    }

    /// <summary>Changes the speed by and by, while it moves.</summary>
    public void setTargetMoveSpeed(float speed, float speedAcc)
    {
        if (IsAlive)
        {
            _targetSpeed = speed;
            _acceleration = speedAcc;
        }
    }

    public void SetMoveSpeedMultipler(float mul) => _speedMul = IsAlive ? mul : _speedMul;
    public void SetMoveSpeedAppend(float append) => _speedAppend = IsAlive ? append : _speedAppend;
    public void setMoveAnimSpeedMul(float mul) => _moveAnimSpeedMul = mul;
    public void setAttackAnimSpeedMul(float mul) => _attackAnimSpeedMul = mul;

    /// <summary>What the slope under it leaves of a speed along z.</summary>
    public float getGroundAdaptSpeed(float speed) => OnSlope(Vector3.UnitZ * speed).Length();

    Vector3 OnSlope(Vector3 way) => way.OnSlope(_groundNormal);

    void UseSpeed(float speed)
    {
        MoveSpeed = speed;
        if (moveDealer == null)
            return;
        moveDealer.setSpeed(FinalMoveSpeed);
        actorView?.ChageAnimSpeed(EActorState.RUN, Pace * _moveAnimSpeedMul);
    }
}
