/*
 * Lets the player enter the code of whoever invited them, with a preview of the reward. The code's
 * length is checked here and the rest is left to the server. The window closes when
 * PlayerInviteComponent reports the acceptance.
 */
namespace Client.Features.Social;

[Binding("gui/game_gui.qpk", "win_invited_accept")]
public sealed class GGUIMonoInvite_Accept : _A_GGUI_BasicUIWndMono
{
    public InputField txtInput;
    public SceneObject btnAccept, btnClose;
    public GGUIMonoGetItemGrid monoRewardGrid;
}

/// <summary>Takes the code of whoever has invited the player.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueNodeAcceptInvite", Type = EZRUIQueueNodeType.MAIN, NeedEnterLastNode = true)]
public sealed partial class GGUIInviteAccept : _A_GGUI_Wnd<GGUIMonoInvite_Accept>
{
    const int KeyLength = 12;

    [Part] GGUIWndGetItemGrid monoRewardGrid;

    protected override void _onShowWndQX()
    {
        var tables = GRefdataCoreMgr.instance;
        var invites = PlayerInviteComponent.instance;
        // Without the general table the id falls back to 0, and a reward that is not found hands
        // null to the grid.
        monoRewardGrid.showItemList(tables.rewardMap.getRef(tables.general?.invite_accept_reward ?? 0)?.getPreviewItemList());
        // Subscribed per showing and undone when the scope ends. Otherwise a second showing would
        // leave two handlers, and one acceptance would quit twice.
        invites.OnAcceptedInvite += _doQuitNode;
        scope.Token.Register(() => invites.OnAcceptedInvite -= _doQuitNode);
    }

    [Click]
    void btnAccept()
    {
        var key = wnd.txtInput.Text;
        // An empty code and one of the wrong length get different tips; neither is sent.
        if (key.Length == KeyLength)
            PlayerInviteComponent.instance.reqAcceptInvite(key);
        else
            CenterTip.Show(key == "" ? "#1invite_accept_key_empty" : "#1invite_accept_key_invalid");
    }
}
