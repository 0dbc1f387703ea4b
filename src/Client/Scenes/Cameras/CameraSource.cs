using System.Runtime.InteropServices;

namespace Client.Scenes;

/// <summary>Where one value of a camera comes from: a place as a vector, an angle or a size as a number.</summary>
public abstract class CameraSource<T> where T : unmanaged
{
    public abstract T value { get; }

    /// <summary>How fast it changes now, in units a second.</summary>
    public virtual T speed => default;

    /// <summary>Where it will come to rest.</summary>
    public virtual T targetValue => value;

    public virtual bool isMoving => false;

    /// <summary>Means something only to whoever made it; the camera compares none.</summary>
    public virtual int priority => 0;

    /// <summary>Asked once a frame, before the value.</summary>
    /// <returns>The source that is in charge from now on.</returns>
    public virtual CameraSource<T> checkUpdate() => this;
}

public sealed class CameraValue<T>(T constant) : CameraSource<T> where T : unmanaged
{
    public override T value => constant;
}

/// <summary>On its way to another value, by real time.</summary>
public sealed class CameraMove<T>(int rank, T start, T target, T startSpeed, float totalTime, float accTime) : CameraSource<T>
    where T : unmanaged
{
    readonly CameraFade<T> _fade = new(start, target, startSpeed, totalTime, accTime, Time.Real);

    public override T value => _fade.Value;
    public override T speed => _fade.Speed;
    public override T targetValue => target;
    public override bool isMoving => true;
    public override int priority => rank;

    public override CameraSource<T> checkUpdate() => _fade.IsDone ? new CameraValue<T>(target) : this;
}

/// <summary>Goes to a value, stays there for a time and moves on to where it is to rest.</summary>
public sealed class CameraVisit<T>(
    int rank, T start, T stay, T startSpeed, float totalTime, float accTime, float stayTime, T reset, float fallbackTime,
    float fallbackAccTime) : CameraSource<T> where T : unmanaged
{
    readonly double _leaveTime = Time.Real + totalTime + stayTime;
    CameraFade<T> _fade = new(start, stay, startSpeed, totalTime, accTime, Time.Real);
    bool _isLeaving;

    public override T value => _fade.Value;
    public override T speed => _fade.Speed;
    public override T targetValue => reset;
    public override bool isMoving => true;
    public override int priority => rank;

    public override CameraSource<T> checkUpdate()
    {
        // From the time when it was to leave, however late the frame that notices it.
        if (!_isLeaving && Time.Real >= _leaveTime)
        {
            _isLeaving = true;
            _fade = new CameraFade<T>(stay, reset, default, fallbackTime, fallbackAccTime, _leaveTime);
        }
        return _isLeaving && _fade.IsDone ? new CameraValue<T>(reset) : this;
    }
}

/// <summary>A fade for each number of a value.</summary>
sealed class CameraFade<T> where T : unmanaged
{
    readonly KVRealTimeFloatFadeController[] _fades;

    public CameraFade(T start, T target, T speed, float totalTime, float accTime, double startTime)
    {
        var from = Numbers(ref start);
        var to = Numbers(ref target);
        var fast = Numbers(ref speed);
        _fades = new KVRealTimeFloatFadeController[from.Length];
        for (var i = 0; i < _fades.Length; i++)
            _fades[i] = new KVRealTimeFloatFadeController(from[i], to[i], fast[i], totalTime, accTime, startTime);
    }

    public bool IsDone => _fades[0].isDone;
    public T Value => Read(static fade => fade.curValue);
    public T Speed => Read(static fade => fade.curFadeSpeed);

    T Read(Func<FadeController, float> read)
    {
        T result = default;
        var numbers = Numbers(ref result);
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = read(_fades[i]);
        return result;
    }

    static Span<float> Numbers(ref T value) => MemoryMarshal.Cast<T, float>(MemoryMarshal.CreateSpan(ref value, 1));
}
