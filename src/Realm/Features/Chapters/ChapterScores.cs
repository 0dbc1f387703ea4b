/*
 * Ranks people by campaign progress: a player by the current point, anybody else by a point
 * derived from level, mastery and a die. Tell puts that same score into the profile.
 */
using Realm.Features.Rankings;

namespace Realm.Features.Chapters;

/// <summary>How far others have come: a chapter point's id, which grows along the campaign.</summary>
static class ChapterScores
{
    [Adds]
    internal static long Score(Person person, RankScore score)
    {
        if (score.List != ERankID.GENERAL_BATTLE)
            return 0;
        if (person.Player is { } player)
            return player.Campaign().curPointId;
        var points = person.Realm.Tables.chapterPointRefCore.Keys.Order().ToList();
        // At level 50, mastery 0 and a die of 0, 201 points give index 100; an empty table gives
        // 0.
        return points.ElementAtOrDefault(
            (int)((points.Count - 1)
                * Math.Min(1, (person.Level + 1.7 * person.Mastery + person.Dice("chapters").NextDouble()) / 100)));
    }

    [On]
    internal static void Tell(Person person, Common_OtherPlayerInfo profile)
    {
        profile.chapterPointId = person.Score(ERankID.GENERAL_BATTLE);
        profile.chapterId = person.Realm.Tables.chapterPointRefCore.getRef(profile.chapterPointId)?.chapter_id ?? 0;
    }
}
