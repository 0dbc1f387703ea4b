namespace Client.Core;

public enum EMemoryResType { NONE, SHOW_CASE_ACTOR, SHOW_CASE_PROP, TRIBE_BUILDING, TD_SCENE, TEXTURE, SPRITE }

/// <summary>Something that takes memory and can be done without.</summary>
public interface IMemoryAllocate
{
    /// <summary>Megabytes that it takes now.</summary>
    float useMemory { get; }

    /// <summary>Whether it has been freed without the manager, which then forgets it.</summary>
    bool isGone => false;

    void discardCache();

    /// <summary>Lower ones go first.</summary>
    (int Layer, long Order) getKeepPriority();

    /// <summary>Whether it can't be freed now.</summary>
    bool getInUse();
}

public abstract class BaseMemoryAllocate : IMemoryAllocate
{
    /// <summary>What stands on this layer is never freed.</summary>
    public const int KeptLayer = 999;

    public abstract float useMemory { get; }
    public virtual bool isGone => false;

    protected virtual int keepLayer => 0;
    protected virtual long keepOrderInLayer => 0;

    public abstract void discardCache();

    public (int, long) getKeepPriority() => (keepLayer, keepOrderInLayer);
    public bool getInUse() => keepLayer >= KeptLayer || _getInUse();

    protected abstract bool _getInUse();

    public override string ToString() => $"{useMemory:0.00}mb, {keepLayer}|{keepOrderInLayer}, {getInUse()}";
}
