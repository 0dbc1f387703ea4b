/*
 * Keeps two kinds of facing for the view: a virtual one, which is only remembered, and the model's
 * own, which is passed to monoActor and needs a model. Facing turns a direction into a rotation
 * for both, and its null for a zero direction leaves the old rotation in place.
 */
using System.Numerics;

namespace Client.Features.Hunting;

// What it is told and only remembers, or hands to its model. A direction of no length changes nothing.
partial class HuntingActorView
{
    Quaternion _virtualRotation = Quaternion.Identity;

    public bool visable { get; private set; }
    public float alpha { get; private set; } = 1;
    public Quaternion destVirtualRotation { get; private set; } = Quaternion.Identity;
    /// <summary>
    /// Forward is +Z, so an unturned view looks along (0, 0, 1).
    /// </summary>
    public Vector3 Direction => Vector3.Transform(Vector3.UnitZ, _virtualRotation);

    public void setVisable(bool isSeen) => visable = isSeen;
    public void setAlpha(float value) => alpha = value;
    public Quaternion getVirtualRotation() => _virtualRotation;
    public Quaternion getModelRotation() => monoActor?.getRotation() ?? Quaternion.Identity;
    /// <summary>
    /// Zero when there is no model, while getModelRotation then gives the identity; a caller can
    /// tell a missing model only here.
    /// </summary>
    public Vector3 getModelDirection() => monoActor == null ? default : Vector3.Transform(Vector3.UnitZ, getModelRotation());
    public void setDestVirtualDirection(Vector3 direction) => destVirtualRotation = Facing(direction) ?? destVirtualRotation;

    public void setVirtualDirection(Vector3 direction)
    {
        // Sets the goal along with the present rotation, so no turn is left over.
        // setDestVirtualDirection changes the goal alone.
        if (Facing(direction) is { } rotation)
            _virtualRotation = destVirtualRotation = rotation;
    }

    public void setModelDirection(Vector3 direction, bool setDest)
    {
        if (Facing(direction) is { } rotation)
            monoActor?.setRotation(rotation);
        // Without setDest the model's former goal isn't touched here.
        if (setDest)
            setModelDestDirection(direction);
    }

    public void setModelDestDirection(Vector3 direction)
    {
        if (Facing(direction) is { } rotation)
            monoActor?.setDestRotation(rotation);
    }

    static Quaternion? Facing(Vector3 direction) => direction == default ? null : Angles.Look(direction, Vector3.UnitY);
}
