namespace Client.Features.Profile;

/// <summary>What a player's card can do with them. The features of friends, chat and marriage fill these in.</summary>
static partial class Relations
{
    public static bool IsFriend(long cid)
    {
        var isFriend = false;
        FindFriend(cid, ref isFriend);
        return isFriend;
    }

    public static bool IsBlacklisted(long cid)
    {
        var isListed = false;
        FindBlacklisted(cid, ref isListed);
        return isListed;
    }

    public static void Befriend(long cid) => ApplyForAdd(cid);
    public static void SetBlacklisted(long cid, bool isListed) => ChangeBlacklist(cid, isListed);
    public static void Chat(PlayerSimpleInfo player) => OpenPrivateChat(player);

    /// <returns>False without a grown child who is single.</returns>
    public static bool Propose(long cid)
    {
        var hasChild = false;
        OpenProposal(cid, ref hasChild);
        return hasChild;
    }

    static partial void FindFriend(long cid, ref bool isFriend);
    static partial void FindBlacklisted(long cid, ref bool isListed);
    static partial void ApplyForAdd(long cid);
    static partial void ChangeBlacklist(long cid, bool isListed);
    static partial void OpenPrivateChat(PlayerSimpleInfo player);
    static partial void OpenProposal(long cid, ref bool hasChild);
}
