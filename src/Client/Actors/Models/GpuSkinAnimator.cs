namespace Client.Actors;

public enum QueueMode
{
    /// <summary>When the round of the present clip is over.</summary>
    CompleteOthers = 0,
    PlayNow = 2,
}

/// <summary>
/// A clock and a queue over the clips of a rig. In a fade the frame that was seen last stands still and loses its weight.
/// </summary>
public sealed class GpuSkinAnimator(IReadOnlyList<RigClip> clips)
{
    readonly record struct Entry(RigClip Clip, float Fade, float Start);

    readonly Queue<Entry> _queue = new();
    HashSet<string>? _missed;
    float _stopTime, _fadeLength;
    int _fadeFrame;

    public IReadOnlyList<RigClip> clips { get; } = clips;
    public RigClip? curClip { get; private set; }
    public float speed { get; set; } = 1;

    /// <summary>Seconds of the clip; it runs on through repetitions and past the end.</summary>
    public float time { get; set; }

    public float normalizedTime
    {
        get => getCurClipTimeLength() is > 0 and var length ? time / length : 0;
        set => time = getCurClipTimeLength() * value;
    }

    /// <summary>The weight of the frame that is faded from.</summary>
    public float fadeThreshold { get; private set; }

    public FigurePose pose => new(Frame, _fadeFrame, fadeThreshold);

    int Frame => curClip?.FrameAt(curClip.Clip.Wrap.Wrap(time, curClip.Clip.Length)) ?? 0;

    public float getCurClipTimeLength() => curClip?.Clip.Length ?? 0;

    public void play(string name, float normalizedTime = 0) =>
        crossFadeQueued(name, 0, QueueMode.PlayNow, normalizedTime, isNormalized: true);
    public void crossFade(string name, float fadeLength) => crossFadeQueued(name, fadeLength, QueueMode.PlayNow);
    public void playQueued(string name, QueueMode queueMode) => crossFadeQueued(name, 0, queueMode);

    /// <summary>Does nothing: only a fade mixes two clips.</summary>
    public void blend(string name, float targetWeight, float fadeLength) { }

    /// <summary>A name that it doesn't know is logged once and changes nothing.</summary>
    public void crossFadeQueued(string name, float fadeLength, QueueMode queueMode, float startTime = 0, bool isNormalized = false)
    {
        if (clips.FirstOrDefault(clip => clip.Clip.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } found)
            play(found, fadeLength, queueMode, isNormalized ? startTime * found.Clip.Length : startTime);
        else if ((_missed ??= []).Add(name))
            Debug.LogError(clips.Count == 0 ? "动画数据文件未指定" : $"_clip 为空: {name}");
    }

    public void play(RigClip clip, float fadeLength, QueueMode queueMode, float startTime = 0)
    {
        var entry = new Entry(clip, fadeLength, startTime);
        if (queueMode == QueueMode.CompleteOthers && curClip != null)
        {
            _stopTime = EndOfRound();
            _queue.Enqueue(entry);
            return;
        }
        _queue.Clear();
        Start(entry);
    }

    public void update(float deltaTime)
    {
        if (time >= _stopTime && _queue.TryDequeue(out var next))
            Start(next);
        time += speed * deltaTime;
        if (fadeThreshold > 0)
            fadeThreshold = MathF.Max(0, fadeThreshold - MathF.Abs(speed) * deltaTime / _fadeLength);
    }

    void Start(Entry entry)
    {
        // Of two that are being mixed, the one that shows more is faded from.
        _fadeFrame = fadeThreshold > 0.5f ? _fadeFrame : Frame;
        fadeThreshold = entry.Fade > 0 && curClip != null ? 1 : 0;
        _fadeLength = entry.Fade;
        curClip = entry.Clip;
        time = entry.Start;
        _stopTime = EndOfRound();
    }

    float EndOfRound() => getCurClipTimeLength() * (MathF.Truncate(normalizedTime) + 1);
}
