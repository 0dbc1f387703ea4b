namespace Realm.Features.Chat;

/// <summary>The way to the chat server, and what is said in its channels. What is said arrives there.</summary>
static class ChatRules
{
    const int GameId = 1, LongestPage = 50, MostKept = 200;

    /// <summary>The only channel so far is the one of each game server.</summary>
    const int NoChannel = 9040;

    internal sealed class ChannelFile
    {
        /// <summary>The newest last.</summary>
        public List<Common_Msg> Messages = [];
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

    [Handles]
    internal static GS2GC_002_034_RetPlayerChat Private(GC2GS_002_034_ReqPlayerChat request) => new();

    [Handles]
    internal static GS2GC_025_001_RetSession Open(GC2GS_025_001_ReqSession request, Player player) =>
        request.sessionType == EChatSessionType.US_SINGLE ? new(0, request.sessionType, player.Server) : new(NoChannel, request.sessionType, 0);

    [Handles]
    internal static GS2GC_025_020_RetSendMsg Say(GC2GS_025_020_ReqSendMsg request, Player player)
    {
        if (request.sessionId != player.Server)
            return new(0, true, request.sessionId);
        var message = new Common_Msg();
        message.readPackage(request.msg ?? []);
        (message.uid, message.sessionId, message.createdAt) = (player.Cid, player.Server, (int)(player.Clock.NowMs / 1000));
        var said = player.Realm.Store.Get<ChannelFile>(player.Server).Messages;
        said.Add(message);
        if (said.Count > MostKept)
            said.RemoveAt(0);
        player.Realm.Chat.Tell(message, one => one.Server == player.Server);
        return new(0, false, request.sessionId);
    }

    [Handles]
    internal static GS2GC_025_021_RetMsgHistroyList History(GC2GS_025_021_ReqMsgHistroyList request, Player player)
    {
        if (request.sessionId != player.Server)
            return new(0, true, request.sessionId, []);
        var page = Enumerable.Reverse(player.Realm.Store.Get<ChannelFile>(player.Server).Messages)
            .Where(message => request.lastMsgTime == 0 || message.createdAt < request.lastMsgTime)
            .Take(Math.Clamp(request.count, 0, LongestPage)).Select(static message => message.makePackage());
        return new(0, false, request.sessionId, [.. page]);
    }
}
