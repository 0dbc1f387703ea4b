namespace Realm.Features.Marriage;

/// <summary>Somebody's grown child, as other families know it.</summary>
public sealed record Match(long Id, long Cid, string Name, long TitleId, long ImageId, long Attr);

/// <summary>A grown child of a player. Its times are ends; the client is told what is left of them.</summary>
public sealed class Adult
{
    public long Id, TitleId, ImageId, BornMs, ConsortId, MarriedMs, WayEndMs, CandidatesEndMs;
    public string Name = "";

    /// <summary>By the number of the attribute.</summary>
    public List<long> Attrs = [];

    public EAdultAllianceStatus Status = EAdultAllianceStatus.SINGLE;
    public EAdultLoveWayEnum Way = EAdultLoveWayEnum.ARRANGELOVE;

    /// <summary>In love or in marriage.</summary>
    public Match? Partner;

    public List<Match> Candidates = [];
    public int Proposals;

    public Match ToMatch(Player parent) => new(Id, parent.Cid, Name, TitleId, ImageId, Attrs.Sum());

    public Common_AdultInfo ToRecord(Player parent)
    {
        var own = parent.Realm.ProposalOf(Id);
        var asked = parent.Realm.Proposals().Find(one => one.ToAdultId == Id);
        var status = (own?.Kind, asked) switch
        {
            (EAdultProposeMsgEnum.SERVER_PROPOSE, _) => EAdultProposeStatusEnum.SERVER_PROPOSE,
            (not null, _) => EAdultProposeStatusEnum.ASSIGN_PROPOSE,
            (_, not null) => EAdultProposeStatusEnum.BY_PROPOSE,
            _ => EAdultProposeStatusEnum.NO_PROPOSE,
        };
        return new(
            Id,
            Name,
            TitleId,
            ImageId,
            BornMs,
            Attrs.Sum(),
            Left(WayEndMs),
            Left(CandidatesEndMs),
            status,
            Left((own ?? asked)?.EndMs ?? 0),
            Way,
            Status,
            ConsortId,
            false,
            MarriedMs,
            new(own?.ToCid ?? 0, parent.Realm.NameOf(own?.ToCid ?? 0)),
            Attrs);

        long Left(long endMs) => Math.Max(0, endMs - parent.Clock.NowMs);
    }

    /// <summary>As messages tell a couple: this child, and a partner or candidate with their family.</summary>
    public Common_AdultAllianceInfo With(Match other, LocalRealm realm, List<Common_ItemInfo>? gifts = null)
    {
        var family = realm.People.Find(other.Cid);
        var alliance = family?.Alliance ?? new();
        return new(
            Id,
            other.Id,
            family?.Name ?? "",
            other.Name,
            other.TitleId,
            other.ImageId,
            other.Attr,
            MarriedMs,
            gifts ?? [],
            other.Cid,
            family?.Icon ?? 0,
            family?.IconFrame ?? 0,
            family?.Power ?? 0,
            family?.VipLevel ?? 0,
            alliance.Id,
            alliance.Name);
    }
}
