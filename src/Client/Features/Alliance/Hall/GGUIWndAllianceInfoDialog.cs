/*
 * Shows the card of the player's own alliance, with buttons to edit or leave it that appear only
 * if the player's position allows. Both rights are read again at each change of the alliance's
 * info, along with the card.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_info")]
public sealed class GGUIMonoAllianceInfoDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnEdit, btnQuit;
    public GGUIMonoAllianceCard monoCard;
}

/// <summary>All about the player's alliance, and the way out of it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceInfoDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceInfoDialog : _A_GGUI_Wnd<GGUIMonoAllianceInfoDialog>
{
    [Part] GGUIWndAllianceCard monoCard;

    static AllianceComponent Alliances => AllianceComponent.instance;

    protected override void _onShowWndQX() => _refreshWnd();

    /// <summary>
    /// The request is handed to Ask as the action to take, not sent here.
    /// </summary>
    [Click] static void btnQuit() => AllianceViews.Ask(AllianceViews.WithPenalty("#1_quit_alliance_tip"), Alliances.ReqQuitAlliance);

    [Click]
    void btnEdit()
    {
        // Closes this dialog before the manager's opens on its info tab, so the two don't stand
        // over each other.
        _doQuitNode();
        new GQueueAllianceManagerDialog(EAllianceManagerTabType.ALLIANCE_INFO).Open();
    }

    [Listen(WinMsgType.ON_ALLIANCE_INFO_CHANGE)]
    void _refreshWnd()
    {
        monoCard.ShowOwn();
        wnd.btnQuit.Active = Alliances.getAlliancePositionLimit(EAlliancePositionLimitType.IS_QUIT_ALLIANCE);
        wnd.btnEdit.Active = Alliances.getAlliancePositionLimit(EAlliancePositionLimitType.IS_CHANGE_ALLIANCE_INFO);
    }
}
