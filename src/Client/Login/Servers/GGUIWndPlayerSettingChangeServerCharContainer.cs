/*
 * Shows the account's characters as rows with name, id, power and server. The window hands over
 * the list already sorted, and a click on a row comes back to its Play method, which logs in on
 * that character's server.
 */
namespace Client.Login;

public sealed class GGUIMonoPlayerSettingChangeServerCharContainer
    : _TKVCNVMonoContainerWnd<GGUIMonoPlayerSettingChangeServerCharContainerItem>;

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
    : Container<SYS_AccountCharInfo, GGUIWndPlayerSettingChangeServerCharContainerItem>;

[Window]
public sealed partial class GGUIWndPlayerSettingChangeServerCharContainerItem
    : ListCell<SYS_AccountCharInfo, GGUIMonoPlayerSettingChangeServerCharContainerItem>
{
    protected override void Show(SYS_AccountCharInfo character)
    {
        wnd.texPlayerName.Text = character.playerName;
        wnd.texPlayerId.Text = Text("#1_player_id", character.cid);
        wnd.texPlayerPower.Text = Text("#1_player_power", character.nationPower);
        // Empty if the server isn't in the list that was loaded last.
        wnd.texServerName.Text = ZRPlayer.instance.serverComponent.getServerNameByServerId(character.serverId) ?? "";
        // The character being played gets a mark in place of the button, so it can't be chosen
        // again.
        var isCurrent = character.cid == ZRPlayer.instance.playerInfo.CID;
        wnd.goCurrentChar.Active = isCurrent;
        wnd.btnClick.Active = !isCurrent;
    }
}
