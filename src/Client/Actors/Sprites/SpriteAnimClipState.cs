namespace Client.Actors;

/// <summary>How far one animation has got. What was seen before stands in for its first picture, so it begins with the second.</summary>
public sealed class SpriteAnimClipState(float frameTime, IReadOnlyList<Sprite> frames, bool isLoop)
{
    int _shown = -1;

    public bool isPlaying { get; set; }
    public float speed { get; set; } = 1;

    /// <summary>Seconds since it began.</summary>
    public float time { get; set; }

    public float normalizedTime => frameTime > 0 && frames.Count > 0 ? time / (frameTime * frames.Count) : 0;

    public void Rewind(bool isPlaying)
    {
        this.isPlaying = isPlaying;
        time = 0;
        _shown = -1;
    }

    public void Update(Billboard renderer, float deltaTime)
    {
        if (!isPlaying || frames.Count == 0 || frameTime <= 0)
            return;
        time = MathF.Max(0, time + deltaTime * speed);
        var passed = (int)(time / frameTime);
        var due = isLoop ? passed % frames.Count : Math.Min(passed, frames.Count - 1);
        if (due != _shown && (passed > 0 || frames.Count == 1))
        {
            _shown = due;
            renderer.Sprite = frames[due];
        }
    }
}
