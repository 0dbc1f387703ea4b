namespace Client.Login;

[Binding("gui/login_gui.qpk", "dev_win_login_way")]
public sealed class GGUIMonoDevLoginWay : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnVisitor, btnQBAccount, btnMoreWay;
}

/// <summary>The first window that a new player sees: to begin anew, or with an account that there is.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDevLoginWay : _A_GGUI_Wnd<GGUIMonoDevLoginWay>
{
    [Click] void btnVisitor() => GGUIWndDevLogin.instance.Open("", isNew: true);
    [Click] void btnQBAccount() => GGUIWndDevLogin.instance.Open(ZRAccountMgr.instance.User);
}
