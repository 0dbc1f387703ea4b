namespace Client.UI;

/// <summary>The game's navigation.</summary>
public sealed class ZRGUIQueueMgr : _AKVQueueMgr<_AZRUIQueueBaseNode>
{
    const double OpeningSeconds = 0.5;

    bool _isTutorialDue;
    Scope? _opening;

    public static ZRGUIQueueMgr instance => PTBSingleton<ZRGUIQueueMgr>.instance;

    /// <summary>Closes from the end what belongs to the stage, and to areas other than this one.</summary>
    public void quitToUIView(EZRUIQueueStageType stageType, EZRUIQueueUIViewType uiView)
    {
        Debug.Trace($"[Queue]quitToUIView: 从队列尾部退出节点,直到当前节点的UIVIEW 为: {uiView},  EZRUIQueueStageType: {stageType}");
        QuitUntilCanStop(node => !node.NeedAutoRemove && node.stageEType != stageType && node.stageEType != EZRUIQueueStageType.NONE
            && (node.nodeUIViewType == EZRUIQueueUIViewType.NONE || node.nodeUIViewType == uiView));
    }

    /// <summary>Closes from the end what belongs to the area.</summary>
    /// <param name="stageType">For developers.</param>
    public void quitUIViewByType(EZRUIQueueStageType stageType, EZRUIQueueUIViewType uiView)
    {
        Debug.Trace(
            $"[Queue]quitUIViewByType: 从队列尾部退出所有EZRUIQueueUIViewType节点,  EZRUIQueueUIViewType: {uiView},  "
                + $"EZRUIQueueStageType: {stageType}");
        QuitUntilCanStop(node =>
            !node.NeedAutoRemove && (node.nodeUIViewType == EZRUIQueueUIViewType.NONE || node.nodeUIViewType != uiView));
    }

    /// <summary>
    /// Opens it in the place of its area and of what the player has gone on to from there, so that no way back leads into that.
    /// </summary>
    public void ReplaceArea(_AZRUIQueueBaseNode node) => Replace(one => one.nodeUIViewType == node.nodeUIViewType, node);

    /// <summary>Opens it in the place of the first such node and of all that stands over that.</summary>
    public void Replace(Predicate<_AZRUIQueueBaseNode> first, _AZRUIQueueBaseNode node)
    {
        var old = Nodes.SkipWhile(one => !first(one)).ToList();
        // The new one first, or the city would be seen in between and tell its own news.
        AddNode(node);
        old.ForEach(forceCloseNode);
    }

    /// <summary>
    /// The 3D world isn't drawn while a full view hides all of it. It goes on until that view has opened: there would be nothing but
    /// black before.
    /// </summary>
    internal void ShowWorld(bool isSeen)
    {
        _opening?.End();
        if (isSeen)
        {
            SwitchWorld(true);
            return;
        }
        var opening = Clock.Inner();
        _opening = opening;
        opening.Run(async () =>
        {
            await opening.Wait(OpeningSeconds);
            if (tryGetLastMainNode() is { isOnlyUINode: true })
                SwitchWorld(false);
        });
    }

    static void SwitchWorld(bool isSeen)
    {
        if (PTBCameraController.instance.controlCamera is not { } camera)
            return;
        camera.Enabled = isSeen;
        WinMsg.SendMsg(isSeen ? WinMsgType.MAIN_CAMERA_ENABLE : WinMsgType.MAIN_CAMERA_DISABLE);
    }

    protected override _AZRUIQueueBaseNode _getDefaultRootNode() => GQueueMainNodeDefault.instance;

    protected override void _onError() => QXGame.AskToQuit();

    protected override void _onNotMainNodeChg()
    {
        Debug.Trace($"[Queue]_onNotMainNodeChg");
        QXTask.doInLateUpdate(static () =>
            ZRUINoticeMgr.instance.dealTryPopNotice(static () => WinMsg.SendMsg(WinMsgType.TRIGGER_TUTORIAL_START)));
    }

    protected override void _onNodeChg()
    {
        Debug.Trace($"[Queue]_onNodeChg");
        ZRUINoticeMgr.instance.dealTryPopNotice(TriggerTutorial);
    }

    /// <summary>A tutorial may begin where stage and scene allow it, at the earliest in the city.</summary>
    void TriggerTutorial()
    {
        Debug.Trace($"[Tutorial]_tryTriggerTutorial  节点切换，尝试触发引导    QXGame.instance.isRealEnterGame:    {QXGame.instance.isRealEnterGame}");
        if (_isTutorialDue || KVGameStageCore.instance.curGameStage is not _AT_GameStage { needCheckTutorial: true }
            || _A_UIScene.curUIScene is not { isInited: true, needCheckTutorial: true })
            return;
        _isTutorialDue = true;
        QXGame.instance.regRealEnterGameDone(() => QXTask.doInNextUpdate(() =>
        {
            _isTutorialDue = false;
            if (QXGame.instance.isInTutorial)
                Debug.Trace($"[Tutorial]_tryTriggerTutorial  当前有引导正在执行......");
            else
                WinMsg.SendMsg(WinMsgType.TRIGGER_TUTORIAL);
        }));
    }
}
