namespace Client.Audio;

/// <summary>Gives a button a sound of its own, or none.</summary>
public abstract class BaseBtnClickSound : Behaviour
{
    /// <summary>Of the table of sounds.</summary>
    public long soundResID;
    public bool playAtSameTime;
    public bool playSound = true;

    public abstract bool IsPlaySound { get; }
    public abstract bool IsPlayAtSameTime { get; }
    public abstract long GetSoundResID { get; }
}

[TemplateComponent]
public sealed class NormalBtnClickSound : BaseBtnClickSound
{
    public override bool IsPlaySound => playSound;
    public override bool IsPlayAtSameTime => playAtSameTime;
    public override long GetSoundResID => soundResID;
}
