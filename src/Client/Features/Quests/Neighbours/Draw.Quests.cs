/*
 * Hands the caller, through the ref argument, a quests node set to the achievement tab.
 */
using Client.Features.Quests;

namespace Client.Features.Draw;

partial class GGUIWndHeroDrawCardUnlockView
{
    static partial void MakeAchievementsNode(ref _AZRUIQueueBaseNode? node) => node = new GQueueMainNodeQuests(EQuestsMainTabType.ACHIEVEMENT);
}
