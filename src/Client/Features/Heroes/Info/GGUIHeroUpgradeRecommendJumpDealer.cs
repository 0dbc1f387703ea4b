/*
 * Recommends raising heroes while at least one way in a fixed table is open, and describes those
 * ways by their texts. Reasons feeds both the yes-or-no check and the description, so the two
 * follow the same rules.
 */
namespace Client.Features.Heroes;

/// <summary>Advises raising the heroes, and names the first three ways that are open.</summary>
[Recommend(ERecommend.HERO_UPGRADE)]
public sealed class GGUIHeroUpgradeRecommendJumpDealer : GGUIRecommendJumpDealer
{
    /// <summary>
    /// Table order is the order in which the reasons are offered.
    /// </summary>
    static readonly (string Key, Func<HeroInfo, bool> IsOpen)[] s_ways =
    [
        ("#1_recommend_upgrade_hero_halo", static hero => hero.canUpgradeHalo),
        ("#1_recommend_upgrade_hero_star", static hero => hero.isCanStarUp),
        ("#1_recommend_upgrade_hero_talent", static hero => hero.canTalentUp),
        ("#1_recommend_upgrade_hero_equip", static hero => hero.canUpgradeEquips),
        ("#1_recommend_upgrade_hero_level", static _ => ZRPlayer.instance.rescourceComp.getValue(ECurrency.GOLD) > 0),
    ];

    /// <summary>
    /// Evaluated anew at each reading; a way counts once however many heroes have it open, and with
    /// no heroes none does.
    /// </summary>
    static IEnumerable<string> Reasons =>
        from way in s_ways where PlayerHeroComponent.instance.heroes.Any(way.IsOpen) select Text(way.Key);

    protected override EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.HERO;

    public override bool isCanRecommond() => Reasons.Any();

    protected override void onRefresh() => Describe("#1_recommend_hero_upgrade", Reasons);
}
