/*
 * Drives each activity through its phases by means of the realm's agenda. Plan puts the first
 * ActivityPhaseDue there when the realm opens; Turn carries out the one that has come due and
 * plans its successor, from START to END to CLOSE and on to the START of a later opening. The
 * chain lives only through that last step, so a case that plans nothing stops the activity.
 */
using Realm.Features.Rankings;

namespace Realm.Features.Activities;

/// <summary>For each player when an activity starts, before the client hears of it.</summary>
public sealed record ActivityStarts(Opening Opening);

/// <summary>Lets activities start, end and close on time. Clients change no status by themselves.</summary>
static class Phases
{
    [Ref("mail")] const long WishMail = 3001;

    /// <summary>
    /// Waits in the agenda until its moment. Number says which opening it was planned for, and Turn
    /// drops it when that no longer matches.
    /// </summary>
    internal sealed record ActivityPhaseDue(long ActivityId, long Number, EActivityStatus Status);

    [On]
    internal static void Plan(LocalRealm realm, RealmOpens news)
    {
        foreach (var opening in realm.Fixtures().Select(one => one.Now(realm)))
        {
            // A new world begins in their midst.
            if (opening.IsOn)
                opening.Begin();
            // Relies on the statuses being numbered in their order: an opening that stands at
            // START is planned for END next.
            Plan(opening, opening.Status + 1);
        }
    }

    [On]
    internal static void Turn(LocalRealm realm, ActivityPhaseDue due)
    {
        if (realm.Activity(due.ActivityId) is not { } opening)
            return;
        // END and CLOSE belong to the opening that was begun, even if the calendar has moved on to
        // another. If none is found, it is worked out from the number in the news.
        if (due.Status != EActivityStatus.START)
            opening = realm.Begun(opening.Fixture) ?? opening.Fixture.Numbered(realm, due.Number);
        // It was planned by an older calendar.
        if (opening.Number != due.Number)
            return;
        switch (due.Status)
        {
            // The news has come while the opening still lies ahead, so it is planned again for its
            // moment and nothing starts.
            case EActivityStatus.START when opening.Status == EActivityStatus.UN_START:
                Plan(opening, EActivityStatus.START);
                break;
            case EActivityStatus.START:
                opening.Begin();
                Start(realm, opening);
                Plan(opening, EActivityStatus.END);
                break;
            case EActivityStatus.END:
                End(realm, opening);
                Plan(opening, EActivityStatus.CLOSE);
                break;
            default:
                Close(realm, opening);
                // Not simply the next: after a leap over years those between would all pay their prizes.
                Plan(opening.Fixture.Now(realm), EActivityStatus.START);
                break;
        }
    }

    /// <summary>What leads to a place that isn't open yet stays hidden until then.</summary>
    public static bool IsTooEarlyFor(this Player player, Opening opening) => !player.HasOpened(opening.Fixture.Needs);

    [On]
    internal static void Reveal(Player player, ParamChanged change)
    {
        // A new level may open a function that an activity needs. All activities with such a need
        // are told again, whether or not their state has changed.
        if (change.Param == EPlayerParam.LEVEL)
            foreach (var opening in player.Realm.Activities().Where(static one => one.Fixture.Needs != EFunctionType.NONE))
                player.Push(new GS2GC_039_064_OnActivityHideInfoChged(opening.Id, player.IsTooEarlyFor(opening)));
    }

    [On]
    internal static void TellTimes(Player player, ClockLeapt leap)
    {
        // These lists hold times that are left, which a leap of the clock makes wrong, so all
        // three are built and sent afresh.
        player.Push(FestivalRules.List(new(), player));
        player.Push(TimedRewardRules.List(new(), player));
        player.Push(RaceRules.List(new(), player));
    }

    static void Plan(Opening opening, EActivityStatus status) =>
        opening.Realm.At(opening.MomentOf(status), new ActivityPhaseDue(opening.Id, opening.Number, status));

    static void Start(LocalRealm realm, Opening opening)
    {
        // All players, also those away, are done before anything is sent: the counters below can
        // be sums over the whole server, and must include what the listeners have just changed.
        foreach (var player in realm.Players.All)
            player.Raise(new ActivityStarts(opening));
        foreach (var player in realm.Players.Online)
        {
            var own = player.Told(opening);
            player.Push(new GS2GC_039_050_OnAddNewCommonActivity(opening.Told(opening.MsToStart), own));
            player.Push(new GS2GC_039_052_OnCommActivityStarted(opening.Id, own));
            if (opening.Is(ECommonActivityType.RUSH_RANK))
                player.Push(new GS2GC_032_050_OnAddNewRushRankActivity(player.Race(opening)));
        }
    }

    static void End(LocalRealm realm, Opening opening)
    {
        if (opening.Fixture.PayMs > 0)
        {
            opening.Freeze();
            // The span is never under a week: an opening of 3 days gives 7, one of 10 days gives
            // 10.
            foreach (var list in opening.Rankings)
                realm.Settle(list, Math.Max(Period.Week, opening.EndMs - opening.StartMs));
        }
        foreach (var player in realm.Players.All)
        {
            // Takes the last band reached, so bands must stand in rising order of score: with 100,
            // 500 and 1000, a score of 600 gets the one at 500. Below the first, the default has
            // reward 0 and no mail is sent.
            var reward = opening.Fixture.Bands.LastOrDefault(band => band.Score <= player.Progress(opening).Of(Tally.Score)).RewardId;
            if (reward != 0)
                player.Mail(WishMail, attached: Rewards.Draw(realm.Tables, reward, realm.Dice));
            player.MailSteps(opening, player.Progress(opening));
            player.Push(new GS2GC_039_053_OnCommActivityEnded(opening.Id));
        }
    }

    static void Close(LocalRealm realm, Opening opening)
    {
        foreach (var list in opening.Rankings)
            realm.Close(list);
        foreach (var player in realm.Players.All)
        {
            player.MailFeats(opening);
            // Takes exactly what the player holds at this moment, so the payment asks for no more
            // than is there.
            player.Pay(player.Keepsakes(opening));
            player.Push(new GS2GC_039_054_OnCommActivityClosed(
                opening.Id, true, opening.Told(opening.MsToStart), new() { activityId = opening.Id }));
        }
    }
}
