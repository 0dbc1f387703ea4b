/*
 * Answers the ranking windows from the lists that the realm gives for the player's server.
 * Players, Alliances and OwnServer work alike: they fetch the list, look up the player's own
 * standing in it, cut out a page with Page and turn its entries into the items of their message.
 * AllServers and AllAlliances do the same without paging. Members shows one alliance from within,
 * and Firsts takes just the top of two lists.
 */
namespace Realm.Features.Rankings;

/// <summary>The lists in the forms that the windows ask for.</summary>
static class RankListRules
{
    [Handles]
    internal static GS2GC_003_002_RetPlayerRankList Players(GC2GS_003_002_ReqPlayerRankList request, Player player)
    {
        var list = (ERankID)request.rankId;
        var all = player.Realm.Ranking(list, player.Server);
        // Looked up in the whole list and not in the page, so the player's own place is told
        // whichever page is open.
        var (place, score) = player.Standing(all, list);
        var (pages, page) = Page(all, request.curPage, request.pageSize);
        // Gear and extra data are worked out for the entries of the page alone, which spares the
        // rest of a long list.
        return new(request.rankId, request.curPage, pages, place, score, page.ConvertAll(one =>
        {
            var (gear, level) = one.Who.Gear();
            return new Common_PlayerRankItem(
                one.Place, one.Who.Cid, one.Score, one.Who.Name, one.Who.Fill(new RankExtra(list)).Data, gear, level);
        }));
    }

    /// <summary>
    /// The name at the end is that of the player's own alliance, to go with the place and score,
    /// and has nothing to do with the page.
    /// </summary>
    [Handles]
    internal static GS2GC_003_005_RetGuildRankList Alliances(GC2GS_003_005_ReqGuildRankList request, Player player)
    {
        var all = player.Realm.AllianceRanking((ERankID)request.rankId, player.Server);
        var (place, score) = player.Standing(all);
        var (pages, page) = Page(all, request.curPage, request.pageSize);
        return new(
            request.rankId,
            request.curPage,
            pages,
            place,
            score,
            page.ConvertAll(static one => new Common_GuildRankItem(one.Place, one.Who.Id, one.Score, one.Who.Flag, one.Who.Name)),
            player.ToPerson().Alliance.Name);
    }

    [Handles]
    internal static GS2GC_003_007_RetGuildRankMemberList Members(GC2GS_003_007_ReqGuildRankMemberList request, Player player)
    {
        var list = (ERankID)request.rankId;
        // A guildId of 0 asks for the player's own alliance.
        var id = request.guildId != 0 ? request.guildId : player.ToPerson().Alliance.Id;
        // An id that isn't among the alliances of the player's server is no refusal: the reply
        // repeats the two ids of the request and fills in nothing else. A 0 is sent back as 0
        // then, whereas a found alliance is sent with its real id.
        if (player.Realm.Alliances(player.Server).Find(one => one.Id == id) is not { } alliance)
            return new() { rankId = request.rankId, guildId = request.guildId };
        // The query runs when the reply sorts it. Each member's score is their own in the asked
        // list, while the alliance's score is asked for separately.
        var members = alliance.Members.Select(one =>
        {
            var (gear, level) = one.Person.Gear();
            return new Common_GuildRankMember(
                one.Person.Cid, one.Person.Score(list), one.Person.Name, one.Position, player.Clock.NowMs, gear, level);
        });
        return new(
            request.rankId,
            alliance.Id,
            alliance.Name,
            alliance.Score(list),
            alliance.Flag,
            [.. members.OrderByDescending(static one => one.score)]);
    }

    [Handles]
    internal static GS2GC_003_008_RetSelfServerGeneralRankList OwnServer(GC2GS_003_008_ReqSelfServerGeneralRankList request, Player player)
    {
        var all = player.Realm.Ranking(request.rankId, player.Server);
        var (place, score) = player.Standing(all, request.rankId);
        var (pages, page) = Page(all, request.curPage, request.pageSize);
        return new(
            request.rankId,
            request.curPage,
            pages,
            place,
            score,
            page.ConvertAll(static one => new Common_GeneralSelfServerRankItem(
                one.Place, one.Who.Level, one.Who.Cid, one.Score, one.Who.Profile().gearList, one.Who.Name, one.Who.VipLevel)));
    }

    [Handles]
    internal static GS2GC_003_010_RetTop1NpRankPlayerInfo Firsts(GC2GS_003_010_ReqTop1NpRankPlayerInfo request, Player player)
    {
        return new(First(ERankID.GENERAL_NPOWER), First(ERankID.CROSS_NPOWER));

        // The list pattern needs at least one entry and takes the first. An empty ranking gives a
        // blank item, so the reply holds two items in any case.
        Common_TOP1NpRankPlayerInfo First(ERankID list) =>
            player.Realm.Ranking(list, player.Server) is [{ Who: var one }, ..] ? new(one.Name, one.Power, one.Actor, one.Level) : new();
    }

    [Handles]
    internal static GS2GC_003_011_RetCrossPlayerRankList AllServers(GC2GS_003_011_ReqCrossPlayerRankList request, Player player)
    {
        // The list goes out whole, so the size of the reply grows with the ranking.
        var all = player.Realm.Ranking(request.rankId, player.Server);
        var (place, score) = player.Standing(all, request.rankId);
        return new(request.rankId, all.ConvertAll(static one => new Common_CrossPlayerRankItem(
            one.Place, one.Who.Cid, one.Who.Name, one.Who.VipLevel, one.Score, one.Who.Server.Id, one.Who.ServerName,
            one.Who.Profile().gearList, one.Who.Actor, one.Who.Level)), place, score);
    }

    [Handles]
    internal static GS2GC_003_012_RetCrossGuildRankList AllAlliances(GC2GS_003_012_ReqCrossGuildRankList request, Player player)
    {
        // The list is fixed to CROSS_GUILD, and nothing is read from the request.
        var all = player.Realm.AllianceRanking(ERankID.CROSS_GUILD, player.Server);
        var (place, score) = player.Standing(all);
        return new(ERankID.CROSS_GUILD, all.ConvertAll(static one => new Common_CrossGuildRankItem(
            one.Place, one.Who.Id, one.Who.Name, one.Who.Level, one.Who.Flag, one.Score, one.Who.Leader.Cid, one.Who.Leader.Actor,
            one.Who.Leader.Name, one.Who.Leader.Server.Id, one.Who.Leader.ServerName)), place, score);
    }

    /// <summary>
    /// Pages count from 1. With 25 entries and a size of 10 there are 3 pages: page 3 holds 5
    /// entries, and page 4 is empty while the count stays 3. An empty list has 0 pages.
    /// </summary>
    static (int Pages, List<T> Page) Page<T>(List<T> all, int page, int size)
    {
        // Chunk throws for a size below 1, so that is refused first. A page below 1 would
        // otherwise pass for an empty one.
        Refusal.Unless(page > 0 && size > 0);
        var pages = all.Chunk(size).ToList();
        return (pages.Count, [.. pages.ElementAtOrDefault(page - 1) ?? []]);
    }
}
