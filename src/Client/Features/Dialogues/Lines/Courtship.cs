using Client.Features.Consorts;

namespace Client.Features.Dialogues;

/// <summary>How the player stands with a consort.</summary>
/// <param name="Own">Null for one who isn't won yet, whose liking counts instead.</param>
sealed record Courtship(long Id, ConsortRefObj? Row, ConsortInfo? Own, long Liking)
{
    public bool CanMarry => Own == null && Liking >= Row?.merry_need_love;

    Arrival Wedding => new(EItemType.CONSORT, Id);

    public static Courtship Of(long consortId) => new(consortId, GRefdataCoreMgr.instance.consortRefCore.getRef(consortId),
        PlayerConsortComponent.instance.getConsortInfo(consortId), PlayerConsortComponent.instance.getUnlockConsortLiking(consortId));

    public void Propose() => ZRUINoticeMgr.instance.addDealer(new NoticeDealer_NewConsortMarry(Id) { Subject = Wedding });

    /// <summary>For whoever proposes later, since the game may end before.</summary>
    public void Remember() => ZRUINoticeMgr.instance.Remember(Wedding);
}
