/*
 * Opens and raises the courtyard, builds its places and draws the activities they offer. The state
 * lives in YardFile, and the other courtyard rules reach it through Site, Sites and YardLevel,
 * which also refuse what is unknown or closed. Build and Refresh end in Offer, as does each
 * collection; it picks through DrawActivity, resets the place and tells the client.
 */
namespace Realm.Features.Courtyard;

/// <summary>The courtyard's level, its places and what they offer.</summary>
static class YardRules
{
    [Reason] const int NoRoom = 14101, BestAlready = 14102;

    /// <summary>The row of the courtyard's level. While the courtyard is closed, it refuses the request.</summary>
    public static ConsortYardRefObj YardLevel(this Player player) =>
        player.Tables.consortYardRefCore.getRef(player.Get<YardFile>().Level) ?? throw new Refusal(Refusal.NotYet);

    /// <summary>
    /// Leaves out places whose own row or activity row is missing from the tables. The list is new
    /// but its sites are the stored ones: changes to a site last, while adding to the list does
    /// not.
    /// </summary>
    public static List<YardSite> Sites(this Player player) =>
        player.Get<YardFile>()
            .Sites.FindAll(site =>
                player.Tables.consortYardPlaceRefCore.getRef(site.Id) != null
                && player.Tables.consortYardActivityRefCore.getRef(site.Activity) != null);

    public static YardSite Site(this Player player, int id) =>
        player.Sites().Find(site => site.Id == id) ?? throw new Refusal(Refusal.Senseless);

    public static void Tell(this Player player, YardSite site) => player.Push(new GS2GC_050_051_OnPlaceChg(site.Told(player.Clock.NowMs)));

    public static ConsortYardQualityRefObj QualityOf(this Player player, int activity) =>
        player.Tables.consortYardQualityRefCore.Row(player.Tables.consortYardActivityRefCore.Row(activity).quality);

    /// <summary>One of these, whose quality comes by the weights of the player's level.</summary>
    public static int DrawActivity(this Player player, List<ConsortYardActivityRefObj> choices)
    {
        // Only qualities found among the choices take part. With weights of 70 for quality 1 and
        // 30 for quality 2, and choices of quality 2 and 3, quality 2 is certain. If no weight
        // fits, the lowest quality is taken.
        var weights = player.YardLevel().quality_weigh.Where(one => choices.Exists(row => row.quality == one.quality));
        var quality = player.Dice.Pick(weights, static one => one.weigh)?.quality ?? choices.Min(static row => row.quality);
        return (int)player.Dice.Pick(choices.Where(row => row.quality == quality))!.id;
    }

    /// <summary>Empties the place, and lets it offer something else.</summary>
    public static void Offer(this Player player, YardSite site, long leastQuality = 0)
    {
        var types = player.Tables.consortYardPlaceRefCore.Row(site.Id).type_list;
        // Leaves out the present activity, so the offer always changes. The tables must hold
        // another one of the place's types at this quality or above.
        var choices = player.Tables.consortYardActivityRefCore.refList.FindAll(row =>
            types.Contains(row.type) && row.quality >= leastQuality && row.id != site.Activity);
        site.Activity = player.DrawActivity(choices);
        site.Consorts = [];
        site.Guest = new() { cname = "" };
        site.EndMs = 0;
        player.Tell(site);
    }

    [Handles]
    internal static GS2GC_002_043_RetConsortYard Load(GC2GS_002_043_ReqConsortYard request, Player player)
    {
        // Does not go through YardLevel, so a closed courtyard loads too, as level 0.
        var file = player.Get<YardFile>();
        return new(file.Level, player.Sites().ConvertAll(site => site.Told(player.Clock.NowMs)), player.WaitingProfits(), file.Quarrels);
    }

    /// <summary>The residence asks each time it shows, so a second request is no mistake.</summary>
    [Handles]
    internal static GS2GC_050_001_RetUnlockConsortYard Unlock(GC2GS_050_001_ReqUnlockConsortYard request, Player player)
    {
        if (player.Get<YardFile>().Level > 0)
            return new(0);
        var first = player.Tables.consortYardRefCore.refList.FirstOrDefault() ?? throw new Refusal(Refusal.NotYet);
        player.Require(first.upgrade_condition);
        player.RaiseTo(first);
        return new(0);
    }

    [Handles]
    internal static GS2GC_050_002_RetUpgradeConsortYard Upgrade(GC2GS_050_002_ReqUpgradeConsortYard request, Player player)
    {
        // A request sent twice is refused: after a rise from 2 to 3, an oriLevel of 2 no longer
        // fits.
        Refusal.Unless(request.oriLevel == player.Get<YardFile>().Level);
        player.RaiseTo(player.Tables.YardInReach(request.oriLevel, player.Context) ?? throw new Refusal(Refusal.NotYet));
        return new(0);
    }

    [Handles]
    internal static GS2GC_050_003_RetBuildPlace Build(GC2GS_050_003_ReqBuildPlace request, Player player)
    {
        var sites = player.Sites();
        var site = new YardSite { Id = request.placeId };
        Refusal.Unless(!sites.Exists(one => one.Id == site.Id));
        // YardLevel also refuses here while the courtyard is closed.
        Refusal.Unless(sites.Count < player.YardLevel().place_count, NoRoom);
        // The list from Sites is a copy, so the new one has to be stored. The site's activity is
        // still 0 until Offer draws one, which is why Offer gets the site itself and does not look
        // it up.
        player.Get<YardFile>().Sites = [.. sites, site];
        player.Offer(site);
        return new(0, site.Id);
    }

    [Handles]
    internal static GS2GC_050_013_RetRefreshConsortActivity Refresh(GC2GS_050_013_ReqRefreshConsortActivity request, Player player)
    {
        var site = player.Site(request.placeId);
        var quality = player.QualityOf(site.Activity).id;
        // Once an activity has started, a new draw would wipe its consorts and end time.
        Refusal.Unless(site.EndMs == 0);
        Refusal.Unless(player.Tables.consortYardQualityRefCore.getRef(quality + 1) != null, BestAlready);
        player.Pay(player.Tables.general!.cy_activity_roll_cost);
        // The present quality is the least allowed, so a paid draw never makes the offer worse,
        // though it may stay at the same quality.
        player.Offer(site, quality);
        return new(0);
    }

    [Command("lets an idle place of their courtyard offer an activity, as 1 121")]
    internal static void Pastime(Player player, int place, int activity)
    {
        var site = player.Site(place);
        Refusal.Unless(site.EndMs == 0);
        // Set directly, past the dice and the place's type_list; Row takes the id from the table.
        site.Activity = (int)player.Tables.consortYardActivityRefCore.Row(activity).id;
        player.Tell(site);
    }

    /// <summary>
    /// Checks nothing, neither conditions nor price; Unlock and Upgrade decide on the row before
    /// they call it.
    /// </summary>
    static void RaiseTo(this Player player, ConsortYardRefObj row)
    {
        player.Get<YardFile>().Level = (int)row.level;
        player.Push(new GS2GC_050_050_OnConsortYardChg(player.Get<YardFile>().Level));
    }
}
