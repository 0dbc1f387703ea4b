/*
 * Remembers which chapter rewards were taken and derives which are due. The badge and both queries
 * rest on IsRewardDue, so they agree with each other. The count also depends on the current
 * chapter, which is why updateChapterInfo refreshes the badges too.
 */
namespace Client.Features.Chapters;

partial class PlayerChapterComponent
{
    const long RewardBadge = 10040;

    readonly HashSet<long> _tookRewards = [];

    /// <summary>Told the chapter.</summary>
    public event Action<long>? onGetChapterReward;

    [Badge(RewardBadge)]
    int RewardsToTake => Tables.chapterStoryRefCore.makeNewAllRefList().Sum(story => story.chapter_list.Count(IsRewardDue));

    public bool isAlreadyGotChapterReward(long chapterId) => _tookRewards.Contains(chapterId);
    public bool canGetChapterReward() => RewardsToTake > 0;
    public bool canGetChapterReward(long storyId) => Tables.chapterStoryRefCore.getRef(storyId)?.chapter_list.Exists(IsRewardDue) == true;

    public void initChapterRewardState(List<long> tookRewardList)
    {
        _tookRewards.Clear();
        _tookRewards.UnionWith(tookRewardList);
        RefreshBadges();
    }

    public void setGetChapterReward(long chapterId)
    {
        _tookRewards.Add(chapterId);
        // An unknown chapter or story leads to an empty list. The loop only logs chapters missing
        // from the table; the reward counts as taken either way.
        var story = Tables.chapterStoryRefCore.getRef(Tables.chapterRefCore.getRef(chapterId)?.story_id ?? 0);
        foreach (var unknown in story?.chapter_list.Where(static id => Tables.chapterRefCore.getRef(id) == null) ?? [])
            Log.Error($"【PlayerChapterComponent】没有取到章节配置 {unknown}");
        RefreshBadges();
        onGetChapterReward?.Invoke(chapterId);
    }

    /// <summary>
    /// HasWon accepts null, so an unknown chapter is not due.
    /// </summary>
    bool IsRewardDue(long chapterId) => HasWon(Tables.chapterRefCore.getRef(chapterId)) && !_tookRewards.Contains(chapterId);
}
