namespace Client.Actors;

/// <summary>Plays the animations of one layer of a flat figure, one at a time.</summary>
[TemplateComponent]
public sealed class SpriteAnim : Behaviour, IUpdate
{
    readonly Dictionary<long, SpriteAnimClipState> _states = [];
    SpriteAnimClipState? _current;
    Sprite? _fade;

    /// <summary>Unless set, the one beside it.</summary>
    [Field] public Billboard? spriteRenderer { get => field ??= Object.Get<Billboard>(); set; }

    public bool flipX { get => spriteRenderer?.FlipX ?? false; set => spriteRenderer?.FlipX = value; }
    public bool flipY { get => spriteRenderer?.FlipY ?? false; set => spriteRenderer?.FlipY = value; }

    /// <summary>Above 1 after the first round; null while nothing plays.</summary>
    public float? normalizedTime => _current?.normalizedTime;

    public void AddAnimation(long animId, float frameTime, IReadOnlyList<Sprite> frames, bool isLoop) =>
        _states[animId] = new(frameTime, frames, isLoop);

    /// <param name="fadeAnim">Is seen until the animation shows its first picture.</param>
    public void Play(long animId, Sprite? fadeAnim = null)
    {
        _fade = fadeAnim;
        _current = _states.GetValueOrDefault(animId);
        if (_current == null)
            return;
        _current.Rewind(isPlaying: true);
        Update();
    }

    public void Stop() => _current?.Rewind(isPlaying: false);
    public void Pause() => _current?.isPlaying = false;
    public void Resume() => _current?.isPlaying = true;

    public void Clear()
    {
        spriteRenderer?.Sprite = null;
        _states.Clear();
    }

    public void changeSpeed(long animId, float speed) => _states.GetValueOrDefault(animId)?.speed = speed;

    public void chengeGlobalSpeed(float speedRate)
    {
        foreach (var state in _states.Values)
            state.speed = speedRate;
    }

    public void setLayer(int layer) => spriteRenderer?.Object.Layer = layer;
    public void setAlpha(float alpha) => spriteRenderer?.Tint = spriteRenderer.Tint.WithAlpha(alpha);

    /// <summary>The alpha stays as it is.</summary>
    public void setColor(Color color) => spriteRenderer?.Tint = color.WithAlpha(spriteRenderer.Tint.A);

    public void Update()
    {
        if (_fade != null)
            spriteRenderer?.Sprite = _fade;
        else if (spriteRenderer != null)
            _current?.Update(spriteRenderer, (float)Time.Delta);
        _fade = null;
    }
}
