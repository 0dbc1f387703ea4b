namespace Engine;

/// <summary>Fills the whole span with the next frames: left and right in turn, 48,000 of each a second.</summary>
public delegate void AudioFill(Span<float> frames);

/// <summary>Where a device takes in sound.</summary>
public interface IAudioOutput : IDisposable
{
    /// <summary>False until the sound card is ready, and for good where there is none.</summary>
    bool IsRunning { get; }

    /// <summary>From now on asks for sound, on a thread of its own.</summary>
    void Start(AudioFill fill);
}
