namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_questes_power_tip")]
public sealed class GGUIMonoQuestesPowerTip : _A_GGUI_BasicUIWndMono
{
    /// <summary>The banner stays as long as its clip.</summary>
    public ClipPlayer? anim;
    public Label txtDesc;
}

/// <summary>The banner of a quest whose goal is reached.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndQuestesPowerTip : _A_GGUI_Wnd<GGUIMonoQuestesPowerTip>
{
    string _desc = "";

    public void setShowWnd(string desc)
    {
        _desc = desc;
        _ = showWnd();
    }

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        wnd.txtDesc.Text = _desc;
        if (wnd.anim?.Play() == true)
            await scope.Wait(wnd.anim.LengthOf(wnd.anim.Default));
        else
            Debug.LogError("wnd.anim is null");
        GUIAddSceneQuestesPowerTip.instance.quitScene();
    });

    protected override void _onHideWndQX() => _desc = "";

    /// <summary>Makes way for a moment, after which the banner comes again.</summary>
    [Listen(WinMsgType.ON_MOMENT)]
    void Yield(bool isOn)
    {
        if (!isOn)
            return;
        var desc = _desc;
        GUIAddSceneQuestesPowerTip.instance.quitScene();
        GUIAddSceneQuestesPowerTip.instance.ShowAgain(desc);
    }
}

public sealed class GUIAddSceneQuestesPowerTip : _A_AdditionUIScene
{
    const double FreshTime = 20;

    /// <summary>When the quest was done whose banner is seen.</summary>
    double _since;

    public static GUIAddSceneQuestesPowerTip instance => PTBSingleton<GUIAddSceneQuestesPowerTip>.instance;

    /// <summary>Shows the banner, unless another is seen.</summary>
    public async void showTip(string desc)
    {
        if (isEntered)
            return;
        await showScene();
        GGUIWndQuestesPowerTip.instance.setShowWnd(desc);
    }

    public void ShowDone(string quest) => ShowLater(Text("#1_main_quests_done", quest));

    /// <summary>Shows the banner as soon as nothing else is being shown, unless it is old news by then.</summary>
    public void ShowLater(string desc) => Show(desc, Time.Real);

    internal void ShowAgain(string desc) => Show(desc, _since);

    void Show(string desc, double since)
    {
        var login = PlayerQuestsTipComponent.instance.scope;
        login.Run(async () =>
        {
            await Moments.instance.Lull(login);
            if (Time.Real - since >= FreshTime)
                return;
            _since = since;
            showTip(desc);
        });
    }

    protected override async void _onEnterScene()
    {
        scope.HoldEyes(ERank.REMARK);
        await GGUIWndQuestesPowerTip.instance.load();
        setSceneInited();
    }

    protected override void _onQuitUIScene() => GGUIWndQuestesPowerTip.instance.discard();
}
