namespace Client.UI;

[Binding("gui/game_gui.qpk", "win_icon_tooltip")]
public sealed class GGUIMonoIconToolTip : _A_GGUI_BasicUIWndMono
{
    /// <summary>What is seen and finds its place beside the touched thing.</summary>
    public UIRect frame;

    public Image icon;
    public Label txtName, txtDes;
}

/// <summary>Tells what an icon means as long as it is pressed.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndIconToolTip : _A_GGUI_Wnd<GGUIMonoIconToolTip>
{
    public void setInfo(long itemId, UIRect rectTransform, float interval)
    {
        if (GRefdataCoreMgr.instance.tooltipItemRefCore.getRef(itemId) is { } row)
        {
            wnd.icon.Show(row.icon);
            wnd.icon.Object.Active = row.icon.enable();
            wnd.txtName.Text = Text(row.name);
            wnd.txtDes.Text = Text(row.desc);
        }
        if (rectTransform.Exists())
            wnd.frame.PlaceBeside(rectTransform, interval);
    }
}

/// <summary>The tool tip of icons, opened by a press and hidden by its end.</summary>
public sealed class GUIAddSceneIconToolTip : _A_AdditionUIScene
{
    Action? _fill;

    public static GUIAddSceneIconToolTip instance => PTBSingleton<GUIAddSceneIconToolTip>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [GGUIWndIconToolTip.instance];

    /// <param name="itemId">Of the table of tool tips.</param>
    /// <param name="interval">Between the tip and what it belongs to.</param>
    public void EnterScene(long itemId, UIRect rectTransform, float interval = 0)
    {
        _fill = () => GGUIWndIconToolTip.instance.setInfo(itemId, rectTransform, interval);
        if (IsShow)
            _fill();
        else
            _ = showScene();
    }

    protected override void _onShowScene() => _fill?.Invoke();
}
