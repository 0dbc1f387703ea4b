/*
 * Moves a camera towards a target point plus an offset, then lets a replaceable state turn it. A
 * new target, scale or angle goes through Plan, which builds a Way from _plannedFrom and _start.
 * Step, run by Update too, reads place and speed off that way by the time passed, so errors don't
 * add up over frames. While _way is null, Step leaves the position alone.
 */
using System.Numerics;

namespace Client.Scenes;

/// <summary>Decides what a following camera looks at.</summary>
public interface _IKVBasicCameraTargetState
{
    void updateCameraState(Camera? camera);
}

public sealed class KVCameraLookAtTargetState(Transform? target, Vector3 focusPos = default) : _IKVBasicCameraTargetState
{
    public void updateCameraState(Camera? camera)
    {
        // A missing camera or target leaves the rotation as it was. focusPos is added as it
        // stands, so it doesn't turn with the target.
        if (camera.Exists() && target.Exists())
            camera.Transform.LookAt(target.Position + focusPos);
    }
}

/// <summary>
/// Keeps its camera beside a point that may jump: by game time, at an even speed for a short way, otherwise ever faster
/// and then slower, and from one way into the next without a jolt.
/// </summary>
[TemplateComponent]
public sealed class KVPreCameraController : Behaviour, IUpdate
{
    const float EndSpeed = 6, EvenDistance = 1.8f, FarTime = 0.3f, FirstShare = 0.6f;
    const float LowestHeight = 1, HighestHeight = 20, LeastDistance = 0.01f;

    float _least = -1, _most = -1;
    Vector3 _offset = new(-6, 8, -6), _target, _plannedFrom, _speed;
    _IKVBasicCameraTargetState? _targetState;
    Way? _way;
    double _start;

    Vector3 End => _target + _offset;

    public void setTargetState(_IKVBasicCameraTargetState? targetState) => _targetState = targetState;

    /// <summary>How near the camera may get, and how far away; negative for no limit.</summary>
    public void setMinBetweenTargetDistance(float distance) => _least = distance;
    public void setMaxBetweenTargetDistance(float distance) => _most = distance;

    public void setTargetPosition(Vector3 position)
    {
        _target = position;
        _plannedFrom = Transform.Position;
        // Dating the start one frame back lets Plan move the camera at once.
        _start = Time.Now - Time.Delta;
        Plan();
    }

    public void setBetweenTargetDistanceScale(float scale)
    {
        var length = _offset.Length();
        var wanted = MathF.Max(LeastDistance, length * scale);
        // Limits act only here, so setting one moves nothing, and zero also means none. From the
        // first offset, about 11.66 long, a scale of 0.5 wants 5.83, which a least distance of 8
        // raises to 8.
        if (_least > 0 && wanted < _least)
            wanted = _least;
        else if (_most > 0 && wanted > _most)
            wanted = _most;
        _offset *= wanted / length;
        setTargetPosition(_target);
    }

    /// <param name="rotateX">180 for one radian about the target.</param>
    /// <param name="rotateY">100 for as much height as the camera is away.</param>
    public void rotate(float rotateX, float rotateY)
    {
        var (sin, cos) = MathF.SinCos(rotateX / 180);
        var distance = _offset.Length();
        // The bounds hold before the vector gets its old length back: with the first offset and
        // rotateY 100 the height is 19.66 here, but about 10.7 afterwards.
        var height = Math.Clamp(_offset.Y + distance * rotateY / 100, LowestHeight, HighestHeight);
        _offset = Vector3.Normalize(new Vector3(_offset.X * cos + _offset.Z * sin, height, _offset.Z * cos - _offset.X * sin)) * distance;
        Plan();
    }

    public void Update()
    {
        Step();
        _targetState?.updateCameraState(Object.Get<Camera>());
    }

    void Plan()
    {
        var way = End - _plannedFrom;
        var distance = way.Length();
        // What EndSpeed covers since _start is done at once. rotate keeps the old _start, so long
        // after a move the camera jumps straight to its new angle.
        if (distance <= EndSpeed * (Time.Now - _start))
        {
            _way = null;
            Transform.Position = End;
        }
        else
        {
            // At EndSpeed 1.8 units take 0.3 seconds, just FarTime, so neither kind of way lasts
            // longer.
            var isNear = distance < EvenDistance;
            _way = isNear ? Way.Even(way, EndSpeed) : Way.Far(way, _speed, way / distance * EndSpeed, FarTime, FirstShare);
        }
        Step();
    }

    void Step()
    {
        if (_way == null)
            return;
        var passed = (float)(Time.Now - _start);
        if (passed >= _way.Seconds)
        {
            _way = null;
            _speed = Vector3.Zero;
            Transform.Position = End;
        }
        else
            (Transform.Position, _speed) = _way.At(_plannedFrom, passed);
    }

    /// <summary>Two phases, each with one acceleration.</summary>
    sealed record Way(float Seconds, float FirstSeconds, Vector3 StartSpeed, Vector3 First, Vector3 Second)
    {
        public static Way Even(Vector3 way, float speed) =>
            new(way.Length() / speed, float.MaxValue, Vector3.Normalize(way) * speed, Vector3.Zero, Vector3.Zero);

        public static Way Far(Vector3 way, Vector3 startSpeed, Vector3 endSpeed, float seconds, float firstShare)
        {
            var rest = 1 - firstShare;
            // Solved so that both phases together cover way and end at endSpeed. For 3 units from
            // rest to speed 6, first is about 97.8, giving 17.6 after 0.18 seconds, and second
            // about -96.7; the phases cover 1.584 and 1.416.
            var first = (rest * (startSpeed - endSpeed) * seconds + 2 * way - 2 * startSpeed * seconds) / (firstShare * seconds * seconds);
            var second = (endSpeed - startSpeed - first * firstShare * seconds) / (rest * seconds);
            return new Way(seconds, firstShare * seconds, startSpeed, first, second);
        }

        public (Vector3 Place, Vector3 Speed) At(Vector3 start, float passed)
        {
            // An even way never leaves its first phase, as FirstSeconds is float.MaxValue there.
            var early = MathF.Min(passed, FirstSeconds);
            var late = MathF.Max(0, passed - FirstSeconds);
            var speed = StartSpeed + First * early;
            var place = start + StartSpeed * early + First * (early * early / 2) + speed * late + Second * (late * late / 2);
            return (place, speed + Second * late);
        }
    }
}
