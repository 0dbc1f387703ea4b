/*
 * Lets effects claim a quest by its id, or go to the story's quest while the governing window is
 * shown.
 */
using Client.Features.Quests;

namespace Client.UI;

partial class FeatureEffects
{
    static partial void TakeQuestReward(long quest) => PlayerMainQuestsComponent.instance.reqDoneMainQuests(quest);
}

partial class SpecialEffects
{
    static partial void C_GOTO_PLOT_QUEST()
    {
        if (GGUIWndQuestsPowerMain.instance.isShow)
            GGUIWndQuestsPowerMain.instance.C_GOTO_PLOT_QUEST();
    }
}
