/*
 * Keeps the two lists of unwanted people, blocked and shielded, and declares SocialFile, which the
 * friend and invitation rules share. Blocking goes through Friendships.Part and so ends a
 * friendship; shielding leaves it alone. Both lists have a limit from the general table, and a
 * push tells the client of each real change, while a repeated request just succeeds.
 */
namespace Realm.Features.Social;

/// <summary>The people whom a player has blocked, or whose lines are hidden.</summary>
static class SocialRules
{
    [Reason] const int ListFull = 12929;

    /// <summary>
    /// Holds cids, not people, so names and power are looked up when a list is shown. NewFriends
    /// and NewApplicants name only some of Friends and Applicants: who leaves one of those must
    /// leave its counterpart too.
    /// </summary>
    internal sealed class SocialFile
    {
        public List<long> Friends = [], Applicants = [], Blocked = [], Shielded = [];

        /// <summary>Those whom the player hasn't seen in their list yet.</summary>
        public List<long> NewFriends = [], NewApplicants = [];

        /// <summary>
        /// Stays empty until the player first asks for their code; Spread passes over them until
        /// then.
        /// </summary>
        public string InviteKey = "";
        public List<long> TakenInviteBoxes = [];
    }

    [Handles]
    internal static GS2GC_043_001_RetBlackList Blocked(GC2GS_043_001_ReqBlackList request, Player player) =>
        new(player.Entries(player.Get<SocialFile>().Blocked));

    [Handles]
    internal static GS2GC_043_002_RetBlackPlayer Block(GC2GS_043_002_ReqBlackPlayer request, Player player)
    {
        var other = FriendRules.Other(player, request.cid);
        var blocked = player.Get<SocialFile>().Blocked;
        // Comes before the limit, so that blocking somebody again succeeds even when the list is
        // full.
        if (blocked.Contains(other.Cid))
            return new(0);
        // If the general table is missing, the comparison with null is false and the block is
        // refused.
        Refusal.Unless(blocked.Count < player.Tables.general?.blacklist_max_num, ListFull);
        // Only after the limit has been checked, or a refused block would still cost the
        // friendship.
        player.Part(other);
        blocked.Add(other.Cid);
        player.Push(new GS2GC_043_051_OnAddBlack(Friendships.Entry(other)));
        return new(0);
    }

    [Handles]
    internal static GS2GC_043_003_RetRemoveBlack Unblock(GC2GS_043_003_ReqRemoveBlack request, Player player)
    {
        // Apply in FriendRules calls this for people who may not be blocked at all, hence the push
        // only after a removal. The person isn't looked up, so an entry can go even if nobody is
        // found for it.
        if (player.Get<SocialFile>().Blocked.Remove(request.cid))
            player.Push(new GS2GC_043_050_OnRemoveBlack(request.cid));
        return new(0);
    }

    /// <summary>
    /// People who can't be found are left out of the reply but stay in the file.
    /// </summary>
    [Handles]
    internal static GS2GC_037_001_RetShieldList Shielded(GC2GS_037_001_ReqShieldList request, Player player) =>
        new([.. player.Get<SocialFile>().Shielded.Select(player.Realm.People.Find).OfType<Person>().Select(ToShielded)]);

    [Handles]
    internal static GS2GC_037_002_RetShieldPlayer Shield(GC2GS_037_002_ReqShieldPlayer request, Player player)
    {
        var shielded = player.Get<SocialFile>().Shielded;
        // Answers with a code where Block would throw a Refusal.
        if (player.Realm.People.Find(request.cid) is not { } one || one.Cid == player.Cid)
            return new(Refusal.Nobody);
        if (!shielded.Contains(one.Cid))
        {
            Refusal.Unless(shielded.Count < player.Tables.general?.shield_max_num, ListFull);
            shielded.Add(one.Cid);
            player.Push(new GS2GC_037_051_OnAddShield(ToShielded(one)));
        }
        return new(0);
    }

    [Handles]
    internal static GS2GC_037_003_RetRemoveShield Unshield(GC2GS_037_003_ReqRemoveShield request, Player player)
    {
        if (player.Get<SocialFile>().Shielded.Remove(request.cid))
            player.Push(new GS2GC_037_050_OnRemoveShield(request.cid));
        return new(0);
    }

    static Common_ShieldPlayer ToShielded(Person one) =>
        new(one.Cid, one.Name, one.Server.Id, one.ServerName, one.IconFrame, one.Icon, one.Power, one.VipLevel);
}
