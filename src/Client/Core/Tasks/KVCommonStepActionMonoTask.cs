/*
 * Runs a step that either succeeds or fails, and chooses what follows. Create only fills a pooled
 * task; it runs after its caller has queued it. In deal, a step fails by throwing or, as a
 * Func<bool>, by returning false.
 */
namespace Client.Core;

/// <summary>
/// Runs a step once, then what follows a success. A failure is logged and runs the fail action; where told so, the
/// work then goes on as after a success.
/// </summary>
sealed class KVCommonStepActionMonoTask : _IKVBaseMonoTask
{
    static readonly Static<Pool<KVCommonStepActionMonoTask>> s_pool =
        new(static () => new("KVCommonStepActionTaskCache", 32, 128, static task => task.Set(null, null, null, false)));

    Delegate? _action;
    Action? _done;
    Action? _fail;
    bool _isFailDoDone;

    public static KVCommonStepActionMonoTask Create(Action? action, Action? done, Action? fail, bool isFailDoDone) =>
        s_pool.Value.Take().Set(action, done, fail, isFailDoDone);

    /// <param name="action">Says itself whether it succeeded.</param>
    public static KVCommonStepActionMonoTask Create(Func<bool>? action, Action? done, Action? fail, bool isFailDoDone) =>
        s_pool.Value.Take().Set(action, done, fail, isFailDoDone);

    public void deal()
    {
        // All four are copied before the task goes back to the pool, whose reset clears them.
        var action = _action;
        var done = _done;
        var fail = _fail;
        var goesOn = _isFailDoDone;
        s_pool.Value.pushBackCacheItem(this);
        try
        {
            if (Run(action))
            {
                // Cleared before done runs: if done itself throws, the catch leads on to fail, and
                // done must not run a second time.
                goesOn = false;
                done?.Invoke();
                return;
            }
        }
        catch (Exception fault)
        {
            Log.Error(fault.ToString());
        }
        // Outside the try, so a throw from fail skips done and ends the pump's current pass.
        fail?.Invoke();
        if (goesOn)
            done?.Invoke();
        else
            KVLog.Warning(action is Func<bool> ? "One Multi Process Fail!" : "One Process Fail!");
    }

    public override string ToString() => TaskText.Of(this, _action);

    KVCommonStepActionMonoTask Set(Delegate? action, Action? done, Action? fail, bool isFailDoDone)
    {
        _action = action;
        _done = done;
        _fail = fail;
        _isFailDoDone = isFailDoDone;
        return this;
    }

    static bool Run(Delegate? action)
    {
        // A null action matches neither type and counts as success.
        if (action is Func<bool> check)
            return check();
        (action as Action)?.Invoke();
        return true;
    }
}
