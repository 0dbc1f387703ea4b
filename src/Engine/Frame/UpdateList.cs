/*
 * Keeps behaviours in three lists: those awaiting their start callback, those about to join, and
 * those being updated. Each frame Start must come first, since it closes gaps and merges the
 * joining ones; Update and LateUpdate then walk the same list. Removal during a pass only blanks
 * an entry, so indexes stay valid.
 */
namespace Engine;

/// <summary>
/// The running behaviours by their order, and within one order as they were enabled. What is enabled during
/// a pass joins the next one.
/// </summary>
sealed class UpdateList
{
    readonly List<(int Order, Behaviour? Behaviour)> _running = [];
    readonly List<Behaviour> _joining = [];
    readonly List<Behaviour?> _starting = [];
    bool _hasGaps;

    public void Add(Behaviour behaviour)
    {
        if (!behaviour.Started)
            _starting.Add(behaviour);
        if (behaviour is IUpdate or ILateUpdate)
            _joining.Add(behaviour);
    }

    public void Remove(Behaviour behaviour)
    {
        // Blanked, not taken out, because the loop in Start may be walking this list. It stays
        // unstarted, so enabling it again queues it anew.
        if (_starting.IndexOf(behaviour) is >= 0 and var waiting)
            _starting[waiting] = null;
        // One still joining has no entry among the running.
        if (behaviour is not (IUpdate or ILateUpdate) || _joining.Remove(behaviour))
            return;
        for (var i = 0; i < _running.Count; i++)
            if (_running[i].Behaviour == behaviour)
            {
                _running[i] = (_running[i].Order, null);
                _hasGaps = true;
                return;
            }
    }

    public void Start()
    {
        // A start callback may stop others, or itself, and bring in new ones.
        for (var i = 0; i < _starting.Count; i++)
            if (_starting[i] is { } behaviour)
            {
                _starting[i] = null;
                behaviour.Start();
            }
        _starting.Clear();
        // Done here because no update pass is under way.
        if (_hasGaps)
            _running.RemoveAll(static entry => entry.Behaviour == null);
        _hasGaps = false;
        foreach (var behaviour in _joining)
        {
            // Stored with the entry, so the list stays sorted even if the property later answers
            // differently.
            var order = behaviour.Order;
            var at = _running.Count;
            // Stops behind equals: a new 0 among 0, 0, 5 goes in at index 2, after both zeros.
            while (at > 0 && _running[at - 1].Order > order)
                at--;
            _running.Insert(at, (order, behaviour));
        }
        _joining.Clear();
    }

    public void Update()
    {
        for (var i = 0; i < _running.Count; i++)
            if (_running[i].Behaviour is { } behaviour and IUpdate)
                behaviour.Call(nameof(IUpdate.Update), static b => ((IUpdate)b).Update());
    }

    public void LateUpdate()
    {
        // One disabled during the updates is skipped here; one enabled then has to wait for the
        // next frame.
        for (var i = 0; i < _running.Count; i++)
            if (_running[i].Behaviour is { } behaviour and ILateUpdate)
                behaviour.Call(nameof(ILateUpdate.LateUpdate), static b => ((ILateUpdate)b).LateUpdate());
    }
}
