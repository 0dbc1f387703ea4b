namespace Client.UI;

public sealed class GGUIMonoSysItem : _TKVCNVMonoGridItem
{
    public RawImage icon;
    public Label txtName, txtDesc, txtUnlockTip, txtProgress;
}

/// <summary>A part of the game that is still to open, and how far the player has come.</summary>
[Window]
public sealed partial class GGUIWndSysItem : ListCell<FuncUnlockInfo, GGUIMonoSysItem>
{
    protected override void Show(FuncUnlockInfo info)
    {
        wnd.icon.Show(info.texIcon);
        wnd.txtName.Text = info.funcName;
        wnd.txtDesc.Text = info.funcIntroduce;
        wnd.txtUnlockTip.Text = info.getUnlockConditionDesc();
        wnd.txtProgress.Text = info.getProgressDesc();
    }

    protected override void _onReset() => wnd.icon.Show((GTextureIndex?)null);
}
