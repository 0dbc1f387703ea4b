/*
 * Shows a banquet's card in the chat, with its seats and whether it is still open, and lets the
 * player enter. The card is drawn at once from the message, then the server is asked how the
 * banquet stands; OnChecked writes the answer into the content and draws again. The isSend flag
 * lives in the content, not the view, and keeps that redraw from asking once more. A refused entry
 * takes the same path and marks the banquet as ended.
 */
using Client.Features.Chat;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[ChatContent(EMsgType.DINNER_JOIN)]
public sealed class DinnerJoinKind : ChatKind
{
    public override BaseChatContent Decode(ChatPayload payload) =>
        new DinnerJoinChatContent(payload, ChatBytes.Read<Common_MsgDinnerJoin>(payload.Bytes));
    public override string Template(bool isLeft) => "chat_dinner_join";
    public override IChatDetail MakeView(GGUIMonoChatDetail view) =>
        new GGUIWndChatItemContentDinnerJoin((GGUIMonoChatItemContentDinnerJoin)view);
}

public sealed class DinnerJoinChatContent(ChatPayload payload, Common_MsgDinnerJoin told) : BaseChatContent(payload)
{
    public long dinnerId => told.dinnerId;
    public EDinnerOpenType openType => told.openType;
    /// <summary>
    /// The number of the open type serves as the key of the row. Without a row the seats come out
    /// as 0.
    /// </summary>
    public DinnerRefObj? dinnerRef => Refs.dinnerRefCore.getRef((long)openType);
    public string dinnerName => dinnerRef.Title();
    public int dinnerSeatMax => dinnerRef?.seat_count ?? 0;
    public bool isEnd { get; set; } = told.isEnd;
    /// <summary>
    /// Not part of the message: it stays 0 until the server's answer, so a card with 8 seats first
    /// reads 0/8.
    /// </summary>
    public int joinCount { get; set; }

    /// <summary>The server has been asked how it stands.</summary>
    public bool isSend { get; set; }

    /// <summary>Whether banquets are open to the player, who is told if they aren't.</summary>
    public static bool MayDine()
    {
        // Without an unlock row the result is null, which differs from false, so banquets count as
        // open.
        var may = Refs.simpleUnlockMap.getRef(General.dinner_unlock_id)?.isConditionEnable(ZRPlayer.instance.context) != false;
        if (!may)
            CenterTip.Show("#1_dinner_isnt_unlock");
        return may;
    }

    public override string getMiniViewContent() => "";
    /// <summary>
    /// Lets the next Show ask the server again.
    /// </summary>
    public override void resetMsg() => isSend = false;
}

[Binding("gui/game_gui.qpk", "chat_dinner_join")]
public sealed class GGUIMonoChatItemContentDinnerJoin : GGUIMonoChatDetail
{
    public Label txtTitle, txtSeat;
    public SceneObject btnClick;
    public List<SceneObject> onDinnerShow = [], dinnerEndShow = [];
}

/// <summary>The card of a banquet, which leads in.</summary>
[Window]
public sealed partial class GGUIWndChatItemContentDinnerJoin : ChatDetail<DinnerJoinChatContent, GGUIMonoChatItemContentDinnerJoin>
{
    protected override void Show(DinnerJoinChatContent content)
    {
        wnd.txtTitle.Say("#1_dinner_apply_for_join", content.dinnerName);
        wnd.txtSeat.Text = $"{content.joinCount}/{content.dinnerSeatMax}";
        wnd.onDinnerShow.ShowIf(!content.isEnd);
        wnd.dinnerEndShow.ShowIf(content.isEnd);
        if (content is not { isEnd: false, isSend: false, dinnerId: > 0 })
            return;
        // Set before the request, since the answer comes back through Show and would otherwise
        // cause another one.
        content.isSend = true;
        Dinners.ReqCheckDinnerByChat(content.dinnerId);
    }

    [Listen(WinMsgType.ON_RET_CHECK_DINNER)]
    void OnChecked(long dinnerId, int joinerCount, bool isOpen)
    {
        // The message reaches cards of other banquets too, and a card without content compares
        // null with the id; both are left as they are.
        if (Content?.dinnerId != dinnerId)
            return;
        Content.joinCount = joinerCount;
        Content.isEnd = !isOpen;
        Show(Content);
    }

    /// <summary>
    /// The refusal brings no number of guests, so the last known one is kept.
    /// </summary>
    [Listen(WinMsgType.ON_RET_ENTER_DINNER_BY_CHAT_FAILED)]
    void OnRefused(long dinnerId) => OnChecked(dinnerId, Content?.joinCount ?? 0, isOpen: false);

    [Click]
    void btnClick()
    {
        if (Content is { isEnd: false } && DinnerJoinChatContent.MayDine())
            Dinners.ReqEnterDinnerByChat(Content.dinnerId);
    }
}
