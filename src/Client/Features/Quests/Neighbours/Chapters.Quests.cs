/*
 * Pauses the quest tips, or ends their pause and then has the story's quests refresh their state.
 */
using Client.Features.Quests;

namespace Client.Features.Chapters;

partial class BattleMgr
{
    static partial void PauseQuestTips(bool isPaused)
    {
        if (isPaused)
            PlayerQuestsTipComponent.instance.openPauseShowTip();
        else
        {
            PlayerQuestsTipComponent.instance.closePauseShowTip();
            PlayerPlotQuestsComponent.instance._onQuestsStateRefresh();
        }
    }
}
