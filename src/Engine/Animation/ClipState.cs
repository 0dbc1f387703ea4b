namespace Engine;

/// <summary>Where a player stands in one of its clips.</summary>
public sealed class ClipState(Clip clip)
{
    public Clip Clip => clip;
    public float Length => clip.Length;
    public bool IsPlaying { get; internal set; }

    /// <summary>In seconds; it runs on through the repetitions of a loop.</summary>
    public float Time { get; set; }

    /// <summary>1 is the end.</summary>
    public float NormalizedTime
    {
        get => Length > 0 ? Time / Length : 0;
        set => Time = value * Length;
    }

    /// <summary>Negative plays backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The frame it was started in still shows its first moment.</summary>
    internal long StartFrame { get; set; }

    /// <summary>The time within the clip.</summary>
    internal float Place => clip.Wrap.Wrap(Time, Length);
}
