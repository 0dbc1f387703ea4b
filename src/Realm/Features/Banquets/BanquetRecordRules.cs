/*
 * Answers requests for the banquets a player has hosted, those they have joined and the guests who
 * made trouble, and for the counts of unread entries. Each list goes through Read, which zeroes
 * its own counter in the BanquetFile, pushes the new counts and hands the file back. The entries
 * themselves stay. Stored entries are completed with what holds now, such as the time a banquet
 * has left.
 */
namespace Realm.Features.Banquets;

/// <summary>The three lists of the past. Who asks for one has read it.</summary>
static class BanquetRecordRules
{
    /// <summary>
    /// Only looks: the counters stay until the lists themselves are asked for.
    /// </summary>
    [Handles]
    internal static GS2GC_022_047_RetUnreadCount Unread(GC2GS_022_047_ReqUnreadCount request, Player player)
    {
        var file = player.Get<BanquetFile>();
        return new(file.UnreadHosted, file.UnreadJoined, file.UnreadTroublers);
    }

    [Handles]
    internal static GS2GC_022_010_RetOpenRecordList Hosted(GC2GS_022_010_ReqOpenRecordList request, Player player) =>
        new(Read(player, static file => file.UnreadHosted = 0).Hosted);

    /// <summary>
    /// The stored records are copied with the time left filled in. If the banquet is gone, the
    /// subtraction yields null and the time becomes 0.
    /// </summary>
    [Handles]
    internal static GS2GC_022_011_RetJoinRecordList Joined(GC2GS_022_011_ReqJoinRecordList request, Player player) => new(
        Read(player, static file => file.UnreadJoined = 0)
            .Joined.ConvertAll(one => new Common_DinnerJoinRecord(
                one.id,
                one.openType,
                one.openMs,
                one.joinId,
                player.Realm.FindBanquet(one.id)?.EndMs - player.Clock.NowMs ?? 0,
                one.ownerList)));

    /// <summary>
    /// Troublers are stored as bare Diners, so name, power and the like are today's. The last value
    /// is the banquet that the troubler hosts now, or 0.
    /// </summary>
    [Handles]
    internal static GS2GC_022_012_RetTroublePlayerRecordList Troublers(GC2GS_022_012_ReqTroublePlayerRecordList request, Player player) =>
        new([
            .. Read(player, static file => file.UnreadTroublers = 0)
                .Troublers.Select(one => Banquet.Describe(player.Realm, one))
                .Select(one => new Common_DinnerRecordPlayerInfo(
                    one.cid,
                    one.iconId,
                    one.iconBgkId,
                    one.cname,
                    one.allianceName,
                    one.nationPower,
                    one.joinId,
                    one.joinMs,
                    one.vipLvl,
                    player.Realm.BanquetOf(one.cid)?.Id ?? 0)),
        ]);

    /// <summary>
    /// The counter is cleared before TellUnread, or the push would still carry the old number.
    /// </summary>
    static BanquetFile Read(Player player, Action<BanquetFile> clear)
    {
        var file = player.Get<BanquetFile>();
        clear(file);
        file.TellUnread(player);
        return file;
    }
}
