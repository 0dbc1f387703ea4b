/*
 * Plays one animation as a set of mixer states, with events on a clock that runs at the same
 * speed. initAnimationList makes the states and schedules the events, and the base class fires
 * these as the session is stepped. It can end in two ways: disableAnimation runs the last events
 * and lets clips fade, after which checkAnimationUseless must be polled, while discard drops
 * everything at once. Either way the creature is cleared, which marks the session as ended.
 */
namespace Client.Actors;

/// <summary>One animation as it is played on a creature. Its states are named by its serial and their number, as "5_1".</summary>
public class KVCreatureAnimationSession(
    _AKVBasicCreatureControl creature, int serialize, KVSOBaseAnimationInfo animationInfo, float parentTimeScale)
    : Timeline<_AKVSOBaseEvent>(creature, serialize)
{
    readonly List<KVCreatureAnimationObj> _animations = [];
    float _aniTimeScale = animationInfo.defaultPlaySpeed, _parentTimeScale = parentTimeScale;
    bool _isInited;

    public KVSOBaseAnimationInfo getAnimationInfo() => animationInfo;
    public float getAniTimeScale() => _aniTimeScale;
    /// <summary>
    /// An animation speed of 1.5 under a parent scale of 2 gives 3, for the clips and the event
    /// clock alike.
    /// </summary>
    public override float getRealTimeScale() => _aniTimeScale * _parentTimeScale;

    public void initAnimationList()
    {
        if (_isInited || Creature is not { } living)
            return;
        _isInited = true;
        // The number comes from the clips that were kept, so a failed one leaves no gap: if the
        // first of session 5 fails, the second is still named "5_1".
        foreach (var entry in animationInfo.animationObjList.OfType<KVSOBaseAnimationInfoObj>())
            if (new KVCreatureAnimationObj(living, this, $"{getSerialize()}_{_animations.Count + 1}", entry) is var animation
                && animation.initAnimation())
                _animations.Add(animation);
            else
                Log.Error($"Init animation: {entry} into creature fail!");
        // Scheduled even if no clip could be made, so the events don't depend on something being
        // seen.
        animationInfo.animationEventList.ForEach(addEvent);
    }

    /// <summary>Its time counts from now.</summary>
    public void addEvent(KVEventInfoObj? eventInfo)
    {
        if (eventInfo?.eventObj is { } one && Creature != null)
            Schedule(eventInfo.activeTime, one);
    }

    public void setAnimationLayer(CreatureActionLayer layer) => _animations.ForEach(animation => animation.setLayer(layer));
    public void refreshAnimationList() => _animations.ForEach(static animation => animation.refreshAnimation());
    public void refreshAnimationSpeedList() => _animations.ForEach(static animation => animation.refreshAnimationSpeed());

    public void _setParentTimeScale(float parentTimeScale)
    {
        // Stored first, because each clip reads the product back from the session when it
        // refreshes its speed.
        _parentTimeScale = parentTimeScale;
        refreshAnimationSpeedList();
    }

    public void _setAniTimeScale(float aniTimeScale)
    {
        _aniTimeScale = aniTimeScale;
        refreshAnimationSpeedList();
    }

    /// <summary>Ends it; its clips may still fade.</summary>
    public void disableAnimation()
    {
        // Run before the rest, while the creature is still set and the clips are still in place.
        foreach (var last in animationInfo.animationFinishEventList)
            last?.activeEvent(this, Creature);
        _animations.ForEach(static animation => animation.disableAnimation());
        DropAll();
        onDisable();
    }

    /// <summary>Whether nothing of it is seen any more.</summary>
    public bool checkAnimationUseless()
    {
        // The test itself discards clips whose weight has come down to 0. A session that never had
        // a clip is useless at the first check.
        _animations.RemoveAll(static animation => animation.checkUseless());
        return _animations.Count == 0;
    }

    /// <summary>Ends it at once, and without its last events.</summary>
    public void discard()
    {
        DropAll();
        _animations.ForEach(static animation => animation.discard());
        _animations.Clear();
        onDisable();
    }

    /// <summary>
    /// Without a creature, no further events are taken on, and those of a step that is under way
    /// are passed over.
    /// </summary>
    protected virtual void onDisable() => creatureControl = null;

    protected override void Fire(_AKVSOBaseEvent due, _AKVBasicCreatureControl living)
    {
        due.activeEvent(this, living);
        // Unlike an action's, this late part runs even if the session has ended meanwhile, and is
        // then handed null for the creature.
        if (due.needLaterActive())
            living.getFrameCheckerMgr().Later(() => due.lateActiveEvent(this, Creature));
    }
}

/// <summary>Goes at the speed of its action.</summary>
public sealed class KVCreatureActionAnimationSession(
    _AKVBasicCreatureControl creature, int serialize, KVSOBaseAnimationInfo animationInfo, KVBaseCreatureActionObj action)
    : KVCreatureAnimationSession(creature, serialize, animationInfo, action.getRealTimeScale())
{
    /// <summary>
    /// Null once the session has ended, so that late events don't reach the action through it.
    /// </summary>
    public KVBaseCreatureActionObj? parentActionObj => Creature == null ? null : action;
}

/// <summary>
/// The play speed takes the place of a parent's scale, so it multiplies the animation's default
/// speed until _setParentTimeScale replaces it.
/// </summary>
public sealed class KVCreatureMoveStateAnimationSession(
    _AKVBaseCharacterMoveState state, int serialize, KVSOBaseAnimationInfo animationInfo, float playSpeed)
    : KVCreatureAnimationSession(state.getCreatureControl(), serialize, animationInfo, playSpeed)
{
    public _AKVBaseCharacterMoveState? moveState => Creature == null ? null : state;
}
