namespace Client.Scenes;

/// <summary>Plays under its object the effects that its clips and moves name.</summary>
[TemplateComponent]
public sealed class AnimatorSFXPlayer : Behaviour
{
    Scope? _played;

    /// <summary>Its effects end when it goes out of sight.</summary>
    [Field] public bool disableStop = true;

    /// <summary>Each effect ends those before it.</summary>
    [Field] public bool stopLastAudio;

    [Callable]
    public void PlaySFX(int resId)
    {
        if (stopLastAudio)
            Stop();
        (_played ??= new Scope()).playUISfx(resId, this);
    }

    protected override void OnDisable()
    {
        if (disableStop)
            Stop();
    }

    void Stop()
    {
        _played?.End();
        _played = null;
    }
}
