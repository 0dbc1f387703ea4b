/*
 * Handles requests to change how an alliance presents itself, its password, and mail to all its
 * members. Each handler first calls AsMember, which refuses outsiders, those without the right
 * and, where the request names an alliance, a wrong id. The alliance it returns is the one that
 * gets saved, so changes are made directly on it. Changes that members can see end in TellInfo;
 * password changes are told to nobody.
 */
namespace Realm.Features.Alliance;

/// <summary>The alliance's name, flag, words and password.</summary>
static class CharterRules
{
    [Handles]
    internal static GS2GC_023_009_RetSetAllianceMsg SetTexts(GC2GS_023_009_ReqSetAllianceMsg request, Player player)
    {
        var (alliance, me) = player.AsMember(MayChange);
        var general = player.Tables.general!;
        var texts = player.CheckTexts(request.faceBook, request.allianceDeclarer, request.allianceAnnounce);
        // Counts this edit first: with three free edits a day, the fourth is the first to cost
        // something. The count covers the whole alliance, not the player.
        if (++alliance.EditsToday > general.alliance_edit_info_count)
            player.Pay(general.alliance_edit_info_cost);
        alliance.Contact = player.Tongue.Keep(alliance.Contact, texts.Contact);
        alliance.Slogan = player.Tongue.Keep(alliance.Slogan, texts.Slogan);
        // Compared with the notice as this player reads it. Without the test, changing only the
        // slogan would log a new announcement and remind everyone of it.
        if (player.Tongue.Say(alliance.Notice) != texts.Notice)
            alliance.Announce(me, texts.Notice);
        alliance.TellInfo();
        return new(0);
    }

    [Handles]
    internal static GS2GC_023_017_RetSetJoinWay SetJoinWay(GC2GS_023_017_ReqSetJoinWay request, Player player)
    {
        var (alliance, _) = player.AsMember(static may => may.is_random_join, request.id);
        // Logged only when the setting really changes, though the info is sent either way.
        if (alliance.IsFreeToJoin != request.allowFreeJoin)
            alliance.Log(request.allowFreeJoin ? EAllianceLogMsgType.OPEN_FREE_JOIN : EAllianceLogMsgType.CLOSE_FREE_JOIN, [player.Name]);
        alliance.IsFreeToJoin = request.allowFreeJoin;
        alliance.TellInfo();
        return new(0);
    }

    [Handles]
    internal static GS2GC_023_018_RetSetAllianceName Rename(GC2GS_023_018_ReqSetAllianceName request, Player player)
    {
        var (alliance, _) = player.AsMember(MayChange, request.id);
        // CheckName refuses an unfit or taken name and returns it trimmed, so what is stored may
        // differ from what was typed.
        alliance.Name = player.CheckName(request.newName);
        player.Pay(player.Tables.general!.alliance_change_name_cost);
        alliance.Log(EAllianceLogMsgType.ALLIANCE_NAME_MODIFY, [player.Name, alliance.Name]);
        alliance.TellInfo();
        // Raised for every player of the alliance, online or not, as it is when one joins or
        // leaves.
        alliance.Players.ForEach(static member => member.Raise(new EntryChanged()));
        return new(0);
    }

    [Handles]
    internal static GS2GC_023_020_RetSetAllianceFlag SetFlag(GC2GS_023_020_ReqSetAllianceFlag request, Player player)
    {
        var (alliance, _) = player.AsMember(MayChange, request.id);
        // Choosing the present flag again is refused before anything is paid.
        Refusal.Unless(request.flagId != alliance.Flag);
        alliance.Flag = player.Tables.allianceFlagRefCore.Row(request.flagId).id;
        player.Pay(player.Tables.general!.alliance_change_flag_cost);
        alliance.Log(EAllianceLogMsgType.ALLIANCE_FLAG_MODIFY, [player.Name]);
        alliance.TellInfo();
        return new(0);
    }

    [Handles]
    internal static GS2GC_023_019_RetSetAlliancePassword ChangePassword(GC2GS_023_019_ReqSetAlliancePassword request, Player player)
    {
        var (alliance, _) = player.AsMember(static may => may.is_edit_password, request.id);
        // Needs the old password, so it can't be used when there is none, as after a change of
        // leader. SetPassword is the way then.
        AlliancePassword.Check(alliance.Password, request.originalPassword);
        alliance.Password = AlliancePassword.Of(request.newPassword, player.Tables.general!);
        return new(0);
    }

    /// <summary>Who was reminded to set a new password needn't know the old one, once for each reminder.</summary>
    [Handles]
    internal static GS2GC_023_022_RetSetNewAlliancePassword SetPassword(GC2GS_023_022_ReqSetNewAlliancePassword request, Player player)
    {
        var (alliance, _) = player.AsMember(static may => may.is_edit_password, request.id);
        // The test against 0 matters: a cleared reminder has no id, and a request with 0 would
        // otherwise match it.
        Refusal.Unless(request.msgId != 0 && request.msgId == player.Reminders().passwordMsg.msgId);
        alliance.Password = AlliancePassword.Of(request.newPassword, player.Tables.general!);
        // Uses up the reminder, so that the same id doesn't work a second time.
        player.Reminders().passwordMsg = new();
        return new(0);
    }

    [Handles]
    internal static GS2GC_023_035_RetSendMemberMsg WriteToAll(GC2GS_023_035_ReqSendMemberMsg request, Player player)
    {
        // Asks for no particular right; the number of messages left is the limit.
        var (alliance, _) = player.AsMember(id: request.id);
        var limit = player.Tables.general!.alliance_group_send_msg_Limit;
        var text = request.msg ?? "";
        Refusal.Unless(text != "" && player.IsFitText(text, limit, hasLines: true), AllianceError.TextUnfit);
        Refusal.Unless(Memberships.MessagesLeft(player, alliance) > 0, AllianceError.NoMessagesLeft);
        // Counted for the sender's day before TellMessagesLeft, so that the number they are told
        // already includes this message.
        player.Get<AllianceDay>().MessagesSent++;
        // Goes to players who are away too, and to the sender.
        alliance.Players.ForEach(member => member.Mail($"{alliance.Name} · {player.Name}", text));
        Memberships.TellMessagesLeft(player, alliance);
        return new(0);
    }

    /// <summary>
    /// One right covers texts, name and flag alike; the way of joining and the password have their
    /// own.
    /// </summary>
    static bool MayChange(AlliancePositionRefObj may) => may.is_change_alliance_info;
}
