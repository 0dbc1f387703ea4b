/*
 * Connects the network layer's events to the game: it supplies the handshake, shows the
 * reconnecting scene, and stores what the greeting tells of the server. When a connection can't be
 * kept, GiveUp asks the player to confirm before a new login, while StartOver goes on without
 * asking.
 */
namespace Client.Login;

/// <summary>The connection as players of the game see it.</summary>
sealed class GameScreen : ConnectionScreen
{
    bool _isReconnecting;

    public override string HandshakeText => QXGame.instance.initJsonData();

    public override bool IsReconnecting
    {
        get => _isReconnecting;
        set
        {
            // Setting the same value again does nothing, so LeaveGame can set false without
            // quitting a scene that was not entered here.
            if (_isReconnecting == value)
                return;
            _isReconnecting = value;
            if (value)
                GGUIAddSceneReconnecting.instance.enterScene();
            else
                GGUIAddSceneReconnecting.instance.quitScene();
        }
    }

    public override void Report(int step, string text) => EvenTrackingListener.instance.sendStepReport(step, text, true);

    public override void GiveUp(string textKey)
    {
        MesMgr.instance.showOneBtnMes(Text(textKey), Text("#1_confirm"), static () => QXGame.instance.relogin(false));
    }

    public override async void StartOver()
    {
        if (!QXGame.instance.isRealEnterGame)
        {
            await CDNConfigMgr.instance.FollowServers();
            StartBox.TryAgain();
            return;
        }
        // Set before the new login, whose START_GAME view then presses the start button by itself
        // and clears the flag.
        GStageLogin.instance.EntersAtOnce = true;
        QXGame.instance.relogin(true);
    }

    public override void Greeted(GS2GC_001_001_RetBasicInfo greeting)
    {
        // onConnectDone reads this UID for the badges, the crash report and the monitor.
        ZRAccountMgr.instance.UID = greeting.cid;
        var name = greeting.usName ?? "";
        GameSetting.instance.setServerId(CDNConfigMgr.instance.getConnectServerIp(), greeting.usServerId, name);
        GameSetting.instance.serverName = name;
        GameResCore.instance.setServerResVersion(greeting.version ?? "");
    }
}
