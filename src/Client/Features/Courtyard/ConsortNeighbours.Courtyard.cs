/*
 * Unlocks the courtyard while its level is still 0, and opens it by queueing its node.
 */
using Client.Features.Courtyard;

namespace Client.Features.Consorts;

partial class ConsortNeighbours
{
    static partial void UnlockYard()
    {
        if (PlayerConsortCourtyardComponent.instance is { yardLevel: 0 } yard)
            yard.reqUnlockConsortYard();
    }

    static partial void OpenYard()
    {
        var yard = PlayerConsortCourtyardComponent.instance;
        ZRGUIQueueMgr.instance.AddNode(new GQueueConsortYard(null));
        // The profit is requested only from the callback of PlayQuarrels, and UpgradeIfDue is
        // handed on to that request in turn.
        yard.PlayQuarrels(() => yard.reqGainConsortProfit(yard.UpgradeIfDue));
    }
}
