/*
 * Shows a proposal for a marriage banquet in the chat and lets the receiver answer it. The message
 * carries just the banquet's id; the state is looked up through Proposal whenever the view is
 * drawn, and banquet messages trigger Refresh to draw it again. A click on a proposal still open
 * leads the receiver to a dialog that accepts or refuses, while the sender is told to wait.
 */
using Client.Features.Chat;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[ChatContent(EMsgType.DINNER_APPLY)]
public sealed class DinnerApplyKind : ChatKind
{
    public override BaseChatContent Decode(ChatPayload payload) => new DinnerApplyChatContent(payload);
    public override string Template(bool isLeft) => "chat_dinner_apply";
    public override IChatDetail MakeView(GGUIMonoChatDetail view) =>
        new GGUIWndChatItemContentDinnerApply((GGUIMonoChatItemContentDinnerApply)view);
}

public sealed class DinnerApplyChatContent(ChatPayload payload) : BaseChatContent(payload)
{
    public long dinnerId { get; } = ChatBytes.Read<Common_MsgDinnerApply>(payload.Bytes).dinnerId;

    public override string getMiniViewContent() => "";
}

public sealed class GGUIDinnerApplyStatusShow
{
    public EDinnerApplyEndStatus type;
    public List<SceneObject> showList = [];
}

[Binding("gui/game_gui.qpk", "chat_dinner_apply")]
public sealed class GGUIMonoChatItemContentDinnerApply : GGUIMonoChatDetail
{
    public Label txtTime;
    public SceneObject btnClick;
    public List<GGUIDinnerApplyStatusShow> dinnerApplyStatusShow = [];
}

/// <summary>The proposal of a marriage banquet. One that is no longer known has run out.</summary>
[Window]
public sealed partial class GGUIWndChatItemContentDinnerApply : ChatDetail<DinnerApplyChatContent, GGUIMonoChatItemContentDinnerApply>
{
    /// <summary>
    /// Received proposals are looked up by id. For the player's own there is a single current
    /// invitation, so an older message, whose id no longer matches, gets null.
    /// </summary>
    DinnerProposal? Proposal
    {
        get
        {
            if (!isMyMsg)
                return Dinners.getDinnerApplyInfo(Content!.dinnerId);
            return Dinners.openInviteData is var own && own.dinnerId == Content!.dinnerId ? own : null;
        }
    }

    protected override void Show(DinnerApplyChatContent content) => Refresh();

    [Listen(WinMsgType.ON_DINNER_OPEN_INVITE_UPDATE), Listen(WinMsgType.ON_DINNER_TO_ME_APPLY_UPDATE), Listen(WinMsgType.ON_DINNER_ADD)]
    void Refresh()
    {
        if (Content == null)
            return;
        // The order matters: a banquet that was held shows as accepted even if its proposal is
        // gone. Otherwise a missing proposal gives NONE, which becomes TIMEOUT.
        var status = Proposal?.endApplyStatus ?? EDinnerApplyEndStatus.NONE;
        if (Dinners.WasHeld(Content.dinnerId))
            status = EDinnerApplyEndStatus.ACCEPT;
        else if (status == EDinnerApplyEndStatus.NONE)
            status = EDinnerApplyEndStatus.TIMEOUT;
        wnd.dinnerApplyStatusShow.ForEach(one => one.showList.ShowIf(one.type == status));
        wnd.txtTime.Show(Proposal?.End);
    }

    [Click]
    void btnClick()
    {
        // MayDine comes last because it shows a tip when it fails; a click on a proposal that has
        // run out thus stays silent.
        if (Proposal is not { remainTimeSec: > 0, dinnerId: var id } proposal || !proposal.isVaild() || !DinnerJoinChatContent.MayDine())
            return;
        // Sender and id are read before the dialog opens, so its answers still concern this
        // proposal if the view shows other content by then.
        var sender = Content!.playerInfo.cid;
        if (isMyMsg)
            CenterTip.Show("#1_wait_other_accept");
        else if (MarriageRow is { } row)
            new GQueueAddNodeOpenCostCheck(
                Text("#1_dinner_marriage_invite"), Text("#1_dinner_open_marriage_cost_receiver"), row.cost_list,
                null, () => Dinners.reqAgreeMarriageDinner(id, sender), () => Dinners.reqRefuseDinnerApply(id), true, false).Open();
    }
}
