using System.Numerics;

namespace Client.Scenes;

/// <summary>Steps the picture of a beam or chain along, also while the game's time stands still.</summary>
[TemplateComponent]
public class LinkSFX : Behaviour, IUpdate
{
    public Vector2 texOffset = Vector2.One;
    public float texOffsetInterval = 0.1f;

    Renderer? _renderer;
    float _time, _initScale = 1;

    protected virtual Vector2 Step => texOffset;

    /// <summary>Repeats the picture so many times as often as at first, to fit the beam's length.</summary>
    [Callable]
    public void SetTexScale(float scale) => _renderer?.TextureRepeats = _initScale * scale;

    public virtual void Update()
    {
        if (_renderer == null)
            return;
        _time += (float)Time.UnscaledDelta;
        if (_time <= texOffsetInterval)
            return;
        var offset = _renderer.TextureOffset + Step;
        _time = 0;
        _renderer.TextureOffset = new(offset.X > 1 ? offset.X - 1 : offset.X, offset.Y > 1 ? offset.Y - 1 : offset.Y);
    }

    protected override void OnStart()
    {
        _renderer = Object.Get<Renderer>();
        _initScale = _renderer?.TextureRepeats ?? 1;
    }
}

/// <summary>Its steps grow for as long as it runs.</summary>
[TemplateComponent]
public sealed class LinkMoveSFX : LinkSFX
{
    /// <summary>By so much in a second.</summary>
    public Vector2 moveOffset = Vector2.One;

    float _moveTime;

    protected override Vector2 Step => texOffset + moveOffset * _moveTime;

    public override void Update()
    {
        _moveTime += (float)Time.UnscaledDelta;
        base.Update();
    }
}
