namespace Client.Features.Profile;

/// <summary>What the mines have yielded while the player was away.</summary>
[Binding("gui/game_gui.qpk", "win_offline_item")]
public sealed class ZRGGUIMonoOfflineItem : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer? animMiningDuration;
    public Label txtMiningDuration;
    public Label txtGold;
    public GGUIMonoCommonCostItemGrid monoCommonItemGrid;
    public SceneObject btnMining;
}
