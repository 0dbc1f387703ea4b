/*
 * Delays an action by counting passes. The add methods choose when the first pass comes; from then
 * on deal counts down and queues the same task again for the next frame, until it returns it to
 * the pool and runs the action.
 */
namespace Client.Core;

/// <summary>Runs an action at the n-th pass.</summary>
public sealed class KVFrameDelayActionMonoTask : _IKVBaseMonoTask
{
    static readonly Static<Pool<KVFrameDelayActionMonoTask>> s_pool =
        new(static () => new("KVFrameDelayActionTaskCache", 32, 128, static task => task._action = null));

    Action? _action;
    int _frameCount;

    /// <summary>The coming pass is the first one.</summary>
    public static void addMonoTask(int frameCount, Action? action, double delayTime = 0) =>
        KVMonoTaskMgr.instance.addMonoTask(Create(frameCount, action), delayTime);

    public static void addScaleTimeDelayMonoTask(int frameCount, Action? action, double delayTime) =>
        KVMonoTaskMgr.instance.addScaleTimeDelayMonoTask(Create(frameCount, action), delayTime);

    /// <summary>The pass of the next frame is the first one.</summary>
    public static void addNextFrameTask(int frameCount, Action? action) =>
        KVMonoTaskMgr.instance.addNextFrameTask(Create(frameCount, action));

    public void deal()
    {
        // With 3, two passes lower the count to 2 and 1, and the third runs the action. A count of
        // 1 or less runs at the first pass.
        if (--_frameCount > 0)
        {
            KVMonoTaskMgr.instance.addNextFrameTask(this);
            return;
        }
        var action = _action;
        s_pool.Value.pushBackCacheItem(this);
        action?.Invoke();
    }

    public override string ToString() => TaskText.Of(this, _action);

    /// <summary>
    /// A null action is queued and counted down too, and then does nothing.
    /// </summary>
    static KVFrameDelayActionMonoTask Create(int frameCount, Action? action)
    {
        var task = s_pool.Value.Take();
        task._frameCount = frameCount;
        task._action = action;
        return task;
    }
}
