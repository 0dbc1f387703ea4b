/*
 * Shows the outcome of one draw from the state that its BoxInfo holds. setShowData looks for the
 * player's own draw among all draws, fills his item, the list and the box picture, and picks the
 * tip by outcome. The window is opened as a node of the queue, so BoxInfo.Take must have run
 * before.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_hunting_box")]
public sealed class GGUIMonoHuntingBoxResult : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Image imgBox;
    public GGUIMonoCommonItem monoMyItem;
    public GGUIMonoHuntingBoxOtherPlayerGetContainer monoOtherPlayerGet;
    public Label txtTips, txtRemainTimes;
}

public sealed class GGUIMonoHuntingBoxOtherPlayerGetContainer : _TKVCNVMonoContainerWnd<GGUIMonoHuntingBoxOtherPlayerGetContainerItem>;

/// <summary>What a draw from a shared box has brought, and who else got what.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingBoxResult : _A_GGUI_Wnd<GGUIMonoHuntingBoxResult>
{
    [Part] GGUIWndCommonItem monoMyItem;
    [Part] Container<Common_HuntingBoxDrawInfo, GGUIWndHuntingBoxOtherPlayerGetContainerItem> monoOtherPlayerGet;

    [Node("GQueueAddNodeGainHuntingBox")]
    public void setShowData(HuntingBoxChatContent.BoxInfo box)
    {
        // Null when the player isn't among those who drew, which is normal if his draw was
        // refused.
        var own = box.drawList.Find(static draw => ZRPlayer.instance.isPlayerSelf(draw.cid));
        // A missing own draw is logged only for the two outcomes in which he must have one, now or
        // from before.
        if (own != null)
            monoMyItem.setItemInfo(own.info);
        else if (box.boxType is EHuntingBoxType.NONE or EHuntingBoxType.ALREADY_OPEN)
            Log.Error("服务端下发的奖励列表中找不到玩家自己奖励。");
        // Hides the item when there is nothing of his to show; setItemInfo wasn't called then.
        monoMyItem.ShowIf(own != null);
        // The list isn't filtered, so the player's own draw appears in it too.
        monoOtherPlayerGet.Show(box.drawList);
        wnd.imgBox.Show(box.boxRef?.open_icon);
        // The text takes the draws left first and the daily number second, so the order of the
        // arguments matters.
        wnd.txtRemainTimes.Say("#1_hunting_box_left_times", box.leftDrawTimes, General.hunting_box_daily_count);
        // NONE means that no obstacle arose: the draw has succeeded. The last case takes in every
        // outcome not named. FAIL_NOTIMES would fall there too, but the chat component answers it
        // with a passing tip of the same text and opens no window.
        wnd.txtTips.Say(box.boxType switch
        {
            EHuntingBoxType.NONE => "#1_hunting_box_gained",
            EHuntingBoxType.ALREADY_OPEN => "#1_hunting_box_gained_before",
            EHuntingBoxType.FAIL_ALLOPEN => "#2_chat_share_box_fail",
            EHuntingBoxType.FAIL_SELFBOX => "#1_chat_share_my_box_fail",
            _ => "#1_hunting_box_type_limit",
        });
    }

    /// <summary>
    /// Leaving closes the window's node in the queue, not just the window.
    /// </summary>
    protected override void _doQuitNode() => Queue.forceCloseNode(Node);
}

public sealed class GGUIMonoHuntingBoxOtherPlayerGetContainerItem : _TKVCNVMonoGridItem
{
    public Label txtPlayerName;
    public GGUIMonoCommonItem monoGainItem;
}

[Window]
public sealed partial class GGUIWndHuntingBoxOtherPlayerGetContainerItem
    : ListCell<Common_HuntingBoxDrawInfo, GGUIMonoHuntingBoxOtherPlayerGetContainerItem>
{
    [Part] GGUIWndCommonItem monoGainItem;

    protected override void Show(Common_HuntingBoxDrawInfo draw)
    {
        wnd.txtPlayerName.ShowName(draw.cName);
        monoGainItem.setItemInfo(draw.info);
    }
}
