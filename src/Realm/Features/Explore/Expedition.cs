/*
 * Runs an alliance's journey through the events of one level. The first hero to join sets it off:
 * Travel books an ExpeditionArrives message, ExploreRules passes that to Arrive, and Arrive passes
 * the event, leaves the expedition standing for want of power, or brings it home. A standing one
 * moves on when a later Join makes it strong enough. State, DueMs and EventIndex together say
 * where it is. Join, Arrive and Drop end by telling the alliance.
 */
using Realm.Features.Alliance;
using Realm.Features.Chat;
using static Protocol.EAllianceExploreLogType;

namespace Realm.Features.Explore;

/// <summary>An expedition is at its next event, or at home.</summary>
sealed record ExpeditionArrives(int Server, long Id);

/// <summary>An alliance's journey to one level. It changes through its methods, which tell all whom it concerns.</summary>
sealed partial class Expedition
{
    public const int HeroesEach = 2;

    public long Id, AllianceId, Level, Starter, StartMs, EventIndex;
    public EAllianceExploreState State = EAllianceExploreState.HAS_OPEN;

    /// <summary>When it is at the next event, or at home; 0 while it stands.</summary>
    public long DueMs;

    public bool IsAdvertised;
    public List<Common_AllianceExploreTeam> Teams = [];
    public List<Common_AllianceExploreLog> Diary = [];

    /// <summary>
    /// Set by ExploreBook when it adds the expedition, and again whenever the book is fetched.
    /// Clock, tables and alliance are reached through it, so little here works before that.
    /// </summary>
    internal LocalRealm Realm { get; set; } = null!;
    internal int Server => Alliances.ServerOf(AllianceId);
    internal AllianceFile Alliance => Realm.EditAlliances(Server).Find(one => one.Id == AllianceId)!;
    internal AllianceExploreLevelRefObj Row => Realm.Tables.allianceExploreLevelCore.Row(Level);
    internal long Power => Teams.Sum(static team => team.dispatchHeroList.Sum(static hero => hero.power));
    internal bool TakesHeroes => State is EAllianceExploreState.HAS_OPEN or EAllianceExploreState.EXPLORE;
    internal bool Stands => TakesHeroes && DueMs == 0;

    /// <summary>Until its heroes are free, as far as can be known. Midnight ends one that stands.</summary>
    internal long AwayMs =>
        Stands ? Realm.Clock.MsToMidnight : LeftMs + (TakesHeroes ? (Row.event_count - EventIndex - 1) * EventMs + WayHomeMs : 0);

    /// <summary>
    /// Never below 0, even when the arrival is late. AwayMs adds the legs to come: with 4 events
    /// and EventIndex 1, the leg to the second is under way and 4 - 1 - 1 = 2 more follow before
    /// the way home.
    /// </summary>
    long LeftMs => Math.Max(0, DueMs - Realm.Clock.NowMs);
    long EventMs => Realm.Tables.general!.alliance_trigger_explore_event_cd * Period.Second;
    /// <summary>
    /// The demand grows by an equal share with each event: 1000 over 4 events asks for 500 at the
    /// second. A level without events passes, which also avoids dividing by 0.
    /// </summary>
    bool IsStrongEnough => Row.event_count == 0 || Power >= Row.power_requirement / Row.event_count * EventIndex;
    List<Player> Players => [.. Teams.Select(team => Realm.Players.Find(team.cid)).OfType<Player>()];
    AllianceExploreEventRefObj? Event => Realm.Tables.allianceExploreEventCore.getRef(Row.EventAt(EventIndex));

    public static Expedition Start(AllianceFile alliance, Member by, AllianceExploreLevelRefObj row)
    {
        var book = ExploreBook.Of(alliance);
        var made = book.Add(alliance, row.explore_level);
        made.Starter = by.Cid;
        made.Note(START_EXPLORE, alliance.Who(by).Name);
        book.ReportsOf(alliance.Id).LastOpenMs = made.StartMs;
        // Before the level, whose badge takes this time.
        alliance.Tell(new GS2GC_023_076_OnUpdateExploreLastOpenTimeMs(made.StartMs));
        made.Tell();
        ExploreLife.Volunteer(made);
        return made;
    }

    /// <summary>Dice of its own, so that it changes nobody's luck.</summary>
    public Random Dice(string matter) => Person.DiceOf(Id, $"expedition {matter} {Diary.Count}");

    /// <summary>
    /// Gives the team's own list, so that Seat can add to it. A member without a team gets a new
    /// empty list, and anything added to that is lost.
    /// </summary>
    public List<Common_AllianceDispatchHero> HeroesOf(long cid) => Teams.Find(team => team.cid == cid)?.dispatchHeroList ?? [];

    public void Join(Member member, Common_HeroInfo hero)
    {
        // Seated first, so that Power counts this hero when IsStrongEnough is asked.
        Seat(member, new(hero.heroId, hero.power, hero.level));
        var name = Alliance.Who(member).Name;
        if (State == EAllianceExploreState.HAS_OPEN)
        {
            Note(JOIN_EXPLORE, name);
            State = EAllianceExploreState.EXPLORE;
            Travel(EventMs);
        }
        else if (Stands && IsStrongEnough)
        {
            Note(JOIN_AND_PASS, name).heroName = Realm.Tables.heroRefCore.Row(hero.heroId).hero_name;
            Pass();
        }
        else
            Note(JOIN_EXPLORE, name);
        Tell();
    }

    public void Seat(Member member, Common_AllianceDispatchHero hero)
    {
        if (!Teams.Exists(team => team.cid == member.Cid))
            Teams.Add(new(member.Cid, Alliance.Rights(member).position_id, Alliance.Who(member).VipLevel, member.Cid == Starter, []));
        HeroesOf(member.Cid).Add(hero);
    }

    public void Advertise(Person by)
    {
        var isFirst = !IsAdvertised;
        if (isFirst)
            Alliance.Log(EAllianceLogMsgType.INVITE_JOIN_EXPLORE, [by.Name]);
        by.Post(ChatRules.AllianceChannel(AllianceId), Words.Of(EMsgType.ALLIANCE_EXPLORE, new Common_MsgShareExplore((int)Level)));
        // Set before Volunteer, which reads it to choose the short wait. Later invitations only
        // post to the channel again.
        IsAdvertised = true;
        if (isFirst)
            ExploreLife.Volunteer(this);
    }

    /// <summary>Who leaves the alliance takes their heroes along.</summary>
    public void Drop(Person who)
    {
        if (State == EAllianceExploreState.END || Teams.RemoveAll(team => team.cid == who.Cid) == 0)
            return;
        Note(QUIT_ALLIANCE, who.Name);
        Tell();
    }

    public void Arrive()
    {
        // Cleared first, since Pass may set it anew through Travel. If it stays 0, the expedition
        // stands until Join or midnight moves it.
        DueMs = 0;
        if (State == EAllianceExploreState.BACK)
            ComeHome();
        else
        {
            EventIndex++;
            if (IsStrongEnough)
                Pass();
            else
                Note(CAN_NOT_PASS_EXPLORE_EVENT);
        }
        // Tells of the end before the level is given back. Midnight leaves those on the road
        // alone, so one that started before the last midnight vacates its level here.
        Tell();
        if (State == EAllianceExploreState.END && StartMs < Realm.Clock.LastMidnightMs)
            Vacate();
    }

    /// <summary>Its level can be explored again.</summary>
    public void Vacate()
    {
        ExploreBook.Of(Alliance).All.Remove(this);
        Alliance.Tell(new GS2GC_030_059_OnUpdateExploreMap([new(Level, EAllianceExploreState.NOT_OPEN)]));
    }

    public Common_AllianceExploreMapInfo ToInfo() => new(
        Level,
        State,
        Realm.Clock.NowMs - StartMs,
        State == EAllianceExploreState.BACK ? LeftMs : 0,
        Profit,
        Blood,
        Markers.Count,
        Raids,
        Event?.event_id ?? 0,
        EventIndex,
        Exp,
        Devotion,
        Teams,
        TakesHeroes ? LeftMs : 0,
        Power,
        ReturnMs);

    public void Tell()
    {
        Alliance.Tell(new GS2GC_030_050_OnUpdateExploreMap(ToInfo()));
        foreach (var player in Players)
            HeroesOf(player.Cid).ForEach(hero => HeroWaits.Tell(player, hero.heroId));
    }

    void Pass()
    {
        // Taken before any note, because the key holds the diary's length. The filter below runs
        // lazily, so a member's throw comes after the finds of those before; listing the lucky
        // first would change the order of throws.
        var dice = Dice("find");
        if (dice.Pick(Teams) is { } hero && Event is { } row)
        {
            Note(PASS_EXPLORE_EVENT, NameOf(hero), Find(hero, row, dice));
            var chance = Raised(row.drop_probability, EAlliancePropertyType.ALLIANCE_EXPLORE_DROP_REWARD_ADD_PER);
            foreach (var lucky in Teams.Where(team => team != hero && dice.Hits(chance)))
                Note(MEMBER_GAIN_RADOM_REWARD, NameOf(lucky), Find(lucky, row, dice));
        }
        // With 4 events, an EventIndex of 3 leads on to the next and 4 turns back.
        if (EventIndex < Row.event_count)
            Travel(EventMs);
        else
            TurnBack(WayHomeMs);
    }

    List<Common_ItemInfo> Find(Common_AllianceExploreTeam finder, AllianceExploreEventRefObj row, Random dice)
    {
        // The items return to the diary for whoever found them, but only a finder who is a player
        // also gets an entry in their spoils.
        var items = Rewards.Draw(Realm.Tables, row.event_reward_id, dice).ToItems();
        if (Realm.Players.Find(finder.cid)?.Get<ExploreSpoils>() is { } spoils)
            spoils.Events.Add(new(++spoils.LastId, Level, row.event_id, items));
        return items;
    }

    void Travel(long ms)
    {
        // DueMs and the message belong together. The message names the expedition by id, so one
        // that has left the book meanwhile is not found.
        DueMs = Realm.Clock.NowMs + ms;
        Realm.At(DueMs, new ExpeditionArrives(Server, Id));
    }
    /// <summary>
    /// Multiplies before dividing, to keep the fraction: a bonus of a tenth of Chance.Always makes
    /// 2000 into 2200.
    /// </summary>
    long Raised(long value, EAlliancePropertyType blessing) => value * (Chance.Always + Alliance.Bonus(blessing)) / Chance.Always;
    string NameOf(Common_AllianceExploreTeam team) => Realm.People.Find(team.cid)?.Name ?? "";

    /// <summary>Names of levels, events and heroes are the keys of their texts.</summary>
    Common_AllianceExploreLog Note(EAllianceExploreLogType type, string who = "", List<Common_ItemInfo>? items = null)
    {
        // Stamped with the event at the present EventIndex, so a note must come before the index
        // moves on. The entry returned is the one in the diary, which lets Join add the hero's
        // name.
        Diary.Add(new(type, who, Row.explore_name, "", Event?.event_name ?? "", "", 0, Realm.Clock.NowMs, items ?? []));
        return Diary[^1];
    }
}
