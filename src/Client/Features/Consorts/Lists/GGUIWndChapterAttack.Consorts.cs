/*
 * Queues the locked-consort view for the row that a chapter attack names.
 */
using Client.Features.Consorts;

namespace Client.Features.Chapters;

partial class GGUIWndChapterAttack
{
    static partial void OpenConsort(ConsortRefObj row) => ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeLockConsortView(row));
}
