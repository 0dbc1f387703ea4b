namespace Client.Features.Alliance;

/// <summary>An alliance in the ranking. All but its flag and size comes later, once a list has asked for it.</summary>
public sealed class AllianceRankInfo(Common_AllianceRankBaseInfo entry, int rank)
{
    public long AllianceId => entry.allianceId;
    public int Rank => rank;
    public long AllianceMemberCount => entry.allianceMemberCount;
    public AllianceFlagRefObj? AllianceFlagRefObj => GRefdataCoreMgr.instance.allianceFlagRefCore.getRef(entry.allianceFlagId);

    /// <summary>Its details have been asked for.</summary>
    public bool IsReq { get; set; }

    public bool IsApply => AllianceComponent.instance.isApplyAlliance(AllianceId);

    /// <summary>Name, slogan, leader, power and levels; empty at first.</summary>
    public Common_AllianceRankInfo Card { get; private set; } =
        new() { allianceId = entry.allianceId, allianceFlagId = entry.allianceFlagId, allianceMemberCount = entry.allianceMemberCount };

    public AllianceLevelRefObj? AllianceLevelRefObj => GRefdataCoreMgr.instance.allianceLevelRefCore.getRef(Card.allianceLevel);

    public void setInfo(Common_AllianceRankInfo details)
    {
        details.allianceFlagId = entry.allianceFlagId;
        details.allianceMemberCount = entry.allianceMemberCount;
        Card = details;
    }
}
