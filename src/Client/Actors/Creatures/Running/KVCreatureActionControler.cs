/*
 * Makes, finds and ends the actions of one creature, each under a serial that counts up from 1.
 * Both forms of addAction end in Begin, which starts the action and lists it; removal takes it off
 * the list and then discards it. The actions read the shared time scale from here when they are
 * made and when they are told to refresh.
 */
namespace Client.Actors;

/// <summary>The actions that run on one creature. Once it is discarded it begins none.</summary>
public sealed class KVCreatureActionControler(_AKVBasicCreatureControl creatureControl)
{
    readonly List<KVBaseCreatureActionObj> _actions = [];
    int _serialize = 1;
    bool _isDiscarded;

    public bool isActionEmpty => _actions.Count == 0;

    /// <summary>Multiplies the speed of all its actions.</summary>
    public float creatureActionTimeScale { get; private set; } = 1;

    public int __getNewActionSerialize() => _serialize++;
    public KVBaseCreatureActionObj? getActionObj(int serialize) => _actions.Find(action => action.getSerialize() == serialize);

    public KVBaseCreatureActionObj? addAction(KVSOCreatureActionInfo? actionInfo, float actionSpeed) =>
        _isDiscarded || actionInfo == null
            ? null
            : Begin(new KVBaseCreatureActionObj(creatureControl, __getNewActionSerialize(), actionSpeed, actionInfo));

    public KVCreatureStateActionObj? addAction(
        _AKVBaseCharacterActionState parentState, KVSOCreatureActionInfo? actionInfo, float actionSpeed) =>
        _isDiscarded || actionInfo == null
            ? null
            : Begin(new KVCreatureStateActionObj(parentState, __getNewActionSerialize(), actionSpeed, actionInfo));

    public void setCreatureActionTimeScale(float timeScale)
    {
        if (_isDiscarded)
            return;
        // Stored before the actions are told, because they read it back from here in the late
        // phase.
        creatureActionTimeScale = timeScale;
        _actions.ForEach(static action => action.refreshTimeScale());
    }

    public void removeAction(KVBaseCreatureActionObj? actionObj)
    {
        // Leaving the list comes first, so a response that removes the same action again finds
        // nothing and it is discarded only once.
        if (actionObj != null && _actions.Remove(actionObj))
            actionObj.discard();
    }

    /// <summary>
    /// Goes through a copy, since each removal changes the list.
    /// </summary>
    public void clearAction() => _actions.ToList().ForEach(removeAction);

    public void discard()
    {
        // Set before clearing, so that a response to an ending action can't begin a new one.
        _isDiscarded = true;
        clearAction();
    }

    T Begin<T>(T action) where T : KVBaseCreatureActionObj
    {
        action.initAction();
        _actions.Add(action);
        return action;
    }
}
