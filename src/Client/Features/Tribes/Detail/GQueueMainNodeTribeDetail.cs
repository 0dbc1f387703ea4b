/*
 * Opens a tribe's page and decides whether it starts with the rebuilding or the details. The queue
 * node covers the change with clouds if needed, shows the page and then has the 3D scene load the
 * buildings. The page swaps its two windows according to _showsPlot, and
 * hideUnlockPlotAndShowTribeDetail turns it from the first to the second. While the node is
 * entered it also follows the quick select message, so its tribe may differ from the one it was
 * created with.
 */
using Client.Features.City;
using Client.Features.Quests;

namespace Client.Features.Tribes;

/// <summary>The page of a tribe. One that has just been won is rebuilt first.</summary>
[Page(EMainUIView.TRIBE_DETAIL, typeof(GGUIWndResBar), typeof(GGUIWndQuestsCues), View = ETDSceneType.TRIBE_DETAIL)]
public sealed partial class GUIAddSceneTribeDetail : _A_AdditionMainUIScene
{
    TribeInfo? _tribe;
    bool _showsPlot;
    Action? _onPlotDone;

    /// <summary>
    /// On a page that is already shown the new values take effect at once; otherwise they wait for
    /// _onShowScene.
    /// </summary>
    public void setShowParam(TribeInfo tribeInfo, bool isShowPlot, Action? onUnlockPlotDone = null)
    {
        _tribe = tribeInfo;
        _showsPlot = isShowPlot;
        _onPlotDone = onUnlockPlotDone;
        if (IsShow)
            _onShowScene();
    }

    public void hideUnlockPlotAndShowTribeDetail()
    {
        _showsPlot = false;
        if (IsShow)
            _onShowScene();
        _onPlotDone?.Invoke();
    }

    protected override void _onShowScene()
    {
        var plot = GGUIWndTribeDetailUnlockPlot.instance;
        var detail = GGUIWndTribeDetail.instance;
        // The window that isn't wanted is hidden before the other is offered, so the two don't
        // compete for the page. The resource bar is moved to the end afterwards so that it is
        // drawn over the window.
        _ = _showsPlot ? detail.hideWnd() : plot.hideWnd();
        _ = Offer(_showsPlot ? plot : detail);
        if (_showsPlot)
            plot.setInfo(_tribe);
        else
            detail.setInfo(_tribe);
        GGUIWndResBar.instance.setAsLastSibling();
    }
}

/// <param name="isNeedShowCloud">The first time; clouds also come whenever the buildings must be loaded.</param>
public sealed class GQueueMainNodeTribeDetail(
    TribeInfo tribeInfo, bool isNeedShowCloud, Action? onTribeDetailShow = null, Action? onTribeDetailHide = null)
    : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN)
{
    public override ENodeUIView nodeUIView => ENodeUIView.TRIBE;
    public override bool NeedEnterLastNode => true;
    public override bool isOnlyUINode => false;

    [JumpTarget(EMainNodeEffectOp.TRIBE_DETAIL)]
    internal static void Open(long tribeId)
    {
        if (PlayerTribeComponent.instance.getTribeInfo(tribeId) is { hasGot: true } tribe)
            new GQueueMainNodeTribeDetail(tribe, isNeedShowCloud: false).Open();
        else
            CenterTip.Show("#1_tribe_not_got");
    }

    /// <summary>Tables may name it, but no view lies behind it.</summary>
    [JumpTarget(EMainNodeEffectOp.TRIBE_DISPATCH)]
    internal static void OpenDispatch(long tribeId) { }

    public override void EnterNode()
    {
        // Taking the handler off first keeps it registered once, even if the node is entered again
        // without having been quit.
        WinMsg.UnregisterMsg(WinMsgType.ON_TRIBE_QUICK_SELECT_TRIBE, _onQuickSelectNewTribe);
        WinMsg.RegisterMsg(WinMsgType.ON_TRIBE_QUICK_SELECT_TRIBE, _onQuickSelectNewTribe);
        if (isNeedShowCloud || !TribeDetailBuildingsMgr.instance.isTribeBuildingsPrefabLoad(tribeInfo.tribeRef.prefab_buildings))
            GUIAddSceneCloudBridge.instance.showCloudBridge(() => Show(then: static () => GUIAddSceneCloudBridge.instance.setCanHideWnd()));
        else
            Show(then: null);
        // Later entries bring clouds only if the buildings aren't loaded.
        isNeedShowCloud = false;
    }

    public override void QuitNode()
    {
        WinMsg.UnregisterMsg(WinMsgType.ON_TRIBE_QUICK_SELECT_TRIBE, _onQuickSelectNewTribe);
        onTribeDetailHide?.Invoke();
    }

    async void Show(Action? then)
    {
        // The player may have gone elsewhere while the clouds closed.
        if (ZRGUIQueueMgr.instance.tryGetLastMainNode() != this)
        {
            then?.Invoke();
            return;
        }
        var page = GUIAddSceneTribeDetail.instance;
        page.setShowParam(tribeInfo, tribeInfo.awaitsRebuilding);
        await GStageMain.instance.Show(page);
        // Awaited before the callbacks, so the clouds open and onTribeDetailShow runs only after
        // the buildings stand or have failed to load.
        await GTDAddSceneTribeDetail.instance.refreshBuildingsPrefabGo(tribeInfo);
        onTribeDetailShow?.Invoke();
        then?.Invoke();
    }

    /// <summary>
    /// Keeps the choice for later entries. Only a tribe that awaits rebuilding needs the page to
    /// change windows here; for others the detail window and the 3D scene hear the same message
    /// themselves.
    /// </summary>
    void _onQuickSelectNewTribe(object?[] told)
    {
        tribeInfo = told.FirstOrDefault() as TribeInfo ?? tribeInfo;
        if (tribeInfo.awaitsRebuilding)
            GUIAddSceneTribeDetail.instance.setShowParam(tribeInfo, isShowPlot: true);
    }
}
