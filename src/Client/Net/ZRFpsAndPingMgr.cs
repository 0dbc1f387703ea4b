namespace Client.Net;

/// <summary>
/// The heartbeat of the connection to the game server, and what its answers tell: the ping and the server's clock. It
/// belongs to one connection at a time; one that doesn't answer is taken for lost.
/// </summary>
public sealed class ZRFpsAndPingMgr : PTBSingleton<ZRFpsAndPingMgr>
{
    const double Interval = 5, Timeout = 10;
    const int Samples = 5, FrameSamples = 100;

    readonly QXTaskHandle _beat = new(), _timeout = new();
    readonly Queue<long> _pings = new();
    readonly Queue<double> _frames = new();
    long _serverTimeTag;
    double _serverTimeAt = -1, _frameSum;
    int _fpsValue;
    Reachability _network = World.Current.Device.Network;

    public long pingMS { get; private set; }
    public long avgPingMS { get; private set; }
    public long maxPingMS { get; private set; }
    public EPTBPingState pingType { get; private set; }

    /// <summary>Frames a second.</summary>
    public float fpsValue { get; private set; }

    public Action<int>? fpsChgDelegate { get; set; }
    public Action<EPTBPingState, long, long>? pingChgDelegate { get; set; }
    public Action? NetStateChgDelegate { get; set; }

    /// <summary>The server's clock now, in milliseconds since 1970; 0 before it was told.</summary>
    public long serverTimeTag => _serverTimeAt < 0 ? 0 : _serverTimeTag + (long)((Time.Real - _serverTimeAt) * 1000);

    /// <summary>The server has answered a heartbeat, or told its clock in its greeting.</summary>
    public void dealHeartPackMesg(long clientTimeTag, long serverTimeTag)
    {
        _serverTimeTag = serverTimeTag;
        _serverTimeAt = Time.Real;
        pingMS = (KVCommon.getNowTimeMill() - clientTimeTag) / 2;
        _pings.Enqueue(pingMS);
        if (_pings.Count > Samples)
            _pings.Dequeue();
        maxPingMS = pingMS > maxPingMS ? pingMS : Math.Max(0, _pings.Max());
        var average = _pings.Sum() / _pings.Count;
        if (average != avgPingMS)
        {
            avgPingMS = average;
            pingType = average switch
            {
                < 200 => EPTBPingState.Low,
                <= 500 => EPTBPingState.Mid,
                _ => EPTBPingState.Hight
            };
            pingChgDelegate?.Invoke(pingType, pingMS, average);
        }
        Answered();
    }

    /// <summary>Call once a frame to know the frame rate.</summary>
    public void tick()
    {
        _frames.Enqueue(Time.Delta);
        _frameSum += Time.Delta;
        if (_frames.Count > FrameSamples)
            _frameSum -= _frames.Dequeue();
        if (_frameSum <= 0)
            return;
        fpsValue = (float)(_frames.Count / _frameSum);
        if ((int)MathF.Round(fpsValue) is var rounded && rounded == _fpsValue)
            return;
        _fpsValue = rounded;
        fpsChgDelegate?.Invoke(rounded);
    }

    public void CheckNoNet()
    {
        var now = World.Current.Device.Network;
        if (now == _network)
            return;
        _network = now;
        if (now == Reachability.None)
            NetStateChgDelegate?.Invoke();
    }

    /// <summary>Takes the connection for lost if it says nothing in time.</summary>
    internal void AwaitAnswer(ZRGSClientListener connection) =>
        QXTask.doInUpdateEx(() => connection.TakeForLost("no answer to its heartbeat"), Timeout, false, _timeout);

    /// <summary>The connection has said something: the next heartbeat goes out after a pause.</summary>
    internal void Answered()
    {
        _timeout.cancel();
        if (ZRGSClientListener.instance is { } connection)
            QXTask.doInUpdateEx(() => Beat(connection), Interval, false, _beat);
    }

    void Beat(ZRGSClientListener connection)
    {
        if (connection != ZRGSClientListener.instance || connection.isExit)
            return;
        AwaitAnswer(connection);
        connection.sendMes(new GC2GS_001_002_HeartPack(KVCommon.getNowTimeMill(), serverTimeTag));
    }
}
