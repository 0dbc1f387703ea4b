/*
 * Makes the realm's people talk. MakeUpPast fills an empty server channel, Talk goes on from there
 * with the pulse, and both build their lines with Opener, Somebody, Retort and ShowOff before Post
 * takes them. Private lines are scheduled by Greet and AnswerSoon as a PrivateLineDue, which Write
 * turns into a Whisper when its time comes. Dice are seeded from server, round or clock, so the
 * order of throws is part of the logic.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Chat;

/// <summary>The realm's people keep the chat alive. They throw dice of their own, so that talk changes nobody's luck.</summary>
static class Gossip
{
    const int PastTalks = 30, PastSeconds = 10 * 24 * 3600, GreetingMs = 180_000, RoundSeconds = 40;

    internal sealed record PrivateLineDue(long From, bool IsFirst = false);

    /// <summary>The last days of a channel, ever denser towards now.</summary>
    public static void MakeUpPast(LocalRealm realm, int server)
    {
        var dice = Person.DiceOf(server, "past talk");
        // Counts down, so the oldest talk is posted first. There are no more talks than sayings,
        // so no opener comes twice.
        for (var left = Math.Min(PastTalks, realm.Tables.Sayings(ESayingUse.TALK).Count); left > 0; left--)
        {
            // Takes the openers of the rounds just before the current one, so that Talk goes on
            // with the next instead of repeating them.
            var opener = Opener(realm, server, realm.Second() / RoundSeconds - left);
            // The fourth power crowds the talks towards now: the last lies 60 seconds back, left
            // 16 about 15 hours and left 30 nearly 9 days.
            var at = realm.Second() - 60 * left - (int)(PastSeconds * Math.Pow((left - 1.0) / PastTalks, 4));
            var one = Somebody(realm, server, dice);
            Words? other = null;
            // One boss kill at 7; shares at 2, 9, 16, 23 and 30, with heroes at the even ones and
            // consorts at the odd.
            if (left == 7)
                other = Words.Of(EMsgType.KILL_BOSS, new Common_MsgShareKillBoss(one.Name));
            else if (left % 7 == 2)
                other = ShowOff(one, left % 2 == 0);
            one.Post(server, other ?? Words.Of(opener.Say()), at: at);
            // Talks lie at least 60 seconds apart, so a retort after 20 still comes before the
            // next opener.
            if (other == null && Retort(realm, opener) is { } retort)
                Somebody(realm, server, dice, one).Post(server, Words.Of(retort.Say()), at: at + 20);
        }
    }

    public static void AnswerSoon(Player player, Person one) =>
        player.After(Person.DiceOf(player.Clock.NowMs, "answer").Between(3000, 7000), new PrivateLineDue(one.Cid));

    /// <summary>
    /// The greeter is chosen now and kept by id; the line follows three minutes later.
    /// </summary>
    [On]
    internal static void Greet(Player player, CharacterMade made) => player.After(
        GreetingMs,
        new PrivateLineDue(Somebody(player.Realm, player.Server, Person.DiceOf(player.Cid, "greeter")).Cid, IsFirst: true));

    [On]
    internal static void Write(Player player, PrivateLineDue due)
    {
        var lines = player.Tables.Sayings(due.IsFirst ? ESayingUse.GREETING : ESayingUse.ANSWER);
        // Hindrance is asked when the line is due, since the player may have blocked the writer
        // meanwhile. Then, or with no fitting saying, nothing is sent.
        if (player.Realm.People.Find(due.From) is { } one && PrivateChatRules.Hindrance(one, player.ToPerson()) == 0
            && Person.DiceOf(player.Clock.NowMs, "letter").Pick(lines) is { } line)
            one.Whisper(player.ToPerson(), Words.Of(line.Say()));
    }

    /// <summary>Somebody speaks in the first half of each round, and may be answered 5 seconds later.</summary>
    [On]
    internal static void Talk(LocalRealm realm, Pulse pulse)
    {
        const int Pause = 5;
        foreach (var server in realm.Players.Online.Where(static player => player.ChatSession != null)
            .Select(static player => player.Server)
            .Distinct())
        {
            var (round, second) = Math.DivRem(realm.Second(), RoundSeconds);
            // Seeded by round and server alone, so each pulse of a round throws the same numbers
            // and the retort can tell who spoke.
            var dice = Person.DiceOf(Person.CidOf(round, server), "talk");
            // A throw of 12 puts the line at second 12 of the round and its retort at 17. The
            // latest start is 19, so both fit into the 40 seconds.
            var since = second - dice.Next(RoundSeconds / 2);
            if (since is not (0 or Pause))
                continue;
            var line = Opener(realm, server, round);
            // Speaker and share are drawn at both moments, though the retort only needs to know
            // whom to leave out and whether there was a share. Moving a throw would break that
            // match.
            var one = Somebody(realm, server, dice);
            var share = dice.Next(10) == 0 ? ShowOff(one, dice.Next(2) == 0) : null;
            if (since == 0)
                one.Post(server, share ?? Words.Of(line.Say()));
            else if (share == null && Retort(realm, line) is { } retort)
                Somebody(realm, server, dice, one).Post(server, Words.Of(retort.Say()));
        }
    }

    /// <summary>What a round begins with. Nothing is said again before all else has been.</summary>
    static SayingRefObj Opener(LocalRealm realm, int server, long round)
    {
        // A copy, because Shuffle reorders it in place. The seed gives a server the same order
        // each time, and the round walks through it: with 50 openers, round 103 takes index 3.
        var openers = realm.Tables.Sayings(ESayingUse.TALK).ToArray();
        Person.DiceOf(server, "openers").Shuffle(openers);
        return openers[round % openers.Length];
    }

    /// <summary>
    /// A retort is the row whose id follows its opener's directly.
    /// </summary>
    static SayingRefObj? Retort(LocalRealm realm, SayingRefObj line) =>
        realm.Tables.sayingRefCore.getRef(line.id + 1) is { use: ESayingUse.RETORT } next ? next : null;

    /// <summary>
    /// Leaving out the speaker keeps people from answering themselves.
    /// </summary>
    static Person Somebody(LocalRealm realm, int server, Random dice, Person? but = null) =>
        dice.Pick(realm.People.Of(server).Where(one => one != but))!;

    /// <summary>Always the same favourite, who grows with the owner.</summary>
    static Words? ShowOff(Person one, bool isHero)
    {
        var tables = one.Realm.Tables;
        var dice = one.Dice(isHero ? "heroes" : "consorts");
        if (isHero)
            return dice.Pick(tables.heroRefCore.makeNewAllRefList()) is { } hero ? Words.Of(HeroMaker.Make(tables, hero, one.Level)) : null;
        var profile = one.Profile();
        // The average of the profile: 900 among 3 consorts is 300. Without any intimacy, level
        // times a throw stands in.
        var intimacy = profile.intimacy > 0 ? profile.intimacy / Math.Max(1, profile.consortSum) : one.Level * dice.Between(2, 5);
        // Another position opens every 15 levels: level 30 takes the third key.
        var position = tables.consortPosRefCore.Keys.Take(1 + one.Level / 15).LastOrDefault();
        return dice.Pick(tables.consortRefCore.refList) is { } consort
            ? Words.Of(
                EMsgType.SHARE_CONSORT,
                new Common_MsgShareConsort(consort.id, position, intimacy, one.Level / 12, one.Level * dice.Between(8, 14)))
            : null;
    }
}
