using System.Numerics;

namespace Client.Actors;

/// <summary>The game's ear on how a creature moves.</summary>
public abstract class _AKVCharacterEventDealer(_AKVBasicCreatureControl parent)
{
    public _AKVBasicCreatureControl getParent() => parent;

    /// <summary>At the end of the creature's work in each frame.</summary>
    public abstract void onUpdate();

    /// <summary>Called in each frame in which the creature walks on air, until it is told to drop.</summary>
    public abstract void onDrop();

    public virtual void onStartMove() { }
    public virtual void onStopMove() { }
    public virtual void onEnterJump(Vector3 jumpDirection) { }
    public virtual void onJumpDone() { }
    public virtual void onEnterDrop(Vector3 dropDirection) { }
    public virtual void onDropDone() { }
    public virtual void onMovementDone(ActionMovementInfo movementInfo) { }
}
