/*
 * Runs one action on a creature: it starts the action's animations and additions, fires its events
 * on its own clock, and passes movements on to the listeners that wait for them. After initAction
 * the frame checker steps it through update while events, listeners or movements are left, and
 * Wake brings it back when new work comes. Changes of speed and late events are put off to the
 * late phase. discard ends it by clearing the creature, after which the methods that need one do
 * nothing.
 */
using System.Numerics;

namespace Client.Actors;

public interface _IKVCreatureActionResponse
{
    void onActionEnd(KVBaseCreatureActionObj actionObj);
}

/// <summary>A straight way to a place, in so many seconds.</summary>
public sealed record ActionMovementInfo(int movementSerialize, Vector3 position, float processTime);

public interface _IActionMovementFactory
{
    /// <summary>Null while there is none.</summary>
    ActionMovementInfo? popMovementInfo();
}

public interface _IActionMovementListener
{
    void onEnterMovement(KVBaseCreatureActionObj actionObj);
    void onMovementDone(KVBaseCreatureActionObj actionObj);
}

/// <summary>An action as it runs on a creature. It ends by a finish event, or when it is removed from the controller.</summary>
/// <param name="timeScale">Multiplies the action's own.</param>
public class KVBaseCreatureActionObj(_AKVBasicCreatureControl creature, int serialize, float timeScale, KVSOCreatureActionInfo actionInfo)
    : Timeline<_AKVSOBaseActionEvent>(creature, serialize)
{
    readonly List<KVCreatureActionAnimationSession> _sessions = [];
    readonly List<_IKVCreatureActionResponse> _responses = [];
    readonly List<_IActionMovementListener> _listeners = [];
    readonly List<KVMovementCharacterMoveState> _movements = [];
    /// <summary>
    /// The real speed is the product of the three: an own scale of 1.5, a bonus of 2 and a creature
    /// scale of 0.5 give 1.5. The creature's is a copy, which Retime reads anew.
    /// </summary>
    float _ownScale = actionInfo.timeScale, _bonus = timeScale, _creatureScale = creature.getActionControler().creatureActionTimeScale;
    int _operationSerialize = 1;

    public KVBaseCreatureActionObj(_AKVBasicCreatureControl creature, int serialize, KVSOCreatureActionInfo actionInfo)
        : this(creature, serialize, 1, actionInfo) { }

    public override float getRealTimeScale() => _ownScale * _bonus * _creatureScale;
    public int __getNewOperationSerialize() => _operationSerialize++;

    public void initAction() => Begin(actionInfo.initAnimationList, actionInfo.initAdditionObjList, actionInfo.actionEventList);

    /// <summary>Its time counts from now.</summary>
    public void addEvent(KVActionEventInfoObj? eventInfo)
    {
        // Both times are in seconds of the action's own clock, so at a real speed of 2 an event
        // with an active time of 1 and no delay fires after half a second.
        if (eventInfo?.eventObj is { } one && Creature is { } living)
            Schedule(eventInfo.activeTime + one.getActionEventDelayTime(living), one);
    }

    public void addAnimation(KVSOBaseAnimationInfo? animationInfo)
    {
        if (Creature?.getAnimationControler().addActionAnimation(animationInfo, this) is { } session)
            _sessions.Add(session);
    }

    public void removeAnimation(KVCreatureActionAnimationSession? session)
    {
        // Taken out here first, so that Retime and discard no longer reach it; the animation
        // controller then runs its last events and lets its clips fade or go.
        _sessions.Remove(session!);
        Creature?.getAnimationControler().removeAnimation(session);
    }

    /// <summary>All of its name; one without a name stands only for itself.</summary>
    public void removeAnimation(KVSOBaseAnimationInfo? animationInfo) =>
        _sessions
            .FindAll(session =>
                session.getAnimationInfo() is var played
                && (played == animationInfo || played.Name != "" && played.Name == animationInfo?.Name))
            .ForEach(removeAnimation);

    /// <summary>The listener waits until the creature's factory has a movement.</summary>
    public void regActionMovementListener(_IActionMovementListener? listener)
    {
        if (listener == null || Creature == null)
            return;
        _listeners.Add(listener);
        // An action without events left has dropped out of the frame checker, and would otherwise
        // not be stepped to look for a movement.
        Wake();
    }

    public void regResponseObj(_IKVCreatureActionResponse? responseObj)
    {
        if (responseObj != null)
            _responses.Add(responseObj);
    }

    public void unregResponseObj(_IKVCreatureActionResponse? responseObj) => _responses.Remove(responseObj!);

    // These three take effect in the late phase.
    public void setActionTimeScale(float timeScale) => Later(() => Retime(own: timeScale));
    public void setTimeScaleBonus(float timeScale) => Later(() => Retime(bonus: timeScale));
    public void refreshTimeScale() => Later(() => Retime());

    /// <summary>
    /// Listeners and movements count as work too; with events alone the action would stop being
    /// stepped while a movement is still under way.
    /// </summary>
    public override bool checkerEnable() => base.checkerEnable() || _listeners.Count > 0 || _movements.Count > 0;

    public override void update(_AKVBasicCreatureControl creature)
    {
        // An event fired here may end the action. Its discard empties both lists, so the steps
        // below then find nothing to do.
        base.update(creature);
        // The factory is asked only while someone listens, so no movement is taken from it that
        // nobody would hear of.
        if (_listeners.Count > 0 && creature.popMovementFactory() is { } movement)
            Move(creature.getMoveStateMachine()?.enterMovementState(movement));
        // Searched afresh each time, and the state is removed before its listeners are told,
        // because they may end the action or change the list.
        while (_movements.Find(static state => state.isMovementDone()) is { } done)
        {
            _movements.Remove(done);
            done.dealMovementDone(this);
        }
    }

    /// <summary>The controller's to call. Its sessions get a last step, so that what is due in this frame still happens.</summary>
    public void discard()
    {
        // Both conditions are checked on each pass, since the events of a last step may remove
        // other sessions or end the action itself.
        while (Creature is { } living && _sessions is [var session, ..])
        {
            session.update(living);
            removeAnimation(session);
        }
        DropAll();
        // Copied and cleared first, so that a response may register or unregister others while it
        // is being told without upsetting the loop.
        _IKVCreatureActionResponse[] responses = [.. _responses];
        _responses.Clear();
        foreach (var response in responses)
            response.onActionEnd(this);
        _listeners.Clear();
        _movements.Clear();
        // Cleared last, so the responses can still reach the creature through the action. From
        // here on, late steps already queued are skipped.
        creatureControl = null;
    }

    internal void Begin(
        List<KVSOBaseAnimationInfo?> animations, List<_AKVSOBasicAdditionObjInfo?> additions, List<KVActionEventInfoObj?> events)
    {
        animations.ForEach(addAnimation);
        Attach(additions);
        events.ForEach(addEvent);
    }

    /// <summary>
    /// What is left null keeps its value, so a call without arguments only takes over the
    /// creature's current scale. The result goes to the sessions, which hold copies of it.
    /// </summary>
    internal void Retime(float? own = null, float? bonus = null)
    {
        if (Creature is not { } living)
            return;
        _ownScale = own ?? _ownScale;
        _bonus = bonus ?? _bonus;
        _creatureScale = living.getActionControler().creatureActionTimeScale;
        _sessions.ForEach(session => session._setParentTimeScale(getRealTimeScale()));
    }

    protected override void Fire(_AKVSOBaseActionEvent due, _AKVBasicCreatureControl living)
    {
        due.activeEvent(this);
        // The late part goes through Later, so it is dropped if the action has ended by then.
        if (due.needLaterActive())
            Later(() => due.lateActiveEvent(this));
    }

    /// <summary>
    /// The creature is checked twice: now, as without one there is no queue, and again when the
    /// step runs, as the action may have ended in between.
    /// </summary>
    void Later(Action step) => Creature?.getFrameCheckerMgr().Later(() =>
    {
        if (Creature != null)
            step();
    });

    /// <param name="state">Null if the movement was refused; the listeners hear of its start all the same.</param>
    void Move(KVMovementCharacterMoveState? state)
    {
        // Each listener hears of one movement only. The list is emptied before the calls, so one
        // that registers again from within onEnterMovement waits for the next movement.
        _IActionMovementListener[] listeners = [.. _listeners];
        _listeners.Clear();
        foreach (var listener in listeners)
        {
            listener.onEnterMovement(this);
            state?.regMovementListener(listener);
        }
        // A listener may have ended the action in onEnterMovement; its lists are cleared by then
        // and must stay empty.
        if (state != null && Creature != null)
            _movements.Add(state);
    }
}

/// <summary>Runs for as long as its action state does, at most.</summary>
public sealed class KVCreatureStateActionObj(
    _AKVBaseCharacterActionState actionStateObj, int serialize, float timeScale, KVSOCreatureActionInfo actionInfo)
    : KVBaseCreatureActionObj(actionStateObj.getCreatureControl(), serialize, timeScale, actionInfo)
{
    public KVCreatureStateActionObj(_AKVBaseCharacterActionState actionStateObj, int serialize, KVSOCreatureActionInfo actionInfo)
        : this(actionStateObj, serialize, 1, actionInfo) { }

    public _AKVBaseCharacterActionState getParentActionStateObj() => actionStateObj;
}
