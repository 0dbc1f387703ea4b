/*
 * Reads a chat line that shares a hunting box, holds the box's state and draws the line. Decoding
 * a line asks PlayerChatComponent for its BoxInfo, so several lines with one id share one object.
 * A click sends a request; the answer reaches BoxInfo through Take, whose signal makes the visible
 * lines refresh.
 */
using Client.Features.Chat;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[ChatContent(EMsgType.HUNTING_BOX)]
public sealed class HuntingBoxKind : ChatKind
{
    public override BaseChatContent Decode(ChatPayload payload) => new HuntingBoxChatContent(payload);
    public override string Template(bool isLeft) => "chat_hunting_box";
    public override IChatDetail MakeView(GGUIMonoChatDetail view) =>
        new GGUIWndChatItemContentHuntingBox((GGUIMonoChatItemContentHuntingBox)view);
}

/// <summary>A box from which all who read the line may draw.</summary>
public sealed class HuntingBoxChatContent(ChatPayload payload) : BaseChatContent(payload)
{
    public enum BoxOpenType { OPEN_SUCCEED, OPENED, OPEN_FAILED, CLOSE }

    /// <summary>
    /// Fetched while the content is constructed, so the box is known to the component before an
    /// answer about it can come.
    /// </summary>
    public BoxInfo boxInfo { get; } = PlayerChatComponent.instance.BoxOf(ChatBytes.Read<Common_MsgShareBox>(payload.Bytes));

    public override string getMiniViewContent() => Text("#1_chat_box");

    /// <summary>As the latest draw has found it.</summary>
    public sealed class BoxInfo(Common_MsgShareBox record, bool isOpened)
    {
        /// <summary>
        /// Raised after a change only; a new listener has to read the present state itself.
        /// </summary>
        public Signal onBoxInfoUpdate { get; } = new();
        public long uniqueId => record.uniqueId;
        public long boxId => record.boxId;
        /// <summary>
        /// Looked up at each call, and null if the box id has no row; the users below allow for
        /// that.
        /// </summary>
        public BoxRefObj? boxRef => Rows.boxRefCore.getRef(boxId);
        public BoxOpenType openType { get; private set; } = isOpened ? BoxOpenType.OPENED : BoxOpenType.CLOSE;
        public EHuntingBoxType boxType { get; private set; }
        public List<Common_HuntingBoxDrawInfo> drawList { get; private set; } = [];

        /// <summary>The player's, today.</summary>
        public long leftDrawTimes { get; private set; }

        public void Take(BoxOpenType state, List<Common_HuntingBoxDrawInfo> draws, long left, EHuntingBoxType outcome)
        {
            // All four values are set before the signal, so listeners never see a new state with
            // old draws.
            openType = state;
            drawList = draws;
            leftDrawTimes = left;
            boxType = outcome;
            onBoxInfoUpdate.Raise();
        }

        /// <summary>
        /// Changes state and outcome but keeps the known draws and the number left, since the news
        /// that a box is empty brings neither.
        /// </summary>
        public void _setBoxAllOpen() => Take(BoxOpenType.OPEN_FAILED, drawList, leftDrawTimes, EHuntingBoxType.FAIL_ALLOPEN);
    }
}

[Binding("gui/game_gui.qpk", "chat_hunting_box")]
public sealed class GGUIMonoChatItemContentHuntingBox : GGUIMonoChatDetail
{
    public SceneObject btnOpenBox;
    public Image imgCloseBox, imgOpenBox;
    public Label txtBoxName;
    public List<SceneObject> listOpenShow = [], listCloseShow = [];
}

[Window]
public sealed partial class GGUIWndChatItemContentHuntingBox : ChatDetail<HuntingBoxChatContent, GGUIMonoChatItemContentHuntingBox>
{
    protected override void Show(HuntingBoxChatContent content)
    {
        var box = content.boxInfo;
        wnd.imgCloseBox.Show(box.boxRef?.close_icon);
        wnd.imgOpenBox.Show(box.boxRef?.open_icon);
        wnd.txtBoxName.Say(box.boxRef?.name ?? "");
        // Tied to the scope, so the line stops listening when that ends. The call after it draws
        // the first state, for which no signal comes.
        box.onBoxInfoUpdate.Hear(scope, _refreshWnd);
        _refreshWnd();
    }

    void _refreshWnd()
    {
        // Goes by the saved ids, not by openType. An id must therefore be saved before its BoxInfo
        // raises the signal, or the line would still show a closed box. The player's own box is
        // shown open from the start.
        var isOpen = isMyMsg || PlayerChatComponent.instance.huntingBoxSaver.isOpenedBox(Content!.boxInfo.uniqueId);
        wnd.listOpenShow.ShowIf(isOpen);
        wnd.listCloseShow.ShowIf(!isOpen);
    }

    [Click]
    void btnOpenBox()
    {
        // The request isn't held back for a box already opened: the server's answer then brings
        // the draws to show again.
        if (!Lack.TellClosed(EFunctionType.HUNTING))
            PlayerChatComponent.instance.reqGainHuntingBox(Content!.boxInfo.uniqueId);
    }
}
