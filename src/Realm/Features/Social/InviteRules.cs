/*
 * Lets a player enter the code of somebody who invited them, and pays the inviter for it. Players'
 * codes are stored in SocialFile when Info is first asked for; those of the realm's people are
 * worked out by KeyOf whenever needed. Accept looks for the owner among both, notes the inviter
 * and credits a player who owns the code. Credit raises a count and a score: TakeTier pays by the
 * count and TakeBox by the score. Spread adds credits by chance at the start of a day, and
 * NameCode mails a usable code once friends are open.
 */
using static Realm.Features.Social.SocialRules;

namespace Realm.Features.Social;

/// <summary>Codes by which one player brings another, and what that earns.</summary>
static class InviteRules
{
    [Reason] const int UnknownCode = 12930, OwnCode = 12931, AlreadyInvited = 12932;
    /// <summary>
    /// MostByPeople is compared with all invitations, those of real players included, so Spread
    /// stops at 15 however they came about.
    /// </summary>
    const int KeyLength = 12, ScoreOfOne = 10, DailyChance = 4000, MostByPeople = 15;
    [Ref("mail")] const long CodeMail = 2901, JoinedMail = 2902;

    [Handles]
    internal static GS2GC_028_001_RetInviteInfo Info(GC2GS_028_001_ReqInviteInfo request, Player player)
    {
        var file = player.Get<SocialFile>();
        if (file.InviteKey.Length != KeyLength)
            file.InviteKey = Accounts.NewCode()[..KeyLength].ToUpperInvariant();
        return new(file.InviteKey, file.TakenInviteBoxes);
    }

    [Handles]
    internal static GS2GC_028_002_RetAcceptInvite Accept(GC2GS_028_002_ReqAcceptInvite request, Player player)
    {
        // A player has one inviter for good; below 1 means none yet.
        Refusal.Unless(player.Param(EPlayerParam.INVITER_CID) < 1, AlreadyInvited);
        var key = request.inviteKey?.ToUpperInvariant();
        // A missing code has no length and is refused as well. The check also keeps the search
        // from matching players who have no code so far.
        Refusal.Unless(key?.Length == KeyLength, UnknownCode);
        // Players are searched across the whole realm, the realm's people only on the player's own
        // server.
        var owner = player.Realm.Players.All.Find(one => one.Get<SocialFile>().InviteKey == key)?.ToPerson()
            ?? player.Realm.People.Of(player.Server).FirstOrDefault(one => KeyOf(one) == key) ?? throw new Refusal(UnknownCode);
        Refusal.Unless(owner.Cid != player.Cid, OwnCode);
        player.SetParam(EPlayerParam.INVITER_CID, owner.Cid);
        player.Reward(EGameEvent.ACCEPT_INVITE, player.Tables.general?.invite_accept_reward ?? 0);
        if (owner.Player is { } inviter)
        {
            Credit(inviter);
            inviter.Mail(JoinedMail, [player.Name]);
        }
        return new(0);
    }

    [Handles]
    internal static GS2GC_028_003_RetTakeInviteBox TakeBox(GC2GS_028_003_ReqTakeInviteBox request, Player player)
    {
        var box = player.Tables.inviteBoxRefCore.Row(request.boxId);
        var taken = player.Get<SocialFile>().TakenInviteBoxes;
        // The score isn't used up, so the list of taken boxes is what stops a second payment. At
        // 10 points a credit, a box that needs 30 opens with the third.
        Refusal.Unless(player.Param(EPlayerParam.INVITE_SCORE) >= box.need_score && !taken.Contains(box.id), Refusal.NotYet);
        taken.Add(box.id);
        player.Reward(EGameEvent.TAKE_INVITE_BOX, box.reward_id);
        player.Push(new GS2GC_028_050_OnTakenBoxListChged(taken));
        return new(0, box.id);
    }

    [Handles]
    internal static GS2GC_028_004_RetTakeInviteNumReward TakeTier(GC2GS_028_004_ReqTakeInviteNumReward request, Player player)
    {
        // The tier follows from the last one taken, not from the request, so tiers are paid in
        // order and one at a time.
        var next = player.Tables.NextInviteTier(player.Param(EPlayerParam.INVITED_LAST_TAKE_ID));
        Refusal.Unless(next != null && player.Param(EPlayerParam.INVITED_NUM) >= next.need_num, Refusal.NotYet);
        player.SetParam(EPlayerParam.INVITED_LAST_TAKE_ID, next.id);
        player.Reward(EGameEvent.TAKE_INVITE_NUM_REWARD, next.reward_id);
        return new(0);
    }

    [On]
    internal static void NameCode(Player player, FriendsOpen news)
    {
        // Only the writer's name and code are sent. Accept recognises the code later by working it
        // out again.
        var writer = player.ToPerson().Dice("inviter").Pick(player.Realm.People.Of(player.Server))!;
        player.Mail(CodeMail, [writer.Name, KeyOf(writer)]);
    }

    /// <summary>Word of the player's code gets round among the realm's people.</summary>
    [On]
    internal static void Spread(Player player, DayBegins day)
    {
        // The day is part of the dice's label, so each day has a roll of its own.
        if (player.Get<SocialFile>().InviteKey != "" && player.Name != "" && player.Param(EPlayerParam.INVITED_NUM) < MostByPeople
            && player.ToPerson().Dice($"invited {player.Clock.Day}").Hits(DailyChance))
            Credit(player);
    }

    static void Credit(Player inviter)
    {
        inviter.AddParam(EPlayerParam.INVITED_NUM);
        inviter.AddParam(EPlayerParam.INVITE_SCORE, ScoreOfOne);
    }

    /// <summary>
    /// The same label must give the same code each time, as nothing is stored. Changing the label
    /// or the length would make codes already mailed worthless. They have to be in upper case, to
    /// which Accept turns what was typed.
    /// </summary>
    static string KeyOf(Person person) => person.Dice("invite").GetHexString(KeyLength);
}
