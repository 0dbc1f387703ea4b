namespace Engine;

/// <summary>A sound of 48,000 frames a second. Short ones lie in memory; long ones are unpacked while they play.</summary>
public sealed class AudioClip : Asset
{
    readonly Func<IFrameReader> _open;

    /// <param name="samples">Of one channel, or of left and right in turn.</param>
    public AudioClip(string name, float[] samples, int channels = 1)
        : this(name, samples.Length / channels, () => new SampleReader(samples, channels)) { }

    internal AudioClip(string name, int frames, Func<IFrameReader> open)
    {
        Name = name;
        Frames = frames;
        _open = open;
    }

    public int Frames { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)Frames / AudioMix.Rate;

    internal IFrameReader Open() => _open();
}

/// <summary>Gives out any part of a clip; reading on is what it does best.</summary>
interface IFrameReader
{
    /// <param name="frames">Left and right in turn; what lies past the clip's end stays as it is.</param>
    void Read(int start, Span<float> frames);
}

sealed class SampleReader(float[] samples, int channels) : IFrameReader
{
    public void Read(int start, Span<float> frames)
    {
        var source = samples.AsSpan(start * channels);
        if (channels == 2)
        {
            source[..Math.Min(source.Length, frames.Length)].CopyTo(frames);
            return;
        }
        for (var i = 0; i < Math.Min(source.Length, frames.Length / 2); i++)
            frames[2 * i] = frames[2 * i + 1] = source[i];
    }
}
