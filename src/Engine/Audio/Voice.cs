using System.Buffers;

namespace Engine;

/// <summary>A clip while it sounds. It may be told anything at any time, and nothing it is told makes it crack.</summary>
public sealed class Voice
{
    readonly AudioMix _mix;
    readonly IFrameReader _reader;
    Ramp _gain;
    Ramp _presence = new(1);
    double _position;

    internal Voice(AudioMix mix, AudioClip clip, double from, long now)
    {
        _mix = mix;
        Clip = clip;
        _reader = clip.Open();
        _position = Math.Clamp(from * AudioMix.Rate, 0, clip.Frames);
        // Starting in the middle of a sound would crack.
        if (_position > 0)
            _presence = new Ramp(0, 1, now, Ramp.Soft);
    }

    public AudioClip Clip { get; }
    public bool Loops { get; set; }
    public MixerGroup? Group { get; set; }

    /// <summary>Speed and pitch; 2 is twice as fast and an octave higher.</summary>
    public float Pitch { get; set => field = Math.Clamp(value, 0.01f, 16); } = 1;

    /// <summary>False once it has ended or was stopped.</summary>
    public bool IsPlaying { get; private set; } = true;

    /// <summary>Seconds of the clip.</summary>
    public double Time => Volatile.Read(ref _position) / AudioMix.Rate;

    public float Volume
    {
        get => _gain.To;
        set => Fade(value, (float)Ramp.Frame / AudioMix.Rate);
    }

    /// <summary>Moves the volume evenly, exact to the sample.</summary>
    public void Fade(float volume, float seconds)
    {
        lock (_mix.Gate)
            _gain = _gain.Towards(volume, _mix.Frame, (int)MathF.Round(seconds * AudioMix.Rate));
    }

    public void Stop()
    {
        lock (_mix.Gate)
            if (IsPlaying)
            {
                IsPlaying = false;
                _presence = _presence.Towards(0, _mix.Frame, Ramp.Soft);
            }
    }

    /// <summary>Nothing more will be heard of it.</summary>
    internal bool IsOver(long now) => !Loops && _position >= Clip.Frames || !IsPlaying && _presence.At(now) == 0;

    internal void Begin(float volume) => _gain = new Ramp(volume);

    internal void End() => IsPlaying = false;

    /// <summary>Ends it at once: the clip is damaged.</summary>
    internal void Break()
    {
        IsPlaying = false;
        _presence = new Ramp(0);
    }

    /// <summary>Adds its sound to the frames.</summary>
    /// <param name="now">The first frame's number.</param>
    internal void Mix(Span<float> frames, long now)
    {
        var first = (int)_position;
        var rest = (float)(_position - first);
        var count = frames.Length / 2;
        var needed = ((int)(rest + (count - 1) * Pitch) + 2) * 2;
        var source = ArrayPool<float>.Shared.Rent(needed);
        Read(first, source.AsSpan(0, needed));
        var groupGains = Group == null ? default : Group.Gains(now, count);
        for (var i = 0; i < count; i++)
        {
            var place = rest + i * Pitch;
            var at = (int)place;
            var part = place - at;
            var gain = _gain.At(now + i) * _presence.At(now + i) * (Group == null ? 1 : groupGains[i]);
            frames[2 * i] += gain * (source[2 * at] + part * (source[2 * at + 2] - source[2 * at]));
            frames[2 * i + 1] += gain * (source[2 * at + 1] + part * (source[2 * at + 3] - source[2 * at + 1]));
        }
        ArrayPool<float>.Shared.Return(source);
    }

    internal void Advance(int frames)
    {
        var position = _position + frames * (double)Pitch;
        if (position >= Clip.Frames)
            position = Loops && Clip.Frames > 0 ? position % Clip.Frames : Clip.Frames;
        Volatile.Write(ref _position, position);
    }

    void Read(int start, Span<float> frames)
    {
        while (frames.Length > 0)
        {
            if (start >= Clip.Frames)
            {
                if (!Loops || Clip.Frames == 0)
                {
                    frames.Clear();
                    return;
                }
                start %= Clip.Frames;
            }
            var count = Math.Min(frames.Length, (Clip.Frames - start) * 2);
            _reader.Read(start, frames[..count]);
            frames = frames[count..];
            start += count / 2;
        }
    }
}
