namespace Client.Net;

/// <summary>Delivers in each frame what a connection has received.</summary>
sealed class KVBasicClientMesDealMonoTask(_AKVBasicClient client) : _IKVBaseMonoTask
{
    public void deal()
    {
        if (client.Deliver())
            KVMonoTaskMgr.instance.addNextFrameTask(this);
    }
}

/// <summary>Brings one action of a connection's workers to the main thread.</summary>
sealed class KVBasicClientErrMonoTask(Action action) : _IKVBaseMonoTask
{
    public void deal() => action();
}
