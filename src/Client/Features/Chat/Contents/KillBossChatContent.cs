/*
 * Tells in a chat line who struck down a boss. KillBossKind, found by its message type, decodes
 * the payload into a KillBossChatContent and makes the view that shows it. The name is read once,
 * at decoding, and the view uses the same sentence as the mini view.
 */
namespace Client.Features.Chat;

[ChatContent(EMsgType.KILL_BOSS)]
public sealed class KillBossKind : ChatKind
{
    public override BaseChatContent Decode(ChatPayload payload) => new KillBossChatContent(payload);
    public override string Template(bool isLeft) => "chat_kill_boss";
    /// <summary>
    /// The cast relies on Template: it names chat_kill_boss, whose binding is this view class, so
    /// the two must change together.
    /// </summary>
    public override IChatDetail MakeView(GGUIMonoChatDetail view) =>
        new GGUIWndChatItemContentKillBoss((GGUIMonoChatItemContentKillBoss)view);
}

public sealed class KillBossChatContent(ChatPayload payload) : BaseChatContent(payload)
{
    /// <summary>Who struck the last blow.</summary>
    public string cName { get; } = ChatBytes.Read<Common_MsgShareKillBoss>(payload.Bytes).cname ?? "";

    public override string getMiniViewContent() => Text("#1_chat_kill_boss", ChatHelpers.Quoted(cName));
}

[Binding("gui/game_gui.qpk", "chat_kill_boss")]
public sealed class GGUIMonoChatItemContentKillBoss : GGUIMonoChatDetail
{
    public Label txtKillBossTip;
}

[Window]
public sealed partial class GGUIWndChatItemContentKillBoss : ChatDetail<KillBossChatContent, GGUIMonoChatItemContentKillBoss>
{
    protected override void Show(KillBossChatContent content) => wnd.txtKillBossTip.Text = content.getMiniViewContent();
}
