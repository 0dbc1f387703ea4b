namespace Client.Login;

[Binding("gui/login_gui.qpk", "win_start_game")]
public sealed class GGUIMonoLoginStartGame : _A_GGUI_BasicUIWndMono
{
    public SceneObject enterBtn, btnHelp;

    /// <summary>The way back to the accounts, also for who may not enter.</summary>
    public SceneObject btnAccount;

    /// <summary>Who enters, and where.</summary>
    public Label txtPlayer, txtServer;
}

/// <summary>The player's data is there: the last door before the game.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndLoginStartGame : _A_GGUI_Wnd<GGUIMonoLoginStartGame>
{
    static PlayerInfo Player => ZRPlayer.instance.playerInfo;

    /// <summary>A closed account stays outside.</summary>
    public void isHideStartGameButton(bool isHide) => wnd.enterBtn.Active = !isHide;

    /// <summary>Opens the city; who is new meets the story first.</summary>
    [Click]
    public void enterBtn()
    {
        if (Player.getValue(EPlayerParam.PLAYER_CHAR_ID) == 0)
        {
            GGUIAddSceneStartStory.instance.EnterScene();
            return;
        }
        GQueueMainNodeDefault.instance.Open();
        ZRPlayer.instance.offlineItemComp.showOfflineItemData();
        AskAboutOrders();
    }

    protected override void _onShowWndQX()
    {
        EvenTrackingListener.instance.sendStepReport(2350, "开始进入Start_Game", true);
        wnd.txtPlayer.Text = Player.PlayerName;
        wnd.txtServer.Text = GameSetting.instance.serverName;
        WinMsg.SendMsg(WinMsgType.ON_GAME_LOGIN_DONE);
    }

    [Click]
    void btnAccount()
    {
        // A platform would sign the same account in again.
        if (QXSDKMgr.instance.isUseSDK)
            new GQueueAddNodePlayerAccountSwitch().Open();
        else
            QXGame.instance.relogin(false);
    }

    [Click] void btnHelp() => LoginHelp.Open();

    static partial void AskAboutOrders();
}
