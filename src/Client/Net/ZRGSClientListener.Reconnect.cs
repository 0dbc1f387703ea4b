namespace Client.Net;

// Getting a lost connection back. A connection that has been replaced has no say in it.
partial class ZRGSClientListener
{
    const int MostTries = 5;
    const double RetryDelay = 0.5, LateRetryDelay = 3;
    const double NetworkCheckInterval = 0.5;
    const long LeastOfflineLimit = 1800;

    /// <summary>Resumes the session: what the server lacks is sent again, and the other way round.</summary>
    public void reLogin()
    {
        s_session.Value.LoginType = EZRGSLoginType.WITH_RELOGIN_KEY;
        Replace(new ZRGSClientListener(getConnectIP, getConnectPort, UID, ReloginKey));
    }

    public override void LoginSuc(string? customRetMsg)
    {
        if (!IsCurrent)
            return;
        s_session.Value.TryCount = 0;
        isLogined = true;
        ZRFpsAndPingMgr.instance.AwaitAnswer(this);
        if (!IsLocal)
            KVNetworkCheck.instance.startCheck(NetworkCheckInterval, _onNetworkChg);
        ConnectionScreen.Current.IsReconnecting = false;
        if (QXGame.instance.IsHaveReconnect)
            sendMes(new GC2GS_001_004_ReqOfflineMs());
    }

    public override void ConnectFail()
    {
        if (!IsCurrent)
            return;
        ConnectionScreen.Current.Report(2051, "FAILED: 链接 gate server失败");
        Drop();
        var session = s_session.Value;
        if (session.TryCount >= MostTries)
        {
            GiveUp("#0_reconnect_tip");
            return;
        }
        Retry(getReloginInterval(++session.TryCount), session.LoginType == EZRGSLoginType.WITH_RELOGIN_KEY ? reLogin : BeginAgain);
    }

    public override void LoginFail()
    {
        if (!IsCurrent)
            return;
        ConnectionScreen.Current.Report(2051, "FAILED: 登录 gate server 失败！");
        Drop();
        GiveUp("#0_relogin_fail_tip");
    }

    public override void Disconnect(DisconnectReason reason)
    {
        if (!IsCurrent)
            return;
        Drop();
        QXGame.instance.IsHaveReconnect = true;
        ConnectionScreen.Current.IsReconnecting = true;
        // Before the greeting nothing has begun that would have to be resumed.
        Retry(RetryDelay, ReloginKey == null && !_isGreeted ? BeginAgain : reLogin);
    }

    public override void InitFail()
    {
        if (!IsCurrent)
            return;
        Drop();
        Retry(LateRetryDelay, BeginAgain);
    }

    /// <summary>Seconds until the next attempt.</summary>
    public double getReloginInterval(int reloginCount) => reloginCount > 3 ? LateRetryDelay : RetryDelay;

    /// <summary>Ends the connection as if it had broken, if it is still the current one.</summary>
    internal void TakeForLost(string why)
    {
        if (!IsCurrent || isExit)
            return;
        Log.Warning($"The connection to the game server is taken for lost: {why}");
        logout();
        Disconnect(DisconnectReason.READING_ERROR);
    }

    /// <summary>The server tells how long the player was away.</summary>
    internal static void retOffLineMs(long offlineMs)
    {
        var seconds = Math.Max(GRefdataCoreMgr.instance.general?.offline_max_time ?? 0, LeastOfflineLimit);
        if (offlineMs <= seconds * 1000)
            return;
        QXGame.instance.IsHaveReconnect = false;
        ConnectionScreen.Current.GiveUp("#1_offline_over_limit_time");
    }

    void BeginAgain() => Begin(getConnectIP, getConnectPort, UID, Token);

    static void Drop() => s_session.Value.Current = null;

    static void Retry(double delay, Action attempt) => QXTask.doInUpdateEx(attempt, delay, false, s_session.Value.Retry);

    static void GiveUp(string textKey)
    {
        s_session.Value.TryCount = 0;
        ConnectionScreen.Current.IsReconnecting = false;
        ConnectionScreen.Current.GiveUp(textKey);
    }

    void _onNetworkChg(Reachability last, Reachability now)
    {
        if (!isExit)
            ConnectionScreen.Current.IsReconnecting = now == Reachability.None;
    }
}
