/*
 * Renews the names inside chat lines, whose sender and content are packed as bytes. In builds a
 * new line for one reader's tongue and leaves the stored one as it is, while RecallLines rewrites
 * the stored lines themselves as an upgrade step. Both choose the record type by the line's flag
 * or type, so a new kind of line with names in it needs a case here.
 */
namespace Realm.Features.Chat;

/// <summary>A line holds records that were packed before anybody knew who would read them.</summary>
static class ChatLine
{
    /// <summary>The line with the names in its records as the reader knows them.</summary>
    public static Common_Msg In(this Common_Msg line, Tongue tongue) => new(
        line.uid,
        line.sessionId,
        line.gameId,
        line.msgFlag,
        line.msgType,
        line.content,
        line.createdAt,
        tongue.PackAnew<Common_ChatUserInfo>(line.gameUser),
        line switch
        {
            { msgFlag: EMsgFlag.ALLIANCE } => tongue.PackAnew<Common_MsgAlliance>(line.gameContent),
            { msgType: EMsgType.KILL_BOSS } => tongue.PackAnew<Common_MsgShareKillBoss>(line.gameContent),
            { msgType: EMsgType.MARRIAGE_ADULT } => tongue.PackAnew<Common_MsgShareAdult>(line.gameContent),
            _ => line.gameContent
        });

    [Upgrade(9)]
    internal static void RecallLines(LocalRealm realm)
    {
        var names = Recollection.NamesOf(realm);
        // Players of one server or alliance share a channel; Distinct keeps it from being
        // rewritten once for each of them.
        foreach (var channel in realm.Players.All.SelectMany(ChatRules.ChannelsOf).Distinct())
            foreach (var line in realm.Store.Get<ChatRules.ChannelFile>(channel).Messages)
                Recall(realm, line, names);
    }

    static void Recall(LocalRealm realm, Common_Msg line, Dictionary<string, string> names)
    {
        if (line.msgFlag == EMsgFlag.ALLIANCE)
        {
            var entry = ChatBytes.Read<Common_MsgAlliance>(line.gameContent);
            // A word that isn't a known name stays as it is.
            entry.descParams = entry.descParams.ConvertAll(word => names.GetValueOrDefault(word, word));
            line.gameContent = ChatBytes.Of(entry);
        }
        // Lines written by players keep their text and sender; only those of people without a
        // player go on.
        if (realm.People.Find(line.uid) is not { Player: null } sender)
            return;
        line.gameUser = ChatBytes.Of(sender.ToChatUser());
        line.content = realm.Tables.Recall(
            line.content,
            ESayingUse.TALK,
            ESayingUse.RETORT,
            ESayingUse.ALLIANCE_TALK,
            ESayingUse.ALLIANCE_WELCOME);
        if (line.msgType == EMsgType.KILL_BOSS)
            line.gameContent = ChatBytes.Of(new Common_MsgShareKillBoss(sender.Name));
    }
}
