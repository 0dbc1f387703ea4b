/*
 * Lets the bag's soldier advice restart the battle, provided the last main node is one.
 */
using Client.Features.Chapters;

namespace Client.Features.Bag;

partial class GGUIUseItemGetSoldierRecommendJumpDealer
{
    static partial void FightAgain()
    {
        if (ZRGUIQueueMgr.instance.tryGetLastMainNode() is GQueueMainNodeBattle)
            GQueueMainNodeBattle.Restart();
    }
}
