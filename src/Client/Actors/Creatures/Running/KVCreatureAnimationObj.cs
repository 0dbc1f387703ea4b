namespace Client.Actors;

/// <summary>One clip of a session, as a state of the creature's mixer.</summary>
public sealed class KVCreatureAnimationObj(
    _AKVBasicCreatureControl creature, KVCreatureAnimationSession session, string name, KVSOBaseAnimationInfoObj entry)
{
    MixState? _state;

    public string name { get; } = name;

    /// <summary>False without a clip that the creature can play.</summary>
    public bool initAnimation()
    {
        if (entry.animationClipObj is not { } clip)
            return false;
        _state = creature.Mixer.Add(name, clip.move, entry.firstFrame, entry.lastFrame, entry.addLoopFrame);
        if (_state == null)
            return false;
        _state.Events = [.. _state.Events, .. clip.eventList.Where(static one => one.eventObj != null)
            .Select(static one => new ClipEvent(one.activeTime, "", nameof(creature.onKVAnimationEvent), one.eventObj))];
        entry.initAnimationProp(_state, session, creature);
        return true;
    }

    public void setLayer(CreatureActionLayer layer) => _state?.Layer = (int)layer;
    public void refreshAnimationSpeed() => _state?.Speed = session.getRealTimeScale();

    public void refreshAnimation()
    {
        if (_state != null)
            entry.refreshAnimation(_state, session, creature);
    }

    public void disableAnimation()
    {
        if (entry.removeType == RemoveAnimationType.BLEND)
            _state?.FadeTo(0, entry.removeBlendTime);
        else
            discard();
    }

    /// <summary>Whether it is of no more use. One that has faded leaves the mixer.</summary>
    public bool checkUseless()
    {
        if (_state?.Weight <= 0)
            discard();
        return _state == null;
    }

    public void discard()
    {
        if (_state != null)
            creature.Mixer.Remove(_state);
        _state = null;
    }
}
