using System.Numerics;

namespace Client.Features.Chapters;

/// <param name="needCloudBridge">The clouds close before it is first seen; the battle parts them.</param>
public sealed class GQueueMainNodeBattle(ChapterPointInfo? chapterPoint, bool needCloudBridge, bool openCloudInstantly)
    : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN, EZRUIQueueUIViewType.MAIN)
{
    bool _isFirstEnter = true;

    /// <summary>What follows the news. Who has gone on to another page from them finds it when they are back.</summary>
    Action? _next;

    public override ENodeUIView nodeUIView => ENodeUIView.BATTLE;
    public override bool isOnlyUINode => false;
    public override bool NeedEnterLastNode => true;

    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    /// <summary>Leads to where the player stands in the campaign.</summary>
    [JumpTarget(EMainNodeEffectOp.BATTLE)]
    public static void Open() => BattleUtils.enterBattle(PlayerChapterComponent.instance.currentChapterPoint, needCloudBridge: true);

    public static void Leave()
    {
        GUIAddSceneCloudBridge.instance.setCanHideWnd();
        Queue.forceCloseNodeByType(typeof(GQueueMainNodeBattle));
    }

    /// <summary>Behind the clouds a new battle takes the place of the old, without a way through what lies below it.</summary>
    public static void Restart() => GUIAddSceneCloudBridge.instance.showCloudBridge(static () =>
    {
        var old = Queue.Nodes.OfType<GQueueMainNodeBattle>().LastOrDefault();
        End();
        BattleUtils.enterBattle(PlayerChapterComponent.instance.currentChapterPoint, needCloudBridge: false);
        Queue.forceCloseNode(old);
    });

    /// <summary>Lets the player see the news that the battle has held back. Who leaves it meanwhile isn't led back into it.</summary>
    public static void AfterNews(Action next)
    {
        GUIAddSceneBattle.instance.setNoticeEnable();
        var battle = Queue.Nodes.OfType<GQueueMainNodeBattle>().LastOrDefault();
        battle?._next = next;
        ZRUINoticeMgr.instance.dealTryPopNotice(() => battle?.GoOn());
    }

    public override void EnterNode()
    {
        if (_isFirstEnter && needCloudBridge)
            GUIAddSceneCloudBridge.instance.showCloudBridge(showScene_Battle, openCloudInstantly);
        else
            showScene_Battle();
        _isFirstEnter = false;
    }

    public override void QuitNode() { }

    /// <summary>Ends the battle here, since a page without a place of its own wouldn't do it.</summary>
    public override void onClose()
    {
        if (!Queue.Nodes.OfType<GQueueMainNodeBattle>().Any())
            End();
    }

    static void End()
    {
        GTDSceneMain.instance.quitBattleView();
        GUIAddSceneBattle.instance.Clear();
    }

    async void showScene_Battle()
    {
        var windows = GUIAddSceneBattle.instance;
        if (IsSeen())
            await GStageMain.instance.Show(windows);
        if (GoOn())
            return;
        if (IsSeen())
        {
            windows.HoldNotices();
            var scene = GTDSceneMain.instance;
            if (await scene.enterBattleView(chapterPoint?.refObj, () => new BattleMgr(chapterPoint!, Vector3.Zero, windows)))
                return;
        }
        if (IsSeen())
            Leave();
        else if (Queue.tryGetLastMainNode() is not GQueueMainNodeBattle)
            GUIAddSceneCloudBridge.instance.setCanHideWnd();
    }

    bool IsSeen() => Queue.tryGetLastMainNode() == this;

    bool GoOn()
    {
        if (_next is not { } next || !IsSeen())
            return false;
        _next = null;
        next();
        return true;
    }
}
