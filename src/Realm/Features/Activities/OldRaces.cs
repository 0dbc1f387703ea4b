using Realm.Features.Rankings;

namespace Realm.Features.Activities;

/// <summary>
/// Races came every eight days once. Those of every twelve days then counted their rounds from a thousand, not to be taken for
/// them.
/// </summary>
static class OldRaces
{
    const long FirstNumber = 1000;

    /// <summary>What the old ones owe is paid; the others go on, and count from nought as all activities do.</summary>
    [Upgrade(3)]
    internal static void Renumber(LocalRealm realm)
    {
        var races = realm.Fixtures().Where(static one => one.Id is (>= 3021 and <= 3024) or (>= 3031 and <= 3034))
            .Select(one => one.Now(realm))
            .ToDictionary(static one => one.Id);
        realm.Agenda.Reword(news =>
        {
            if (news is not Phases.ActivityPhaseDue due || !races.TryGetValue(due.ActivityId, out var race))
                return news;
            if (due.Number >= FirstNumber)
                return due with { Number = due.Number - FirstNumber };
            foreach (var list in race.Rankings)
                realm.Close(list);
            return null;
        });
        var finals = realm.Store.Get<Rivals.FinalScores>().All;
        foreach (var (id, final) in finals.Where(one => races.ContainsKey(one.Key)).ToList())
            finals[id] = final with { Opening = final.Opening - FirstNumber };
        foreach (var player in realm.Players.All)
        {
            var all = player.Get<Progresses.ActivityFile>().All;
            foreach (var (id, progress) in all.Where(one => races.ContainsKey(one.Key)).ToList())
            {
                if (progress.Opening < FirstNumber)
                {
                    player.MailSteps(races[id], progress);
                    all.Remove(id);
                }
                progress.Opening -= FirstNumber;
            }
        }
    }
}
