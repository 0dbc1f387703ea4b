using System.Numerics;

namespace Client.Actors;

/// <summary>A figure of the hunt. It takes a body's orders to turn and follows none: its owner turns it.</summary>
[TemplateComponent]
public sealed class Actor3DMono : Behaviour
{
    /// <summary>Unless it has a machine, it gets that of <see cref="ActorStates"/>.</summary>
    public Animator? animator;
    public Transform? transGo;

    public Quaternion getRotation() => Quaternion.Identity;
    public Quaternion getDestRotation() => Quaternion.Identity;
    public void setRotation(Quaternion rotation) { }
    public void _setRotation(Quaternion rotation) { }
    public void setDestRotation(Quaternion rotation) { }
    public void setRotateTrans(Transform? turned) { }
    public void resetRotateTrans() => Transform.Rotation = Quaternion.Identity;

    public void reset()
    {
        animator?.Speed = 1;
        animator?.Rebind();
    }

    protected override void OnCreate()
    {
        if (animator != null)
            ActorStates.Teach(animator, []);
    }
}
