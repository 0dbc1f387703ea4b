/*
 * Lists the blocked players and lets each be unblocked. The window draws what Looks holds, asks
 * the server for the list, and draws again whenever a message says that the list was fetched or
 * changed. The cells only send the request to unblock; their line goes with the redraw that
 * follows ON_REMOVE_SHIELD.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "win_player_masking_other")]
public sealed class GGUIMonoPlayerSettingShieldMsg : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoGridWnd<GGUIMonoPlayerSettingShieldMsgGridItem> monoShieldGrid;
    public Label texNum;
}

/// <summary>The players whose messages are blocked.</summary>
[Window(EKVUIWndLayer.NORMAL), Node("GQueueAddNodePlayerSettingShieldMsg", Type = EZRUIQueueNodeType.ADDITION)]
public sealed partial class GGUIWndPlayerSettingShieldMsg : _A_GGUI_Wnd<GGUIMonoPlayerSettingShieldMsg>
{
    [Part] Grid<Common_ShieldPlayer, GGUIWndPlayerSettingShieldMsgGridItem> monoShieldGrid;

    protected override void _onShowWndQX()
    {
        // Drawn before the request, so that the entries already held are visible while the answer
        // is on its way.
        _refreshWnd();
        Looks.reqShieldList();
    }

    [Listen(WinMsgType.ON_GET_SHIELD_LIST), Listen(WinMsgType.ON_REMOVE_SHIELD), Listen(WinMsgType.ON_ADD_SHIELD)]
    void _refreshWnd()
    {
        // A new list for each redraw, since addRangeShieldPlayerList adds to what it is given.
        var blocked = new List<Common_ShieldPlayer>();
        var most = Refdata.general?.shield_max_num ?? 0;
        Looks.addRangeShieldPlayerList(blocked);
        // The grid is cut at the limit but the label counts all: with 52 blocked and a limit of
        // 50, 50 lines stand under the numbers 52 and 50. Without the table the limit is 0 and the
        // grid stays empty.
        monoShieldGrid.Show(blocked.Take((int)most));
        wnd.texNum.Text = Text("#1_num_depart_num", blocked.Count, most);
    }
}

public sealed class GGUIMonoPlayerSettingShieldMsgGridItem : _TKVCNVMonoGridItem
{
    public Label texName, texCid, texPower, texServerName;
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public SceneObject btnRemove;
}

[Window]
public sealed partial class GGUIWndPlayerSettingShieldMsgGridItem : ListCell<Common_ShieldPlayer, GGUIMonoPlayerSettingShieldMsgGridItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override void Show(Common_ShieldPlayer player)
    {
        // Names are typed by players, so they are escaped before they reach a label that may read
        // marks in them.
        wnd.texName.Text = TextMarks.Escape(player.name ?? "");
        wnd.texServerName.Text = TextMarks.Escape(player.serverName ?? "");
        wnd.texCid.Text = Text("#1_player_id", player.cid);
        wnd.texPower.Text = Text("#1_player_power", player.nationPower.ToLargeString());
        monoPlayerIcon.setPlayerInfo(player.icon, player.iconBgk, player.vipLevel);
    }

    [Click] void btnRemove() => Looks.reqRemoveShield(Data.cid);
}
