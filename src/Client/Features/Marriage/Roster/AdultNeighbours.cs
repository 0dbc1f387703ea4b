/*
 * Supplies the player's grown children to three other features through partial methods: to the
 * consort views, to chat sharing, and to another player's detail window, which queues a choice
 * among the single ones.
 */
using Client.Features.Marriage;

namespace Client.Features.Consorts
{
    partial class ConsortNeighbours
    {
        static partial void ListAdults(ConsortInfo consort, List<_IConsortChildShowable> adults) => adults.AddRange(PlayerAdultComponent.instance.getConsortAdultList(consort.id));
    }
}

namespace Client.Features.Chat
{
    partial class ChatShare
    {
        /// <summary>
        /// Children in LOVE are offered too, since the filter drops just the MARRIED ones.
        /// </summary>
        static partial void ListUnmarriedAdults(List<UnmarriedShare> adults) =>
            adults.AddRange(PlayerAdultComponent.instance.adults.Where(static one => one.EChildAllianceState != EAdultAllianceStatus.MARRIED).Select(static one => one.ToShare()));
    }
}

namespace Client.Features.Profile
{
    partial class GGUIWndOtherPlayerDetail
    {
        static partial void OpenProposal(long cid, ref bool hasChild)
        {
            var singles = PlayerAdultComponent.instance.Of(EAdultAllianceStatus.SINGLE);
            // Without a single child nothing is queued, and the caller learns it from this flag.
            hasChild = singles.Count > 0;
            if (hasChild)
                ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodePlayerMarrySelectInfo(cid, singles));
        }
    }
}
