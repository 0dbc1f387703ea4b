namespace Engine;

/// <summary>Where an animator stands in one of its states.</summary>
/// <param name="Clip">Null if the animator has none of that name.</param>
/// <param name="Time">Seconds of the clip played; it runs on through repetitions and past the end.</param>
public readonly record struct AnimatorMoment(AnimatorState? State, Clip? Clip, float Time)
{
    /// <summary>Seconds that one round takes.</summary>
    public float Length => Clip == null || State == null || State.Speed == 0 ? 0 : Clip.Length / MathF.Abs(State.Speed);

    /// <summary>1 is the end of the first round.</summary>
    public float NormalizedTime => Clip is { Length: > 0 } ? Time / Clip.Length : 0;

    /// <summary>Seconds within the clip, as its wrap mode has it.</summary>
    public float Place => Clip?.Wrap.Wrap(Time, Clip.Length) ?? 0;

    public bool Is(AnimatorName name) => State?.Id == name;
}
