namespace fsm;

/// <summary>A way that takes its time, on the game's clock.</summary>
public class TimerTransition : Transition
{
    double _time;

    public TimerTransition()
    {
        onStart = () => _time = 0;
        onTransition = Tick;
    }

    /// <summary>In seconds.</summary>
    public float duration { get; set; } = 1;

    /// <summary>Told how much of the way is done, up to 1.</summary>
    public Action<float>? onTick { get; set; }

    bool Tick()
    {
        _time += Time.Delta;
        onTick?.Invoke(duration > 0 ? (float)Math.Min(1, _time / duration) : 1);
        if (_time < duration)
            return false;
        _time = 0;
        return true;
    }
}
