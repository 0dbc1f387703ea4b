/*
 * Turns what a player wants to say into Words that the realm vouches for. Check is the gate for
 * public and private chat: it asks for the unlock, then either checks a text or has Share rebuild
 * a record from the player's own data, for which Read unpacks the client's bytes. Pace comes last
 * in both branches, so a refused line doesn't start a waiting time. Words.Of packs records for
 * players and Gossip alike.
 */
using Realm.Features.Children;
using Realm.Features.Consorts;
using Realm.Features.Heroes;
using Realm.Features.Marriage;

namespace Realm.Features.Chat;

/// <summary>What a line says: a text, or a record of its type.</summary>
public sealed record Words(EMsgType Type, string Text, List<byte> Payload)
{
    public static Words Of(string text) => new(EMsgType.TEXT, text, []);
    public static Words Of(EMsgType type, _IKVProtocolStructure record) => new(type, "", ChatBytes.Of(record));

    /// <summary>
    /// Shared by players' heroes and those that Gossip makes up, so both are packed alike.
    /// </summary>
    public static Words Of(Common_HeroInfo hero) => Of(
        EMsgType.SHARE_HERO,
        new Common_MsgShareHero(
            hero.heroId,
            hero.level,
            hero.title,
            hero.heroAttrs,
            hero.talents,
            hero.skillInfo,
            hero.halos,
            hero.star,
            hero.equipList,
            hero.equipTotalAttr));
}

/// <summary>What players may say. Of a share only the id counts: the numbers are the realm's own.</summary>
static class Speech
{
    [Reason] const int BadLength = 12801, TooSoon = 12802;

    /// <summary>The client counts from sending, and two requests don't take equally long.</summary>
    const long SlackMs = 500;

    internal sealed class SpeechFile
    {
        /// <summary>
        /// When the last line of each kind was accepted. They are apart so that a text doesn't hold
        /// up a share; public and private shares use the same one.
        /// </summary>
        public long TextMs, PrivateTextMs, ShareMs;
    }

    public static Words Check(Player player, Words asked, long unlock, bool isPrivate)
    {
        var general = player.Tables.general!;
        var file = player.Get<SpeechFile>();
        player.RequireUnlocked(unlock);
        if (asked.Type != EMsgType.TEXT)
        {
            // Null means that the player has no such hero, consort or child.
            var share = Share(player, asked) ?? throw new Refusal(Refusal.NotOwned);
            Pace(player, ref file.ShareMs, general.chat_share_msg_send_cd);
            return share;
        }
        // Forbidden words aren't refused: those who read the line see stars in their place.
        var text = asked.Text ?? "";
        // A missing text counts as empty and gets the same refusal as one that is too long. The
        // limit is for the width that TypedText measures.
        Refusal.Unless(text != "" && TypedText.Width(text) <= general.chat_content_limit, BadLength);
        Refusal.Unless(Wording.IsPlain(text));
        // The ref picks the field itself, not its value, so Pace writes the new time back where it
        // belongs.
        Pace(
            player,
            ref isPrivate ? ref file.PrivateTextMs : ref file.TextMs,
            isPrivate ? general.chat_private_msg_send_cd : general.chat_msg_send_cd);
        return Words.Of(text);
    }

    /// <summary>A record that the client has packed; a damaged one refuses the request.</summary>
    public static T Read<T>(IEnumerable<byte>? bytes) where T : _IKVProtocolStructure, new()
    {
        // Only a protocol fault becomes a refusal; other exceptions pass through.
        try
        {
            return ChatBytes.Read<T>(bytes);
        }
        catch (ProtocolException fault)
        {
            throw new Refusal(Refusal.Senseless, fault.Message);
        }
    }

    static void Pace(Player player, ref long lastMs, int seconds)
    {
        // After a line at 10000 ms with a wait of 5 seconds, the next is taken from 14500 on. The
        // long factor keeps the product from overflowing an int.
        Refusal.Unless(player.Clock.NowMs + SlackMs >= lastMs + seconds * 1000L, TooSoon);
        // The true time is stored, without the slack.
        lastMs = player.Clock.NowMs;
    }

    static Words? Share(Player player, Words asked)
    {
        // Only these three types can be shared. Others, such as the boss kills that Gossip posts,
        // are refused as senseless.
        switch (asked.Type)
        {
            case EMsgType.SHARE_HERO:
                var heroId = Read<Common_MsgShareHero>(asked.Payload).heroId;
                // The client's record gives only the id; level, attributes and the rest come from
                // the hero that the player has.
                return player.Heroes().Find(one => one.heroId == heroId) is { } hero ? Words.Of(hero) : null;
            case EMsgType.SHARE_CONSORT:
                return Consort(player, Read<Common_MsgShareConsort>(asked.Payload).consortId) is { } consort
                    ? Words.Of(
                        asked.Type,
                        new Common_MsgShareConsort(consort.consortId, consort.curPosId, consort.intimacy, consort.sonCount, consort.chm))
                    : null;
            case EMsgType.SHARE_UNMARRIED_CHILD:
                var outer = Read<Common_MsgUnMarriedChild>(asked.Payload);
                // Whatever isn't ADULT is treated as CHILD, so readers get one of these two kinds.
                // The kind also decides how the inner bytes are unpacked.
                var kind = outer.childType == EUnMarriedChildType.ADULT ? outer.childType : EUnMarriedChildType.CHILD;
                var child = kind == EUnMarriedChildType.ADULT ? Adult(player, outer.childInfo) : Child(player, outer.childInfo);
                // Packed twice, the child inside the outer record, just as it was read.
                return child == null ? null : Words.Of(asked.Type, new Common_MsgUnMarriedChild(kind, ChatBytes.Of(child)));
            default:
                throw new Refusal(Refusal.Senseless);
        }
    }

    static Common_ConsortInfo? Consort(Player player, long id) => player.Consorts().Find(one => one.consortId == id);

    /// <summary>
    /// Takes the id from the bytes and the rest from the kept child. If its consort isn't found,
    /// the intimacy is 0.
    /// </summary>
    static _IKVProtocolStructure? Child(Player player, List<byte> asked)
    {
        var id = Read<Common_MsgShareChild>(asked).childId;
        return player.Children().Find(one => one.Id == id)?.ToRecord(player) is not { } child
            ? null
            : new Common_MsgShareChild(
                id,
                child.name,
                child.level,
                child.totalAttr,
                child.imgId,
                child.talentId,
                child.consortId,
                Consort(player, child.consortId)?.intimacy ?? 0,
                (int)(player.Tables.childImageInfoRefCore.getRef(child.imgId)?.period_enum ?? 0));
    }

    static _IKVProtocolStructure? Adult(Player player, List<byte> asked)
    {
        var id = Read<Common_MsgShareAdult>(asked).adultId;
        // A married adult is treated like one the player doesn't have, so Check refuses the share.
        var adult = player.Adults().Find(one => one.Id == id && one.Status != EAdultAllianceStatus.MARRIED)?.ToRecord(player);
        return adult == null
            ? null
            : new Common_MsgShareAdult(
                id,
                adult.adultName,
                adult.totalAttr,
                adult.imgId,
                adult.titleId,
                adult.consortId,
                Consort(player, adult.consortId)?.intimacy ?? 0,
                default,
                0,
                0,
                0);
    }
}
