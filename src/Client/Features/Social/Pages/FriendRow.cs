/*
 * Draws one player in a list and opens their details when the icon is clicked. Subclasses add
 * their own buttons and bring a mono derived from FriendRowMono. Rows can be given another player,
 * so Show sets each field anew, and handlers must read Data when they run.
 */
namespace Client.Features.Social;

public abstract class FriendRowMono : _TKVCNVMonoGridItem
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public SceneObject btnPlayerIcon, goOnline, goRed;
    public Label txtPlayerName, txtPower, txtAllianceName, txtOfflineTime;
}

/// <summary>A player in a list of friends, applicants or the blocked; only the buttons differ.</summary>
public abstract class FriendRow<TMono>(TMono wnd) : ListCell<FriendInfo, TMono>(wnd) where TMono : FriendRowMono
{
    GGUIWndPlayerIcon _icon = null!;

    protected override void _onWndInitDone()
    {
        _icon = new GGUIWndPlayerIcon(wnd.monoPlayerIcon);
        // Data is read at the click, so the player now in the row is the one opened.
        OnClick(wnd.btnPlayerIcon, () => Others.ShowPlayer(Data.cid), passOn: true);
    }

    protected override void Show(FriendInfo info)
    {
        _icon.setPlayerInfo(info.icon, info.iconBkg, info.vipLevel);
        // Names are written by players, so marks in them are escaped before they reach the label.
        wnd.txtPlayerName.Text = TextMarks.Escape(info.name);
        wnd.txtAllianceName.Text = TextMarks.Escape(info.guildName);
        wnd.txtPower.Text = info.nationPower.ToLargeString();
        wnd.goOnline.Active = info.lastLogoutTime == 0;
        wnd.goRed.Active = info.isNew;
        // Reads goOnline, so it must come after that is set.
        wnd.txtOfflineTime.Object.Active = !wnd.goOnline.Active;
        wnd.txtOfflineTime.Text = TimeUtil.SecondsToTime_Two(info.lastLogoutTime);
    }
}
