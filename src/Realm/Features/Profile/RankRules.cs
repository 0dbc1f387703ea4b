namespace Realm.Features.Profile;

/// <summary>The player's rank, and what it earns.</summary>
static class RankRules
{
    const int NotYet = 9050, HighestRank = 9051, NotBound = 9052, NoSuchCode = 9053;

    internal sealed class RankFile
    {
        /// <summary>A bit for each VIP level whose reward was taken.</summary>
        public long VipRewards { get; set; }
    }

    public static int VipLevel(this Player player)
    {
        var vip = player.Realm.Tables.vipRefCore;
        return (int)vip.Keys.Where(level => vip.getRef(level)!.vip_exp <= player.Has(ECurrency.VIP_EXP)).DefaultIfEmpty().Max();
    }

    /// <summary>Players rise by themselves as soon as their experience pays for the next rank.</summary>
    internal static void Rise(this Player player)
    {
        while (Next(player) is { } next && player.Has(ECurrency.EXP) >= next.exp)
            LevelUp(new(), player);
    }

    [Handles]
    internal static GS2GC_004_004_RetLevelUp LevelUp(GC2GS_004_004_ReqLevelUp request, Player player)
    {
        if (Next(player) is not { } next)
            return new(HighestRank);
        if (player.Pay(new Common_ItemInfo((int)EItemType.CURRENCY, (long)ECurrency.EXP, next.exp)) is not 0 and var error)
            return new(error);
        player.SetParam(EPlayerParam.LEVEL, next.lv);
        return new(0);
    }

    [Handles]
    internal static GS2GC_004_010_RetGainVipReward VipReward(GC2GS_004_010_ReqGainVipReward request, Player player)
    {
        var (file, bit) = (player.Get<RankFile>(), 1L << request.vipLvl);
        if (request.vipLvl is < 0 or > 62 || request.vipLvl > player.VipLevel() || (file.VipRewards & bit) != 0)
            return new(NotYet, file.VipRewards);
        file.VipRewards |= bit;
        player.Reward(player.Realm.Tables.vipRefCore.getRef(request.vipLvl)?.reward ?? 0);
        return new(0, file.VipRewards);
    }

    /// <summary>Each step after the one before it, once the player has so many feats.</summary>
    [Handles]
    internal static GS2GC_004_021_RetGainFeatStepReward FeatReward(GC2GS_004_021_ReqGainFeatStepReward request, Player player)
    {
        var (file, steps) = (player.Get<Looks.LookFile>(), player.Realm.Tables.playerFeatsRewardRefCore.refList);
        var next = steps.ElementAtOrDefault(steps.FindIndex(step => step.id == file.LastFeatReward) + 1);
        if (next?.id != request.id || player.Has(ECurrency.FEATS) < next.feats)
            return new(NotYet);
        file.LastFeatReward = next.id;
        player.Reward(next.reward);
        player.Push(new GS2GC_004_072_OnFeatStepRewardChg(next.id));
        return new(0);
    }

    [Handles]
    internal static GS2GC_004_011_RetCDKeyExchange Redeem(GC2GS_004_011_ReqCDKeyExchange request) => new(NoSuchCode);

    [Handles]
    internal static GS2GC_004_015_RetTakeBindReward BindReward(GC2GS_004_015_ReqTakeBindReward request) => new(NotBound);

    static PlayerLevelRefObj? Next(Player player) => player.Realm.Tables.playerLevelMap.getRef(player.Param(EPlayerParam.LEVEL) + 1);
}
