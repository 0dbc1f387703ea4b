using System.Numerics;

namespace Client.Features.Bag;

/// <summary>Base of the bindings of windows in which gains come one after another.</summary>
public abstract class GGUIMonoGains : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoGetItemGrid monoRewardGrid;

    /// <summary>Seconds from one cell to the next.</summary>
    public float cutTime = 0.16f;

    /// <summary>The grid grows to so many lines, and scrolls from then on.</summary>
    public int maxLine = 2;
    public int columnCount = 5;
    public float lineHeight = 200;

    public void Fit(int count)
    {
        var lines = Math.Min(maxLine, (count + columnCount - 1) / columnCount);
        var size = monoRewardGrid.Object.AddMissingComponent<LayoutItem>();
        size.Preferred = size.Preferred with { Y = lineHeight * lines };
        // A single line stands in the middle.
        monoRewardGrid.itemContainer.Columns = Math.Clamp(count, 1, columnCount);
    }
}

[Binding("gui/game_gui.qpk", "win_get_reward")]
public sealed class GGUIMonoGetItem : GGUIMonoGains
{
    /// <summary>Heard with each cell that comes.</summary>
    public long cellAudioId;

    /// <summary>From this quality on an item shines.</summary>
    public EQualityType shiningQuality = EQualityType.QUALITY3;
}

/// <summary>Shows what the player has just gained, one cell after another.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndGetItem : _A_GGUI_Wnd<GGUIMonoGetItem>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    Action? _onWndHide;

    /// <summary>Runs once, when the window is next hidden.</summary>
    public void regOnWndHideDelegate(Action? action) => _onWndHide += action;

    [Node("GQueueAddNodeGetItemNode")]
    public void refreshWnd(List<CommonItemData> itemList)
    {
        wnd.Fit(itemList.Count);
        monoRewardGrid.showItemList(itemList);
    }

    public void refreshWnd(GS2GC_003_050_OnGainItemList msg)
    {
        refreshWnd(msg.itemList.ConvertAll(static item => new CommonItemData(item)));
        monoRewardGrid.SkipEntrance();
    }

    protected override void _onWndInitDoneQX()
    {
        monoRewardGrid.Interval = wnd.cutTime;
        monoRewardGrid.Came += (cell, item) =>
        {
            PlayerAudioMgr.instance.playOneShotClip([wnd.cellAudioId], null, Vector3.Zero);
            scope.playUISfx(Sfx.Sparkle, cell.go);
            if (ZRGCommon.getItemQuality(item.Type, item.Id) >= wnd.shiningQuality)
                cell.Shine();
        };
    }

    protected override void _onShowWndQX() => WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_GET_ITEM);

    protected override void _onHideWndQX()
    {
        var told = _onWndHide;
        _onWndHide = null;
        Log.GuardEach("the end of a gain", told);
    }

    protected override void _onDiscard() => WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
}

partial class GQueueAddNodeGetItemNode
{
    readonly Action? _onQuitNode;

    public GQueueAddNodeGetItemNode(List<CommonItemData> itemList, Action? onQuitNode) : this(itemList) => _onQuitNode = onQuitNode;
    public GQueueAddNodeGetItemNode(List<Common_ItemInfo> gains, Action? onQuitNode)
        : this(gains.ConvertAll(static item => new CommonItemData(item)), onQuitNode) { }

    public override void onClose() => _onQuitNode?.Invoke();
}

[Binding("gui/game_gui.qpk", "win_get_item")]
public sealed class ZRGGUIMonoGetItem : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonItemGrid rewardGrid;
    public SceneObject returnBtn;
}

/// <summary>Shows what a reward may bring.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class ZRGGUIWndGetItem : _A_GGUI_Wnd<ZRGGUIMonoGetItem>
{
    [Part] GGUIWndCommonItemGrid rewardGrid;

    [Node("RewardPreviewNode")]
    public void ShowReward(long rewardId) =>
        rewardGrid.showItemList(GRefdataCoreMgr.instance.rewardMap.getRef(rewardId)?.getPreviewItemList() ?? []);

    protected override void _onHideWndQX() => rewardGrid.clearAll();

    [Click]
    void returnBtn()
    {
        _doQuitNode();
        _ = hideWnd();
    }
}
