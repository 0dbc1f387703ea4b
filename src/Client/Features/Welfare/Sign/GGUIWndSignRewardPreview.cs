namespace Client.Features.Welfare;

[Binding("gui/game_gui.qpk", "win_sign_reward_info")]
public sealed class GGUIMonoSignRewardPreview : RewardPreviewMono
{
    public Image imgIcon;
    public Label txtunlockDays;
}

/// <summary>What lies in a box of the shrine, and how many sign-ins open it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndSignRewardPreview : RewardPreviewWnd<GGUIMonoSignRewardPreview>
{
    [Node("GQueueAddNodeSignRewardPreviewNode", isOnlyUINode = false)]
    public void refreshWnd(IEnumerable<ItemShowData> items, string unlockDays, GSpriteIndex icon)
    {
        ShowItems(items);
        wnd.txtunlockDays.Say("#1_sign_unlock_condition", unlockDays);
        wnd.imgIcon.Show(icon);
    }
}
