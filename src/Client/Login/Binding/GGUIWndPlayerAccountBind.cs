namespace Client.Login;

[Binding("gui/game_gui.qpk", "win_player_identity")]
public sealed class GGUIMonoPlayerAccountBind : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label texName, texId, texServer;
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public GGUIMonoPlayerAccountBindContainer monoAccountBindContainer;

    /// <summary>How the player is signed in to the platform.</summary>
    public Image curLoginIcon;
    public Label txtCurLogin;

    /// <summary>Seen where a platform has signed the player in.</summary>
    public SceneObject goPlatform;

    /// <summary>Lead to another account, and to other servers and characters.</summary>
    public SceneObject switchBtn, btnServer;

    /// <summary>Seen where there is nothing that the account could be tied to.</summary>
    public SceneObject goNone;
}

/// <summary>Who the player is, and what the account is tied to.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodePlayerAccountBind")]
public sealed partial class GGUIWndPlayerAccountBind : _A_GGUI_Wnd<GGUIMonoPlayerAccountBind>
{
    [Part("monoPlayerIcon")] GGUIWndPlayerIcon _face;
    [Part] GGUIWndPlayerAccountBindContainer monoAccountBindContainer;

    protected override void _onShowWndQX()
    {
        var player = ZRPlayer.instance.playerInfo;
        wnd.texName.Text = player.PlayerName;
        wnd.texId.Text = $"{player.CID}";
        wnd.texServer.Text = player.ServerName;
        _face.setPlayerInfo(player[EPlayerParam.ICON], player[EPlayerParam.ICON_BGK], 0);
        _face.setVipEnable(false);
        ShowSignIn(PlayerAccountObj.Find(QXSDKMgr.instance.getCurrentLoginType()));
        // Nothing is offered before it is known what is tied.
        monoAccountBindContainer.Show(null);
        wnd.goNone.Active = false;
        var visit = scope;
        QXSDKMgr.instance.getBindingList(Refresh, () => Refresh(null));

        void Refresh(List<string>? bound) => QXTask.doInNextUpdate(() =>
        {
            if (visit == scope)
                Show(bound ?? []);
        });
    }

    [Click] Task btnServer() => GGUIWndPlayerSettingChangeServer.Open();

    [Click]
    void switchBtn()
    {
        if (QXSDKMgr.instance.isUseSDK)
        {
            new GQueueAddNodePlayerAccountSwitch().Open();
            return;
        }
        MesMgr.instance.showTwoBtnMes(Text("#1_account_change_tip"), Text("#1_cancel"), null,
            Text("#1_ok"), static () => QXGame.instance.relogin(false));
    }

    void ShowSignIn(PlayerAccountRefObj? way)
    {
        wnd.goPlatform.Active = way != null;
        if (way == null)
            return;
        wnd.curLoginIcon.Show(way.icon);
        wnd.txtCurLogin.Text = Text(way.cur_login_desc);
    }

    /// <summary>The device itself is nothing to tie an account to.</summary>
    void Show(List<string> bound)
    {
        var offered = PlayerAccountObj.Offered().Where(static row => row.bind_account_type != SDKLoginMgr.Device)
            .Select(row => new PlayerAccountObj(row, isBind: bound.Contains(row.bind_account_type))).ToList();
        monoAccountBindContainer.Show(offered);
        wnd.goNone.Active = offered.Count == 0;
    }

    [Click(nameof(monoAccountBindContainer))]
    async Task Bind(PlayerAccountObj entry)
    {
        if (entry.isBind)
            return;
        var type = entry.playerAccountRefObj.bind_account_type;
        var platform = QXSDKMgr.instance;
        Action<Action?, Action?>? bind = type switch
        {
            "facebook" => platform.bindFacebook,
            "google" => platform.bindGoogle,
            "vkontakte" => platform.bindVk,
            "apple" => platform.bindGameCenter,
            _ => null,
        };
        if (bind == null)
            return;
        if (!await PlatformWait.Of(bind))
        {
            CenterTip.Show("#1_player_bind_fail");
            return;
        }
        SDKLoginMgr.instance.setLastSdkLoginType(type);
        _doQuitNode();
        QXGame.instance.relogin(true);
        // Only now, since a new login clears the screen.
        CenterTip.Show("#1_player_bind_succeed_sign_in");
    }
}
