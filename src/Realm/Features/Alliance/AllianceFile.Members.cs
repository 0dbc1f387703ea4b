/*
 * Keeps the alliance's list of members and applicants, and moves people in, out and between seats.
 * A change is made in the stored lists first; then come the pushes to members, a line in the
 * alliance's channel, and reminders for the players concerned. Accept goes through Admit and
 * Refuse through DropApplicant; Dismiss and Dissolve both end in Release, while Appoint and
 * HandOver both go through Seat. Release and Seat clear old reminders, so their callers set new
 * ones only afterwards.
 */
using Realm.Features.Chat;

namespace Realm.Features.Alliance;

// How people come, rise and go.
partial class AllianceFile
{
    [Ref("mail")] const long RefusalMail = 3601;

    public void AddApplicant(Person who)
    {
        // The entry has to be there before the push is built, since ToApplication reads the time
        // back from it. Applying again overwrites the time.
        Applicants[who.Cid] = Realm.Clock.NowMs;
        Tell(new GS2GC_023_052_OnAddAllianceApply(ToApplication(who.Cid)));
        who.Player?.Push(new GS2GC_023_057_OnAddAllianceApplyId(Id));
    }

    public void DropApplicant(long cid)
    {
        // Somebody who hasn't applied here causes no pushes. Admit relies on this, as it calls
        // this method on every alliance of the server.
        if (!Applicants.Remove(cid))
            return;
        Tell(new GS2GC_023_053_OnRemoveAllianceApply([cid]));
        Realm.Players.Find(cid)?.Push(new GS2GC_023_058_OnRemoveAllianceApplyIdList([Id]));
    }

    public void Refuse(long cid)
    {
        DropApplicant(cid);
        // The realm's own people have no player, so for them only the application goes.
        if (Realm.Players.Find(cid) is not { } player)
            return;
        player.Remind((all, id) => all.refusedMsg = new(id, Name));
        player.Mail(RefusalMail, [Name]);
    }

    /// <summary>Says yes to somebody who has asked.</summary>
    public void Accept(Person who)
    {
        Admit(who);
        // Without a player the whole call is skipped, so who.Player can't be null inside the
        // lambda.
        who.Player?.Remind((all, id) =>
        {
            all.passedMsg = new(id, Name, Flag);
            who.Player.Push(new GS2GC_023_077_OnPushAllianceJoinMsg(all.passedMsg));
        });
    }

    public void Admit(Person who, EPositionType position = EPositionType.NORMAL)
    {
        // Asked before anything changes, so a full alliance leaves the applications as they were.
        Refusal.Unless(HasRoom, AllianceError.Full);
        // Whoever joins gives up their applications to all alliances of the server, this one
        // included.
        Realm.EditAlliances(who.Server.Id).ForEach(one => one.DropApplicant(who.Cid));
        var member = new Member { Cid = who.Cid, JoinMs = Realm.Clock.NowMs, Position = position };
        // Taken before the newcomer is added: the others hear of one more member, while the
        // newcomer gets the whole alliance further down.
        var others = Players;
        Members.Add(member);
        // Devotion belongs to the player's day, not to the membership. One who has already devoted
        // today is shown here as having done so.
        if (who.Player?.Get<AllianceDay>().HasDevoted == true)
            member.DevotedDay = Realm.Clock.Day;
        foreach (var other in others)
        {
            other.Push(new GS2GC_023_054_OnAddMember(ToInfo(member)));
            other.Push(new GS2GC_023_050_OnUpdateAllianceInfo(ToInfo()));
        }
        // Comes after Members.Add, because Log writes nothing while there are no players; a
        // founder's own line would be lost. Being admitted as LEADER is what marks a founding.
        Log(position == EPositionType.LEADER ? EAllianceLogMsgType.ALLIANCE_CREATE : EAllianceLogMsgType.MEMBER_JOIN, [who.Name, Name]);
        if (who.Player is not { } player)
            return;
        player.Push(Memberships.Whole(player, this));
        player.Record(ERecordValueType.ALLIANCE_JOIN);
        player.Raise(new AllianceJoined(Id));
        player.Raise(new EntryChanged());
    }

    /// <param name="by">Who has shown them the door; null for one who goes freely.</param>
    public void Dismiss(Member member, Person? by = null)
    {
        var who = Who(member);
        // Removed before the pushes, so that the one who leaves isn't among those told. If nobody
        // is left, TellInfo never builds its message, which would need a leader.
        Members.Remove(member);
        Tell(new GS2GC_023_055_OnRemoveMember(member.Cid));
        TellInfo();
        Log(by == null ? EAllianceLogMsgType.MEMBER_LEAVE : EAllianceLogMsgType.MEMBER_BY_KICKED, [who.Name, by?.Name ?? ""]);
        // Raised for players and the realm's own people alike; what follows is for players only.
        Realm.Raise(new MemberLeft(who));
        if (who.Player is not { } player)
            return;
        Release(player);
        // Has to follow Release, which forgets all reminders and would wipe this one too.
        if (by != null)
            player.Remind((all, id) =>
            {
                all.byKickedMsg = new(id, by.Name);
                player.Push(new GS2GC_023_065_OnRemindByKickedMsg(all.byKickedMsg));
            });
    }

    public void Dissolve()
    {
        var players = Players;
        // Works on a copy of the keys, since DropApplicant removes from the dictionary being
        // walked.
        Applicants.Keys.ToList().ForEach(DropApplicant);
        // Listeners to AllianceEnds still find the alliance in its server's list. It is taken out
        // before MemberLeft is raised, so a lookup by then no longer leads to it.
        Realm.Raise(new AllianceEnds(this));
        Realm.EditAlliances(Alliances.ServerOf(Id)).Remove(this);
        Members.ForEach(member => Realm.Raise(new MemberLeft(Who(member))));
        foreach (var player in players)
        {
            Release(player);
            player.Remind((all, id) =>
            {
                all.dissolveMsg = new(id, Name);
                player.Push(new GS2GC_023_066_OnRemindDissolvedMsg(all.dissolveMsg));
            });
        }
    }

    public void Appoint(Member member, EPositionType position)
    {
        // A smaller position is a higher one: going from 3 to 2 is UP. This must be worked out
        // before Seat overwrites the old position.
        var way = position < member.Position ? EAlliancePositionUpdateType.UP : EAlliancePositionUpdateType.DOWN;
        Seat(member, position);
        // Set after Seat, which clears the reminder of the earlier seat.
        Realm.Players.Find(member.Cid)?.Remind((all, id) => all.positionUpdateMsg = new(id, Rights(member).position_id, way));
    }

    /// <summary>The two change places. What the old leader knows no longer opens anything.</summary>
    public void HandOver(Member heir)
    {
        // Leader is looked up by position, so it must be read first. Once the heir is seated too,
        // two members hold LEADER and the lookup could give either.
        var old = Leader;
        var place = heir.Position;
        Seat(heir, EPositionType.LEADER);
        Seat(old, place);
        // With no password AlliancePassword.Check refuses everybody. The heir gets in through
        // CharterRules.SetPassword, using the id of the reminder set below; the old leader's own
        // reminder is emptied.
        Password = null;
        // The table's duration is taken as seconds and turned into milliseconds. ToInfo shows how
        // much of it is left.
        NextTransferMs = Realm.Clock.NowMs + Tables.getCdDurantion(EPlayerLazyCD.TRANSFER_ALLIANCE) * Period.Second;
        TellInfo();
        Players.ForEach(player => player.Remind((all, id) => all.transferMsg = new(id, Who(old).Name, Who(heir).Name)));
        Realm.Players.Find(old.Cid)?.Reminders().passwordMsg = new();
        Realm.Players.Find(heir.Cid)?.Remind(static (all, id) => all.passwordMsg = new(id));
    }

    /// <summary>
    /// Sends no new alliance info itself; CharterRules.SetTexts does so once its other changes are
    /// made. The author gets no reminder.
    /// </summary>
    public void Announce(Member by, string notice)
    {
        Notice = notice;
        Log(EAllianceLogMsgType.ANNOUNCE_MODIFY, [Who(by).Name]);
        foreach (var player in Players.Where(player => player.Cid != by.Cid))
            player.Remind((all, id) => all.announceMsg = new(id, notice));
    }

    /// <summary>
    /// The position is set first, because both the push and the log line read the member's rights
    /// from it.
    /// </summary>
    void Seat(Member member, EPositionType position)
    {
        member.Position = position;
        TellOf(member);
        Log(EAllianceLogMsgType.POSITION_UPDATE, [Who(member).Name, Rights(member).position_name]);
        if (Realm.Players.Find(member.Cid) is not { } player)
            return;
        // News of an earlier seat is no longer true.
        player.Reminders().positionUpdateMsg = new();
        Memberships.TellMessagesLeft(player, this);
    }

    /// <summary>However one leaves, it costs devotion and time.</summary>
    void Release(Player player)
    {
        // The cost is a share of Chance.Always: if it is half of that, a player with 500 devotion
        // pays 250.
        player.Pay(ECurrency.ALLIANCE_DEVOTE, player.Has(ECurrency.ALLIANCE_DEVOTE) * Tables.general!.alliance_quit_cost / Chance.Always);
        // Clears what the alliance still had to say. Anything the player should read about leaving
        // must be added after Release.
        player.ForgetReminders();
        Memberships.StartWait(player, Id);
        player.CloseAllianceChannel(Id);
        player.Raise(new AllianceLeft(Id));
        player.Raise(new EntryChanged());
    }
}
