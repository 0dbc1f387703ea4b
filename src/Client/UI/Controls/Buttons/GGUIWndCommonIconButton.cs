namespace Client.UI;

public sealed class GGUIMonoCommonIconButton : _A_GGUI_BasicUIWndMono
{
    public Image icon;
    public Label txtContent;
    public SceneObject btnClickBtn;
}

/// <summary>A button whose icon and caption come from a table.</summary>
[Window]
public sealed partial class GGUIWndCommonIconButton : _A_GGUI_SubWnd<GGUIMonoCommonIconButton>
{
    public Action? onClickButton { get; set; }

    /// <param name="spriteIndex">Null leaves the icon as it is.</param>
    public void setInfo(GSpriteIndex? spriteIndex, string str)
    {
        if (spriteIndex is not null)
            wnd.icon.Show(spriteIndex);
        wnd.txtContent.Text = str;
    }

    protected override void _onReset() => wnd.icon.Show((GSpriteIndex?)null);
    protected override void _onDiscard() => onClickButton = null;

    [Click] void btnClickBtn() => onClickButton?.Invoke();
}
