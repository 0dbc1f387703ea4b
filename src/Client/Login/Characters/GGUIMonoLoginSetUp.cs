namespace Client.Login;

/// <summary>A face and a name on one small page, for builds that show no figure.</summary>
[Binding("gui/login_gui.qpk", "win_set_up")]
public sealed class GGUIMonoLoginSetUp : _A_GGUI_BasicUIWndMono
{
    public UIRect charPreviewContainer;
    public GGUIMonoLoginSetUpIconContainer charGrid;
    public InputField nameInput;
    public SceneObject randomNameBtn, enterBtn;
}

[Binding("gui/login_gui.qpk", "login_set_up_icon_container")]
public sealed class GGUIMonoLoginSetUpIconContainer : _TKVCNVMonoContainerWnd<GGUIMonoLoginSetUpIconContainerItem>
{
    public Image selectedImage;
}

public sealed class GGUIMonoLoginSetUpIconContainerItem : _TKVCNVMonoGridItem
{
    public Image icon;
}
