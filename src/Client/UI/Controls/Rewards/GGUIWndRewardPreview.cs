namespace Client.UI;

/// <summary>At which end a row begins that is too long for its window.</summary>
public enum ERewardGridLayoutWay { NONE, RIGHT, LEFT }

[Binding("gui/game_gui.qpk", "win_box_reward_preview")]
public sealed class GGUIMonoRewardPreview : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoGetItemGrid monoRewardGrid;
    public ERewardGridLayoutWay rewardGridLayoutWay;
}

/// <summary>What lies in a box.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndRewardPreview : _A_GGUI_Wnd<GGUIMonoRewardPreview>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    [Node("GQueueAddNodeRewardPreviewNode")]
    public void refreshWnd(IEnumerable<ItemShowData> itemShowDataList)
    {
        monoRewardGrid.showItemList(itemShowDataList);
        if (wnd.rewardGridLayoutWay == ERewardGridLayoutWay.RIGHT)
            monoRewardGrid.moveToRight();
    }
}
