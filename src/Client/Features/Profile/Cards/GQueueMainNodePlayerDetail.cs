/*
 * Ties the player's own profile and that of others to their pages in the window queue. Both are
 * reached through one node: its EnterNode compares the id it carries with the player's own, and
 * shows the own page or goes on to the base entry.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Page(EMainUIView.PLAYER_DETAIL, typeof(GGUIWndPlayerDetail))]
public sealed partial class GUIAddScenePlayerDetail : _A_AdditionMainUIScene
{
    [JumpTarget(EMainNodeEffectOp.PLAYER)] internal static void Jump() => new GQueueMainNodePlayerDetail().Open();
}

[Page(EMainUIView.OTHER_PLAYER, typeof(GGUIWndOtherPlayerDetail))]
public sealed partial class GUIAddSceneOtherPlayerDetail : _A_AdditionMainUIScene
{
    [Node("GQueueMainNodePlayerDetail", isOnlyUINode = false)]
    public void setShowParam(long playerCid, int serverId, string? chatContent) =>
        GGUIWndOtherPlayerDetail.instance.setShowData(playerCid, serverId, chatContent);
}

// Who finds their own name in a list comes to their own profile.
partial class GQueueMainNodePlayerDetail
{
    /// <summary>
    /// EnterNode never reads server 0 or the missing chat text, as this id leads to the own page.
    /// </summary>
    public GQueueMainNodePlayerDetail() : this(ZRPlayer.instance.cid, 0, null) { }

    public override void EnterNode()
    {
        if (playerCid == ZRPlayer.instance.cid)
            _ = GStageMain.instance.Show(GUIAddScenePlayerDetail.instance);
        else
            base.EnterNode();
    }
}
