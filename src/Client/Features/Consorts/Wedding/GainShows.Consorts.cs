using Client.Features.Consorts;

namespace Client.UI;

partial class GainShows
{
    /// <summary>
    /// Who isn't the player's yet has said yes, and waits for the wedding. It is asked at the last moment, since the city doesn't wait
    /// for the roster.
    /// </summary>
    private static partial _AZRUINoticeDealer? ConsortNotice(long id) => new NodeNotice(() =>
    {
        var roster = PlayerConsortComponent.instance;
        if (roster.getConsortInfo(id) is { } consort)
            return new GQueueAddNodeConsortGet(consort);
        return roster.getUnlockConsortLiking(id) >= GRefdataCoreMgr.instance.consortRefCore.getRef(id)?.merry_need_love
            ? new GQueueConsortMarry(id)
            : null;
    });
}
