namespace Client.Features.Social;

/// <summary>A setting that keeps strangers away. It asks before it does, and follows what the server has stored.</summary>
[Window]
public sealed partial class BlockToggle : _ATGGUIWndTabItem<GGUIMonoCommonTab>
{
    ESettingFlags _flag;
    string _question = "";

    public void Serve(ESettingFlags flag, string question)
    {
        _flag = flag;
        _question = question;
    }

    protected override void _onShowWnd() => _refreshFlagTab();

    protected override void _onClickSelectButton()
    {
        if (isOn)
            Set(false);
        else
            Alert.Ask(_question, () => Set(true));
    }

    [Listen(WinMsgType.ON_SWITCH_FLAG)]
    void _refreshFlagTab() => setSelected(ZRGCommon.isFlagOpen(_flag, ZRPlayer.instance.playerInfo[EPlayerParam.SETTING_FLAGS]));

    void Set(bool blocks)
    {
        if (!scope.IsEnded)
            setSelected(blocks);
        ZRGCommon.setFlagValue(_flag, blocks);
    }
}
