namespace Realm.Features.Banquets;

/// <summary>All that is under way, for the whole realm.</summary>
sealed class BanquetBook
{
    /// <summary>A proposal has the id that its banquet will have.</summary>
    public long LastId;

    public List<Banquet> Banquets = [];
    public List<BanquetProposal> Proposals = [];
}

/// <summary>What banquets have left a player.</summary>
sealed class BanquetFile
{
    const int MostRecords = 30;

    public Serving? Serving;

    /// <summary>The own banquet that has ended, until its tokens are fetched.</summary>
    public Common_DinnerSettleInfo? Unsettled;

    /// <summary>Their items are drawn when they are fetched.</summary>
    public List<Common_DinnerLuckyInfo> Luck = [];

    public List<GuestGame> Games = [];

    // The latest first.
    public List<Common_DinnerSettleInfo> Hosted = [];
    public List<Common_DinnerJoinRecord> Joined = [];
    public List<Diner> Troublers = [];
    public int UnreadHosted, UnreadJoined, UnreadTroublers;

    /// <summary>Proposals to which the player has said no.</summary>
    public List<long> Refused = [];

    /// <summary>The score in the banquets' activity, and the opening in which it was won.</summary>
    public long Score, ScoreOpening;

    public void Note<T>(Player player, List<T> records, T record, ref int unread)
    {
        Keep(records, record);
        unread = Math.Min(unread + 1, MostRecords);
        TellUnread(player);
    }

    public static void Keep<T>(List<T> records, T record)
    {
        records.Insert(0, record);
        if (records.Count > MostRecords)
            records.RemoveAt(MostRecords);
    }

    public void TellUnread(Player player) => player.Push(new GS2GC_022_062_OnUnreadCountAdd(UnreadHosted, UnreadJoined, UnreadTroublers));
}

sealed class GemJoinFile : DailyFile
{
    public int Count;

    protected override void Begin(Player player) => Count = 0;
}

static class BanquetError
{
    [Reason] public const int Over = 14801,
        Busy = 14802,
        SeatTaken = 14803,
        Seated = 14804,
        OwnBanquet = 14805,
        NoGemJoins = 14806,
        NoGame = 14807,
        NothingDue = 14808,
        NoProposal = 14809,
        NoInLaws = 14810,
        TooYoung = 14811,
        NoAlliance = 14812,
        NoBanquet = 14813;
}
