/*
 * Brings an expedition home and settles what it earns. TurnBack fixes the full blood, experience
 * and devotion; each raid through Suffer only lowers Blood, from which the remaining profit,
 * experience and devotion are worked out anew whenever they are read. ComeHome pays teams and
 * alliance by that remainder, while Fail pays the consolation; both close through End. Scouts and
 * raiders who have marked the cart are told of changes on the way.
 */
using Realm.Features.Alliance;
using static Protocol.EAllianceExploreLogType;

namespace Realm.Features.Explore;

// The way home, on which others may fall upon the cart.
partial class Expedition
{
    public const long Bar = 10_000;

    /// <summary>The share of its load that nobody can take from a cart.</summary>
    const long SafeProfit = 5000;

    /// <summary>Raiders as strong as the guard take half a bar.</summary>
    const long EvenHarm = Bar / 2, LeastHarm = Bar / 20;

    /// <summary>
    /// Blood lies between 0 and FullBlood. Until TurnBack sets them both are 0, which Profit takes
    /// as no loss.
    /// </summary>
    public long ReturnMs, Blood, FullBlood, Raids, FullExp, FullDevotion;

    /// <summary>Who have it as their mark.</summary>
    public List<long> Markers = [];

    /// <summary>
    /// The bonus shortens the way by its share of Chance.Always: a tenth of that turns 100 seconds
    /// into 90. Multiplying before dividing keeps the fraction.
    /// </summary>
    long WayHomeMs =>
        Row.return_time
        * Period.Second
        * (Chance.Always - Alliance.Bonus(EAlliancePropertyType.ALLIANCE_EXPLORE_CD_SHORTEN_ADD_PER))
        / Chance.Always;
    /// <summary>
    /// Falls evenly from Chance.Always at full blood to SafeProfit at none, so half the blood
    /// leaves a profit midway between the two.
    /// </summary>
    long Profit => FullBlood == 0 ? Chance.Always : SafeProfit + (Chance.Always - SafeProfit) * Blood / FullBlood;
    long Exp => FullExp * Profit / Chance.Always;
    long Devotion => FullDevotion * Profit / Chance.Always;

    public void TurnBack(long ms)
    {
        State = EAllianceExploreState.BACK;
        ReturnMs = ms;
        // Every third level adds a bar to the first two: level 7 has 2 + 2 = 4 bars, or 40,000.
        Blood = FullBlood = (2 + Level / 3) * Bar;
        FullExp = Raised(Row.base_alliance_exp, EAlliancePropertyType.ALLIANCE_EXPLORE_EARNING_ADD_PER);
        FullDevotion = Raised(Row.base_alliance_devote, EAlliancePropertyType.ALLIANCE_EXPLORE_EARNING_ADD_PER);
        Note(START_BACK);
        Travel(ms);
        ExploreLife.LieInWait(this);
    }

    /// <summary>The raider's alliance gains the experience that the cart loses; the devotion is for the caller to hand out.</summary>
    public Common_AllianceAttackMsg Suffer(AllianceFile raiders, Person raider, int heroes, long power)
    {
        var book = ExploreBook.Of(Realm, Server);
        var own = Alliance;
        var now = Realm.Clock.NowMs;
        // These are worked out from Blood, so they have to be read before it falls; the losses
        // below are the differences.
        var before = (Profit, Exp, Devotion);
        // Equal power does 5000 harm, twice the power or more a full bar of 10,000, and a tenth or
        // less the minimum of 500. A guard without power counts as 1, to avoid dividing by zero.
        var harm = Math.Clamp(EvenHarm * power / Math.Max(1, Power), LeastHarm, Bar);
        harm += harm * raiders.Bonus(EAlliancePropertyType.ALLIANCE_EXPLORE_ATK_ADD_PER) / Chance.Always;
        // Defence works on the harm that attack has already raised: 5000 with a fifth more is
        // 6000, and half of that taken off leaves 3000.
        harm -= harm * own.Bonus(EAlliancePropertyType.ALLIANCE_EXPLORE_DEFENSE_ADD_PER) / Chance.Always;
        // However large the bonuses, one raid takes at most a bar and no more than is left, so
        // Blood can't fall below 0.
        harm = Math.Min(harm, Math.Min(Blood, Bar));
        Blood -= harm;
        Raids++;

        var line = Note(BY_ATTACKED, raider.Name);
        line.allianceName = raiders.Name;
        line.lossProfit = before.Profit - Profit;
        if (Blood == 0)
            Note(BY_PROTECTED);
        var news = new Common_AllianceAttackMsg(
            now,
            raider.Name,
            raider.Icon,
            heroes,
            raiders.Name,
            Teams is [var first, ..] ? NameOf(first) : "",
            own.Name,
            Level,
            harm,
            before.Exp - Exp,
            before.Devotion - Devotion);
        ExploreBook.Keep(book.Notices, news);
        ExploreBook.Keep(book.ReportsOf(raiders.Id).Attacks, news);
        ExploreBook.Keep(
            book.ReportsOf(AllianceId).Defences,
            new(raider.Name, raider.Icon, heroes, raiders.Name, now, Level, harm, news.gainExp, news.gainDevote));
        raiders.Gain(news.gainExp);
        TellWatchers();
        foreach (var player in Realm.Players.Online.Where(player => player.Server == Server))
            player.Push(new GS2GC_030_058_OnAddAttackMsg(Realm.Clock.MsToMidnight, news));
        return news;
    }

    /// <summary>Marks the cart for a raider, who loses the mark on any other.</summary>
    public void Mark(long cid)
    {
        // A raider has one mark at most. If it is already on this cart it is taken off and set
        // again, so Markers doesn't hold anyone twice.
        ExploreBook.Of(Realm, Server).MarkOf(cid)?.Unmark(cid);
        Markers.Add(cid);
        TellWatchers();
    }

    public void Unmark(long cid)
    {
        Markers.Remove(cid);
        TellWatchers();
    }

    /// <summary>Ends an expedition that midnight finds at an event, with the rewards of consolation.</summary>
    public void Fail() =>
        End(EExploreFinishDegreeType.FAIL_EXPLORE, Chance.Always, dice => Rewards.Draw(Realm.Tables, Row.comfort_reward_id, dice));

    public Common_AllianceCanMarkTeam ToTarget() =>
        new(Id, false, Teams.Count, Power, Level, Alliance.Name, Raids, Markers.Count, LeftMs, Exp, Devotion, Blood);
    public Common_AllianceMarkTeam ToMark() =>
        new(Id, Raids, Markers.Count, Alliance.Name, Level, Teams.Count, Blood, Power, LeftMs, Exp, Devotion);

    void ComeHome()
    {
        var how = EExploreFinishDegreeType.SUCCESS_EXPLORE;
        // A cart that was raided but has blood left counts as attacked; with none left it brings
        // home the least profit. One that was never raided is a full success.
        if (Raids > 0)
            how = Blood > 0 ? EExploreFinishDegreeType.BY_ATTACKED : EExploreFinishDegreeType.MIN_PROFIT;
        // The function runs once for each team, so teams draw their rewards separately, while the
        // devotion is the same for each.
        End(how, Chance.Always - Profit, dice =>
        [
            new(EItemType.CURRENCY, (long)ECurrency.ALLIANCE_DEVOTE, Devotion),
            .. Rewards.Draw(Realm.Tables, Row.standard_reward_id, dice).Select(item => new CommonCostItem(item.item, Share(item.count))),
        ]);
        // A player's devotion counts when they draw it.
        foreach (var member in ExploreLife.People(Alliance).Where(member => HeroesOf(member.Cid).Count > 0))
        {
            member.Devotion += Devotion;
            Alliance.TellOf(member);
        }
        Alliance.Gain(Exp);
        LeaveRoad();

        // Raises the count by the bonus first and then cuts it to the remaining profit. Rounding
        // down could leave nothing of a small count, so at least one is given.
        long Share(long count) =>
            Math.Max(1, Raised(count, EAlliancePropertyType.ALLIANCE_EXPLORE_EARNING_ADD_PER) * Profit / Chance.Always);
    }

    /// <summary>Nobody can raid it any more.</summary>
    public void LeaveRoad()
    {
        // Told before the list is cleared, as it is the only record here of who has marked the
        // cart.
        Markers.ForEach(cid => Realm.Players.Find(cid)?.Push(new GS2GC_030_064_OnRemoveMarkTeam()));
        Markers.Clear();
        Watchers().ForEach(RaidRules.TellTargets);
    }

    void End(EExploreFinishDegreeType how, long loss, Func<Random, List<CommonCostItem>> draw)
    {
        State = EAllianceExploreState.END;
        foreach (var team in Teams)
        {
            // Drawn and noted even for a team whose player isn't found; only the spoils below need
            // the player.
            var items = draw(Dice("share")).ToItems();
            Note(GAIN_EXPLORE_REWARD, NameOf(team), items);
            if (Realm.Players.Find(team.cid) is not { } player)
                continue;
            var spoils = player.Get<ExploreSpoils>();
            spoils.Ends.Add(new(++spoils.LastId, Level, loss, how, items));
        }
    }

    List<Player> Watchers() =>
        Realm.Players.Online.FindAll(player => player.Server == Server && player.Get<RaidRules.ScoutFile>().Targets.Contains(Id));

    /// <summary>
    /// Three groups get a message of their own kind: the cart's alliance, those who have it among
    /// their targets, and those who have marked it. Somebody who belongs to two groups gets both.
    /// </summary>
    void TellWatchers()
    {
        Alliance.Tell(new GS2GC_030_050_OnUpdateExploreMap(ToInfo()));
        Watchers().ForEach(player => player.Push(new GS2GC_030_056_OnUpdateTargetTeam(ToTarget())));
        Markers.ForEach(cid => Realm.Players.Find(cid)?.Push(new GS2GC_030_065_OnUpdateMarkTeam(ToMark())));
    }
}
