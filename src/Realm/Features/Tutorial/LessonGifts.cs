using Realm.Features.Exchange;

namespace Realm.Features.Tutorial;

/// <summary>What the lessons give. A lesson that is begun again asks again, and must go on all the same.</summary>
static class LessonGifts
{
    const long First = 4900, Last = 4999;

    internal sealed class LessonFile
    {
        public List<long> Gifts = [];
    }

    [On]
    internal static void GiveOnce(Player player, RemoteEffectAsked asked)
    {
        if (asked.Id is < First or > Last)
            return;
        var given = player.Get<LessonFile>().Gifts;
        asked.IsSpent = given.Contains(asked.Id);
        if (!asked.IsSpent)
            given.Add(asked.Id);
    }
}
