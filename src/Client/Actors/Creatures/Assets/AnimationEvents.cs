/*
 * Lets a timed event change the animation session it is handed. Adding or removing additions,
 * setting the layer and allowing a blend take effect at once, while changing the time scale and
 * finishing wait for the late phase. The event objects hold only settings and get the session and
 * creature as arguments, so they keep no state about a playing session. The creature may be null.
 */
namespace Client.Actors;

/// <summary>Happens to a session: at once, and if it asks for that, once more in the late phase of the same frame.</summary>
public abstract class _AKVSOBaseEvent : Asset
{
    public virtual void activeEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature) { }
    public virtual void lateActiveEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature) { }
    /// <summary>
    /// An event that does its work in lateActiveEvent must override this to return true, or that
    /// work is never asked for.
    /// </summary>
    public virtual bool needLaterActive() => false;
}

public sealed class KVEventInfoObj
{
    /// <summary>Seconds after it is added to its session.</summary>
    public float activeTime;
    public _AKVSOBaseEvent? eventObj;
}

public sealed class KVSOAnimationAdditionAddEvent : _AKVSOBaseEvent
{
    public List<_AKVSOBasicAdditionObjInfo?> additionObjInfoList = [];
    public List<KVEventInfoObj?> eventList = [];

    /// <summary>
    /// The listed events start counting now, when they join the session, not from the session's own
    /// start.
    /// </summary>
    public override void activeEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature)
    {
        session.Attach(additionObjInfoList);
        eventList.ForEach(session.addEvent);
    }
}

public sealed class KVSOAnimationAdditionRemoveEvent : _AKVSOBaseEvent
{
    public List<_AKVSOBasicAdditionObjInfo?> additionObjInfoList = [];

    /// <summary>
    /// Passes the info that describes an addition, so the list must name infos and not the objects
    /// made from them.
    /// </summary>
    public override void activeEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature) =>
        additionObjInfoList.ForEach(session.removeChildAdditionObj);
}

public sealed class KVSOAnimationChgTimeScaleEvent : _AKVSOBaseEvent
{
    public float timeScale = 1;

    public override void lateActiveEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature) =>
        session._setAniTimeScale(timeScale);
    public override bool needLaterActive() => true;
}

public sealed class KVSOAnimationFinishEvent : _AKVSOBaseEvent
{
    /// <summary>
    /// Without a creature there is no controller to remove the session from, so nothing happens.
    /// </summary>
    public override void lateActiveEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature) =>
        creature?.getAnimationControler().removeAnimation(session);

    public override bool needLaterActive() => true;
}

public sealed class KVSOAnimationSetLayerEvent : _AKVSOBaseEvent
{
    public CreatureActionLayer newLayer;

    /// <summary>
    /// Clips begin on the layer named in their own info; this changes it while the session plays.
    /// </summary>
    public override void activeEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature) =>
        session.setAnimationLayer(newLayer);
}

/// <summary>Lets another state take over from the move state that plays the session, or no longer.</summary>
public sealed class KVSOMoveStateCanBlendEvent : _AKVSOBaseEvent
{
    public bool canBlend;

    /// <summary>
    /// Does nothing for a session of another kind or one whose moveState is null.
    /// </summary>
    public override void activeEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature) =>
        (session as KVCreatureMoveStateAnimationSession)?.moveState?.setCanBlend(canBlend);
}
