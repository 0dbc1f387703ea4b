namespace Client.Features.Welfare;

/// <summary>Where the player stands in favour, as the windows tell it.</summary>
static class Vip
{
    public static long Level => PlayerInfoComponent.instance.getVipLevel();
    public static long Exp => PlayerResourceComponent.instance.getValue(ECurrency.VIP_EXP);

    /// <summary>Null at the top.</summary>
    public static VipLevelRefObj? Next => Row(Level + 1);
    public static List<VipLevelRefObj> Rows => GRefdataCoreMgr.instance.vipRefCore.makeNewAllRefList();

    public static VipLevelRefObj? Row(long level) => GRefdataCoreMgr.instance.vipRefCore.getRef(level);
    public static bool IsTaken(long level) => PlayerInfoComponent.instance.isGetVipReward((int)level);
    public static string WayTo(VipLevelRefObj next) => Text("#1_vip_reach_level", (next.vip_exp - Exp).ToLargeString(), next.vip_lvl);

    /// <summary>The bonuses of a level that players are told of.</summary>
    public static IEnumerable<PlayerPropertyInfoObj> Bonuses(long level) =>
        Row(level)?.player_property.propertyObjList.Where(static bonus => PropertyOf(bonus)?.is_show == true) ?? [];

    public static PlayerPropertyRefObj? PropertyOf(PlayerPropertyInfoObj bonus) =>
        GRefdataCoreMgr.instance.playerPropertyRefCore.getRef((long)bonus.type);
}
