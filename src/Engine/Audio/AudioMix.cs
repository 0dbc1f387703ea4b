namespace Engine;

/// <summary>
/// Everything that is heard: mixes the voices into one stream for the device. Without a sound card, or headless, the
/// sounds run on all the same and end when they should; what would be heard can be written to a file.
/// </summary>
public sealed class AudioMix : IDisposable
{
    /// <summary>Frames a second.</summary>
    public const int Rate = 48000;

    const int Block = 1024;

    readonly IAudioOutput? _output;
    readonly List<Voice> _voices = [];
    readonly Limiter _limiter = new();
    readonly float[] _block = new float[Block * 2];
    bool _isStarted;
    double _due;

    internal AudioMix(IAudioOutput? output) => _output = output;

    /// <summary>Sounds on their way, those just fading out included.</summary>
    public int VoiceCount
    {
        get
        {
            lock (Gate)
                return _voices.Count;
        }
    }

    /// <summary>Held while sound is mixed, and by whoever changes what is mixed.</summary>
    internal Lock Gate { get; } = new();

    /// <summary>How many have been mixed.</summary>
    internal long Frame { get; private set; }

    /// <summary>Hears everything that is mixed, on whatever thread mixes it.</summary>
    public event AudioListener? Heard;

    /// <param name="from">Seconds of the clip.</param>
    public Voice Play(AudioClip clip, float volume = 1, bool loops = false, float pitch = 1, MixerGroup? group = null, double from = 0)
    {
        if (!_isStarted)
        {
            _isStarted = true;
            _output?.Start(Fill);
        }
        lock (Gate)
        {
            var voice = new Voice(this, clip, from, Frame) { Loops = loops, Pitch = pitch, Group = group };
            voice.Begin(volume);
            _voices.Add(voice);
            return voice;
        }
    }

    /// <summary>Lets the time of a frame pass where no device does.</summary>
    internal void Step(double seconds)
    {
        const double rounding = 1e-6;
        if (_output is { IsRunning: true })
            return;
        _due += seconds * Rate + rounding;
        while (_due >= 1)
        {
            var count = (int)Math.Min(_due, Block);
            _due -= count;
            if (Heard != null)
                Fill(_block.AsSpan(0, count * 2));
            else
                lock (Gate)
                    Advance(count);
        }
    }

    void Fill(Span<float> frames)
    {
        frames.Clear();
        lock (Gate)
        {
            foreach (var voice in _voices)
                try
                {
                    voice.Mix(frames, Frame);
                }
                catch (Exception fault)
                {
                    Log.Error($"{voice.Clip}", fault);
                    voice.Break();
                }
            Advance(frames.Length / 2);
            _limiter.Apply(frames);
            Heard?.Invoke(frames);
        }
    }

    void Advance(int frames)
    {
        Frame += frames;
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            _voices[i].Advance(frames);
            if (!_voices[i].IsOver(Frame))
                continue;
            _voices[i].End();
            _voices.RemoveAt(i);
        }
    }

    public void Dispose() => _output?.Dispose();
}

/// <param name="frames">Left and right in turn.</param>
public delegate void AudioListener(ReadOnlySpan<float> frames);
