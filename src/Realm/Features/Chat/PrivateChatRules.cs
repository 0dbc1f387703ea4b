/*
 * Carries private lines between two people. Whisper adds a line to the waiting list of each side
 * that is a player, and Deliver pushes the list once the client of the current login has asked for
 * it through Listen. CatchUp repeats that on each pulse for whoever is online, so a line written
 * too early isn't lost. Write is the players' way in: Hindrance and Speech must pass before it
 * whispers.
 */
using Realm.Features.Social;

namespace Realm.Features.Chat;

/// <summary>Lines from one to another. The realm keeps them only until they are delivered.</summary>
static class PrivateChatRules
{
    const int MostWaiting = 200;
    [Reason] const int Unknown = 12803, Blocked = 12804, FriendsOnly = 12805;

    internal sealed class PrivateChatFile
    {
        public List<Common_PlayerChatMsgInfo> Waiting = [];

        /// <summary>The time of the last line from or to the player.</summary>
        public int LastSecond;
    }

    /// <summary>Both get it, since the sender stores nothing before it has come back.</summary>
    public static void Whisper(this Person sender, Person receiver, Words words)
    {
        sender.NoteWriter();
        var players = new[] { sender.Player, receiver.Player }.OfType<Player>().ToList();
        // Both sides get one time, later than the last line of either: with 100 and 105 before and
        // a clock at 103, it is 106.
        var time = players.Select(static one => one.Get<PrivateChatFile>().LastSecond + 1).Append(sender.Realm.Second()).Max();
        foreach (var player in players)
        {
            var file = player.Get<PrivateChatFile>();
            file.LastSecond = time;
            file.Waiting.Add(new((int)words.Type, words.Text, time, sender.ToChatUser(), receiver.ToChatUser(), words.Payload));
            // At the limit the oldest undelivered line gives way.
            if (file.Waiting.Count > MostWaiting)
                file.Waiting.RemoveAt(0);
            Deliver(player);
        }
    }

    /// <summary>Why the sender may not write to the receiver; 0 if they may.</summary>
    public static int Hindrance(Person sender, Person receiver)
    {
        // A block by either side stops both directions. People without a player block nobody.
        if (sender.Player?.Blocks(receiver.Cid) == true || receiver.Player?.Blocks(sender.Cid) == true)
            return Blocked;
        // The receiver's setting counts, not the sender's, and friends are let through.
        return receiver.Player is { } player && player.Forbids(ESettingFlags.FORBID_STRANGER_CHAT) && !player.Friends().Contains(sender.Cid)
            ? FriendsOnly
            : 0;
    }

    [Handles]
    internal static GS2GC_002_034_RetPlayerChat Listen(GC2GS_002_034_ReqPlayerChat request, Player player)
    {
        // Keeps the login itself instead of a yes or no, so the next login has to ask again. What
        // waits goes out with the next delivery, not in this answer.
        player.ChatSession = player.Session;
        return new();
    }

    [Handles]
    internal static GS2GC_036_001_RetSendMsg Write(GC2GS_036_001_ReqSendMsg request, Player player)
    {
        var sender = player.ToPerson();
        var receiver = player.Realm.People.Find(request.targetCid);
        var asked = request.msgInfo;
        // Refuses an id that nobody has, and lines to oneself.
        Refusal.Unless(receiver != null && receiver.Cid != player.Cid, Unknown);
        if (Hindrance(sender, receiver) is not 0 and var code)
            throw new Refusal(code);
        var unlock = player.Tables.general!.chat_private_unlock_id;
        sender.Whisper(
            receiver,
            Speech.Check(player, new((EMsgType)asked.msgType, asked.content, asked.gameContent), unlock, isPrivate: true));
        // Only someone without a player gets a made-up answer, and only once the line has passed
        // its checks.
        if (receiver.Player == null)
            Gossip.AnswerSoon(player, receiver);
        return new(0);
    }

    /// <summary>What has waited for a login, or for a broken connection.</summary>
    [On]
    internal static void CatchUp(LocalRealm realm, Pulse pulse) => realm.Players.Online.ForEach(Deliver);

    static void Deliver(Player player)
    {
        if (!player.IsOnline
            || player.ChatSession != player.Session
            || player.Realm.Store.Peek<PrivateChatFile>(player.Cid).Waiting.Count == 0)
            return;
        var file = player.Get<PrivateChatFile>();
        player.Push(new GS2GC_036_050_OnRecMsg(file.Waiting));
        // A new list instead of clearing the old, which was just handed to Push.
        file.Waiting = [];
    }
}
