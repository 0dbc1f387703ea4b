namespace Engine;

/// <summary>
/// Feeds the machine's sound card, on a thread of its own: connecting to it takes a while on some systems. Without a card it
/// doesn't run, and that is no error; one that comes later is found, also after the sound server was started anew.
/// </summary>
/// <param name="name">Of the program.</param>
public sealed class SoundOutput(string name) : IAudioOutput
{
    /// <summary>Short enough for a click, long enough for a pause of this process.</summary>
    const int BufferFrames = 1200;

    /// <summary>
    /// A card that has asked for nothing for so many seconds is gone. Meanwhile the frames let the sounds pass, which would
    /// otherwise pile up and never end.
    /// </summary>
    const double LongestSilence = 0.5;

    /// <summary>Seconds between two searches for a card.</summary>
    const double SearchInterval = 3;

    /// <summary>Seconds that it may take to let go of a card. The program ends all the same.</summary>
    const double LongestEnd = 1;

    readonly ManualResetEventSlim _stopping = new();
    double _asked = double.NegativeInfinity, _cardFrom, _cardPause = SearchInterval;
    Thread? _thread;

    public bool IsRunning => Time.Machine - Volatile.Read(ref _asked) < LongestSilence;

    public void Start(AudioFill fill)
    {
        _thread = new Thread(() => Log.Guard("sound output", () => Run(fill)))
        {
            Name = "sound",
            IsBackground = true,
            Priority = ThreadPriority.AboveNormal,
        };
        _thread.Start();
    }

    void Run(AudioFill fill)
    {
        var frames = new float[BufferFrames * 2];
        bool? hadCard = null;
        do
        {
            using var card = SoundServer.TryOpen(name, frames.Length * sizeof(float)) ?? FindCard();
            if (hadCard != (hadCard = card != null))
                Log.Info(hadCard == true ? "there is a sound card" : "no sound card: playing on in silence");
            while (!_stopping.IsSet && card?.Play(Fill, frames) == true)
            {
            }
        }
        while (!_stopping.Wait(TimeSpan.FromSeconds(SearchInterval)));

        void Fill(Span<float> sound)
        {
            Volatile.Write(ref _asked, Time.Machine);
            fill(sound);
        }
    }

    ISoundCard? FindCard()
    {
        if (Time.Machine < _cardFrom)
            return null;
        var card = RaylibSoundCard.TryOpen(BufferFrames, SearchInterval);
        // On Linux each search in vain costs the library a file and memory that it never gives back.
        if (card == null && OperatingSystem.IsLinux())
            _cardFrom = Time.Machine + (_cardPause *= 2);
        return card;
    }

    public void Dispose()
    {
        _stopping.Set();
        if (_thread?.Join(TimeSpan.FromSeconds(LongestEnd)) != false)
            _stopping.Dispose();
    }
}
