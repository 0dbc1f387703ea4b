/*
 * Lets players buy, combine and place wines, and keeps the pub's talk of the good ones. A wine
 * lies in the player's ArenaFile with a slotId, 0 for the cellar and 1 to 3 for those carried.
 * Buy, Combine and Pour all end in Gain, which numbers, stores and pushes the wines and hands them
 * to TalkOf. The realm's own people enter the same talk through LetSomebodyBuy, on the pulse or
 * when a player asks and finds too few lines.
 */
namespace Realm.Features.Arena;

/// <summary>The pub and the cellar. Every wine that changes is pushed first; the answers name only ids.</summary>
static class WineRules
{
    [Reason] const int PubClosed = 14411, TooFewAlike = 14412, Finest = 14413;
    const int Slots = 3, FirstLines = 3, MostLines = 10, PeopleBuyEverySeconds = 25;
    const long Pub = 1;

    /// <summary>From this quality on the pub talks of it.</summary>
    const EQualityType Notable = EQualityType.QUALITY3;

    /// <summary>
    /// One for the whole realm. LastSerial outlives the lines that are dropped, so serials keep
    /// growing and can be compared with a client's lastMaxId.
    /// </summary>
    sealed class PubTalk
    {
        public List<Common_WineMarquee> Lines = [];
        public long LastSerial;
    }

    /// <summary>In the order in which they are drunk. A jar is full again by the next fight.</summary>
    public static List<long> CarriedWines(this Player player) =>
        [
            .. player.Wines()
                .Where(static wine => wine.slotId != 0)
                .OrderBy(static wine => wine.slotId)
                .Select(static wine => (long)wine.wineId),
        ];

    [Handles]
    internal static GS2GC_047_001_RetWineList All(GC2GS_047_001_ReqWineList request, Player player) => new(player.Wines());

    /// <summary>Those in the cellar go first.</summary>
    [Handles]
    internal static GS2GC_047_002_RetCombineWine Combine(GC2GS_047_002_ReqCombineWine request, Player player)
    {
        var kind = player.Tables.arenaWineRefCore.Row(request.wineId);
        var better = player.Tables.WineOf(kind.wine_type, kind.wine_quality + 1) ?? throw new Refusal(Finest);
        var used = player.Wines().Where(wine => wine.wineId == kind.id)
            .OrderBy(static wine => wine.slotId)
            .Take(ArenaLookups.WinesToCombine)
            .ToList();
        // Both this refusal and Finest come before the first removal, so a combination that fails
        // costs no wine.
        Refusal.Unless(used.Count == ArenaLookups.WinesToCombine, TooFewAlike);
        foreach (var wine in used)
        {
            player.Wines().Remove(wine);
            player.Push(new GS2GC_047_051_OnWineRemoved(wine.wineUniqueId));
        }
        return new(0, Gain(player, [(int)better.id])[0]);
    }

    [Handles]
    internal static GS2GC_047_003_RetExchangeWine Move(GC2GS_047_003_ReqExchangeWine request, Player player)
    {
        var wine = player.Wine(request.wineUniqueId);
        var slot = request.targetSlotIndex;
        Refusal.Unless(slot is >= 0 and <= Slots);
        // The other wine moves first, into the place this one still holds: if this goes from 1 to
        // a taken 3, the other goes to 1. In the reverse order both would end up in 3.
        if (slot != 0 && player.Wines().Find(one => one.slotId == slot) is { } other)
            Put(player, other, wine.slotId);
        Put(player, wine, slot);
        return new(0);
    }

    [Handles]
    internal static GS2GC_047_006_retUpdateSlots Arrange(GC2GS_047_006_ReqUpdateSlots request, Player player)
    {
        var slots = request.slotList;
        // Each entry may match only itself, so no slot and no wine comes twice. An empty list
        // passes and sends all wines to the cellar.
        Refusal.Unless(slots.TrueForAll(slot =>
            slot.slotId is >= 1 and <= Slots
            && slots.Count(one => one.slotId == slot.slotId || one.wineUniqueId == slot.wineUniqueId) == 1));
        // Wine refuses an id that the player doesn't own, and does so before anything has moved.
        var places = slots.ToDictionary(slot => player.Wine(slot.wineUniqueId).wineUniqueId, static slot => slot.slotId);
        // A wine that isn't listed gets the default 0, the cellar.
        player.Wines().ForEach(wine => Put(player, wine, places.GetValueOrDefault(wine.wineUniqueId)));
        return new(0);
    }

    [Handles]
    internal static GS2GC_047_004_RetClearNew See(GC2GS_047_004_ReqClearNew request, Player player)
    {
        var wine = player.Wine(request.wineUniqueId);
        wine.isNew = false;
        player.Push(new GS2GC_047_050_OnWineUpdated(wine));
        return new(0, wine.wineUniqueId);
    }

    /// <summary>Nothing is pushed: the client shows the marks until its cellar is closed.</summary>
    [Handles]
    internal static GS2GC_047_008_retClearNewAllS SeeAll(GC2GS_047_008_ReqClearNewAllS request, Player player)
    {
        player.Wines().ForEach(static wine => wine.isNew = false);
        return new(0);
    }

    [Handles]
    internal static GS2GC_047_005_retBuyWine Buy(GC2GS_047_005_ReqBuyWine request, Player player)
    {
        Refusal.Unless(player.Realm.IsCompeting(), PubClosed);
        var pub = player.Tables.arenaRollWineRefCore.Row(Pub);
        // At least 1, since the draws are counted modulo this number.
        var most = Math.Max(1, player.Tables.general!.wine_roll_max);
        player.Pay(request.isTen ? pub.ten_cost_item : pub.one_cost_item);
        var before = (int)player.Param(EPlayerParam.DRAW_WINE_COUNT);
        var count = request.isTen ? 10 : 1;
        // The count runs on across purchases. If most is 50 and 45 were drawn before, ten more are
        // numbers 46 to 55: the fifth is a better one, and 55 % 50 leaves 5 for the next time.
        var kinds = Enumerable.Range(before + 1, count).Select(number => Draw(pub, player.Dice, isBetter: number % most == 0)).ToList();
        player.SetParam(EPlayerParam.DRAW_WINE_COUNT, (before + count) % most);
        return new(0, Gain(player, kinds));
    }

    [Handles]
    internal static GS2GC_047_007_retWineMarqueeList Talk(GC2GS_047_007_ReqWineMarqueeList request, Player player)
    {
        var talk = player.Realm.Store.Peek<PubTalk>();
        // Counts tries and not lines, so it ends even when a purchase has nothing notable.
        for (var line = talk.Lines.Count; line < FirstLines; line++)
            LetSomebodyBuy(player.Realm, player.Server);
        return new(talk.Lines.FindAll(line => line.serialId > request.lastMaxId));
    }

    [On]
    internal static void Bustle(LocalRealm realm, Pulse pulse)
    {
        // Needs an online player who competes; the purchase then happens on the server of the
        // first one found.
        if (pulse.Every(PeopleBuyEverySeconds)
            && realm.IsCompeting()
            && realm.Players.Online.Find(static one => one.ToPerson().Competes()) is { } witness)
            LetSomebodyBuy(realm, witness.Server);
    }

    [Command("gives them a wine of that row")]
    internal static void Pour(Player player, int kind) => Gain(player, [(int)player.Tables.arenaWineRefCore.Row(kind).id]);

    /// <summary>
    /// The stored list itself, from which Combine removes directly.
    /// </summary>
    static List<Common_WineInfo> Wines(this Player player) => player.Get<ArenaFile>().Wines;
    static Common_WineInfo Wine(this Player player, long id) =>
        player.Wines().Find(wine => wine.wineUniqueId == id) ?? throw new Refusal(Refusal.NotOwned);

    /// <summary>
    /// Sends nothing for a wine that is already in place, so Arrange can pass the whole cellar
    /// through it.
    /// </summary>
    static void Put(Player player, Common_WineInfo wine, int slot)
    {
        if (wine.slotId == slot)
            return;
        wine.slotId = slot;
        player.Push(new GS2GC_047_050_OnWineUpdated(wine));
    }

    static List<long> Gain(Player player, List<int> kinds)
    {
        var file = player.Get<ArenaFile>();
        // ConvertAll runs once and at once; a lazy query would number the wines anew at every
        // walk. They begin in the cellar, marked as new.
        var wines = kinds.ConvertAll(kind => new Common_WineInfo(++file.LastWine, kind, 0, true));
        file.Wines.AddRange(wines);
        wines.ForEach(wine => player.Push(new GS2GC_047_050_OnWineUpdated(wine)));
        TalkOf(player.ToPerson(), kinds);
        return wines.ConvertAll(static wine => wine.wineUniqueId);
    }

    static int Draw(ArenaRollWineRefObj pub, Random dice, bool isBetter)
    {
        // The ten_ pool belongs to the better draw, not to buying ten: isTen decides only the
        // price and the number of draws.
        var (kinds, weights) = isBetter ? (pub.ten_wine_pool, pub.ten_wine_pool_wei) : (pub.normal_wine_pool, pub.normal_wine_pool_wei);
        // The two texts run in parallel: kinds "11;12" with weights "70;30" give 11 a weight of 70
        // in 100. Zip drops an entry without a partner.
        return int.Parse(dice.Pick(kinds.Split(';').Zip(weights.Split(';')), static one => long.Parse(one.Second)).First);
    }

    static void TalkOf(Person person, List<int> kinds)
    {
        var realm = person.Realm;
        // A kind without a row has a null quality, for which the comparison is false, so it is
        // left out.
        var notable = kinds.FindAll(kind => person.Realm.Tables.arenaWineRefCore.getRef(kind)?.wine_quality >= Notable);
        if (notable.Count == 0)
            return;
        var talk = realm.Store.Get<PubTalk>();
        // Nine old lines and the new one keep the list at MostLines.
        talk.Lines = [.. talk.Lines.TakeLast(MostLines - 1), new(++talk.LastSerial, person.Cid, person.Name, realm.NowSeconds(), notable)];
    }

    /// <summary>
    /// Nobody pays and no wine is stored; all that comes of it is a line of talk, if one of the two
    /// draws is notable.
    /// </summary>
    static void LetSomebodyBuy(LocalRealm realm, int server)
    {
        var dice = Person.DiceOf(realm.Store.Peek<PubTalk>().LastSerial, "wine");
        if (realm.Tables.arenaRollWineRefCore.getRef(Pub) is { } pub && dice.Pick(realm.Contestants(server)) is { } buyer)
            TalkOf(buyer, [Draw(pub, dice, isBetter: true), Draw(pub, dice, isBetter: false)]);
    }
}
