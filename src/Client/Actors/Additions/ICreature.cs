using System.Numerics;

namespace Client.Actors;

/// <summary>What attachments ask of the control of a creature.</summary>
public interface ICreature
{
    SceneObject Object { get; }

    /// <summary>How large the creature was made, apart from the scale that its object was authored with.</summary>
    Vector3 scaleSize { get; }

    KVCreatureAdditionObjMgr additionObjMgr { get; }

    /// <summary>Null until the control has started.</summary>
    KVCreatureBoneMgr? getBoneMgr();
}
