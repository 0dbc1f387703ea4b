/*
 * Builds sample objects from the loaded tables, and falls back on empty ones where a table has
 * nothing fitting. Boss finds the first boss row, from which Look and, without a current point,
 * Point are made.
 */
namespace Client.Features.Chapters;

static class ChapterSamples
{
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    [Sample] internal static ChapterPointInfo Point() => PlayerChapterComponent.instance.currentChapterPoint ?? new(Boss());
    [Sample]
    internal static ChapterPointRefObj Boss() => Tables.chapterPointRefCore.makeNewAllRefList().Find(static point => point.IsBoss) ?? new();
    [Sample] internal static ChapterAppearenceRefObj Look() => Boss().Appearance ?? new();
    [Sample] internal static TribeAreaRefObj Area() => Tables.tribeAreaRefCore.makeNewAllRefList().LastOrDefault() ?? new();

    /// <summary>
    /// Goes through the real message type, so the spoils' item filter applies here too.
    /// </summary>
    [Sample]
    internal static ChapterOneKeyPushResultInfo Push() =>
        new(
            new(
                0,
                Point().id,
                Point().id + 2,
                2340,
                [new((int)EItemType.CURRENCY, (long)ECurrency.EXP, 720), new((int)EItemType.CURRENCY, (long)ECurrency.GOLD, 11_000)],
                new()));
}
