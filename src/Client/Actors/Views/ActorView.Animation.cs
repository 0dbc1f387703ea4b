using System.Numerics;

namespace Client.Actors;

public sealed partial class ActorView
{
    /// <param name="direction">Zero keeps the one that it has; soldiers of a crowd take no notice of it.</param>
    /// <param name="force">Also begins anew the state that it is in.</param>
    public void playAnimation(EActorState state, Vector3 direction, bool force = false)
    {
        switch (Model)
        {
            case Actor3DGpuSkinModel skinned:
                skinned.SetActorState(state, force, fade: true);
                break;
            case Actor3DModel { animator: not null } animated:
                setModelDestDirection(direction.SetY(0));
                animated.SetActorState(state, force);
                break;
            case ActorSpriteModel { FSM: var pictures }:
                if (force)
                    pictures.setForceDealAni();
                FacePictures(direction);
                pictures.SetActorState(state);
                // Now, and also unseen: the dead get no further tick, and an attack must end.
                pictures.deal();
                break;
        }
    }

    public void playQueue(EActorState state) => Skinned?.playStateQueue(state);
    public bool isStateValid(EActorState state) => Skinned?.isStateValid(state) ?? false;

    public float getAnimSpeed() => Model?.getAnimSpeed() ?? 1;
    public void ChageAnimSpeed(float speed) => Model?.ChangeAnimSpeed(speed);
    public void ChageAnimSpeed(EActorState animType, float speed) => Skinned?.ChangeAnimSpeed(animType, speed);

    public float getNowNormalizedTime() => Model?.getNormalizedTime() ?? 0;
    public float getAnimLength() => Skinned?.getCurClipTimeLength() ?? 0;

    /// <summary>Takes it out of step with its neighbours.</summary>
    public void setAnimRandomTime() => Skinned?.setCurAnimTime(Random.Shared.NextSingle() * getAnimLength() / 1.5f);

    public void resetCurAnimTime() => Skinned?.setCurAnimTime(0);

    public void setBool(string name, bool value) => Animated?.animator?.SetBool(name, value);

    public void animatorInt(string name, int value)
    {
        Flat?.setInt(name, value);
        Animated?.animator?.SetInt(name, value);
    }

    // No model has several runs, or shows that it is chosen.
    public void setMoveRandom(int randomIndex) { }
    public void animatorTrigger(string trigger) { }
    public void beSelectAnim() => animatorTrigger("selected");
    public void unSelectOrUnAvailableAnim() => animatorTrigger("idle");

    void TickPictures()
    {
        if (visable)
            Flat?.FSM.deal();
    }
}
