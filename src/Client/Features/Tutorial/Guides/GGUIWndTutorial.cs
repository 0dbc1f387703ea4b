/*
 * Adds the ending to the shared step logic: once the last step is over, the guide discards itself
 * and asks its scene to quit.
 */
namespace Client.Features.Tutorial;

/// <summary>A guide, which takes its scene with it after its last step.</summary>
public sealed class GGUIWndTutorial(string assetPath, string objName) : _ATGGUIWndTutoriallBase<GGUIMonoTutorialWnd>(assetPath, objName)
{
    protected override bool beforeEnterNewStep() => true;
    protected override void afterEnterNewStep() { }

    protected override void _stepCrossFade()
    {
        // Worked out before the base call, which may change the step or the window. With three
        // steps index 2 is the last; with none, Math.Max makes it 0.
        var isLast = getGameObj() != null && curStepIndex >= Math.Max(0, wnd.stepList.Count - 1);
        base._stepCrossFade();
        if (!isLast)
            return;
        discard();
        GGUIAddSceneTutorial.instance.quitScene(this);
    }
}
