/*
 * Describes what a creature's action starts with and the events that change it while it runs. An
 * event does its work by calling the action it is handed, for instance Begin to add things, Retime
 * to change its pace or removeAction to end it. Work that belongs in the late phase sits in
 * lateActiveEvent and is reached only if needLaterActive returns true. The base class also lets
 * these events stand in a session's or clip's list, by passing them on to the action behind the
 * session.
 */
namespace Client.Actors;

/// <summary>Something that a creature does: what begins with it, and what happens when.</summary>
public sealed class KVSOCreatureActionInfo : Asset
{
    public string actionName = "";
    public float timeScale = 1;
    public List<KVSOBaseAnimationInfo?> initAnimationList = [];
    public List<_AKVSOBasicAdditionObjInfo?> initAdditionObjList = [];
    public List<KVActionEventInfoObj?> actionEventList = [];
}

public sealed class KVActionEventInfoObj
{
    /// <summary>Seconds after it is added to its action.</summary>
    public float activeTime;
    public _AKVSOBaseActionEvent? eventObj;
}

/// <summary>Happens to an action. In an animation or on a clip it happens to the action that plays these.</summary>
public abstract class _AKVSOBaseActionEvent : _AKVSOBaseEvent
{
    /// <summary>
    /// Sealed, so subclasses override only the versions that take an action. A session of another
    /// kind, or one without a parent action, is ignored without a message.
    /// </summary>
    public sealed override void activeEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature)
    {
        if (session is KVCreatureActionAnimationSession { parentActionObj: { } action })
            activeEvent(action);
    }

    public sealed override void lateActiveEvent(KVCreatureAnimationSession session, _AKVBasicCreatureControl? creature)
    {
        if (session is KVCreatureActionAnimationSession { parentActionObj: { } action })
            lateActiveEvent(action);
    }

    public virtual void activeEvent(KVBaseCreatureActionObj actionObj) { }
    public virtual void lateActiveEvent(KVBaseCreatureActionObj actionObj) { }
    /// <summary>
    /// The events below leave this at 0.
    /// </summary>
    public virtual float getActionEventDelayTime(_AKVBasicCreatureControl creature) => 0;
}

/// <summary>
/// The added events count from the moment this one fires: if it fires at second 2, an entry with
/// activeTime 0.5 is due half a second later, not half a second into the action.
/// </summary>
public sealed class KVSOActionAddObjEvent : _AKVSOBaseActionEvent
{
    public List<KVSOBaseAnimationInfo?> addAnimationList = [];
    public List<_AKVSOBasicAdditionObjInfo?> additionObjList = [];
    public List<KVActionEventInfoObj?> eventList = [];

    public override void activeEvent(KVBaseCreatureActionObj actionObj) => actionObj.Begin(addAnimationList, additionObjList, eventList);
}

/// <summary>Lets another state take over from the one that runs the action, or no longer.</summary>
public sealed class KVSOActionCanBlendEvent : _AKVSOBaseActionEvent
{
    public bool canBlend;

    /// <summary>
    /// Only an action that belongs to a state has something to unlock; for others the cast gives
    /// null and nothing happens.
    /// </summary>
    public override void activeEvent(KVBaseCreatureActionObj actionObj) =>
        (actionObj as KVCreatureStateActionObj)?.getParentActionStateObj().setCanBlend(canBlend);
}

public sealed class KVSOActionChgTimeScaleEvent : _AKVSOBaseActionEvent
{
    public float timeScale = 1;

    /// <summary>
    /// Only the late method is overridden, so without needLaterActive returning true this event
    /// would do nothing.
    /// </summary>
    public override void lateActiveEvent(KVBaseCreatureActionObj actionObj) => actionObj.Retime(own: timeScale);
    public override bool needLaterActive() => true;
}

public sealed class KVSOActionFinishEvent : _AKVSOBaseActionEvent
{
    /// <summary>
    /// Removal waits for the late phase, after this event's immediate phase. An action without a
    /// creature is left alone.
    /// </summary>
    public override void lateActiveEvent(KVBaseCreatureActionObj actionObj) =>
        actionObj.Creature?.getActionControler().removeAction(actionObj);
    public override bool needLaterActive() => true;
}

/// <summary>Has the action ask for the creature's next movement, with events that count from its start and from its end.</summary>
public sealed class KVSOActionInstigatorMovementEvent : _AKVSOBaseActionEvent, _IActionMovementListener
{
    public List<KVSOBaseAnimationInfo?> initAddAnimationList = [];
    public List<_AKVSOBasicAdditionObjInfo?> initAdditionObjList = [];
    /// <summary>
    /// An entry of the second list with activeTime 0.3 is due 0.3 seconds after the movement ends,
    /// however long it took.
    /// </summary>
    public List<KVActionEventInfoObj?> activeMoveAddEventList = [], movementDoneAddEventList = [];

    public override void activeEvent(KVBaseCreatureActionObj actionObj)
    {
        // The event list is empty on purpose: the timed events are added only when the movement
        // starts or ends.
        actionObj.Begin(initAddAnimationList, initAdditionObjList, []);
        // The asset registers itself as the listener. It stores nothing about the action, which is
        // handed back in each callback.
        actionObj.regActionMovementListener(this);
    }

    public void onEnterMovement(KVBaseCreatureActionObj actionObj) => activeMoveAddEventList.ForEach(actionObj.addEvent);
    public void onMovementDone(KVBaseCreatureActionObj actionObj) => movementDoneAddEventList.ForEach(actionObj.addEvent);
}

public sealed class KVSOActionRemoveObjEvent : _AKVSOBaseActionEvent
{
    public List<KVSOBaseAnimationInfo?> removeAnimationList = [];
    public List<_AKVSOBasicAdditionObjInfo?> removeAdditionObjInfoList = [];

    public override void activeEvent(KVBaseCreatureActionObj actionObj) =>
        removeAdditionObjInfoList.ForEach(actionObj.removeChildAdditionObj);
    public override void lateActiveEvent(KVBaseCreatureActionObj actionObj) => removeAnimationList.ForEach(actionObj.removeAnimation);
    /// <summary>
    /// Additions go at once and animations in the late phase, so the second call is requested only
    /// when there are animations to remove.
    /// </summary>
    public override bool needLaterActive() => removeAnimationList.Count > 0;
}
