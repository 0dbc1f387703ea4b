using Client.Features.Heroes;

namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_boss_select_train")]
public sealed class GGUIMonoChapterHeroTrainWnd : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnContinue, btnTrain;
}

/// <summary>Warns that all heroes together are weaker than the boss.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndChapterHeroTrainWnd : _A_GGUI_Wnd<GGUIMonoChapterHeroTrainWnd>
{
    Action? _onContinue;

    [Node("GQueueAddNodeChapterHeroTrainWnd", Type = EZRUIQueueNodeType.MAIN, IsCanRollBackQuit = false, isOnlyUINode = false)]
    public void setShowData(Action? onContinue) => _onContinue = onContinue;

    /// <summary>The back key goes on as the button does, since a hero is proposed only after this warning.</summary>
    protected override void _onShowWndQX() => scope.TakeBackKey(btnContinue);

    [Click]
    void btnContinue()
    {
        ZRGUIQueueMgr.instance.forceCloseNode(Node);
        _onContinue?.Invoke();
    }

    [Click]
    void btnTrain() => ZRGUIQueueMgr.instance.quitCurAndAddNode(new GQueueMainNodeHeroList(EHeroListTabType.NONE), Node);
}
