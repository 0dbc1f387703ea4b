/*
 * Keeps a player's grown children, together with the marriages and failures still to be shown, and
 * answers the requests that read them. Other rules find children through Adults, which filters, or
 * Adult, which refuses, and call Tell after a change so that the client gets the new record. The
 * family belongs to the player, but BirthRoll belongs to the realm, which is what makes child ids
 * unique across players.
 */
using Realm.Features.Consorts;

namespace Realm.Features.Marriage;

/// <summary>The player's grown children, and what has become of their proposals since the player last looked.</summary>
public static class AdultRules
{
    public sealed class FamilyFile
    {
        /// <summary>
        /// Everything stored, including children whose title the tables don't have. Read through
        /// the Adults method unless those are wanted too.
        /// </summary>
        public List<Adult> Adults = [];

        /// <summary>Not yet shown.</summary>
        public List<Common_AdultAllianceInfo> Marriages = [];
        /// <summary>
        /// Emptied all at once by FailuresSeen, whereas Marriages are taken off by the child's id.
        /// </summary>
        public List<Common_AllianceFailInfo> Failures = [];

        /// <summary>The children who wait with today's gifts.</summary>
        public List<long> Visitors = [];
        /// <summary>
        /// Set by LoveRules whenever one of the children falls in love.
        /// </summary>
        public long LastLoveMs;
    }

    internal sealed class BirthRoll
    {
        /// <summary>
        /// The last id given out. It is raised before use, so the first child gets 1 and 0 can
        /// stand for no child.
        /// </summary>
        public long LastId;
    }

    public static FamilyFile Family(this Player player) => player.Get<FamilyFile>();

    /// <summary>
    /// No status means any status. A child whose title is missing from the tables is left out but
    /// stays stored. The list is new, so adding to it doesn't change the family, but the children
    /// in it are the stored ones.
    /// </summary>
    public static List<Adult> Adults(this Player player, EAdultAllianceStatus? status = null) =>
        player.Family()
            .Adults.FindAll(one => (status == null || one.Status == status) && player.Tables.childTitleRefCore.getRef(one.TitleId) != null);

    /// <summary>The one that a request names; one who isn't the player's, or not in that status, refuses it.</summary>
    public static Adult Adult(this Player player, long id, EAdultAllianceStatus? status = null)
    {
        // Searches the filtered list, so a child with an unknown title is refused as not owned.
        // Ownership is tested before status.
        var adult = player.Adults().Find(one => one.Id == id) ?? throw new Refusal(Refusal.NotOwned);
        Refusal.Unless(status == null || adult.Status == status, ProposalRules.StatusChanged);
        return adult;
    }

    /// <summary>A child keeps its id all its life, and no other in the realm has it.</summary>
    public static long NextChildId(this LocalRealm realm) => ++realm.Store.Get<BirthRoll>().LastId;

    /// <summary>
    /// A cid that nobody has gives an empty name instead of failing.
    /// </summary>
    public static string NameOf(this LocalRealm realm, long cid) => realm.People.Find(cid)?.Name ?? "";
    public static void Tell(this Player player, Adult adult) => player.Push(new GS2GC_020_050_OnAdultInfo(adult.ToRecord(player)));

    public static void AddAdult(this Player player, Adult adult)
    {
        // Stored before it is told and before suitors are expected, so whatever looks the child up
        // finds it.
        player.Family().Adults.Add(adult);
        player.Tell(adult);
        player.ExpectSuitors();
    }

    [Adds] internal static long Value(Player player, EPlayerValueType type) =>
        type == EPlayerValueType.TITLE_CHILD_COUNT ? player.Adults().Count : 0;

    [On]
    internal static void Retell(Player player, ClockLeapt leap)
    {
        // The client holds times as what is left of them, which a leap of the clock makes wrong,
        // so they are sent again.
        player.Adults().FindAll(static one => one.Status != EAdultAllianceStatus.MARRIED).ForEach(player.Tell);
        player.Asked().ForEach(one => player.Push(new GS2GC_020_051_OnToMeReqInfo(one.ToRecord(player.Realm))));
        player.TellVisits();
    }

    [Command("gives them a grown child with that title, as 13")]
    internal static void Grown(Player player, long title)
    {
        // Drawn first because the dice are keyed by it. The match made from them only lends its
        // name, image and attributes.
        var id = player.Realm.NextChildId();
        var like = Suitors.Make(
            player.Realm, player.ToPerson().Dice($"child {id}"), id, player.Cid, player.Tables.childTitleRefCore.Row(title));
        // Attributes are counted from 1, so place 0 holds 0. The total is split in four and the
        // remainder dropped: 10 becomes 0, 2, 2, 2, 2.
        player.AddAdult(
            new()
            {
                Id = id,
                Name = like.Name,
                TitleId = title,
                ImageId = like.ImageId,
                BornMs = player.Clock.NowMs,
                Attrs = [0, .. Enumerable.Repeat(like.Attr / 4, 4)],
                ConsortId = player.Consorts().FirstOrDefault()?.consortId ?? 0,
            });
    }

    [Handles]
    internal static GS2GC_002_013_RetAllianceList List(GC2GS_002_013_ReqAdultList request, Player player) => new(
        0,
        player.Asked().ConvertAll(one => one.ToRecord(player.Realm)),
        player.Adults().ConvertAll(one => one.ToRecord(player)),
        Couples(player, player.Adults()),
        player.Family().LastLoveMs,
        player.Family().Visitors.Count,
        player.Clock.MsToMidnight);

    /// <summary>
    /// One example of each status; where there is none, id 0 or an empty record takes its place.
    /// </summary>
    [Handles]
    internal static GS2GC_020_003_RetFirstList First(GC2GS_020_003_ReqFirstList request, Player player) => new(
        0,
        player.Adults(EAdultAllianceStatus.SINGLE).FirstOrDefault()?.Id ?? 0,
        Couples(player, player.Adults(EAdultAllianceStatus.LOVE)).FirstOrDefault() ?? new(),
        Couples(player, player.Adults(EAdultAllianceStatus.MARRIED)).FirstOrDefault() ?? new(),
        0);

    /// <summary>
    /// Ids that aren't the player's, or are in another status, are passed over without a refusal.
    /// </summary>
    [Handles]
    internal static GS2GC_020_004_RetAllianceList Partners(GC2GS_020_004_ReqAllianceList request, Player player) =>
        new(0, Couples(player, player.Adults(request.allianceStatus).FindAll(one => request.idList.Contains(one.Id))));

    [Handles] internal static GS2GC_020_001_RetAllianceSucList Weddings(GC2GS_020_001_ReqAllianceSucList request, Player player) =>
        new(0, player.Family().Marriages);
    [Handles] internal static GS2GC_020_002_RetAllianceFailList Failures(GC2GS_020_002_ReqAllianceFailList request, Player player) =>
        new(0, player.Family().Failures);

    [Handles]
    internal static GS2GC_020_017_RetRemoveAllianceSuc WeddingSeen(GC2GS_020_017_ReqRemoveAllianceSuc request, Player player)
    {
        // An id that isn't listed removes nothing and still succeeds, so the client may repeat the
        // request.
        player.Family().Marriages.RemoveAll(one => one.adultId == request.adultId);
        return new(0);
    }

    [Handles]
    internal static GS2GC_020_014_RetRemoveAllianceFailRequest FailuresSeen(
        GC2GS_020_014_ReqRemoveAllianceFailRequest request,
        Player player)
    {
        player.Family().Failures.Clear();
        return new(0);
    }

    /// <summary>
    /// Children without a partner are dropped first, as With needs one.
    /// </summary>
    static List<Common_AdultAllianceInfo> Couples(Player player, List<Adult> adults) =>
        [.. adults.Where(static one => one.Partner != null).Select(one => one.With(one.Partner!, player.Realm))];
}
