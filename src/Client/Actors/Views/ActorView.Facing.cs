/*
 * Turns the view to a direction, at once through setVirtualDirection or over several ticks after
 * setDestVirtualDirection. Both keep the heading in _facing and end in directSetDirection, which
 * rotates the turntable under a body or picks pictures and mirroring for a flat figure. A
 * direction near zero has no angle, so it leaves the facing as it was.
 */
using System.Numerics;

namespace Client.Actors;

// The virtual direction is level and follows the orders; the model has a rotation of its own, which leans with the ground.
public sealed partial class ActorView
{
    const float TurnSeconds = 0.4f;

    Quaternion _facing = Quaternion.Identity, _turnStart = Quaternion.Identity, _turnEnd = Quaternion.Identity;

    /// <summary>All zero until it is given.</summary>
    Quaternion _modelRotation;

    float _turned;

    public Vector3 Direction => Vector3.Transform(Vector3.UnitZ, _facing);

    public Vector3 getVirtualDirection() => Direction;
    public Quaternion getVirtualRotation() => _facing;

    /// <summary>Faces that way at once, without a turn.</summary>
    public void setVirtualDirection(Vector3 direction)
    {
        if (Look(direction) is not { } look)
            return;
        // Start and end are set as well, so a turn still under way rests on this look instead of
        // pulling the view back.
        _facing = _turnStart = _turnEnd = look;
        Body?.setRotation(look);
        directSetDirection(direction);
    }

    /// <summary>Begins a turn, which <see cref="tick"/> carries out.</summary>
    public void setDestVirtualDirection(Vector3 direction)
    {
        if (Look(direction) is { } look)
        {
            _turned = 0;
            // Starts from where the view looks now, so a new order in the middle of a turn causes
            // no jump. A turn takes the full TurnSeconds, whatever its angle.
            _turnStart = _facing;
            _turnEnd = look;
        }
    }

    public void tick(float deltaTime)
    {
        if (_turned < TurnSeconds)
        {
            _turned = MathF.Min(_turned + deltaTime, TurnSeconds);
            _facing = Quaternion.Lerp(_turnStart, _turnEnd, _turned / TurnSeconds);
            directSetDirection(Direction);
        }
        TickPictures();
    }

    /// <summary>
    /// Leaves _facing alone, so a turn under way replaces this direction at the next tick.
    /// </summary>
    public void directSetDirection(Vector3 direction)
    {
        if (Look(direction.SetY(0)) is not { } look)
            return;
        FacePictures(direction);
        TickPictures();
        if (Body != null)
            _turntable.Transform.Rotation = look;
        setModelDirection(_modelRotation, setDestDirection: false);
    }

    /// <summary>From now on the model is put back to this whenever the facing changes.</summary>
    public void setModelDirection(Quaternion directionQuat, bool setDestDirection)
    {
        _modelRotation = directionQuat;
        Body?.setRotation(directionQuat);
        // An all-zero rotation means none was given, so it isn't passed on as a destination.
        if (setDestDirection && !directionQuat.IsZero())
            Body?.setDestRotation(directionQuat);
    }

    public void setModelDirection(Vector3 direction, bool setDestDirection = true)
    {
        if (Look(direction) is { } look)
            setModelDirection(look, setDestDirection);
    }

    public void setModelDestDirection(Vector3 direction)
    {
        if (Look(direction) is { } look)
            Body?.setDestRotation(look);
    }

    public Quaternion getModelRotation() => Body?.getRotation() ?? Quaternion.Identity;
    public Vector3 getModelDirection() => Body == null ? default : Vector3.Transform(Vector3.UnitZ, _modelRotation);

    /// <summary>Which pictures show a direction to the main camera. They are drawn looking left.</summary>
    public static EAnimDirection GetDirection(Vector3 direction, out bool flip)
    {
        var ahead = (PTBCameraController.instance.controlCamera?.Transform.Forward ?? Vector3.UnitZ).SetY(0);
        var side = Vector3.Cross(ahead, direction).Y;
        // Steps of 45 degrees away from the camera's heading, rounded to the nearest, 0 to 4. With
        // the camera along +Z, a direction along +X gives side 1 and 90 degrees, so 2 steps, and
        // UP - 2 is RIGHT, flipped because side isn't negative.
        var eighths = (int)(MathF.Abs(MathF.Atan2(side, Vector3.Dot(ahead, direction))) / (MathF.PI / 4) + 0.50001f);
        // Straight away from or towards the camera the sign of side is only noise, so these two
        // take a fixed flip and don't flicker.
        flip = side >= 0 || eighths is 0 or 4;
        return EAnimDirection.UP - eighths;
    }

    void FacePictures(Vector3 direction)
    {
        if (Flat?.FSM is not { } pictures || direction.SetY(0) == Vector3.Zero)
            return;
        pictures.setDirection(GetDirection(direction, out var flip));
        pictures.setFlip(flip);
    }

    void ForgetFacing()
    {
        _facing = Quaternion.Identity;
        _turnStart = Quaternion.Identity;
        _turnEnd = Quaternion.Identity;
        _modelRotation = default;
        _turned = 0;
    }

    static Quaternion? Look(Vector3 direction) => direction.IsNear(Vector3.Zero) ? null : Angles.Look(direction, Vector3.UnitY);
}
