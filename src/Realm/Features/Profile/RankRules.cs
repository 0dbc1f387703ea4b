namespace Realm.Features.Profile;

/// <summary>The player's rank, and what it earns.</summary>
static class RankRules
{
    [Reason] const int HighestRank = 9051;

    internal sealed class RankFile
    {
        /// <summary>A bit for each VIP level whose reward was taken.</summary>
        public long VipRewards { get; set; }
    }

    /// <summary>Players rise by themselves as soon as their experience pays for the next rank.</summary>
    [On]
    internal static void Rise(Player player, ItemChanged change)
    {
        if (change is { Type: EItemType.CURRENCY, Id: (long)ECurrency.EXP, Count: > 0 })
            while (Next(player) is { } next && player.Has(ECurrency.EXP) >= next.exp)
                LevelUp(new(), player);
    }

    [Handles]
    internal static GS2GC_004_004_RetLevelUp LevelUp(GC2GS_004_004_ReqLevelUp request, Player player)
    {
        var next = Next(player) ?? throw new Refusal(HighestRank);
        player.Pay(ECurrency.EXP, next.exp);
        player.SetParam(EPlayerParam.LEVEL, next.lv);
        return new(0);
    }

    [Handles]
    internal static GS2GC_004_010_RetGainVipReward VipReward(GC2GS_004_010_ReqGainVipReward request, Player player)
    {
        var file = player.Get<RankFile>();
        var bit = 1L << request.vipLvl;
        if (request.vipLvl is < 0 or > 62 || request.vipLvl > player.VipLevel() || (file.VipRewards & bit) != 0)
            return new(Refusal.NotYet, file.VipRewards);
        file.VipRewards |= bit;
        player.Reward(EGameEvent.GAIN_VIP_LVL_REWARD, player.Tables.vipRefCore.Row(request.vipLvl).reward);
        return new(0, file.VipRewards);
    }

    /// <summary>Each step after the one before it, once the player has so many feats.</summary>
    [Handles]
    internal static GS2GC_004_021_RetGainFeatStepReward FeatReward(GC2GS_004_021_ReqGainFeatStepReward request, Player player)
    {
        var file = player.Get<Looks.LookFile>();
        var next = player.Tables.playerFeatsRewardRefCore.getRef(step => step.id > file.LastFeatReward);
        Refusal.Unless(next != null && next.id == request.id && player.Has(ECurrency.FEATS) >= next.feats, Refusal.NotYet);
        file.LastFeatReward = next.id;
        player.Reward(EGameEvent.RRAW_FEATS_REWARD, next.reward);
        player.Push(new GS2GC_004_072_OnFeatStepRewardChg(next.id));
        return new(0);
    }

    static PlayerLevelRefObj? Next(Player player) => player.Tables.playerLevelMap.getRef(player.Param(EPlayerParam.LEVEL) + 1);
}
