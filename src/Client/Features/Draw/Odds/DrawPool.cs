namespace Client.Features.Draw;

/// <summary>One pool of a draw as the player finds it.</summary>
/// <param name="Weight">Out of 10,000.</param>
/// <param name="IsUp">It comes more often than is usual.</param>
public sealed record DrawPool(string Name, int Weight, bool IsUp, List<HeroRefObj> Heroes)
{
    /// <summary>Without the heroes whom feats have yet to unlock.</summary>
    public static List<DrawPool> Of(EHeroRollType rollType)
    {
        var tables = GRefdataCoreMgr.instance;
        var usualType = rollType == EHeroRollType.LOW_CHANGE ? EHeroRollType.LOW_BASE : EHeroRollType.HIGH_BASE;
        if (tables.heroRollRefCore.getRef((long)rollType) is not { } roll
            || tables.heroRollRefCore.getRef((long)usualType) is not { } usual)
            return [];
        var count = roll.hero_pool.Count;
        if (roll.pool_name_list.Count != count || roll.hero_pool_wei.Count != count || usual.hero_pool_wei.Count != count)
        {
            Log.Error("抽卡配表中卡池、名称、概率列表数量不匹配");
            return [];
        }
        var lastStep = ZRPlayer.instance.playerInfoComp.lastDrawFeatStepReward;
        return
        [
            .. roll.hero_pool.Select((pool, i) => new DrawPool(
                roll.pool_name_list[i], roll.hero_pool_wei[i], usual.hero_pool_wei[i] < roll.hero_pool_wei[i],
                tables.Drawable(pool, lastStep).ConvertAll(one => tables.heroRefCore.getRef(one.heroId)!))),
        ];
    }
}
