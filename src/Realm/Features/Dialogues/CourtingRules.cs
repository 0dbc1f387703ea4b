/*
 * Ties consorts to dialogues in both directions. Greet and Flirt open a talk under one of two npc
 * types, depending on whether the consort is already the player's. The warmth of talks and story
 * answers comes back as Befriended, which Warm turns into liking or experience. LikingChanged and
 * ConsortRanked then grant further stories through StoryRules, until enough liking lets Win add
 * the consort.
 */
using Realm.Features.Consorts;

namespace Realm.Features.Dialogues;

/// <summary>What stories and talks have to do with consorts, before they are won and after.</summary>
static class CourtingRules
{
    [Reason] const int NotWon = 13106;
    const long ExpOfWarmth = 4;

    [Handles]
    internal static GS2GC_038_007_RetGainConsort Win(GC2GS_038_007_ReqGainConsort request, Player player)
    {
        var row = Courted(player, request.consortId);
        // Reaching merry_need_love exactly is enough. The liking is only compared here, not spent.
        Refusal.Unless(player.Liking(row.id) >= row.merry_need_love, NotWon);
        player.Add(EItemType.CONSORT, row.id, 1);
        return new(0);
    }

    [Handles]
    internal static GS2GC_017_010_RetDialogueEntryConsort Greet(GC2GS_017_010_ReqDialogueEntryConsort request, Player player)
    {
        player.Greet(EDialogueNpcEnum.CONSORT, player.Consort(request.consortId).consortId);
        return new(0);
    }

    [Handles]
    internal static GS2GC_017_011_RetDialogueEntryConsortNoHave Flirt(GC2GS_017_011_ReqDialogueEntryConsortNoHave request, Player player)
    {
        player.Greet(EDialogueNpcEnum.CONSORT_NO_HAVE, Courted(player, request.consortId).id);
        return new(0);
    }

    [Command("adds to the liking of a consort who isn't theirs, as 203 50")]
    internal static void Liking(Player player, long id, int count) => player.AddLiking(player.Tables.consortRefCore.Row(id).id, count);

    [On]
    internal static void Warm(Player player, Befriended news)
    {
        if (news.Type is not (EDialogueNpcEnum.CONSORT or EDialogueNpcEnum.CONSORT_NO_HAVE))
            return;
        // Ownership decides, not the type in the news: a consort won while a courting talk was
        // still open gets experience from it instead of liking.
        if (player.Consorts().Find(one => one.consortId == news.Id) is not { } own)
        {
            player.AddLiking(news.Id, news.Warmth);
            return;
        }
        // Each point of warmth is worth four of experience, so a talk that ends with a warmth of
        // 10 brings 40.
        player.Grow(own, exp: news.Warmth * ExpOfWarmth);
        if (news.EndsTalk)
            player.Push(new GS2GC_008_056_OnConsortDlgEnd(own.consortId, news.Warmth * ExpOfWarmth));
    }

    [On]
    internal static void Liked(Player player, LikingChanged news)
    {
        // Turns liking into ten-thousandths of what winning her takes: 50 of 200 becomes 2500.
        // Rows that need no liking are left out, which also keeps the division from a zero.
        if (player.Tables.consortRefCore.getRef(news.ConsortId) is { merry_need_love: > 0 } row)
            player.GrantStoriesAt(EDialogueNpcEnum.CONSORT_NO_HAVE, row.id, news.Liking * 10_000L / row.merry_need_love);
    }

    /// <summary>Grants the stories of her rank, and those of a courtship that she has skipped.</summary>
    [On]
    internal static void Ranked(Player player, ConsortRanked news)
    {
        // The highest possible liking meets every threshold. Stories granted earlier are passed
        // over by GrantStory, so this can run again at each new rank.
        player.GrantStoriesAt(EDialogueNpcEnum.CONSORT_NO_HAVE, news.Consort.consortId, long.MaxValue);
        foreach (var rank in player.Tables.consortPosRefCore.refList.Where(rank => rank.id <= news.Consort.curPosId))
            player.GrantStory(EDialogueNpcEnum.CONSORT, news.Consort.consortId, rank.stage_things_id);
    }

    /// <summary>Who joined without a courtship brought no story along.</summary>
    [Upgrade(4)]
    internal static void BringStories(Player player) => player.Consorts().ForEach(consort => Ranked(player, new ConsortRanked(consort)));

    static ConsortRefObj Courted(Player player, long id)
    {
        Refusal.Unless(player.Has(EItemType.CONSORT, id) == 0);
        return player.Tables.consortRefCore.Row(id);
    }
}
