/*
 * Passes the frame's two callbacks on to the shared pump and reports what its tasks throw.
 */
namespace Client.Core;

/// <summary>Drives the task pump each frame. Only the first one does; any other stays idle.</summary>
public sealed class KVMonoTaskMono : Behaviour, IUpdate, ILateUpdate
{
    static readonly Action<Exception> s_updateFault = static fault => Report("Update", fault);
    static readonly Action<Exception> s_lateFault = static fault => Report("LateUpdate", fault);

    public override int Order => FrameOrder.TaskPump;

    protected override void OnStart()
    {
        var pump = KVMonoTaskMgr.instance;
        // A second driver would run the passes and swap the next-frame queues twice a frame, so
        // tasks that count frames would finish early.
        if (pump.Driver.Exists())
            Enabled = false;
        else
            pump.Driver = this;
    }

    public void Update() => KVMonoTaskMgr.instance.Update(s_updateFault);
    public void LateUpdate() => KVMonoTaskMgr.instance.LateUpdate(s_lateFault);

    /// <summary>
    /// Called for each queue whose pass a fault ended, so up to twice a phase.
    /// </summary>
    static void Report(string phase, Exception fault)
    {
        Log.Error($"KVMonoTaskMono {phase} has Exception:\n{fault}");
        _AKVMonoMain.instance?.onUnknowErrorOccurred(fault);
    }
}
