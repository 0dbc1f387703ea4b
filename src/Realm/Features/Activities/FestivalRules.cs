/*
 * Serves the common activities: it lists them, pays out achievement steps, sells from their two
 * shops and restocks those daily. A request finds its table row, gets the opening through On,
 * checks, then changes the player's progress and pushes the new record. Progress hangs on the
 * player and the opening, while the value of an achievement comes from Counter, for one player or
 * a whole server. Handlers may change progress before their last check, because a refused turn is
 * undone as a whole. Phases calls MailFeats at the close, which settles what was left unclaimed.
 */
using Realm.Features.Stores;

namespace Realm.Features.Activities;

/// <summary>The list of all activities, and the achievements and the two shops that any of them may have.</summary>
public static class FestivalRules
{
    [Reason] public const int NotOn = 13010, NotReached = 13011, Taken = 13012, Locked = 13013;

    /// <summary>Seconds after which those who play hear how far the server has come.</summary>
    const int ServerPulse = 30;

    /// <summary>
    /// Filters the whole table anew at each enumeration; an activity without achievements gives an
    /// empty sequence.
    /// </summary>
    internal static IEnumerable<ActivityAchievementRefObj> Achievements(this Opening opening) =>
        opening.Realm.Tables.activityAchievementRefCore.refList.Where(row => row.activity_id == opening.Id);

    /// <summary>
    /// Ties achievement rows to tallies by id, as the code has it and not the table. A row that
    /// isn't listed gets Tally.None, so a new achievement that should follow one of these tallies
    /// needs its id here.
    /// </summary>
    internal static Tally Counts(this ActivityAchievementRefObj row) => row.id switch
    {
        3001 or 3006 => Tally.Deeds,
        3002 => Tally.Score,
        3003 or 3005 => Tally.Lanterns,
        3004 => Tally.CrystalsSpent,
        _ => Tally.None
    };

    /// <summary>What the player holds of the items that go with the activity.</summary>
    internal static List<CommonCostItem> Keepsakes(this Player player, Opening opening) =>
        [.. opening.Fixture.Keepsakes.Select(id => new CommonCostItem(EItemType.BAG_ITEM, id, player.Has(EItemType.BAG_ITEM, id)))];

    /// <summary>
    /// Sends the value as Counter finds it now, not a difference, so a repeated call does no harm.
    /// </summary>
    internal static void TellCounter(this Player player, Opening opening, ActivityAchievementRefObj row) =>
        player.Push(new GS2GC_039_051_OnActivityAchiveCounterUpdate(opening.Id, new(row.id, Counter(player, opening, row))));

    /// <summary>As the list of activities shows it, with the goods of its shop; those that are sold only once stand apart.</summary>
    internal static Common_CommActivityInfo Told(this Opening opening, long msToStart)
    {
        // The key is whether purchases are kept over midnight: goods[false] is what Restock
        // renews, goods[true] what it leaves. A lookup gives an empty sequence for a missing key,
        // so an activity without a shop needs no check.
        var goods = opening.Realm.Tables.activityShopRefCore.refList.Where(row => row.activity_id == opening.Id)
            .ToLookup(static row => row.is_not_reset_count, static row => row.item);
        return new(
            opening.Id,
            msToStart,
            opening.MsTo(EActivityStatus.END),
            opening.MsTo(EActivityStatus.CLOSE),
            goods[false].ToItems(),
            goods[true].ToItems(),
            false);
    }

    internal static Common_PlayerCommonActivityInfo Told(this Player player, Opening opening)
    {
        var progress = player.Progress(opening);
        // A day is 86,400,000 ms and fits an int. Both shops get the same time, since Restock
        // renews both on the same event.
        var midnight = (int)player.Clock.MsToMidnight;
        return new(opening.Id, progress.Of(Tally.Score), progress.Score,
            [.. opening.Achievements().Select(row => new Common_ActivityAchiveCounter(row.id, Counter(player, opening, row)))],
            [.. progress.Achieved.Select(static one => new Common_ActivityAchiveTakenRecord(one.Key, one.Value))],
            Records(progress.Bought), Records(progress.BoughtOnPage), midnight, midnight);

        static List<Common_ActivityBuyRecord> Records(SortedDictionary<long, int> bought) =>
            [.. bought.Select(static one => new Common_ActivityBuyRecord(one.Key, one.Value))];
    }

    /// <summary>
    /// Nothing in the request is read, so Phases.TellTimes can call this with an empty one to send
    /// the list again.
    /// </summary>
    [Handles]
    internal static GS2GC_039_001_RetCommonActivityList List(GC2GS_039_001_ReqCommonActivityList request, Player player)
    {
        var all = player.Realm.Activities();
        // Keepsakes are announced once the end is a day away or less: 20 hours before it they are
        // listed, 30 hours before it not. The time sent with them is the one to the close, because
        // that is when Phases.Close takes them.
        var expiring = from opening in all
                       where opening.MsTo(EActivityStatus.END) <= Period.Day
                       from item in player.Keepsakes(opening).ToItems()
                       select new Common_AbountExipredItem(opening.Id, opening.MsTo(EActivityStatus.CLOSE), item);
        return new(all.ConvertAll(static one => one.Told(one.MsTo(EActivityStatus.START))), all.ConvertAll(player.Told), [.. expiring]);
    }

    [Handles]
    internal static GS2GC_039_002_RetTakeActivityAchieveReward Take(GC2GS_039_002_ReqTakeActivityAchieveReward request, Player player)
    {
        var row = player.Tables.activityAchievementRefCore.Row(request.achieveId);
        var opening = On(player, row.activity_id);
        var achieved = player.Progress(opening).Achieved;
        var taken = achieved.GetValueOrDefault(row.id) ?? [];
        // Stored before the checks, so that the Add below reaches the list in the progress even
        // when the player had none for this row. If a check refuses, the turn is undone and this
        // with it.
        achieved[row.id] = taken;
        Refusal.Unless(!taken.Exists(one => one == request.step), Taken);
        // Only the untaken step that the lookup finds can be claimed. Where it finds step 2, a
        // request for step 3 is refused as NotReached, even if the counter is enough for both.
        // With no step left it finds null, which is refused too.
        var step = player.Tables.activityAchievementStepRefCore.getRef(one => one.achieve_id == row.id && !taken.Contains((short)one.step));
        Refusal.Unless(step != null && step.step == request.step && Counter(player, opening, row) >= step.complete_count, NotReached);
        taken.Add((short)step.step);
        // Carries the full list of taken steps for the row, not just the new one.
        player.Push(new GS2GC_039_057_OnAddTakenAchieveRecord(opening.Id, new(row.id, taken)));
        player.Reward(EGameEvent.TAKE_ACTIVITY_ACHIVE, step.reward_item_list);
        return new(row.id, request.step, 0);
    }

    /// <summary>
    /// What was reached and not claimed follows who took part, without what goes with the activity. The realm reaches some of it by
    /// itself, which is nothing to those who are away.
    /// </summary>
    internal static void MailFeats(this Player player, Opening opening)
    {
        var progress = player.Progress(opening);
        // Looks at the player's own tallies, not at Counter: somebody with none, or only noughts,
        // gets no mail even where a server-wide row has reached its steps. All is true of an empty
        // collection, so no tallies at all ends here too.
        if (progress.Tallies.Values.All(static count => count <= 0))
            return;
        var left = new List<CommonCostItem>();
        foreach (var row in opening.Achievements())
        {
            var count = Counter(player, opening, row);
            var taken = progress.Achieved.GetValueOrDefault(row.id) ?? [];
            // Unlike Take, this gathers every reached step at once. With steps at 10, 30 and 100,
            // the first one taken and a count of 50, only the step at 30 is due.
            var due = player.Tables.activityAchievementStepRefCore.refList
                .FindAll(step => step.achieve_id == row.id && step.complete_count <= count && !taken.Contains((short)step.step));
            // Marks the due steps as taken, so that a second run for the same progress would find
            // nothing to mail.
            progress.Achieved[row.id] = [.. taken, .. due.Select(static step => (short)step.step)];
            left.AddRange(due.SelectMany(static step => step.reward_item_list));
        }
        var keepsakes = opening.Fixture.Keepsakes;
        // Drops bag items that are keepsakes, which would otherwise come by mail while
        // Phases.Close takes away those in hand. The type is compared as well, since another kind
        // of item may have the same id.
        player.MailLeft(
            opening, left.Where(one => one.item is not { itemType: EItemType.BAG_ITEM, itemId: var id } || !keepsakes.Contains(id)));
    }

    /// <summary>The shop stays open until the close, so that nobody is left with a score to spend.</summary>
    [Handles]
    internal static GS2GC_039_003_RetBuyActivityShopItem Buy(GC2GS_039_003_ReqBuyActivityShopItem request, Player player)
    {
        var row = player.Tables.activityShopRefCore.Row(request.shopItemId);
        var opening = On(player, row.activity_id);
        var bought = player.Progress(opening).Bought;
        var count = bought.GetValueOrDefault(row.id);
        // A row without a group has no lock of its own; buy_cond is checked either way.
        if (player.Tables.activityShopGroupRefCore.getRef(row.activity_shop_group_id) is { } group)
            player.Require(group.unlock_condition, Locked);
        player.Require(row.buy_cond);
        // One piece is sold per request. With a maximum of 3, purchases pass at counts 0, 1 and 2
        // and are refused at 3.
        Refusal.Unless(count < row.max_buy_num, ShopRules.SoldOut);
        // The price depends on how many the player has bought before, so the count must be the one
        // from before this purchase. No price for that count means a refusal as Gone.
        player.Pay(row.getCostItemByCurBuyCount(player.Context, count) ?? throw new Refusal(ShopRules.Gone));
        player.Reward(EGameEvent.BUY_ACTIVITY_SHOP, row.item);
        bought[row.id] = count + 1;
        player.Push(new GS2GC_039_058_OnActivityShopBuyRecordChged(opening.Id, new(row.id, bought[row.id])));
        return new(0, row.id);
    }

    [Handles]
    internal static GS2GC_039_004_RetBuyActivityCommonShopItem BuyOnPage(GC2GS_039_004_ReqBuyActivityCommonShopItem request, Player player)
    {
        var row = player.Tables.activityShopCommonRefCore.Row(request.shopItemId);
        var opening = On(player, row.activity_id);
        var bought = player.Progress(opening).BoughtOnPage;
        var count = bought.GetValueOrDefault(row.id);
        // On lets an opening through for longer than it runs; this shop, unlike the one in Buy,
        // sells only while it is running.
        Refusal.Unless(opening.IsRunning, NotOn);
        // Must come before the price and the reward, which both scale with this number: nought or
        // less would buy nothing or turn them round.
        Refusal.Unless(request.count > 0);
        // With a maximum of 5 and 3 bought, up to 2 more pass. Comparing with what is left, not
        // with a sum, keeps a huge request from overflowing.
        Refusal.Unless(request.count <= row.max_buy_num - count, ShopRules.SoldOut);
        // Prices the whole batch from the count already bought, so that count is raised only
        // afterwards.
        player.Pay(row.getCostByBuyNum(player.Context, count, request.count));
        player.Reward(EGameEvent.BUY_ACTIVITY_SHOP, row.item.Times(request.count));
        bought[row.id] = count + (int)request.count;
        player.Push(new GS2GC_039_062_OnActivityCommonShopBuyRecordChged(opening.Id, new(row.id, bought[row.id])));
        return new(0, row.id);
    }

    [On]
    internal static void Restock(Player player, DayBegins day)
    {
        var tables = player.Tables;
        var midnight = (int)player.Clock.MsToMidnight;
        foreach (var opening in player.Realm.Activities())
        {
            var progress = player.Progress(opening);
            // The push follows from there being a shop, not from something having been removed: it
            // also brings the client the time to the next midnight.
            if (Clear(
                progress.Bought,
                tables.activityShopRefCore.refList.Where(row => row.activity_id == opening.Id)
                    .Select(static row => (row.id, row.is_not_reset_count))))
                player.Push(new GS2GC_039_059_OnActivityShopBuyRecordCleared(opening.Id, midnight));
            if (Clear(
                progress.BoughtOnPage,
                tables.activityShopCommonRefCore.refList.Where(row => row.activity_id == opening.Id)
                    .Select(static row => (row.id, row.is_not_reset_count))))
                player.Push(new GS2GC_039_063_OnActivityCommonShopBuyRecordCleared(opening.Id, midnight));
        }

        // Says whether there is such a shop.
        static bool Clear(SortedDictionary<long, int> bought, IEnumerable<(long Id, bool IsKept)> goods)
        {
            // Removing an entry sets its count back to nought, as readers take a missing one for
            // 0. Kept goods stay in the record and go on counting towards their maximum.
            foreach (var (id, _) in goods.Where(static one => !one.IsKept))
                bought.Remove(id);
            return goods.Any();
        }
    }

    [On]
    internal static void TellServerCounters(LocalRealm realm, Pulse pulse)
    {
        if (!pulse.Every(ServerPulse))
            return;
        // Server-wide counters also move through the deeds of others, so they are sent at
        // intervals. Each player gets a value of their own, as Counter sums over that player's
        // server; those without a name yet are passed over.
        foreach (var opening in realm.Activities().Where(static one => one.IsRunning))
            foreach (var row in opening.Achievements().Where(static row => row.is_server))
                foreach (var player in realm.Players.Online.Where(static player => player.Name != ""))
                    player.TellCounter(opening, row);
    }

    [On]
    internal static void Answer(Player player, CounterAsked asked)
    {
        // Leaves Count untouched for other types, unknown rows and activities that aren't on.
        if (asked.Type == ECounterValueType.ACTIVITY_ACHIEVE && player.Tables.activityAchievementRefCore.getRef(asked.Id) is { } row
            && player.Realm.Activity(row.activity_id) is { IsOn: true } opening)
            asked.Count = Counter(player, opening, row);
    }

    /// <summary>
    /// The gate for claims and purchases: an unknown activity and one that isn't on are refused
    /// alike, with NotOn.
    /// </summary>
    static Opening On(Player player, long activityId) =>
        player.Realm.Activity(activityId) is { IsOn: true } opening ? opening : throw new Refusal(NotOn);

    /// <summary>
    /// A server-wide row sums what all the people of the player's server have reached: 10, 0 and 25
    /// make 35 for each player there. Any other row reads only the player's own tally, whatever the
    /// others do.
    /// </summary>
    static long Counter(Player player, Opening opening, ActivityAchievementRefObj row) => row.is_server
        ? player.Realm.People.WithPlayers(player.Server).Sum(one => one.Reached(opening, row.Counts()))
        : player.Progress(opening).Of(row.Counts());
}
