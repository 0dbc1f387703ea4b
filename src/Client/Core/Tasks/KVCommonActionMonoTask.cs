/*
 * Wraps a plain action in a pooled task so that the pump can run it. Each add method has Create
 * fill a task and hands it to KVMonoTaskMgr, where the method chosen decides on the normal or late
 * pass and on real or game time. When its turn comes, the pump calls deal, which gives the task
 * back to the pool and then runs the action.
 */
namespace Client.Core;

/// <summary>Runs an action once. A missing action is not queued.</summary>
public sealed class KVCommonActionMonoTask : _IKVBaseMonoTask
{
    static readonly Static<Pool<KVCommonActionMonoTask>> s_pool =
        new(static () => new("KVCommonActionTaskCache", 64, 256, static task => task._action = null));

    Action? _action;

    public static void addMonoTask(Action? action, double delayTime = 0) =>
        KVMonoTaskMgr.instance.addMonoTask(Create(action), delayTime);

    public static void addLaterMonoTask(Action? action, double delayTime = 0) =>
        KVMonoTaskMgr.instance.addLaterMonoTask(Create(action), delayTime);

    public static void addScaleTimeDelayMonoTask(Action? action, double delayTime) =>
        KVMonoTaskMgr.instance.addScaleTimeDelayMonoTask(Create(action), delayTime);

    public static void addScaleTimeDelayLaterMonoTask(Action? action, double delayTime) =>
        KVMonoTaskMgr.instance.addScaleTimeDelayLaterMonoTask(Create(action), delayTime);

    public static void addNextFrameTask(Action? action) => KVMonoTaskMgr.instance.addNextFrameTask(Create(action));
    public static void addNextFrameLaterTask(Action? action) => KVMonoTaskMgr.instance.addNextFrameLaterTask(Create(action));

    public void deal()
    {
        // Copied first, since the field may be cleared or refilled once the task is back in the
        // pool.
        var action = _action;
        s_pool.Value.pushBackCacheItem(this);
        action?.Invoke();
    }

    public override string ToString() => TaskText.Of(this, _action);

    static KVCommonActionMonoTask? Create(Action? action)
    {
        // The pump's add methods ignore null, so nothing is taken from the pool or queued.
        if (action == null)
            return null;
        var task = s_pool.Value.Take();
        task._action = action;
        return task;
    }
}
