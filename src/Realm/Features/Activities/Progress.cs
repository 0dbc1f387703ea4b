namespace Realm.Features.Activities;

/// <summary>What a player has done in one opening of an activity.</summary>
public sealed class Progress
{
    public long Opening;

    /// <summary>What is left to spend; all that was gained is among the tallies.</summary>
    public long Score;

    public SortedDictionary<Tally, long> Tallies = [];
    public List<int> TakenSteps = [];

    /// <summary>By achievement.</summary>
    public SortedDictionary<long, List<short>> Achieved = [];

    /// <summary>By row, in the shop and on the activity's own page.</summary>
    public SortedDictionary<long, int> Bought = [], BoughtOnPage = [];

    /// <summary>What can fall, as power, never counts below its start.</summary>
    public long Of(Tally tally) => Math.Max(0, Tallies.GetValueOrDefault(tally));
}

public static class Progresses
{
    internal sealed class ActivityFile
    {
        public SortedDictionary<long, Progress> All = [];
    }

    /// <summary>It begins anew with each opening. What the last has left is paid, even if its end was never reached.</summary>
    public static Progress Progress(this Player player, Opening opening)
    {
        var all = player.Get<ActivityFile>().All;
        var known = all.GetValueOrDefault(opening.Id);
        if (known?.Opening == opening.Number)
            return known;
        var own = all[opening.Id] = new() { Opening = opening.Number };
        if (known != null)
            player.MailSteps(opening, known);
        return own;
    }
}

[Belonging(EItemType.ACTIVITY_SCORE), Belonging(EItemType.ACTIVITY_RANK_SCORE)]
sealed class ScoreBelonging : Belonging
{
    public override bool CanPay => Type == EItemType.ACTIVITY_SCORE;

    public override long Count(Player player, long id)
    {
        if (player.Realm.Activity(id) is not { IsOn: true } opening)
            return 0;
        return CanPay ? player.Progress(opening).Score : player.Progress(opening).Of(Tally.Score);
    }

    /// <summary>What comes while the activity isn't on is of no use, and is dropped.</summary>
    public override void Change(Player player, long id, long count)
    {
        if (player.Realm.Activity(id) is not { IsOn: true } opening)
            return;
        if (CanPay)
            player.ChangeScore(opening, count);
        else
            player.Count(opening, Tally.Score, count);
    }
}
