namespace Client.UI;

/// <summary>Plays a sound when its object comes into sight.</summary>
[TemplateComponent]
public sealed class GGUIMonoAutoAudioPlay : TemplateWidget
{
    /// <summary>Of the table of sounds.</summary>
    public long resID;

    /// <summary>It ends when the object goes out of sight.</summary>
    public bool disableStop;

    /// <summary>The music steps back as long as the object is seen.</summary>
    public bool overMusic;

    public long insAudioId { get; private set; } = BaseAudioMgr.g_iInvalidAudioObjectID;

    protected override void Refresh()
    {
        insAudioId = PlayerAudioMgr.instance.playClip(resID);
        if (overMusic)
            PlayerAudioMgr.instance.HoldMusicBack(this);
    }

    protected override void Release()
    {
        if (disableStop)
            PlayerAudioMgr.instance.stopClip(insAudioId);
        if (overMusic)
            PlayerAudioMgr.instance.GiveMusicBack(this);
    }
}
