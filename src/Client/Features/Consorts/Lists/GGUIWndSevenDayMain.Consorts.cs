/*
 * Queues the locked view for a consort, without asking whether the player has them.
 */
using Client.Features.Consorts;

namespace Client.Features.Welfare;

partial class GGUIWndSevenDayMain
{
    static partial void ShowConsort(ConsortRefObj consort) => ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeLockConsortView(consort));
}
