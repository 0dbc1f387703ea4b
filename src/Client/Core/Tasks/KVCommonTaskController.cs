/*
 * Forwards each call to KVCommonActionMonoTask and keeps no state, so a null action queues nothing
 * here either.
 */
namespace Client.Core;

/// <summary>The framework's names for <see cref="KVCommonActionMonoTask"/>.</summary>
public static class KVCommonTaskController
{
    public static void CommonActionAddMonoTask(Action? action, double delayTime = 0) =>
        KVCommonActionMonoTask.addMonoTask(action, delayTime);

    public static void CommonActionAddLaterMonoTask(Action? action, double delayTime = 0) =>
        KVCommonActionMonoTask.addLaterMonoTask(action, delayTime);

    /// <summary>
    /// Only a delay above 0 waits in game time; with 0 or less the action joins the normal pass, as
    /// with CommonActionAddMonoTask.
    /// </summary>
    public static void CommonActionAddScaleTimeDelayMonoTask(Action? action, double delayTime) =>
        KVCommonActionMonoTask.addScaleTimeDelayMonoTask(action, delayTime);

    public static void CommonActionAddNextFrameTask(Action? action) => KVCommonActionMonoTask.addNextFrameTask(action);
    public static void CommonActionAddNextFrameLaterTask(Action? action) => KVCommonActionMonoTask.addNextFrameLaterTask(action);
}
