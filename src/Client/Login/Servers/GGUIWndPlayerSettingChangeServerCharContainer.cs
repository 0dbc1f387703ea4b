namespace Client.Login;

public sealed class GGUIMonoPlayerSettingChangeServerCharContainer : _TKVCNVMonoContainerWnd<GGUIMonoPlayerSettingChangeServerCharContainerItem>;

public sealed class GGUIMonoPlayerSettingChangeServerCharContainerItem : _TKVCNVMonoGridItem
{
    public SceneObject btnClick;

    /// <summary>The one who is being played.</summary>
    public SceneObject goCurrentChar;

    public Label texPlayerName, texPlayerId, texPlayerPower, texServerName;
}

/// <summary>The players of the account, the latest first.</summary>
[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerCharContainer
    : _A_GGUI_Container_SWnd<GGUIMonoPlayerSettingChangeServerCharContainerItem, GGUIMonoPlayerSettingChangeServerCharContainer, GGUIWndPlayerSettingChangeServerCharContainerItem>
{
    public event Action<SYS_AccountCharInfo>? onCharItemClick;

    public void setInfo(List<SYS_AccountCharInfo> charInfoList) =>
        Fill(charInfoList, (item, character) => item.setInfo(character, () => onCharItemClick?.Invoke(character)));
}

[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerCharContainerItem : _A_GGUI_ContainerItem_SWnd<GGUIMonoPlayerSettingChangeServerCharContainerItem>
{
    Action? _clicked;

    public void setInfo(SYS_AccountCharInfo character, Action clicked)
    {
        _clicked = clicked;
        var texts = TextTranslate.instance;
        wnd.texPlayerName.Text = character.playerName;
        wnd.texPlayerId.Text = texts.getLanguage("#1_player_id", character.cid);
        wnd.texPlayerPower.Text = texts.getLanguage("#1_player_power", character.nationPower);
        wnd.texServerName.Text = ZRPlayer.instance.serverComponent.getServerNameByServerId(character.serverId) ?? "";
        var isCurrent = character.cid == ZRPlayer.instance.playerInfo.CID;
        (wnd.goCurrentChar.Active, wnd.btnClick.Active) = (isCurrent, !isCurrent);
    }

    [Click] void btnClick() => _clicked?.Invoke();
}
