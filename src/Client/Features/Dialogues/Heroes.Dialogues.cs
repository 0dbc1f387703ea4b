/*
 * Links heroes to their stories: on a message the hero window waits for a lull, then shows the
 * unlock tip, and hiding the window removes it.
 */
using Client.Features.Dialogues;

namespace Client.Features.Heroes;

partial class PlayerHeroComponent
{
    internal void RecountStories() => RefreshBadges();
}

partial class GGUIWndHeroInfo
{
    [Listen(WinMsgType.ON_STAGE_DIALOGUE_GET)]
    void TellOfStory() => scope.Run(async () =>
    {
        await Moments.instance.Lull(scope);
        GUIAddSceneStageDialogue.instance.showStageDialogueUnLockTip();
    });

    protected override void _onHideWndQX() => GUIAddSceneStageDialogue.instance.hideStageDialogueUnLock();
}
