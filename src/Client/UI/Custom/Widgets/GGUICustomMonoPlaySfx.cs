namespace Client.UI;

/// <summary>Plays an effect on its object while that is seen.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoPlaySfx : TemplateWidget
{
    public long sfx_id;

    Scope? _playing;

    protected override void Refresh()
    {
        Release();
        if (sfx_id > 0)
        {
            _playing = new Scope();
            _playing.playUISfx(sfx_id, Object);
        }
    }

    protected override void Release() => _playing?.End();
}
