/*
 * Shows players their timed activities and pays each step once. Take pays on request while the
 * activity runs; MailSteps pays by mail what was reached but not taken, and both rely on
 * TakenSteps to tell what is settled. Answer supplies the player's tally when this kind of counter
 * is asked for.
 */
namespace Realm.Features.Activities;

/// <summary>The timed rewards, among them the stage rewards of the races.</summary>
static class TimedRewardRules
{
    [Ref("mail")] const long StepsMail = 3002;

    /// <summary>
    /// Asking for the progress here can itself start it anew and mail what the last opening left.
    /// </summary>
    [Handles]
    internal static GS2GC_002_005_RetActivityList List(GC2GS_002_005_ReqActivityList request, Player player) =>
        new([
            .. from opening in player.Realm.Activities()
            where opening.Is(ECommonActivityType.INTIME_REWARD)
            let progress = player.Progress(opening)
            select new Common_ActivityInfo(
                opening.Id,
                progress.Of(opening.Fixture.Counts),
                progress.TakenSteps,
                opening.MsToStart,
                opening.MsTo(EActivityStatus.END),
                player.IsTooEarlyFor(opening)),
        ]);

    [Handles]
    internal static GS2GC_005_002_RetActivityDone Take(GC2GS_005_002_ReqActivityDone request, Player player)
    {
        var row = player.Tables.timeLimitRewardMap.Row(request.activityId);
        var step = row.getTimeLimitRewardStep(request.step);
        // All checks come before the step is marked, so a refused request leaves TakenSteps as it
        // was.
        Refusal.Unless(step != null && row.OfferedSteps.Contains(step));
        var opening = player.Realm.Activity(request.activityId);
        Refusal.Unless(opening is { IsRunning: true }, FestivalRules.NotOn);
        var taken = player.Progress(opening).TakenSteps;
        Refusal.Unless(!taken.Contains(step.step), FestivalRules.Taken);
        player.Require(step.complete_condition, FestivalRules.NotReached);
        taken.Add(step.step);
        player.Push(new GS2GC_005_051_OnActivityDone(opening.Id, step.step));
        return new(0, player.Add(step.item_list));
    }

    /// <summary>What was reached and not taken follows the player.</summary>
    internal static void MailSteps(this Player player, Opening opening, Progress progress)
    {
        // The progress is passed in because it may belong to an earlier opening: when a new one
        // starts afresh, opening is already the new one, and the player's progress in that has
        // nothing reached yet.
        var left = player.Tables.timeLimitRewardMap.getRef(opening.Id)
            ?.OfferedSteps.Where(step =>
                !progress.TakenSteps.Contains(step.step) && progress.Of(opening.Fixture.Counts) >= player.Calculate(step.process_max_num))
            .ToList()
            ?? [];
        // By now left is a finished list. A lazy query would run its filter again in the next
        // line, find the steps taken and mail nothing.
        progress.TakenSteps.AddRange(left.ConvertAll(static step => step.step));
        player.MailLeft(opening, left.SelectMany(static step => step.item_list));
    }

    /// <summary>One letter for all of it; none for nothing.</summary>
    internal static void MailLeft(this Player player, Opening opening, IEnumerable<CommonCostItem> items)
    {
        if (items.ToList() is { Count: > 0 } left)
            player.Mail(StepsMail, [opening.Row.name], left);
    }

    [On]
    internal static void Answer(Player player, CounterAsked asked)
    {
        if (asked.Type == ECounterValueType.TIME_LIMIT_REWARD && player.Realm.Activity(asked.Id) is { IsRunning: true } opening)
            asked.Count = player.Progress(opening).Of(opening.Fixture.Counts);
    }
}
