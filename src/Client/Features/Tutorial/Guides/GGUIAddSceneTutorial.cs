/*
 * Runs one guide at a time, together with the skip window and the movement mask. showTutorial
 * makes the new guide current, discards the old one, enters the scene if needed, then loads and
 * shows. _guide is what the steps share: it tells a load that has been overtaken from the current
 * one, and decides whether a guide that ends may close the scene.
 */
namespace Client.Features.Tutorial;

/// <summary>Holds the one guide that is current, and the offer to skip them all.</summary>
public sealed class GGUIAddSceneTutorial : _A_AdditionUIScene
{
    GGUIWndTutorial? _guide;

    public static GGUIAddSceneTutorial instance => PTBSingleton<GGUIAddSceneTutorial>.instance;

    public override bool quitWhenHide => true;

    public int curTutorialStepIndex => _guide?.curStepIndex ?? -1;

    static GGUIWndSkinTutorial Skip => GGUIWndSkinTutorial.instance;

    public async void showTutorial(CommonAssetPathInfo? info)
    {
        if (info is null)
            return;
        var old = _guide;
        var guide = new GGUIWndTutorial(info.assetPath, info.wndObjName);
        _guide = guide;
        // By now _guide is the new guide, so a quitScene call from the old one while it is
        // discarded leaves the scene open.
        PlayerTutorialComponent.instance.Quietly(() => old?.forceDiscard());
        if (!isEntered)
            enterScene();
        hideSkinTutorial();
        await guide.load();
        // During the load another guide may have been started or the scene quit; this one is then
        // no longer current and must not be shown.
        if (_guide != guide)
            return;
        if (guide.getGameObj() == null)
        {
            Debug.LogError($"The guide {info} can't be loaded");
            PlayerTutorialComponent.instance.GiveUp(rests: true);
        }
        _ = guide.showWnd();
        showSkinTutorial();
    }

    /// <summary>Ends the scene, unless another guide has taken this one's place.</summary>
    public void quitScene(GGUIWndTutorial tutorialWnd)
    {
        if (_guide == null || _guide == tutorialWnd)
            forceQuitAddScene();
    }

    /// <summary>Offers to skip the forced lessons, as long as any are left.</summary>
    public async void showSkinTutorial()
    {
        if (_AKVMonoMain.instance is not QXMainCameraMono { qxGameSetting.canSkipTutorial: true }
            || PlayerTutorialComponent.instance.allForceDone)
            return;
        if (!Skip.isLoaded)
            await Skip.load();
        _ = Skip.showWnd();
    }

    public void hideSkinTutorial() => Skip.hideWnd();

    protected override void _onQuitUIScene()
    {
        // Cleared before the discards, so that code they run finds no current guide and a step
        // index of -1.
        var guide = _guide;
        _guide = null;
        GGUIAddSceneMovementMask.instance.forceQuitAddScene();
        Skip.forceDiscard();
        guide?.forceDiscard();
    }
}
