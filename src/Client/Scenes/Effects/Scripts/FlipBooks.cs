namespace Client.Scenes;

/// <summary>Shows one picture after another, from the first each time it comes into sight. After a long frame it leaves none out.</summary>
public abstract class FlipBook : Behaviour, IUpdate
{
    double _next;
    int _index;

    [Field] public List<Sprite> spriteList = [];

    /// <summary>Else nothing is seen after the last.</summary>
    [Field] public bool loop;

    /// <summary>Seconds of game time a picture.</summary>
    [Field] public float interval;

    protected virtual bool Turns => true;

    public void Update()
    {
        if (!Turns || Time.Now < _next)
            return;
        _next += interval;
        _index++;
        forceRender();
    }

    public void forceRender()
    {
        if (spriteList.Count == 0)
            return;
        if (loop)
            _index %= spriteList.Count;
        Show(_index < spriteList.Count ? spriteList[_index] : null);
    }

    protected abstract void Show(Sprite? picture);

    protected override void OnEnable()
    {
        _index = 0;
        _next = Time.Now + interval;
        forceRender();
    }
}

/// <summary>In the 3D world, where a single picture stays.</summary>
[TemplateComponent]
public sealed class PTBSfxAnimation : FlipBook
{
    [Field] public Billboard? animSprite;

    protected override bool Turns => spriteList.Count > 1;

    protected override void Show(Sprite? picture) => animSprite?.Sprite = picture;
}

/// <summary>On the canvas.</summary>
[TemplateComponent]
public sealed class PTBSfxSpriteAnimation : FlipBook
{
    [Field] public Image? animSprite;

    protected override void Show(Sprite? picture)
    {
        // An image without a sprite is a plain area.
        if (animSprite != null)
        {
            animSprite.Sprite = picture;
            animSprite.Enabled = picture != null;
        }
    }
}
