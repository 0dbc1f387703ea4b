/*
 * Three queue nodes open a window known by its bundle path and name; they differ in when the page
 * leaves and when the 3D place arrives. The first keeps EnterNode of CustomWndNode, which drops
 * the page only if the window was made. The second drops the page beforehand. The third waits for
 * the stage and the place before it shows the window, and its Open methods, which are jump
 * targets, choose between it and the first by isMainScene.
 */
namespace Client.UI;

/// <summary>Shows the window at once; its place of the 3D world follows when that is ready.</summary>
public sealed class ZRGGUICustomWndQueueNode(
    string assetPath, string objName, EKVUIWndLayer layer, object? customParam, long enterTDScene = 0, Action? onQuitNode = null,
    bool isCanRollBackQuit = true, bool needAutoRemove = false, bool isLastEnter = false, bool isOnlyUI = false)
    : CustomWndNode(assetPath, objName, layer, customParam, enterTDScene, isCanRollBackQuit, needAutoRemove, onQuitNode)
{
    public override bool NeedEnterLastNode => isLastEnter;
    public override bool isOnlyUINode => isOnlyUI;
}

/// <summary>For scripts: the page goes first, whether or not the window comes.</summary>
public sealed class ZRGGUICustomWndQueueNodeEx(
    bool isCanRollBackQuit, bool needAutoRemove, bool isLastEnter, string assetPath, string objName,
    EKVUIWndLayer layer, object? customParam, long enterTDScene = 0, Action? onQuitNode = null)
    : CustomWndNode(assetPath, objName, layer, customParam, enterTDScene, isCanRollBackQuit, needAutoRemove, onQuitNode)
{
    public override bool NeedEnterLastNode => isLastEnter;

    public override void EnterNode()
    {
        // The base switches the page off only once it has a window, so without this the page would
        // stay when there is none.
        _ = GUISceneMain.instance.Pages.Switch(null);
        base.EnterNode();
    }
}

/// <summary>A screen of its own: the window and its place of the 3D world, or none, come in the same frame.</summary>
public sealed class ZRGGUIMainSceneMainCustomWndQueueNode(
    string assetPath, string objName, EKVUIWndLayer layer, object? customParam,
    long enterTDScene = 0, bool isCanRollBackQuit = true, bool needAutoRemove = false)
    : CustomWndNode(assetPath, objName, layer, customParam, enterTDScene, isCanRollBackQuit, needAutoRemove, null)
{
    Scope _entry = new();

    public override bool NeedEnterLastNode => true;

    public override void EnterNode()
    {
        // One scope for each entry: the former ends before the next begins. The run keeps its own
        // in a local, because _entry may hold another by the time it resumes.
        _entry.End();
        var entry = new Scope();
        _entry = entry;
        entry.Run(async () =>
        {
            GStageMain.instance.enterStage();
            await entry.Of(GStageMain.instance.Ready());
            // Only asks for the place, which is shown further down beside the window. With
            // enterTDScene below 1 there is none, and the wait below is over at once.
            var place = CustomPlace is { } view ? GTDSceneMain.instance.Ask(view) : null;
            await entry.Of(place?.Loaded ?? Task.CompletedTask);
            // The window goes first, so that a missing one leaves the 3D view alone. No place
            // gives null and a place that didn't show gives false; neither is true, so in both
            // cases the 3D view is emptied.
            if (Show() && place?.Show() != true)
                await GTDSceneMain.instance.enterView_None();
        });
    }

    public override void QuitNode()
    {
        // Ended before the base hides the window, since the run of this entry must not show it
        // once the node has been left.
        _entry.End();
        base.QuitNode();
    }

    [JumpTarget(EMainNodeEffectOp.HOTFIX_PAGE)]
    internal static void Open(string objName, string customParam = "") => Open(true, "gui/game_gui.qpk", objName, customParam);

    [JumpTarget(EMainNodeEffectOp.HOTFIX_PAGE_EXT)]
    internal static void Open(bool isMainScene, string assetPath, string objName, string customParam = "")
    {
        if (isMainScene)
            new ZRGGUIMainSceneMainCustomWndQueueNode(assetPath, objName, EKVUIWndLayer.NORMAL, customParam).Open();
        else
            new ZRGGUICustomWndQueueNode(assetPath, objName, EKVUIWndLayer.NORMAL, customParam).Open();
    }
}
