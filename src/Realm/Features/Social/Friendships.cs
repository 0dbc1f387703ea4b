/*
 * Reads and changes the friend lists that each player keeps in SocialFile, and builds the entries
 * that clients see. Befriend and Part run one change through OnBothSides, first for the player and
 * then, with the roles swapped, for the other if they have a Player. Applications lie with the one
 * who receives them, so AddApplicant and DropApplicant touch a single file. Limits and existing
 * friendships aren't checked here when a friend is added; the callers in FriendRules do that
 * first.
 */
using static Realm.Features.Social.SocialRules;

namespace Realm.Features.Social;

/// <summary>Who is whose friend. Each change is made on both sides, and told to those who are there.</summary>
public static class Friendships
{
    [Reason] public const int Blocked = 12925;

    public static IReadOnlyList<long> Friends(this Player player) => player.Get<SocialFile>().Friends;

    public static bool Blocks(this Player player, long cid) => player.Get<SocialFile>().Blocked.Contains(cid);

    /// <summary>Nobody can ask something of those who have blocked them.</summary>
    public static void RequireWelcome(this Player player, long cid) =>
        Refusal.Unless(player.Realm.Players.Find(cid)?.Blocks(player.Cid) != true, Blocked);

    /// <summary>The realm's people of the player's server, but for those whom the player has blocked.</summary>
    public static IEnumerable<Person> Society(this Player player) =>
        player.Realm.People.Of(player.Server).Where(one => !player.Blocks(one.Cid));

    /// <summary>
    /// The flag's number is the place of its bit. With settings of 5, binary 101, flag 2 gives 5
    /// &gt;&gt; 2 &amp; 1 = 1 and is set, while flag 1 gives 0.
    /// </summary>
    public static bool Forbids(this Player player, ESettingFlags what) => (player.Param(EPlayerParam.SETTING_FLAGS) >> (int)what & 1) != 0;

    /// <summary>
    /// The limit of the level and the player's extra places are added. With 20 and 2, the 22nd
    /// friend still fits and the 23rd doesn't.
    /// </summary>
    internal static bool HasRoom(this Player player) =>
        player.Friends().Count
        < player.Tables.playerLevelMap.Row(player.Param(EPlayerParam.LEVEL)).friend_limit + player.Property(EPlayerPropertyType.FRIEND_NUM);

    /// <summary>
    /// Adds without looking for a duplicate, so call it only for two who aren't friends yet.
    /// Applications in both directions are used up by it.
    /// </summary>
    internal static void Befriend(this Player player, Person other) => OnBothSides(player, other, static (one, friend) =>
    {
        var file = one.Get<SocialFile>();
        one.DropApplicant(friend.Cid);
        file.Friends.Add(friend.Cid);
        file.NewFriends.Add(friend.Cid);
        one.Push(new GS2GC_041_030_OnAddNewFriend(Entry(friend, isNew: true)));
    });

    /// <summary>Ends the friendship, and the applications between the two.</summary>
    internal static void Part(this Player player, Person other) => OnBothSides(player, other, static (one, friend) =>
    {
        var file = one.Get<SocialFile>();
        one.DropApplicant(friend.Cid);
        // Otherwise an answer still under way would make a friend of somebody just removed or
        // blocked.
        one.Cancel(new FriendAnswers(friend.Cid));
        file.NewFriends.Remove(friend.Cid);
        // Block calls Part for strangers as well; they get no word of a friendship that never was.
        if (file.Friends.Remove(friend.Cid))
            one.Push(new GS2GC_041_033_OnRemoveOneFriend(friend.Cid));
    });

    internal static void AddApplicant(this Player player, Person applicant)
    {
        var file = player.Get<SocialFile>();
        // A repeated application neither lights the badge again nor moves the applicant in the
        // list.
        if (file.Applicants.Contains(applicant.Cid))
            return;
        file.Applicants.Add(applicant.Cid);
        file.NewApplicants.Add(applicant.Cid);
        player.Push(new GS2GC_041_031_OnAddNewApp(Entry(applicant, isNew: true)));
    }

    internal static void DropApplicant(this Player player, long cid)
    {
        var file = player.Get<SocialFile>();
        file.NewApplicants.Remove(cid);
        if (file.Applicants.Remove(cid))
            player.Push(new GS2GC_041_034_OnRemoveOneApp(cid));
    }

    /// <summary>
    /// Keeps the order of the cids but leaves out those who can't be found, so the result may be
    /// shorter. Without a list of unseen ones, nobody is marked as new.
    /// </summary>
    internal static List<Common_FriendBaseInfo> Entries(this Player player, List<long> cids, List<long>? unseen = null) =>
        [.. cids.Select(player.Realm.People.Find).OfType<Person>().Select(one => Entry(one, unseen?.Contains(one.Cid) == true))];

    internal static Common_FriendBaseInfo Entry(Person one, bool isNew = false)
    {
        var (gear, level) = one.Gear();
        return new(
            one.Cid,
            one.Name,
            one.Icon,
            one.IconFrame,
            one.VipLevel,
            one.Power,
            one.Alliance.Name,
            one.SecondsAway(),
            isNew,
            one.Level,
            gear,
            level);
    }

    /// <summary>
    /// For somebody without a Player the change is made on the player's side alone. The change must
    /// work from its two arguments only, since they are swapped for the second call.
    /// </summary>
    static void OnBothSides(Player player, Person other, Action<Player, Person> change)
    {
        change(player, other);
        if (other.Player is { } second)
            change(second, player.ToPerson());
    }
}
