/*
 * Runs the public channels, one for a server and one for an alliance. Connect and ConnectAgain
 * lead the client to the chat server, Open tells it the channel's id, Say posts a checked line and
 * History pages backwards. Players and made-up people alike speak through Post, which stores the
 * line and tells those whose ChannelOf gives that channel. Lines has Gossip fill an empty server
 * channel when it is first read or spoken in.
 */
namespace Realm.Features.Chat;

/// <summary>The way to the chat server, and what is said in its channels. What is said arrives there.</summary>
static class ChatRules
{
    const int GameId = 1, LongestPage = 50, MostKept = 200;
    [Reason] const int NoChannel = 9040;

    /// <summary>A server's channel has the server's id; those of the alliances lie above all of them.</summary>
    const long Alliances = 1_000_000;

    internal sealed class ChannelFile
    {
        /// <summary>The newest last.</summary>
        public List<Common_Msg> Messages = [];
    }

    /// <summary>
    /// Alliance 7 gets channel 1000007. The number alone tells the kinds apart, so server ids must
    /// stay below Alliances.
    /// </summary>
    public static long AllianceChannel(long alliance) => Alliances + alliance;

    /// <summary>Says something in a channel. Each line has a second of its own, since history is paged by time.</summary>
    /// <param name="at">Seconds since 1970, for what was said before now.</param>
    public static void Post(this Person sender, long channel, Words words, EMsgFlag flag = EMsgFlag.NORMAL, int? at = null)
    {
        var realm = sender.Realm;
        // Past lines must bypass Lines: it calls MakeUpPast while the channel is empty, and
        // MakeUpPast posts through here, so the two would call each other without end.
        var said = at == null ? Lines(realm, channel) : realm.Store.Get<ChannelFile>(channel).Messages;
        // If the last line has second 100 and it is still 100, the new one gets 101. A given time
        // that lies before the last line is moved behind it too, which keeps the list in order.
        var time = Math.Max(at ?? realm.Second(), (said.LastOrDefault()?.createdAt ?? 0) + 1);
        var line = new Common_Msg(
            sender.Cid, channel, GameId, flag, words.Type, words.Text, time, ChatBytes.Of(sender.ToChatUser()), words.Payload);
        said.Add(line);
        // The oldest is first. One removal is enough, since one line was added.
        if (said.Count > MostKept)
            said.RemoveAt(0);
        // Past lines are only stored. A new one is translated for its reader's tongue, and the
        // channel's number decides which of a player's two channels to compare with.
        if (at == null)
            realm.Chat.Tell(tongue => new VXNGS2GC_002_050_OnReceiveMsg(line.In(tongue)), one =>
                channel == ChannelOf(one, channel < Alliances ? EChatSessionType.US_SINGLE : EChatSessionType.ALLIANCE));
    }

    /// <summary>To be called when a player has left an alliance.</summary>
    public static void CloseAllianceChannel(this Player player, long alliance) =>
        player.Push(new GS2GC_025_050_OnSessionInvalid(AllianceChannel(alliance)));

    public static int Second(this LocalRealm realm) => (int)(realm.Clock.NowMs / 1000);

    public static Common_ChatUserInfo ToChatUser(this Person one)
    {
        var profile = one.Profile();
        return new(
            one.Cid,
            one.Name,
            one.Icon,
            one.IconFrame,
            one.VipLevel,
            one.Server.Id,
            false,
            one.Level,
            profile.gearId,
            (int)profile.gearLevel);
    }

    [Handles]
    internal static GS2GC_002_026_RetChatConnectInfo Connect(GC2GS_002_026_ReqChatConnectInfo request, Player player)
    {
        var chat = player.Realm.Chat;
        return new(0, "127.0.0.1", chat.Port, chat.Admit(player), player.Cid, GameId);
    }

    [Handles]
    internal static GS2GC_025_009_RetChatConnectInfo ConnectAgain(GC2GS_025_009_ReqChatConnectInfo request, Player player)
    {
        var chat = player.Realm.Chat;
        return new(0, "127.0.0.1", chat.Port, chat.Admit(player), player.Cid, GameId);
    }

    /// <summary>
    /// A player without an alliance has no alliance channel and is refused here, whereas Say and
    /// History answer with a flag.
    /// </summary>
    [Handles]
    internal static GS2GC_025_001_RetSession Open(GC2GS_025_001_ReqSession request, Player player) =>
        new(0, request.sessionType, ChannelOf(player, request.sessionType) ?? throw new Refusal(NoChannel));

    [Handles]
    internal static GS2GC_025_020_RetSendMsg Say(GC2GS_025_020_ReqSendMsg request, Player player)
    {
        // Also true when the player has no such channel, for a number compared with null is
        // unequal. A client may still hold the channel of an alliance that was left.
        if (request.sessionId != ChannelOf(player, request.sessionType))
            return new(0, true, request.sessionId);
        // Only type, text and payload are taken from the packed line; Post sets sender, time and
        // flag itself.
        var asked = Speech.Read<Common_Msg>(request.msg);
        var general = player.Tables.general!;
        var unlock = request.sessionType == EChatSessionType.ALLIANCE ? general.chat_alliance_unlock_id : general.chat_server_unlock_id;
        player.ToPerson()
            .Post(request.sessionId, Speech.Check(player, new(asked.msgType, asked.content, asked.gameContent), unlock, isPrivate: false));
        return new(0, false, request.sessionId);
    }

    [Handles]
    internal static GS2GC_025_021_RetMsgHistroyList History(GC2GS_025_021_ReqMsgHistroyList request, Player player)
    {
        if (request.sessionId != ChannelOf(player, request.sessionType))
            return new(0, true, request.sessionId, []);
        // Newest first, strictly before the given time, with 0 for the newest page. From times 10,
        // 11 and 12, a request for one line before 12 gets 11. No line is skipped between pages
        // because no two share a second. A negative count gives an empty page.
        var page = Enumerable.Reverse(Lines(player.Realm, request.sessionId))
            .Where(message => request.lastMsgTime == 0 || message.createdAt < request.lastMsgTime)
            .Take(Math.Clamp(request.count, 0, LongestPage)).Select(message => player.Tongue.Pack(message.In(player.Tongue)));
        return new(0, false, request.sessionId, [.. page]);
    }

    /// <summary>
    /// OfType drops the null of a missing alliance.
    /// </summary>
    public static IEnumerable<long> ChannelsOf(Player player) =>
        new[] { EChatSessionType.US_SINGLE, EChatSessionType.ALLIANCE }.Select(type => ChannelOf(player, type)).OfType<long>();

    static long? ChannelOf(Player player, EChatSessionType type) => type switch
    {
        EChatSessionType.US_SINGLE => player.Server,
        EChatSessionType.ALLIANCE when player.ToPerson().Alliance.Id is > 0 and var alliance => AllianceChannel(alliance),
        _ => null
    };

    static List<Common_Msg> Lines(LocalRealm realm, long channel)
    {
        var said = realm.Store.Get<ChannelFile>(channel).Messages;
        // Only server channels get a made-up past. MakeUpPast adds to the stored list, which said
        // refers to.
        if (said.Count == 0 && channel < Alliances)
            Gossip.MakeUpPast(realm, (int)channel);
        return said;
    }
}
