namespace Client.Scenes;

/// <summary>The effect that plays on a building; the next takes its place.</summary>
public sealed class BuildingEffect
{
    Scope? _playing;

    /// <param name="usual">Plays on those that have none of their own.</param>
    public void Play(SceneObject? body, long own, long? usual)
    {
        End();
        if (body == null || (own > 0 ? own : usual) is not (> 0 and var id))
            return;
        _playing = new Scope();
        _playing.playUISfx(id, body);
    }

    public void End() => _playing?.End();
}
