/*
 * Lets a player scout for carts, mark them and raid them with heroes. Scout stores the offered ids
 * in ScoutFile and Targets reads them back, while Mark and Attack look their cart up through Cart,
 * whether it was offered or not. Attack spends one of the day's raids in RaidDay, rests the
 * heroes, lets the cart suffer and pays the raider at once. Share leaves loot for the other
 * markers in ExploreSpoils, where it waits until SpoilRules pays it.
 */
using Realm.Features.Alliance;
using Realm.Features.Heroes;

namespace Realm.Features.Explore;

/// <summary>Scouting for the carts of other alliances, marking them and falling upon them.</summary>
static class RaidRules
{
    const int Offered = 5;

    /// <summary>With so many to choose from no more are sent, so that marks and other players have theirs.</summary>
    const int Plenty = 20;

    internal sealed class ScoutFile
    {
        public List<long> Targets = [];

        /// <summary>Those that were shown, the last ones at the end.</summary>
        public List<long> Seen = [];
    }

    internal sealed class RaidDay : DailyFile
    {
        public int Left;

        /// <summary>
        /// Assigned, not added to, so raids bought the day before don't carry over.
        /// </summary>
        protected override void Begin(Player player) => Left = player.Tables.general!.alliance_attack_count;
    }

    /// <summary>Of the heroes whom the player would send on a raid.</summary>
    public static long Strength(Player player) =>
        player.Heroes().Select(static hero => hero.power)
            .OrderDescending()
            .Take((int)player.Tables.general!.alliance_attack_hero_count_limit)
            .Sum();

    /// <summary>
    /// Carts are looked up anew on each call, so one that has left the book or is no longer BACK
    /// drops out while its id stays in the file.
    /// </summary>
    public static List<Common_AllianceCanMarkTeam> Targets(Player player) =>
        [
            .. from id in player.Get<ScoutFile>().Targets
            let cart = ExploreBook.Of(player).Find(id)
            where cart?.State == EAllianceExploreState.BACK
            select cart.ToTarget(),
        ];

    public static void TellTargets(Player player) => player.Push(new GS2GC_030_055_OnUpdateTargetTeamList(Targets(player)));
    public static void TellAttacksLeft(Player player) =>
        player.Push(new GS2GC_030_066_OnUpdateAttackCount(player.Get<RaidDay>().Left, player.Clock.MsToMidnight));

    /// <summary>Gives a raid's loot to whoever of the players has marked the cart and wasn't there.</summary>
    public static void Share(Expedition cart, AllianceFile raiders, long raider, Common_AllianceAttackMsg raid)
    {
        // Half is rounded up: 5 gives 3 and 1 gives 1, while 0 stays 0 until Loot raises it to 1.
        // The raider is left out because Attack has handed him the whole already.
        foreach (var player in raiders.Players.Where(player => player.Cid != raider && cart.Markers.Contains(player.Cid)))
            player.Get<ExploreSpoils>().Shares.Add(Loot(player, cart, raid, (raid.gainDevote + 1) / 2));
    }

    /// <summary>The carts of other players come first, and those that were seen longest ago only when there are no others.</summary>
    [Handles]
    internal static GS2GC_030_006_RetRefreshTargetTeam Scout(GC2GS_030_006_ReqRefreshTargetTeam request, Player player)
    {
        var alliance = player.AsMember().Alliance;
        var file = player.Get<ScoutFile>();
        var strength = Strength(player);
        if (player.Has(EPlayerLazyCD.EXPLORE_ATTACK_TARGET_TEAM) > 0)
            player.Spend(EPlayerLazyCD.EXPLORE_ATTACK_TARGET_TEAM);
        else
            player.Pay(player.Tables.general!.alliance_refresh_explore_back_team_cost);
        var book = ExploreBook.Of(player);
        // Carts of alliances with players need only have blood left. The others must also be
        // outside the present offer and between half and double the strength: with 1,000, from 500
        // to 2,000.
        var known = book.CartsFor(alliance)
            .FindAll(cart =>
                cart.Blood > 0
                && (
                    cart.Alliance.Players.Count > 0
                    || !file.Targets.Contains(cart.Id) && cart.Power >= strength / 2 && cart.Power <= strength * 2));
        // Carts without players are passed over here once seen, but stay in known as a reserve for
        // the last step.
        var carts = known.Where(cart => cart.Alliance.Players.Count > 0 || !file.Seen.Contains(cart.Id))
            .OrderByDescending(static cart => cart.Alliance.Players.Count > 0)
            .Take(Offered)
            .ToList();
        // Nothing is added to known here, so the loop ends at five carts, or earlier when
        // SendCartHome gives null; with 20 or more known none is made.
        while (carts.Count < Offered && known.Count < Plenty && ExploreLife.SendCartHome(alliance, strength) is { } made)
            carts.Add(made);
        // Seen has its latest at the end, so the lowest index is the cart shown longest ago. With
        // 3 carts found up to 2 are added, with 5 none.
        carts.AddRange(known.Except(carts).OrderBy(cart => file.Seen.IndexOf(cart.Id)).Take(Offered - carts.Count));
        file.Targets = carts.ConvertAll(static cart => cart.Id);
        // Needs the new Targets, set just before. Ids offered again move to the end, and those
        // gone from the book are dropped.
        file.Seen = [.. file.Seen.Except(file.Targets).Where(id => book.Find(id) != null), .. file.Targets];
        TellTargets(player);
        return new(0, Targets(player));
    }

    [Handles]
    internal static GS2GC_030_025_RetMarkTeam Mark(GC2GS_030_025_ReqMarkTeam request, Player player)
    {
        var cart = Cart(player, request.teamId);
        Refusal.Unless(!cart.Markers.Contains(player.Cid), ExploreError.MarkedAlready);
        cart.Mark(player.Cid);
        ExploreLife.FollowMark(player);
        return new(0);
    }

    [Handles]
    internal static GS2GC_030_028_RetMarkTeamList Marks(GC2GS_030_028_ReqMarkTeamList request, Player player)
    {
        var alliance = player.AsMember().Alliance;
        ExploreLife.SetMarks(alliance, Strength(player));
        return new(
            0,
            [
                .. from cart in ExploreBook.Of(player).CartsFor(alliance)
                where cart.Markers.Exists(cid => alliance.Find(cid) != null)
                select cart.ToMark(),
            ]);
    }

    [Handles]
    internal static GS2GC_030_026_RetDispatchToAttack Attack(GC2GS_030_026_ReqDispatchToAttack request, Player player)
    {
        var alliance = player.AsMember().Alliance;
        var cart = Cart(player, request.targetTeamId);
        var ids = request.heroIdList;
        Refusal.Unless(ids.Count > 0, ExploreError.NoHeroes);
        // A hero named twice would add his power twice, so the ids must differ.
        Refusal.Unless(ids.Count <= player.Tables.general!.alliance_attack_hero_count_limit && ids.Distinct().Count() == ids.Count);
        var power = ids.Sum(id => player.Hero(id).power);
        Refusal.Unless(ids.TrueForAll(id => HeroWaits.RestLeftMs(player, id) == 0), ExploreError.HeroRests);
        // Compares the old count and lowers it in the same step, so it stands after the other
        // checks: a refusal above costs no raid.
        Refusal.Unless(player.Get<RaidDay>().Left-- > 0, ExploreError.NoAttacksLeft);
        ids.ForEach(id => HeroWaits.Rest(player, id));
        var raid = cart.Suffer(alliance, player.ToPerson(), ids.Count, power);
        var loot = Loot(player, cart, raid, raid.gainDevote);
        SpoilRules.Hand(player, [.. loot.rewardList, .. loot.extraRewardList]);
        Share(cart, alliance, player.Cid, raid);
        TellAttacksLeft(player);
        return new(0, loot);
    }

    [Handles]
    internal static GS2GC_030_027_RetAddAttackCount Buy(GC2GS_030_027_ReqAddAttackCount request, Player player)
    {
        var price = player.Tables.general!.alliance_explore_attack_cost_item;
        player.AsMember();
        // The client must name the price's count as the tables have it; the purchase still adds a
        // single raid.
        Refusal.Unless(request.count == price.count);
        player.Pay(price);
        player.Get<RaidDay>().Left++;
        TellAttacksLeft(player);
        return new(0);
    }

    [Handles] internal static GS2GC_030_008_RetAttackMsg Attacks(GC2GS_030_008_ReqAttackMsg request, Player player) =>
        new(0, Reports(player).Attacks);
    [Handles] internal static GS2GC_030_009_RetDefendMsg Defences(GC2GS_030_009_ReqDefendMsg request, Player player) =>
        new(0, Reports(player).Defences);

    [On]
    internal static void Refill(Player player, DayBegins news)
    {
        if (player.Realm.ReadAllianceOf(player.Cid) != null)
            TellAttacksLeft(player);
    }

    static ExploreReports Reports(Player player) => ExploreBook.Of(player).ReportsOf(player.AsMember().Alliance.Id);

    static Expedition Cart(Player player, long id)
    {
        var cart = ExploreBook.Of(player).CartsFor(player.AsMember().Alliance).Find(one => one.Id == id);
        Refusal.Unless(cart != null, ExploreError.Home);
        Refusal.Unless(cart.Blood > 0, ExploreError.Beaten);
        return cart;
    }

    /// <summary>
    /// Builds the result and takes the player's next id, but pays nothing: Attack hands it over,
    /// Share stores it. The dice are keyed by the player's Cid, so raider and markers draw
    /// separately from the same cart. Devotion is at least 1.
    /// </summary>
    static Common_AllianceAttackResult Loot(Player player, Expedition cart, Common_AllianceAttackMsg raid, long devotion) =>
        new(
            ++player.Get<ExploreSpoils>().LastId,
            raid.targetAllianceName,
            cart.Level,
            raid.hurtPer,
            Rewards.Draw(player.Tables, cart.Row.attack_reward_id, cart.Dice($"loot {player.Cid}")).ToItems(),
            [new((int)EItemType.CURRENCY, (long)ECurrency.ALLIANCE_DEVOTE, Math.Max(1, devotion))]);
}
