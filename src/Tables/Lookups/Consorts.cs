namespace Tables;

partial class GRefdataCoreMgr
{
    const long LeastInvitePrice = 5;

    /// <summary>The last of the speciality's levels that the charm reaches.</summary>
    public ConsortSpecLvlRefObj? SpecLevel(long specId, long charm) =>
        consortSpecLvlRefCore.refList.FindLast(row => row.spec_id == specId && row.min_chm <= charm);

    /// <summary>Where a consort comes from; its hero is the one bound to them.</summary>
    public TribeRefObj? TribeOfConsort(long consortId) => tribeRefCore.makeNewAllRefList().FindLast(row => row.consort_id == consortId);

    public HeroRefObj? HeroOfConsort(long consortId) => TribeOfConsort(consortId) is { } tribe ? heroRefCore.getRef(tribe.hero_id) : null;

    /// <summary>In crystals.</summary>
    public long InvitePrice(long intimacy) =>
        Math.Max(LeastInvitePrice, Math.Min((long)MathF.Ceiling(intimacy * 0.5f * 10), general?.consort_invite_cost_limit ?? 0));
}
