using Client.Features.Social;

namespace Client.Features.Profile;

/// <summary>What a player's card can do with them. The features of chat and marriage fill theirs in.</summary>
static partial class Relations
{
    public static bool IsFriend(long cid) => PlayerFriendComponent.instance.isFriend(cid);
    public static bool IsBlacklisted(long cid) => PlayerBlackListComponent.instance.isExistBlacklist(cid);
    public static void Befriend(long cid) => PlayerFriendComponent.instance.reqApplyForAdd(cid);

    public static void SetBlacklisted(long cid, bool isListed)
    {
        if (isListed)
            PlayerBlackListComponent.instance.reqBlackPlayer(cid);
        else
            PlayerBlackListComponent.instance.reqRemoveBlack(cid);
    }

    public static void Chat(PlayerSimpleInfo player) => OpenPrivateChat(player);

    /// <returns>False without a grown child who is single.</returns>
    public static bool Propose(long cid)
    {
        var hasChild = false;
        OpenProposal(cid, ref hasChild);
        return hasChild;
    }

    static partial void OpenPrivateChat(PlayerSimpleInfo player);
    static partial void OpenProposal(long cid, ref bool hasChild);
}
