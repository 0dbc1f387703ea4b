/*
 * Handles what players ask about banquets: an overview of their own affairs, the hall of open
 * banquets, looking one up, joining, inviting, ending, and fetching what an ended one left.
 * Banquets themselves belong to the realm and are reached through Feasting, while claims, games
 * and records lie in each player's BanquetFile. Join seats the guest and notes the visit; End
 * hands over to EndBanquet, which leaves a report for Settle and perhaps an entry for Luck.
 * Handlers refuse by throwing a Refusal.
 */
using Realm.Features.Chat;

namespace Realm.Features.Banquets;

/// <summary>Finding a banquet, taking a seat at it, and what its end brings.</summary>
static class BanquetRules
{
    [Handles]
    internal static GS2GC_002_014_RetDinner Info(GC2GS_002_014_ReqDinner request, Player player)
    {
        var file = player.Get<BanquetFile>();
        var realm = player.Realm;
        var brief = new Common_DinnerBriefInfo();
        // A running banquet goes before an ended one that is still to be settled. With neither,
        // the brief stays empty.
        if (realm.BanquetOf(player.Cid) is { } own)
            brief = new(own.Id, own.Menu.Kind, own.EndMs - player.Clock.NowMs, false);
        else if (file.Unsettled is { } ended)
            brief = new(ended.id, ended.openType, 0, true);
        return new(
            file.Luck.ConvertAll(static one => one.id),
            player.OwnProposal()?.ForSender(realm) ?? new(),
            brief,
            [.. player.ProposalsToMe().Select(one => one.ForReceiver(player)), .. player.AnsweredProposals()],
            file.Games.Exists(static one => one.IsOver),
            file.Serving?.Status ?? EDinnerOpenGameStatus.NONE,
            player.Get<GemJoinFile>().Count,
            player.Clock.MsToMidnight);
    }

    /// <summary>
    /// The answer holds times that are left, which a leap of the clock makes wrong, so it is pushed
    /// anew.
    /// </summary>
    [On] internal static void Retell(Player player, ClockLeapt leap) => player.Push(Info(new(), player));

    /// <summary>Where a game waits for the player, then where they could sit: other players' first, then the latest.</summary>
    [Handles]
    internal static GS2GC_022_013_RetRandDinnerList Hall(GC2GS_022_013_ReqRandDinnerList request, Player player)
    {
        var realm = player.Realm;
        var most = player.Tables.general!.dinner_other_messager_max;
        // The number missing is counted once and then only goes down, so the loop ends even if a
        // call opens nothing that Open lets through. With room for 10 and 7 open, it asks 3 times.
        for (var missing = most - Open().Count(); missing > 0; missing--)
            realm.SomebodyEntertains(player.Server);
        // False sorts before true, so banquets with a playing host come ahead of those without.
        // Higher ids are later banquets. Open is evaluated again here and so sees those just
        // added.
        return new([
            .. Open()
                .OrderByDescending(one => player.HasGameAt(one.Id))
                .ThenBy(one => one.PlayingHosts(realm).Count == 0)
                .ThenByDescending(static one => one.Id)
                .Take(most)
                .Select(one => new Common_DinnerMessenger(one.Id, one.Menu.Kind, one.Owners(realm))),
        ]);

        // The first host decides the server. A full banquet, or one where the player already sits,
        // shows only while their game there is unfinished.
        IEnumerable<Banquet> Open() =>
            realm.Banquets()
                .Where(one => Person.ServerOf(one.Hosts[0]) == player.Server
                    && (player.HasGameAt(one.Id) || !one.Has(player.Cid) && one.FreeSeats(realm).Count > 0));
    }

    /// <summary>
    /// Searches by host, and any of several hosts will do; Enter below goes by the banquet's id.
    /// </summary>
    [Handles]
    internal static GS2GC_022_001_RetEnterDinner Search(GC2GS_022_001_ReqEnterDinner request, Player player) =>
        new(0, (player.Realm.BanquetOf(request.cid) ?? throw new Refusal(BanquetError.NoBanquet)).ToRecord(player.Realm));

    [Handles]
    internal static GS2GC_022_023_RetEnterDinnerById Enter(GC2GS_022_023_ReqEnterDinnerById request, Player player) =>
        new(0, player.Realm.Banquet(request.id).ToRecord(player.Realm));

    /// <summary>
    /// The refusal carries a full answer with the id, so the client can tell which card in the chat
    /// has run out.
    /// </summary>
    [Handles]
    internal static GS2GC_022_045_RetEnterDinnerByChat EnterByChat(GC2GS_022_045_ReqEnterDinnerByChat request, Player player) =>
        player.Realm.FindBanquet(request.dinnerId) is { } found
            ? new(0, found.ToRecord(player.Realm))
            : throw new Refusal(BanquetError.Over)
            {
                Answer = new GS2GC_022_045_RetEnterDinnerByChat(BanquetError.Over, new() { id = request.dinnerId }),
            };

    /// <summary>
    /// A banquet that is gone is an ordinary answer here, with no guests and false, and not a
    /// refusal.
    /// </summary>
    [Handles]
    internal static GS2GC_022_046_RetCheckDinnerByChat Check(GC2GS_022_046_ReqCheckDinnerByChat request, Player player) =>
        player.Realm.FindBanquet(request.dinnerId) is { } found ? new(found.Id, found.Guests.Count, true) : new(request.dinnerId, 0, false);

    /// <summary>
    /// The last flag is true for banquets that are gone. Every id gets an entry, in the order
    /// asked.
    /// </summary>
    [Handles]
    internal static GS2GC_022_015_RetDinnerJoinMsg CheckAll(GC2GS_022_015_ReqDinnerJoinMsg request, Player player) => new(
        request.idList.ConvertAll(id =>
            player.Realm.FindBanquet(id) is { } found
                ? new Common_MsgDinnerJoin(id, found.Menu.Kind, found.Guests.Count, false)
                : new(id, EDinnerOpenType.NONE, 0, true)));

    [Handles]
    internal static GS2GC_022_024_RetJoinerDinnerList WhoEntertains(GC2GS_022_024_ReqJoinerDinnerList request, Player player) =>
        new(request.cidList.FindAll(cid => player.Realm.BanquetOf(cid) != null));

    [Handles]
    internal static GS2GC_022_027_RetDinnerGemJoinGame GemJoins(GC2GS_022_027_ReqDinnerGemJoinGame request, Player player) =>
        new(player.Get<GemJoinFile>().Count, player.Clock.MsToMidnight);

    /// <summary>
    /// The checks on player and seat come before anything is paid, and the seat is taken only after
    /// payment. The games, records and coins then follow from the way of joining.
    /// </summary>
    [Handles]
    internal static GS2GC_022_014_RetJoinDinner Join(GC2GS_022_014_ReqJoinDinner request, Player player)
    {
        var realm = player.Realm;
        var file = player.Get<BanquetFile>();
        var me = player.ToPerson();
        var banquet = realm.Banquet(request.id);
        var way = player.Tables.dinnerJoinRefCore.Row(request.joinId);
        Refusal.Unless(me.Dines(), Refusal.NotYet);
        // Has is true for hosts as well, so this check must come first for a host to be given the
        // right reason.
        Refusal.Unless(!banquet.Hosts.Contains(player.Cid), BanquetError.OwnBanquet);
        Refusal.Unless(!banquet.Has(player.Cid), BanquetError.Seated);
        // This also refuses seat numbers that the banquet doesn't have.
        Refusal.Unless(banquet.FreeSeats(realm).Contains(request.seatIdx), BanquetError.SeatTaken);

        // Serves both the alliance check and the record of the visit, which keeps the hosts as
        // they were at this time.
        var hosts = banquet.Owners(realm);
        // Joining costs nothing only if all three hold: the way allows it, the banquet is an
        // alliance's, and a host shares the player's alliance. Id 0 means no alliance, so two
        // people without one don't match.
        if (!(
            way.is_alliance_free
            && banquet.Menu.Kind == EDinnerOpenType.ALLIANCE
            && hosts.Exists(host => host.allianceId != 0 && host.allianceId == me.Alliance.Id)))
        {
            // Only joins by crystal are counted, since the left side is already true for others.
            // With a limit of 3, the third passes and the fourth is refused. Free alliance joins
            // don't get here.
            Refusal.Unless(
                way.join_type != EDinnerJoinType.CRYSTAL
                    || ++player.Get<GemJoinFile>().Count <= player.Tables.general!.dinner_gem_join_limit,
                BanquetError.NoGemJoins);
            player.Pay(way.cost_item);
        }
        realm.Seat(banquet, player.Cid, request.seatIdx, way);
        // The 0 is the time left, which the list of joined banquets works out when it is read.
        file.Note(player, file.Joined, new(banquet.Id, banquet.Menu.Kind, banquet.OpenMs, request.joinId, 0, hosts), ref file.UnreadJoined);
        // Who makes trouble gets no game, so nothing has to be settled for them later.
        if (way.join_type != EDinnerJoinType.TROUBLE)
            file.Games.Add(new() { BanquetId = banquet.Id, Kind = banquet.Menu.Kind });
        player.Add(ECurrency.DINNER_COIN, way.dinner_coin);
        player.Record(ERecordValueType.DINNER_JOIN);
        // The banquet is written out last, so that the answer already shows the new guest.
        return new(0, request.joinId, way.dinner_coin, way.reward_id == 0 ? [] : player.AddReward(way.reward_id), banquet.ToRecord(realm));
    }

    [Handles]
    internal static GS2GC_022_026_RetInviteFriendJoin Invite(GC2GS_022_026_ReqInviteFriendJoin request, Player player)
    {
        var banquet = player.Realm.Banquet(request.dinnerId);
        var me = player.ToPerson();
        var friend = player.Realm.People.Find(request.friendCid);
        Refusal.Unless(friend != null && friend.Cid != me.Cid, Refusal.Nobody);
        Refusal.Unless(friend.Dines(), BanquetError.TooYoung);
        Refusal.Unless(!banquet.Has(friend.Cid), BanquetError.Seated);
        // Any code but 0 is the reason why the two can't whisper, and is passed on as the refusal.
        if (PrivateChatRules.Hindrance(me, friend) is not 0 and var code)
            throw new Refusal(code);
        me.Whisper(friend, banquet.Card());
        friend.ConsiderInvitation(banquet);
        return new(0, friend.Cid, banquet.Id);
    }

    /// <summary>
    /// Any host may end it, not only the first. Passing the Cid marks the end as made by hand and
    /// not by time.
    /// </summary>
    [Handles]
    internal static GS2GC_022_008_RetEndDinner End(GC2GS_022_008_ReqEndDinner request, Player player)
    {
        var banquet = player.Realm.Banquet(request.id);
        Refusal.Unless(banquet.Hosts.Contains(player.Cid), Refusal.NotOwned);
        player.Realm.EndBanquet(banquet, player.Cid);
        return new(0);
    }

    /// <summary>
    /// Until the report is fetched here, RequireFreeHall refuses the host another banquet.
    /// </summary>
    [Handles]
    internal static GS2GC_022_017_RetDinnerSettleInfo Settle(GC2GS_022_017_ReqDinnerSettleInfo request, Player player)
    {
        var file = player.Get<BanquetFile>();
        var report = file.Unsettled;
        file.Unsettled = null;
        Refusal.Unless(report != null && report.id == request.id, BanquetError.NothingDue);
        player.Add(ECurrency.DINNER_COIN, report.dinnerCoin);
        return new(0, report);
    }

    [Handles]
    internal static GS2GC_022_018_RetDinnerLuckyInfo Luck(GC2GS_022_018_ReqDinnerLuckyInfo request, Player player)
    {
        var due = player.Get<BanquetFile>().Luck;
        var luck = due.Find(one => one.id == request.id) ?? throw new Refusal(BanquetError.NothingDue);
        due.Remove(luck);
        // The highest tier that the popularity reaches is given. With tiers at 0, 50 and 100, a
        // popularity of 70 gives the one at 50. If none is reached, the item list stays empty.
        var tiers = player.Tables.dinneLuckyRefCore.makeNewAllRefList().Where(row => row.need_popularity <= luck.popularity);
        if (tiers.MaxBy(static row => row.need_popularity) is { } tier)
            luck.itemList = player.AddReward(tier.reward_id);
        return new(0, luck);
    }
}
