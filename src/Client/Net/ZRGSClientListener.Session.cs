namespace Client.Net;

// The messages by which both sides keep the session.
partial class ZRGSClientListener
{
    const double GapTimeout = 2, ResumeTimeout = 10, AnswerTimeout = 5;

    bool _isGreeted, _isGapSeen;

    [Handles]
    internal static void OnGreeting(GS2GC_001_001_RetBasicInfo greeting, ZRGSClientListener connection)
    {
        connection._isGreeted = true;
        // Whatever fails in what follows from it, the session goes on.
        Log.Guard("greeting", () => ConnectionScreen.Current.Greeted(greeting));
        connection.sendMes(new GC2GS_001_020_ReconnectInfo(ZRGSMsgDealer.instance.getReceivedMsgCount));
        QXTask.doInUpdate(() =>
        {
            if (!connection.IsResumed)
                connection.TakeForLost("it doesn't resume the session");
        }, ResumeTimeout);
        Log.Guard("login", loginStepCounter.addDoneStepCount);

        if (greeting.timeTag != 0)
            ZRFpsAndPingMgr.instance.dealHeartPackMesg(KVCommon.getNowTimeMill(), greeting.timeTag);
        else
            ZRFpsAndPingMgr.instance.Answered();
        var game = QXGame.instance;
        game.ServerTimeZone = greeting.timezone;
        game.LoginServerTime = greeting.timeTag;
        game.DstOffset = greeting.dstOffset;
    }

    [Handles]
    internal static void OnHeartbeat(GS2GC_001_002_HeartPack answer) =>
        ZRFpsAndPingMgr.instance.dealHeartPackMesg(answer.clientTimeTag, answer.serverTimeTag);

    [Handles]
    internal static void OnReloginKey(GS2GC_001_003_RetReloginKey message) => setReloginKey(message.reloginKey);

    [Handles]
    internal static void OnOffline(GS2GC_001_004_RetOfflineMs message) => retOffLineMs(message.offlineMs);

    /// <summary>The server tells what it has of the requests; it gets the others, and from now on each as it comes.</summary>
    [Handles]
    internal static void OnResumed(GS2GC_001_020_RetReconnectInfo info, ZRGSClientListener connection)
    {
        var serial = info.receivedMesCount;
        foreach (var request in ZRGSMsgDealer.instance.getNeedSendBackMsg(serial))
            connection.sendMes(new GC2GS_001_022_SendSerializeMsg(++serial, request));
        connection.IsResumed = true;
        connection.MissAnswers(info.receivedMesCount);
    }

    [Handles]
    internal static void OnAcknowledged(GS2GC_001_021_ReceivedMsg message, ZRGSClientListener connection)
    {
        ZRGSMsgDealer.instance.checkSendedMsg(message.receivedMesCount);
        connection.MissAnswers(message.receivedMesCount);
    }

    [Handles]
    internal static void OnMessage(GS2GC_001_022_SendSerializeMsg wrapper, ZRGSClientListener connection)
    {
        switch (ZRGSMsgDealer.instance.checkClientMsgSerialize(wrapper.msgSerialize))
        {
            case 0:
                break;
            case -1:
                connection.OnGap(wrapper.msgSerialize);
                break;
            default:
                ZRGSProtocolDispather.instance.DealProtocol(connection, wrapper.msg ?? []);
                connection.Acknowledge();
                break;
        }
    }

    /// <summary>What is missing may still come. If not, it comes with a new connection.</summary>
    void OnGap(int serial)
    {
        if (_isGapSeen)
            return;
        _isGapSeen = true;
        QXTask.doInUpdate(() =>
        {
            _isGapSeen = false;
            if (ZRGSMsgDealer.instance.getReceivedMsgCount < serial)
                TakeForLost($"message {ZRGSMsgDealer.instance.getReceivedMsgCount + 1} is missing before {serial}");
        }, GapTimeout);
    }

    /// <summary>
    /// The server answers before it confirms a request. An answer that was lost since then comes with a new connection; one
    /// that doesn't is replaced by an error.
    /// </summary>
    void MissAnswers(int received)
    {
        foreach (var request in ZRGSMsgDealer.instance.Open.Had(received).Where(one => one.MissedOn != this))
        {
            var isSought = request.MissedOn != null;
            request.MissedOn = this;
            QXTask.doInUpdate(() => Miss(request, isSought), AnswerTimeout);
        }
    }

    void Miss(OpenRequest request, bool isSought)
    {
        if (!IsCurrent || request.End.IsCompleted)
            return;
        var what = request.Request;
        if (!isSought)
        {
            TakeForLost($"{what.GetType().Name} has no answer");
            return;
        }
        Log.Warning($"{what.GetType().Name} stays without an answer");
        ZRGSProtocolDispather.instance.DoWithout(this, what.getMainOrder(), what.getSubOrder(), request);
    }
}
