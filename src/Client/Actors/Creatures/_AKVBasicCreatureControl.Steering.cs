using System.Numerics;

namespace Client.Actors;

// Where it looks and goes, how large it is, and the children that move with it.
public abstract partial class _AKVBasicCreatureControl
{
    public const int MOVE_FORWARD = KVLoomCommon.MOVE_FORWARD, MOVE_BACK = KVLoomCommon.MOVE_BACK, MOVE_LEFT = KVLoomCommon.MOVE_LEFT,
        MOVE_RIGHT = KVLoomCommon.MOVE_RIGHT, MOVE_DESTINATION = 16;

    const float TurnDegreesPerSecond = 720, ProbeLift = 0.1f, ProbeLength = 10;

    readonly List<_AKVBasicCreatureControl> _children = [];
    _AKVBasicCreatureControl? _parent;
    Quaternion _targetRotation = Quaternion.Identity;
    Vector3 _ownScale = Vector3.One;
    float _turnRate;

    /// <summary>Of length 1, or zero while it is to stand.</summary>
    public Vector3 moveForward { get; private set; }

    /// <summary>Where it was last told to look.</summary>
    public Vector3 forward { get; private set; }

    public float moveSpeed
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            _moveMachine?.getCurState().refreshAnimationSession();
            _children.ForEach(child => child.moveSpeed = value);
        }
    } = 4.5f;

    /// <summary>Multiplies the scale that its object has by itself. That is remembered while this is zero.</summary>
    public Vector3 scaleSize
    {
        get;
        set
        {
            for (var axis = 0; axis < 3; axis++)
                if (field[axis] != 0)
                    _ownScale[axis] = Transform.LocalScale[axis] / field[axis];
            field = value;
            Transform.LocalScale = _ownScale * value;
        }
    } = Vector3.One;

    /// <summary>Turns the creature there by and by, the faster the less there is to turn.</summary>
    public void setForward(Vector3 forward)
    {
        if (forward == Vector3.Zero)
            return;
        this.forward = forward;
        _targetRotation = KVLoomCommon.getForwardQuaternion(forward);
        var degrees = float.RadiansToDegrees(2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(Transform.Rotation, _targetRotation)))));
        _turnRate = TurnDegreesPerSecond / MathF.Max(degrees, 0.01f);
    }

    public void setTargetPos(Vector3 targetPos) => setForward((targetPos - Transform.Position).SetY(0));

    /// <param name="direction">Bits such as <see cref="MOVE_LEFT"/>, as the camera sees them.</param>
    public void setMoveForward(Vector3 cameraForward, int direction) =>
        setMoveForward(KVLoomCommon.getMoveDirection(direction, cameraForward));
    public void setMoveForward(Vector3 cameraForward, Vector2 direction) =>
        setMoveForward(KVLoomCommon.getMoveDirection(cameraForward, direction));

    /// <summary>Its children start and stop with it, but keep their own directions.</summary>
    public void setMoveForward(Vector3 moveForward)
    {
        this.moveForward = ZRVectorExtension.Unit(moveForward);
        var isMoving = this.moveForward != Vector3.Zero;
        _moveMachine?.IsMoving = isMoving;
        foreach (var child in _children)
            child._moveMachine?.IsMoving = isMoving;
    }

    public void jump()
    {
        if (_actionMachine?.canMove() == true)
            Offer(static creature => new KVJumpCharacterMoveState(creature));
    }

    public void drop() => drop(moveForward, moveSpeed);
    public void drop(Vector3 direction, float moveSpeed) => Offer(creature => new KVDropCharacterMoveState(creature, direction, moveSpeed));

    /// <summary>Puts it on the ground below that place.</summary>
    public void resetPosition(Vector3 pos) => Transform.Position = KVLoomCommon.getInstanceGroundPoint(pos);

    /// <summary>How far the ground is below it; 10 where there is none that near.</summary>
    public float getFlowHeight(int layerMask)
    {
        if (_mover?.IsGrounded == true)
            return 0;
        var from =
            Transform.Position + Vector3.UnitY * ProbeLift + Vector3.Transform(_mover?.Center.SetY(0) ?? default, Transform.Rotation);
        return Rays.Cast(new Ray(from, -Vector3.UnitY), out var hit, layerMask, ProbeLength) ? hit.Distance - ProbeLift : ProbeLength;
    }

    /// <summary>From now on this one steps the child's moves. None can be its own ancestor.</summary>
    public void regChildMoveCreatureControl(_AKVBasicCreatureControl? child)
    {
        for (var above = this; above != null; above = above._parent)
            if (above == child)
                return;
        if (child == null || child._parent == this)
            return;
        child.unregMoveFromParentControl();
        _children.Add(child);
        child._parent = this;
    }

    public void unregChildMoveCreatureControl(_AKVBasicCreatureControl? child)
    {
        if (child != null && _children.Remove(child))
            child._parent = null;
    }

    public void unregMoveFromParentControl() => _parent?.unregChildMoveCreatureControl(this);

    void Offer(Func<_AKVBasicCreatureControl, _AKVBaseCharacterMoveState> make)
    {
        foreach (var creature in (_AKVBasicCreatureControl[])[this, .. _children])
            creature._moveMachine?.tryChgToState(make(creature));
    }
}
