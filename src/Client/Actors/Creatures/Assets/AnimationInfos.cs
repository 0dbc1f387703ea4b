namespace Client.Actors;

/// <summary>Higher ones lie over lower ones.</summary>
public enum CreatureActionLayer { BASE, LOWER_ACTION, BASE_ACTION, HIGER_ACTION, ADDITION_ACTION }

/// <summary>Whether a clip is cut off or fades out.</summary>
public enum RemoveAnimationType { REMOVE, BLEND }

public enum AnimationBlendMode { Blend, Additive }

/// <summary>A movement of the creature's rig, with the events that it passes in each round.</summary>
public sealed class CreatureClip : Asset
{
    public string move = "";
    public List<KVEventInfoObj> eventList = [];
}

/// <summary>Clips that are played together, as one session.</summary>
public class KVSOBaseAnimationInfo : Asset
{
    public float defaultPlaySpeed = 1;
    public List<KVSOBaseAnimationInfoObj?> animationObjList = [];
    public List<KVEventInfoObj?> animationEventList = [];

    /// <summary>Fired when the session is removed.</summary>
    public List<_AKVSOBaseEvent?> animationFinishEventList = [];
}

public sealed class KVSOMoveAnimationInfo : KVSOBaseAnimationInfo;

/// <summary>How one clip is played.</summary>
public class KVSOBaseAnimationInfoObj : Asset
{
    public CreatureActionLayer animationLayer = CreatureActionLayer.BASE_ACTION;
    public CreatureClip? animationClipObj;

    /// <summary>The bones that it moves, with what hangs on them; without any, the whole creature.</summary>
    public List<KVSOCreatureBoneObjInfo?> mixTransformPath = [];

    public WrapMode animationMode = WrapMode.Loop;
    public AnimationBlendMode blendMode;
    public float blendTime = 0.1f, weight = 1;
    public RemoveAnimationType removeType = RemoveAnimationType.BLEND;
    public float removeBlendTime = 0.1f;

    /// <summary>With both 0, the whole clip.</summary>
    public int firstFrame, lastFrame;
    public bool addLoopFrame;

    public List<_AKVSOBasicAdditionObjInfo?> initAdditionObjList = [];

    public virtual void initAnimationProp(MixState state, KVCreatureAnimationSession session, _AKVBasicCreatureControl creature)
    {
        state.Layer = (int)animationLayer;
        state.Wrap = animationMode;
        state.IsAdditive = blendMode == AnimationBlendMode.Additive;
        foreach (var bone in mixTransformPath.OfType<KVSOCreatureBoneObjInfo>())
            if (bone.getCreatureChildObj(creature) != null && state.Rig.IndexOfBone(bone.boneObjName) is >= 0 and var number)
                state.AddMixingBone(number);
            else
                Log.Error($"Animation: {this} gets an Empty object: {bone}");
        session.Attach(initAdditionObjList);
        refreshAnimation(state, session, creature);
    }

    public virtual void refreshAnimation(MixState state, KVCreatureAnimationSession session, _AKVBasicCreatureControl creature)
    {
        state.Speed = session.getRealTimeScale();
        state.FadeTo(weight, blendTime);
    }
}

/// <summary>A gait: it shows within its range of speeds, and keeps pace with the creature.</summary>
public sealed class KVSOMoveAnimationInfoObj : KVSOBaseAnimationInfoObj
{
    const float FadeSeconds = 0.2f;

    /// <summary>0 is no bound.</summary>
    public float minSpeed, maxSpeed;

    /// <summary>The speed for which the clip was made.</summary>
    public float defaultSpeed;

    public override void refreshAnimation(MixState state, KVCreatureAnimationSession session, _AKVBasicCreatureControl creature)
    {
        var speed = creature.moveSpeed;
        var pace = defaultSpeed > 0 ? speed / defaultSpeed : 1;
        var hasLimits = minSpeed != 0 || maxSpeed != 0;
        float rate = 1, share = 1;
        if (minSpeed != 0 && speed < minSpeed || maxSpeed != 0 && speed > maxSpeed)
            share = 0;
        else if (hasLimits && speed < defaultSpeed)
            share = pace;
        else
            rate = pace;
        state.Speed = rate * session.getRealTimeScale();
        state.FadeTo(share, FadeSeconds);
    }
}

public sealed class KVJumpAnimationInfo
{
    /// <summary>Seconds before it leaves the ground, and after it has come down.</summary>
    public float jumpUpTime, landedProcessTime;

    public KVSOBaseAnimationInfo? readyAnimation, jumpingLoopAnimation, landAnimation;
    public float initJumpYSpeed;
}

/// <summary>How a creature stands, goes and jumps.</summary>
public sealed class KVSOMoveAnimationModeObj : Asset
{
    public string modeName = "";
    public KVSOMoveAnimationInfo? idleAnimationInfo, moveAnimationInfo;
    public KVJumpAnimationInfo? jumpAnimationInfo;

    public KVSOMoveAnimationInfo? getAnimationInfo(KVCharacterMoveStateType state) => state switch
    {
        KVCharacterMoveStateType.IDLE => idleAnimationInfo,
        KVCharacterMoveStateType.MOVE => moveAnimationInfo,
        _ => null,
    };
}
