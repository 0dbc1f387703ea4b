namespace Client.Login;

/// <summary>The ways to sign in to the platform, for builds that let the player choose one before the login.</summary>
[Binding("gui/login_gui.qpk", "win_sdk_login")]
public sealed class ZRGGUIMonoSDKLogin : _A_GGUI_BasicUIWndMono
{
    public ZRGGUIMonoSDKLoginGrid loginGrid;

    /// <summary>Ways that have a place of their own beside the grid.</summary>
    public List<ZRGGUIMonoSDKLoginGridItem> staticLoginList = [];

    public SceneObject moreLoginItem, moreLoginClick, simpleLoginItem, simpleLoginClick;
}

public sealed class ZRGGUIMonoSDKLoginGrid : _TKVCNVMonoContainerWnd<ZRGGUIMonoSDKLoginGridItem>;

public sealed class ZRGGUIMonoSDKLoginGridItem : _TKVCNVMonoGridItem
{
    public Image imgLoginIcon;
    public Label txtName;
    public SceneObject btnLogin;

    /// <summary>Seen for a way that has been used before, and for the one that was used last.</summary>
    public List<SceneObject> everLoginShowList = [], lastLoginShowList = [];
}

/// <summary>Covers the login while the platform signs the player in.</summary>
[Binding("gui/login_gui.qpk", "win_sdk_logining")]
public sealed class ZRGGUIMonoSDKLogining : _A_GGUI_BasicUIWndMono
{
    public SceneObject userBtn;
}
