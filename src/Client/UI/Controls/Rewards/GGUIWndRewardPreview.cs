namespace Client.UI;

/// <summary>At which end a row begins that is too long for its window.</summary>
public enum ERewardGridLayoutWay { NONE, RIGHT, LEFT }

public abstract class RewardPreviewMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoGetItemGrid monoRewardGrid;
    public ERewardGridLayoutWay rewardGridLayoutWay;
}

/// <summary>Base of the windows that show a reward before it is earned.</summary>
public abstract class RewardPreviewWnd<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : RewardPreviewMono
{
    GGUIWndGetItemGrid _grid = null!;

    protected override void _onWndInitDoneQX() => _grid = new(wnd.monoRewardGrid);

    protected void ShowItems(IEnumerable<ItemShowData> items)
    {
        _grid.showItemList(items);
        if (wnd.rewardGridLayoutWay == ERewardGridLayoutWay.RIGHT)
            _grid.moveToRight();
    }
}

[Binding("gui/game_gui.qpk", "win_box_reward_preview")]
public sealed class GGUIMonoRewardPreview : RewardPreviewMono;

/// <summary>What lies in a box.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndRewardPreview : RewardPreviewWnd<GGUIMonoRewardPreview>
{
    [Node("GQueueAddNodeRewardPreviewNode")]
    public void refreshWnd(IEnumerable<ItemShowData> itemShowDataList) => ShowItems(itemShowDataList);
}
