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
        var texts = TextTranslate.instance;
        wnd.txtProgress.Text = info.refObj.condition_type switch
        {
            EFunctionUnlockConditionType.NUM => texts.getLanguage("#1_func_unlock_progress_num", info.getProcessCur(), info.getProcessMax()),
            EFunctionUnlockConditionType.LEVEL when ZRPlayer.instance.playerInfo.curLevelRef is { } rank =>
                texts.getLanguage("#1_func_unlock_progress_lvl", texts.getLanguage(rank.name), rank.lv),
            _ => "",
        };
    }

    protected override void _onReset() => wnd.icon.Show((GTextureIndex?)null);
}
