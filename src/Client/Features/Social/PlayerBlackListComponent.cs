/*
 * Keeps the list of blocked players and sends the requests to change it. The replies to blocking
 * and unblocking just show a tip, while the list itself changes on the server's separate add and
 * remove notices. Those notices also send the message that redraws the blacklist window.
 */
namespace Client.Features.Social;

/// <summary>Those whom the player has blocked.</summary>
[PlayerComponent(EPlayerCompType.BLACK_LIST, "blackListComp")]
public sealed partial class PlayerBlackListComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Refilled in place and never replaced, so a holder of this list sees later changes.
    /// </summary>
    public List<FriendInfo> BlackList { get; } = [];

    public bool isExistBlacklist(long cid) => BlackList.Exists(one => one.cid == cid);

    public void reqBlackList() => Send(new GC2GS_043_001_ReqBlackList());
    /// <summary>
    /// The task gives the outcome of the request; BlackList follows with OnAddBlack.
    /// </summary>
    public Task<bool> reqBlackPlayer(long cid) => Ask(new GC2GS_043_002_ReqBlackPlayer(cid));
    public Task<bool> reqRemoveBlack(long cid) => Ask(new GC2GS_043_003_ReqRemoveBlack(cid));

    [Handles] internal void OnBlackList(GS2GC_043_001_RetBlackList msg) => PlayerFriendComponent.Fill(BlackList, msg.blackList);
    [Handles] internal static void OnBlocked(GS2GC_043_002_RetBlackPlayer msg) => PlayerFriendComponent.Tip("#1_blacklist_joined");
    [Handles] internal static void OnUnblocked(GS2GC_043_003_RetRemoveBlack msg) => PlayerFriendComponent.Tip("#1_blacklist_removed");

    [Handles(Then = WinMsgType.ON_UPDATA_BLACK_LIST)]
    internal void OnRemoveBlack(GS2GC_043_050_OnRemoveBlack msg) => BlackList.RemoveAll(one => one.cid == msg.cid);

    [Handles(Then = WinMsgType.ON_UPDATA_BLACK_LIST)]
    internal void OnAddBlack(GS2GC_043_051_OnAddBlack msg)
    {
        BlackList.Add(new(msg.blackItem));
        // Blocking also ends the private conversation with that player.
        ZRPlayer.instance.chatComp.deletePrivateChatMsg(msg.blackItem.cid);
    }

    protected override void _dealInit()
    {
        // Initialisation does not wait for the reply, so the list is empty until OnBlackList has
        // run.
        reqBlackList();
        setInitDone();
    }
}
