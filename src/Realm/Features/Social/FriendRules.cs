/*
 * Answers the player's requests about friends and applications, and the news that bears on them.
 * The handlers check first, mostly through Stranger and Other, which throw a Refusal, and only
 * then let Friendships change the lists in SocialFile. An application to one of the realm's people
 * without a Player comes back later as FriendAnswers, which Answer turns into a friendship. Debut
 * runs once, when the player's level unlocks friends; it brings the first applicants and raises
 * FriendsOpen, to which InviteRules listens.
 */
using static Realm.Features.Social.SocialRules;

namespace Realm.Features.Social;

/// <summary>One of the realm's people has made up their mind about the player's application.</summary>
sealed record FriendAnswers(long Cid);

/// <summary>For a player who may have friends from now on.</summary>
sealed record FriendsOpen;

static class FriendRules
{
    [Reason] const int Unknown = 12920, Oneself = 12921, AlreadyFriend = 12922, OwnListFull = 12923, TheirListFull = 12924;
    [Reason] const int Forbidden = 12926, NoApplication = 12927, NoFriend = 12928;
    /// <summary>
    /// NeverAnswers is a chance for Dice.Hits, not a time.
    /// </summary>
    const int FirstApplicants = 3, NeverAnswers = 1200;

    sealed class DebutFile
    {
        /// <summary>
        /// Kept in the player's store, so that a later rise in level brings no second set of first
        /// applicants.
        /// </summary>
        public bool IsOver;
    }

    [Handles]
    internal static GS2GC_041_001_RetFriendList Friends(GC2GS_041_001_ReqFriendList request, Player player) =>
        new(player.Entries(player.Get<SocialFile>().Friends, player.Get<SocialFile>().NewFriends));

    [Handles]
    internal static GS2GC_041_002_RetFriendAppList Applicants(GC2GS_041_002_ReqFriendAppList request, Player player) =>
        new(player.Entries(player.Get<SocialFile>().Applicants, player.Get<SocialFile>().NewApplicants));

    [Handles]
    internal static GS2GC_041_003_RetAcceptFriendApp Accept(GC2GS_041_003_ReqAcceptFriendApp request, Player player)
    {
        // Without this check, naming any cid would be enough to gain a friend who never applied.
        Refusal.Unless(player.Get<SocialFile>().Applicants.Contains(request.cid), NoApplication);
        var other = Stranger(player, request.cid);
        player.Befriend(other);
        return new(0, other.Name);
    }

    /// <summary>
    /// Ends in one of three ways: a friendship at once if the other has already applied, an
    /// application in the list of another player, or a delayed answer from one of the realm's
    /// people.
    /// </summary>
    [Handles]
    internal static GS2GC_041_005_RetApplyForAdd Apply(GC2GS_041_005_ReqApplyForAdd request, Player player)
    {
        var other = Stranger(player, request.cid);
        player.RequireWelcome(other.Cid);
        // Somebody without a Player has no settings: the comparison gives null, which isn't true,
        // and the application goes on.
        Refusal.Unless(other.Player?.Forbids(ESettingFlags.FORBID_APP_FRIEND) != true, Forbidden);
        // The player has been asked whether they mean it.
        SocialRules.Unblock(new(other.Cid), player);
        if (player.Get<SocialFile>().Applicants.Contains(other.Cid))
            player.Befriend(other);
        else if (other.Player is { } second)
            second.AddApplicant(player.ToPerson());
        else if (!other.Dice("friends").Hits(NeverAnswers))
            player.After(player.Dice.Between(5, 55) * Period.Second, new FriendAnswers(other.Cid));
        // The reply is the same whether or not an answer will ever come, so the player can't tell
        // from it.
        return new(0, other.Cid, other.Name);
    }

    [Handles]
    internal static GS2GC_041_006_RetRejectFriendApp Reject(GC2GS_041_006_ReqRejectFriendApp request, Player player)
    {
        player.DropApplicant(request.cid);
        return new(0);
    }

    [Handles]
    internal static GS2GC_041_007_RetRejectAllFriendApp RejectAll(GC2GS_041_007_ReqRejectAllFriendApp request, Player player)
    {
        var file = player.Get<SocialFile>();
        // Both lists are replaced together, as the new ones must not name somebody who is no
        // longer an applicant. One push stands for the whole list, where DropApplicant would send
        // one for each.
        file.Applicants = [];
        file.NewApplicants = [];
        player.Push(new GS2GC_041_035_OnRemoveAllApp());
        return new(0);
    }

    [Handles]
    internal static GS2GC_041_008_RetDeleteFriend Delete(GC2GS_041_008_ReqDeleteFriend request, Player player)
    {
        Refusal.Unless(player.Friends().Contains(request.cid), NoFriend);
        // Part also drops applications between the two and a pending answer, so the friendship
        // doesn't come back by itself.
        player.Part(Other(player, request.cid));
        return new(0);
    }

    [Handles]
    internal static GS2GC_041_009_RetClearFriendNew SeeFriends(GC2GS_041_009_ReqClearFriendNew request, Player player)
    {
        // Only the marks go; the friends themselves are in another list.
        player.Get<SocialFile>().NewFriends.Clear();
        return new(0);
    }

    [Handles]
    internal static GS2GC_041_010_RetClearAppNew SeeApplicants(GC2GS_041_010_ReqClearAppNew request, Player player)
    {
        player.Get<SocialFile>().NewApplicants.Clear();
        return new(0);
    }

    /// <summary>
    /// Gives 0 for other types, because what is added up must not change for them.
    /// </summary>
    [Adds]
    internal static long Count(Player player, EPlayerValueType type) => type == EPlayerValueType.FRIEND_COUNT ? player.Friends().Count : 0;

    [On]
    internal static void Answer(Player player, FriendAnswers answer)
    {
        // Some seconds have passed since Apply, so its checks are made again: the list may have
        // filled up, or the two may be friends already. A block needs no check, as Part has then
        // cancelled the answer. If a check fails, nothing happens.
        if (player.HasRoom() && !player.Friends().Contains(answer.Cid) && player.Realm.People.Find(answer.Cid) is { } other)
            player.Befriend(other);
    }

    [On]
    internal static void TellFriends(Player player, EntryChanged news)
    {
        // Friends who aren't players are dropped by OfType. The mark for new is read from the
        // friend's own file, or this update would put out a badge they haven't looked at yet.
        foreach (var friend in player.Friends().Select(player.Realm.Players.Find).OfType<Player>())
            friend.Push(new GS2GC_041_038_OnFriendInfoChanged(
                Friendships.Entry(player.ToPerson(), friend.Get<SocialFile>().NewFriends.Contains(player.Cid))));
    }

    /// <summary>
    /// The first applications come when the friends' page opens: earlier, the player couldn't look at them to put out their
    /// badge.
    /// </summary>
    [On]
    internal static void Debut(Player player, ParamChanged change)
    {
        var tables = player.Tables;
        // If the unlock row is missing, the comparison with null is false and the debut takes
        // place at the next change of level.
        if (change.Param != EPlayerParam.LEVEL
            || player.Get<DebutFile>().IsOver
            || change.Value
                < tables.simpleUnlockMap.getRef(tables.functionUnlockRefMap.getRef((long)EFunctionType.FRIEND)?.simple_unlock_id ?? 0)
                    ?.unlock_level)
            return;
        player.Get<DebutFile>().IsOver = true;
        // Only those who can be written to, or the new friends would have nothing to say to each other.
        var chats = tables.simpleUnlockMap.getRef(tables.general?.chat_private_unlock_id ?? 0)?.unlock_level ?? 0;
        // An array, because Shuffle reorders it in place.
        var strangers = player.Society().Where(one => one.Level >= chats && !player.Friends().Contains(one.Cid)).ToArray();
        player.ToPerson().Dice("applicants").Shuffle(strangers);
        // Who forbids applications gets none here either, but the debut still counts and
        // FriendsOpen is still raised.
        foreach (var one in strangers.Take(player.Forbids(ESettingFlags.FORBID_APP_FRIEND) ? 0 : FirstApplicants))
            player.AddApplicant(one);
        player.Raise(new FriendsOpen());
    }

    /// <summary>
    /// Turns a cid from a request into a person, or refuses. A person whose name is still empty
    /// counts as unknown. Block in SocialRules relies on it too.
    /// </summary>
    internal static Person Other(Player player, long cid)
    {
        Refusal.Unless(cid != player.Cid, Oneself);
        return player.Realm.People.Find(cid) is { Name: not "" } other ? other : throw new Refusal(Unknown);
    }

    /// <summary>Somebody who could become a friend now.</summary>
    static Person Stranger(Player player, long cid)
    {
        var other = Other(player, cid);
        Refusal.Unless(!player.Friends().Contains(cid), AlreadyFriend);
        Refusal.Unless(player.HasRoom(), OwnListFull);
        // Only a player's list can be full: for somebody without a Player the result is null,
        // which passes.
        Refusal.Unless(other.Player?.HasRoom() != false, TheirListFull);
        return other;
    }
}
