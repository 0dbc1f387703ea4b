/*
 * Acts for the alliance members who are not players: they start expeditions, join them and raid
 * carts on the way home. Much of it runs on delayed messages: Volunteer leads to Come, LieInWait
 * to Raid and FollowMark to Follow, and Come and Raid may book the next round. Come and Raid
 * receive only a server and an id, so they look the expedition up again and check its state before
 * acting. Stir starts SetOut at intervals. Heroes are sent through the same Expedition.Join that
 * serves players.
 */
using Realm.Features.Alliance;
using Realm.Features.Heroes;

namespace Realm.Features.Explore;

/// <summary>What the realm's people do on the roads. They throw dice of their own, so that it changes nobody's luck.</summary>
static class ExploreLife
{
    const int StirSeconds = 90,
        MostUnderWay = 3,
        Company = 3,
        Marks = 3,
        HeroLevelsARank = 3,
        FirstRaidChance = 7000,
        NextRaidChance = 5500;
    const long FollowMs = 30 * Period.Second, NewcomerMs = 30 * Period.Minute;

    internal sealed record VolunteerComes(int Server, long Id);

    internal sealed record RaidersCome(int Server, long Id);

    internal sealed record MarkFollowed;

    public static List<Member> People(AllianceFile alliance) =>
        alliance.Members.FindAll(one => alliance.Realm.Players.Find(one.Cid) == null);

    /// <summary>Somebody will come; soon, if they were called.</summary>
    public static void Volunteer(Expedition expedition) => expedition.Realm.After(
        (expedition.IsAdvertised ? expedition.Dice("wait").Between(4, 9) : expedition.Dice("wait").Between(100, 160)) * Period.Second,
        new VolunteerComes(expedition.Server, expedition.Id));

    /// <summary>Only the carts that a player can watch are worth a raid.</summary>
    public static void LieInWait(Expedition cart)
    {
        // Without players in the alliance, or if the throw misses, no raid is booked. The delay is
        // 12 to 30 hundredths of ReturnMs: 600000 with a throw of 20 gives 120000 ms. The cart may
        // be home by then, which Raid checks.
        if (cart.Dice("ambush") is var dice
            && cart.Alliance.Players.Count > 0
            && dice.Hits(cart.Raids == 0 ? FirstRaidChance : NextRaidChance))
            cart.Realm.After(cart.ReturnMs * dice.Between(12, 30) / 100, new RaidersCome(cart.Server, cart.Id));
    }

    public static void FollowMark(Player player) => player.After(FollowMs, new MarkFollowed());

    /// <summary>Makes up an expedition of another alliance that is on its way home, with a guard of about this strength.</summary>
    public static Expedition? SendCartHome(AllianceFile watcher, long strength)
    {
        var realm = watcher.Realm;
        var book = ExploreBook.Of(watcher);
        var dice = Person.DiceOf(book.LastId, "cart");
        var guard = strength * dice.Between(60, 150) / 100;
        // Owners are alliances without players, and the level must be free or ended. The first
        // level qualifies at any strength, so a weak guard still finds one; the others may ask up
        // to four times the guard, so 8000 allows 32000.
        var (owner, level) = dice.Pick(
            from alliance in Others(watcher)
            where alliance.Players.Count == 0
            from row in realm.Tables.allianceExploreLevelCore.refList.Where((row, at) => at == 0 || row.power_requirement <= guard * 4)
            where
                alliance.Meets(row.unlock_condition)
                && book.Find(alliance, row.explore_level) is null or { State: EAllianceExploreState.END }
            select (alliance, row));
        if (owner == null)
            return null;
        // Takes out the ended expedition, so that the level is not held twice. If there is none,
        // Remove gets null and changes nothing.
        book.All.Remove(book.Find(owner, level.explore_level)!);
        var cart = book.Add(owner, level.explore_level);
        // Two to five members, as Next leaves out its upper bound, or fewer in a small alliance. A
        // guard of 8000 shared by 4 gives each a hero of 2000. Without members the loop is not
        // entered, so nothing is divided by 0.
        var crew = owner.Members.Take(dice.Next(2, 6)).ToList();
        foreach (var member in crew)
        {
            var hero = HeroOf(owner.Who(member), 0);
            cart.Seat(member, new(hero.heroId, guard / crew.Count, hero.level));
        }
        // Counts all events as passed, so that only the way home is left.
        cart.EventIndex = level.event_count;
        cart.TurnBack(dice.Between(12 * Period.Minute, 30 * Period.Minute));
        return cart;
    }

    /// <summary>Some of the alliance always have their eye on a cart.</summary>
    public static void SetMarks(AllianceFile alliance, long strength)
    {
        foreach (var scout in People(alliance).Take(Marks).Where(one => ExploreBook.Of(alliance).MarkOf(one.Cid) == null))
            SendCartHome(alliance, strength)?.Mark(scout.Cid);
    }

    [On]
    internal static void Come(LocalRealm realm, VolunteerComes news)
    {
        // Once the expedition is gone, has turned back or has ended, the chain of volunteers stops
        // here.
        if (ExploreBook.Of(realm, news.Server).Find(news.Id) is not { TakesHeroes: true } expedition)
            return;
        // Measured against the level's whole demand, not the share due at this event. While power
        // is short, people send up to two heroes each, however many teams there are; after that
        // one each, until three teams have joined.
        var isShort = expedition.Power < expedition.Row.power_requirement;
        if (!isShort && expedition.Teams.Count >= Company)
            return;
        var most = isShort ? Expedition.HeroesEach : 1;
        var willing = People(expedition.Alliance).Where(one => expedition.HeroesOf(one.Cid).Count < most);
        if (expedition.Dice("who").Pick(willing) is { } member)
        {
            Send(expedition, member);
            Volunteer(expedition);
        }
        else
            // The alliance may gain members while it stands.
            realm.After(NewcomerMs, news);
    }

    [On]
    internal static void Raid(LocalRealm realm, RaidersCome news)
    {
        if (ExploreBook.Of(realm, news.Server).Find(news.Id) is not { State: EAllianceExploreState.BACK, Blood: > 0 } cart)
            return;
        var dice = cart.Dice("raid");
        // Pairs each of the people with their alliance, so that one pick settles both.
        var others = Others(cart.Alliance).SelectMany(People, static (alliance, member) => (alliance, member));
        if (dice.Pick(others) is not ({ } raiders, { } raider))
            return;
        cart.Mark(raider.Cid);
        Strike(cart, raiders, raider, dice.Between(90, 220));
        LieInWait(cart);
    }

    [On]
    internal static void Follow(Player player, MarkFollowed news)
    {
        if (ExploreBook.Of(player).MarkOf(player.Cid) is { Blood: > 0 } cart
            && player.Alliance() is { } alliance
            && cart.Dice("follow") is var dice
            && dice.Pick(People(alliance)) is { } fellow)
            Strike(cart, alliance, fellow, dice.Between(40, 90));
    }

    /// <summary>Officers send out expeditions of their own, and leave the easiest to a player who may start it.</summary>
    [On]
    internal static void Stir(LocalRealm realm, Pulse pulse)
    {
        // Only alliances with a player online are stirred, and once each, however many are online.
        if (pulse.Every(StirSeconds))
            realm.Players.Online.Select(static player => player.Alliance()).OfType<AllianceFile>().Distinct().ToList().ForEach(SetOut);
    }

    [Command("lets an officer of their alliance start an expedition")]
    internal static void Caravan(Player player) => SetOut(player.AsMember().Alliance);

    /// <summary>
    /// Passes on whatever expeditions the alliance has; Raid turns away those not on the way home.
    /// </summary>
    [Command("lets another alliance raid their alliance's carts that are on the way home")]
    internal static void Waylay(Player player) =>
        ExploreBook.Of(player)
            .All.FindAll(one => one.AllianceId == player.Alliance()?.Id)
            .ForEach(cart => Raid(player.Realm, new(cart.Server, cart.Id)));

    static void SetOut(AllianceFile alliance)
    {
        var book = ExploreBook.Of(alliance);
        var officers = alliance.Members.ToLookup(one => alliance.Rights(one).is_open_dungeon);
        var people = People(alliance);
        var dice = Person.DiceOf(book.LastId, "setting out");
        // What the people could field if each sent two heroes as strong as their first.
        var muster = people.Sum(one => HeroOf(alliance.Who(one), 0).power) * Expedition.HeroesEach;
        // The skip applies when an officer who may open levels is a player. It comes before
        // strength is weighed, so the first free level is left even if the people are too weak for
        // it: of 2, 3 and 5, only 3 and 5 remain.
        var levels = alliance.Tables.allianceExploreLevelCore.refList
            .Where(row => book.ToInfo(alliance, row).exploreState == EAllianceExploreState.NOT_OPEN)
            .Skip(officers[true].Except(people).Any() ? 1 : 0)
            .Where(row => row.power_requirement <= muster);
        if (book.All.Count(one => one.AllianceId == alliance.Id && one.State != EAllianceExploreState.END) >= MostUnderWay
            || dice.Pick(officers[true].Intersect(people)) is not { } officer || dice.Pick(levels) is not { } level)
            return;
        // The officer's hero sets the expedition on the road, and the invitation then brings
        // volunteers sooner.
        var expedition = Expedition.Start(alliance, officer, level);
        Send(expedition, officer);
        expedition.Advertise(alliance.Who(officer));
    }

    /// <summary>
    /// The place moves on by two with each level, so that neighbouring levels get different heroes
    /// while there are enough: 6 and 7 for level 3, 8 and 9 for level 4.
    /// </summary>
    static void Send(Expedition expedition, Member member) => expedition.Join(
        member,
        HeroOf(expedition.Alliance.Who(member), expedition.Level * Expedition.HeroesEach + expedition.HeroesOf(member.Cid).Count));

    /// <param name="percent">The raiders' strength against the guard's.</param>
    static void Strike(Expedition cart, AllianceFile raiders, Member raider, long percent)
    {
        // Dividing by 50 gives 0 for 40, which is raised to 1; 100 gives 2; 220 gives 4, which is
        // cut to 3. The strength is reckoned from the cart's power at this moment.
        var raid = cart.Suffer(raiders, raiders.Who(raider), (int)Math.Clamp(percent / 50, 1, 3), cart.Power * percent / 100);
        raider.Devotion += raid.gainDevote;
        RaidRules.Share(cart, raiders, raider.Cid, raid);
    }

    static IEnumerable<AllianceFile> Others(AllianceFile alliance) =>
        alliance.Realm.EditAlliances(Alliances.ServerOf(alliance.Id)).Where(one => one.Id != alliance.Id);

    static Common_HeroInfo HeroOf(Person who, long place)
    {
        var tables = who.Realm.Tables;
        var ids = who.Realm.Tables.heroRefCore.Keys.ToArray();
        who.Dice("explorers").Shuffle(ids);
        // The remainder wraps a place beyond the last hero round to the start.
        return HeroMaker.Make(tables, tables.heroRefCore.Row(ids[place % ids.Length]), who.Level * HeroLevelsARank);
    }
}
