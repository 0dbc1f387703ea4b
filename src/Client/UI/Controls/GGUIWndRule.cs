namespace Client.UI;

[Binding("gui/game_gui.qpk", "win_rule")]
public sealed class GGUIMonoRule : _A_GGUI_BasicUIWndMono
{
    public Button btnClose;
    public Label txtTitle, txtContent;
    public ScrollView scrollView;
}

/// <summary>A rules button as a field of a binding. Nothing reads it; see <see cref="GGUICustomMonoOpenRuleWndBtn"/>.</summary>
public sealed class GGUIMonoRuleButton : _A_GGUI_BasicUIWndMono
{
    public SceneObject? btnRule;
    public string txtTitleKey = "", txtContentKey = "";
}

/// <summary>A title over a long text, as the small rules buttons of many windows open it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndRule : _A_GGUI_Wnd<GGUIMonoRule>
{
    [Node("GUIQueueAddNodeRule", NeedAutoRemove = true)]
    public void refreshWindow(string title, string content)
    {
        if (title == "" || content == "")
        {
            Log.Error("点击的规则按钮配置错误");
            _doQuitNode();
            return;
        }
        wnd.txtTitle.Text = Text(title);
        wnd.txtContent.Text = Text(content);
    }

    // A text that moves by itself is hard to catch.
    protected override void _onShowWndQX() => wnd.scrollView.Enabled = false;
    protected override void _onShowDone() => wnd.scrollView.Enabled = true;
}
