using Client.Features.Chapters;
using Client.Features.City;
using Client.Features.Quests;
using Client.Features.Tutorial;

namespace Client.Features.Tribes;

[Page(
    EMainUIView.CHAPTER_TRIBE, typeof(GGUIWndThirdChapterTribe), typeof(GGUIWndResBar),
    typeof(GGUIWndQuestsCues), View = ETDSceneType.CHAPTER_TRIBE)]
public sealed partial class GUIAddSceneThirdChapterTribe : _A_AdditionMainUIScene
{
    public void showLevyTip() => GGUIWndThirdChapterTribe.instance.showLevyTip();
}

/// <summary>The way to the map; after the login it leads through clouds.</summary>
/// <param name="openCallback">Runs when the map is first seen.</param>
public sealed class GQueueMainNodeThirdChapterTribe(Action? openCallback = null)
    : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN, EZRUIQueueUIViewType.MAIN)
{
    Action? _onShown = openCallback;
    bool _isFirstEnter = true;

    public override ENodeUIView nodeUIView => ENodeUIView.CHAPTER;
    public override bool NeedEnterLastNode => true;
    public override bool isOnlyUINode => false;

    [
        JumpTarget(EMainNodeEffectOp.LEVY),
        JumpTarget(EMainNodeEffectOp.TRIBE),
        JumpTarget(EMainNodeEffectOp.CHAPTER_TRIBE)
    ]
    public static void Open() => new GQueueMainNodeThirdChapterTribe().Open();

    /// <summary>A chapter is won: once the player is back on the map, it goes on.</summary>
    /// <returns>False if they didn't come by the map.</returns>
    public static bool ContinueCampaign()
    {
        if (ZRGUIQueueMgr.instance.Nodes.OfType<GQueueMainNodeThirdChapterTribe>().LastOrDefault() is not { } node)
            return false;
        if (GUIAddSceneThirdChapterTribe.instance.IsShow)
            ChapterTribeEnterDealer.enter();
        else
            node._onShown = node._onShown - ChapterTribeEnterDealer.enter + ChapterTribeEnterDealer.enter;
        return true;
    }

    public override async void EnterNode()
    {
        GTDAddSceneThirdChapterTribe.instance.setNeedRefreshTDCamera(_isFirstEnter);
        _isFirstEnter = false;
        if (!PlayerChapterComponent.instance.isFirstEnterChapterTribe)
        {
            await GStageMain.instance.Show(GUIAddSceneThirdChapterTribe.instance);
            Shown();
            return;
        }

        GUIAddSceneCloudBridge.instance.showCloudBridge(async () =>
        {
            // The player may have gone elsewhere while they closed.
            if (ZRGUIQueueMgr.instance.tryGetLastMainNode() != this)
            {
                GUIAddSceneCloudBridge.instance.setCanHideWnd();
                return;
            }
            await GStageMain.instance.Show(GUIAddSceneThirdChapterTribe.instance);
            GUIAddSceneCloudBridge.instance.setCanHideWnd(() =>
            {
                PlayerChapterComponent.instance.isFirstEnterChapterTribe = false;
                WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_INTO_CHAPTER);
                Shown();
            });
        });
    }

    public override void QuitNode() { }

    void Shown()
    {
        var waiting = _onShown;
        _onShown = null;
        waiting?.Invoke();
    }
}

/// <summary>Opens the next briefing when the map has shown what a victory has changed, unless that was a new camp to attack.</summary>
public static class ChapterTribeEnterDealer
{
    static bool IsOnMap => GUIAddSceneThirdChapterTribe.instance.IsShow;

    public static void enter()
    {
        if (IsOnMap)
            GTDThirdChapterTribeMgr.instance.regInitDoneFunc(static needOpen =>
            {
                var campaign = PlayerChapterComponent.instance;
                if (needOpen && PlayerTutorialComponent.instance.allForceDone && IsOnMap)
                    new GQueueAddNodeChapterAttack(campaign.currentChapterPoint, isPlayProgressAnim: !campaign.isAllClear()).Open();
            });
    }
}
