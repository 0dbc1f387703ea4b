/*
 * Three windows that list reward items in a grid, each opened by its own queue node. Two of them
 * take a reward id and read the preview from the reward table; the third is handed the items
 * themselves, through NoticeDealer_ActivityGetItem.
 */
using Client.Features.Bag;

namespace Client.Features.Activities;

[Binding("gui/game_gui.qpk", "win_c_a_reward_info")]
public sealed class GGUIMonoCommonActivityScoreReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoGetItemGrid monoRewardGrid;
}

/// <summary>What the player's score in an activity stands for.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndCommonActivityScoreReward : _A_GGUI_Wnd<GGUIMonoCommonActivityScoreReward>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    /// <summary>
    /// An id without a row hands null to the grid and logs nothing.
    /// </summary>
    [Node("GQueueCommonActivityScoreReward", Type = EZRUIQueueNodeType.MAIN)]
    public void setParam(long rewardId) =>
        monoRewardGrid.showItemList(GRefdataCoreMgr.instance.rewardMap.getRef(rewardId)?.getPreviewItemList());
}

[Binding("gui/game_gui.qpk", "win_activity_reward_preview")]
public sealed class GGUIMonoActivityRewardPerview : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoGetItemGrid monoItemGrid;
}

/// <summary>What any reward may bring.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndActivityRewardPreview : _A_GGUI_Wnd<GGUIMonoActivityRewardPerview>
{
    [Part] GGUIWndGetItemGrid monoItemGrid;

    /// <summary>
    /// An id without a row is logged as an error and leaves the grid untouched.
    /// </summary>
    [Node("GQueueActivityRewardPreview", Type = EZRUIQueueNodeType.MAIN)]
    public void setInfo(long rewardId)
    {
        if (GRefdataCoreMgr.instance.rewardMap.getRef(rewardId) is { } row)
            monoItemGrid.showItemList(row.getPreviewItemList());
        else
            Log.Error($"未获取到奖励内容rewardId：{rewardId}");
    }
}

/// <summary>
/// Makes its node whatever the list holds; unlike NoticeDealer_ActivityItemOver, it doesn't check
/// for an empty one.
/// </summary>
public sealed class NoticeDealer_ActivityGetItem(List<Common_ItemInfo> itemList)
    : NodeNotice(() => new GQueueAddNodeActivityGetItemNode(itemList));

/// <summary>
/// Has no fields of its own: Fit and cutTime, which the window uses, come from GGUIMonoGains.
/// </summary>
[Binding("gui/game_gui.qpk", "win_c_a_quest_get")]
public sealed class GGUIMonoActivityGetItem : GGUIMonoGains;

/// <summary>What an activity has just brought.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndActivityGetItem : _A_GGUI_Wnd<GGUIMonoActivityGetItem>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    [Node("GQueueAddNodeActivityGetItemNode")]
    public void refreshWnd(List<Common_ItemInfo> itemList)
    {
        // The window is fitted to the number of items first, and the interval is set before the
        // items are shown, so that it already holds for the first of them.
        wnd.Fit(itemList.Count);
        monoRewardGrid.Interval = wnd.cutTime;
        monoRewardGrid.showItemList(itemList);
    }

    /// <summary>
    /// Hooked up when the window is made and not in refreshWnd, where each refresh would add
    /// another handler and the sound would play several times for a cell.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoRewardGrid.Came += (cell, _) => scope.playUISfx(Sfx.Sparkle, cell.go);
}
