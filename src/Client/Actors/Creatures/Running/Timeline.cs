namespace Client.Actors;

/// <summary>
/// What actions and sessions have in common: a clock of their own speed, and events that wait for it. Without work it isn't stepped.
/// </summary>
public abstract class Timeline<TEvent>(_AKVBasicCreatureControl creature, int serialize) : KVCreatureAdditionObjContainer(creature),
    _IKVFrameChecker
{
    readonly List<(float Time, TEvent Event)> _events = [];
    float _clock;

    /// <summary>Null once it has ended.</summary>
    public _AKVBasicCreatureControl? Creature => (_AKVBasicCreatureControl?)creatureControl;

    public int getSerialize() => serialize;
    public abstract float getRealTimeScale();

    public virtual bool checkerEnable() => _events.Count > 0;

    /// <summary>What is added by the events that fire waits for the next step.</summary>
    public virtual void update(_AKVBasicCreatureControl creature)
    {
        _clock += (float)Time.Delta * getRealTimeScale();
        var count = CountUntil(_clock);
        if (count == 0)
            return;
        var due = _events[..count];
        _events.RemoveRange(0, count);
        foreach (var (_, one) in due)
            if (Creature is { } living)
                Fire(one, living);
    }

    internal void Attach(List<_AKVSOBasicAdditionObjInfo?> infos) => infos.ForEach(info => addAdditionObj(info));

    protected abstract void Fire(TEvent due, _AKVBasicCreatureControl creature);

    /// <summary>Behind those of the same time.</summary>
    protected void Schedule(float seconds, TEvent one)
    {
        _events.Insert(CountUntil(_clock + seconds), (_clock + seconds, one));
        Wake();
    }

    protected void Wake() => Creature?.getFrameCheckerMgr().Wake(this);

    protected void DropAll()
    {
        removeAllAdditionObj();
        _events.Clear();
    }

    int CountUntil(float time)
    {
        var count = 0;
        while (count < _events.Count && _events[count].Time <= time)
            count++;
        return count;
    }
}
