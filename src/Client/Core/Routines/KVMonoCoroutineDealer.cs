/*
 * Empties the queue of KVCoroutineDealerMgr in each Update and starts what it finds as routines of
 * this behaviour.
 */
namespace Client.Core;

/// <summary>Starts the waiting routines each frame. Only the first one does; any other stays idle.</summary>
public sealed class KVMonoCoroutineDealer : Behaviour, IUpdate
{
    public override int Order => FrameOrder.TaskPump;

    protected override void OnStart()
    {
        var routines = KVCoroutineDealerMgr.instance;
        // A driver that no longer exists is replaced by this one.
        if (routines.Driver.Exists())
            Enabled = false;
        else
            routines.Driver = this;
    }

    public void Update()
    {
        // A fault ends the pass for this frame: the failed dealer is already out of the queue, the
        // rest wait for the next Update.
        try
        {
            while (KVCoroutineDealerMgr.instance.popCoroutineObj() is { } dealer)
                StartRoutine(dealer.dealCoroutine());
        }
        catch (Exception fault)
        {
            Log.Error($"KVMonoCoroutineDealer Update has Exception:\n{fault}");
            _AKVMonoMain.instance?.onUnknowErrorOccurred(fault);
        }
    }
}
