using Client.Features.Quests;

namespace Client.Features.Chapters;

partial class PlayerChapterComponent
{
    static partial void IsPlotQuestDone(long questId, ref bool isDone) => isDone = PlayerPlotQuestsComponent.instance.isDone(questId);
}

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
