namespace Engine;

/// <summary>A knob that many voices pass, and then those above it.</summary>
public sealed class MixerGroup(string name, MixerGroup? parent = null)
{
    float[] _gains = [];
    long _gainsAt = -1;
    int _gainsCount;
    Ramp _own = new(1), _snapshot = new(1);

    public string Name => name;
    public MixerGroup? Parent => parent;

    /// <summary>The names from the top down, as in "Master/Music".</summary>
    public string Path => parent == null ? name : $"{parent.Path}/{name}";

    /// <summary>In decibels; 0 leaves the sound as it is, <see cref="Decibels.Silence"/> silences it.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            Set(ref _own, value, Ramp.Frame);
        }
    }

    internal void UseSnapshot(float decibels, float seconds) => Set(ref _snapshot, decibels, (int)MathF.Round(seconds * AudioMix.Rate));

    /// <summary>One gain for each frame from now on, the groups above included.</summary>
    internal ReadOnlySpan<float> Gains(long now, int count)
    {
        if (_gainsAt == now && _gainsCount == count)
            return _gains.AsSpan(0, count);
        if (_gains.Length < count)
            _gains = new float[count];
        _gainsAt = now;
        _gainsCount = count;
        var outer = parent == null ? default : parent.Gains(now, count);
        for (var i = 0; i < count; i++)
            _gains[i] = _own.At(now + i) * _snapshot.At(now + i) * (parent == null ? 1 : outer[i]);
        return _gains.AsSpan(0, count);
    }

    static void Set(ref Ramp ramp, float decibels, int frames)
    {
        var mix = World.Current.Audio;
        lock (mix.Gate)
            ramp = ramp.Towards(Decibels.ToGain(decibels), mix.Frame, frames);
    }
}
