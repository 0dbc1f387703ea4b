/*
 * Shows one player with icon, name, alliance and power, and offers a friend request and a private
 * chat. Show fills the widgets and picks between the friend and stranger objects; the two click
 * handlers work on Data, the player of the cell.
 */
using Client.Features.Chat;
using Client.Features.Social;

namespace Client.Features.Banquets;

public sealed class GGUIMonoDinnerApplyFriendPlayerItem : _TKVCNVMonoGridItem
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtCName, txtAlliance, txtPower;
    public SceneObject btnApplyFriend, btnPrivateChat;
    public List<SceneObject> isFriendShow = [], isStrangerShow = [];
}

/// <summary>Somebody met at a banquet, who could become a friend.</summary>
[Window]
public sealed partial class GGUIWndDinnerApplyFriendPlayerItem : ListCell<DinnerPlayer, GGUIMonoDinnerApplyFriendPlayerItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    public void setInfo(DinnerPlayer player) => ((IShows<DinnerPlayer>)this).Show(player);

    protected override void Show(DinnerPlayer player)
    {
        player.ShowIn(monoPlayerIcon);
        wnd.txtCName.ShowName(player.cname);
        wnd.txtAlliance.ShowName(player.alliance);
        wnd.txtPower.Text = player.nationPower.ToLargeString();
        wnd.isFriendShow.ShowIf(player.isFriend());
        wnd.isStrangerShow.ShowIf(!player.isFriend());
    }

    [Click]
    void btnApplyFriend()
    {
        // Show chose the visible objects when it ran, and the player may have become a friend
        // since, so the click asks again. A friend gets a tip and no request is sent.
        if (Data.isFriend())
            CenterTip.Show("#1_already_friend_tip");
        else
            PlayerFriendComponent.instance.reqApplyForAdd(Data.cId);
    }

    [Click] void btnPrivateChat() => new GQueueMainNodePrivateChat(((_IDinnerPrivateChatPlayer)Data).ToPartner()).Open();
}
