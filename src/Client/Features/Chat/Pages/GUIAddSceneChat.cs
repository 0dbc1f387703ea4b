/*
 * Opens the chat window with its input bar, either on a channel or on a conversation with one
 * partner. Each way has a queue node, which reports through Entering whether it has been entered
 * before, and the setShow methods then pass on a tab or null. On entering, the scene also connects
 * the chat window and the input bar, which don't refer to each other here.
 */
using Client.Features.City;

namespace Client.Features.Chat;

/// <summary>The chat with its input bar. Whoever comes back to it finds the tab that was on.</summary>
[Page(EMainUIView.CHAT, typeof(GGUIWndChat), typeof(GGUIWndResBar), typeof(GGUIWndChatInputer))]
public sealed partial class GUIAddSceneChat : _A_AdditionMainUIScene
{
    /// <summary>
    /// Belongs to the node entered last and is overwritten at each entry, as both kinds of node
    /// share this scene.
    /// </summary>
    bool _isReturn;

    [JumpTarget(EMainNodeEffectOp.CHAT)]
    internal static void Open() => new GQueueMainNodeChatMain(EChatSessionType.US_SINGLE).Open();

    [Node("GQueueMainNodeChatMain", ClosesWith = EFunctionType.CHAT)]
    public void setShowParam(EChatSessionType sessionType) =>
        GGUIWndChat.instance.setShowData(_isReturn ? null : sessionType.toChatChannelType(), null);

    [Node("GQueueMainNodePrivateChat", ClosesWith = EFunctionType.CHAT)]
    public void setPrivateShowParam(ChatMsgPlayerInfo targetPlayer) =>
        GGUIWndChat.instance.setShowData(_isReturn ? null : EChatChannelType.PRIVATE, targetPlayer);

    /// <summary>
    /// The flag lives in the node, so a new node begins with false and chooses its tab, while
    /// coming back to the same node finds true.
    /// </summary>
    internal void Entering(ref bool wasEntered)
    {
        _isReturn = wasEntered;
        wasEntered = true;
    }

    protected override void _onEnterScene()
    {
        var chat = GGUIWndChat.instance;
        var bar = GGUIWndChatInputer.instance;
        // Plain assignment, not +=, so entering the scene again replaces the handlers and doesn't
        // stack them.
        chat.onTabSelect = bar.setChannelType;
        chat.onSetPrivateChatTarget = bar.setPrivateChatTarget;
        bar.onShowEmojiStateChg = chat.setEmojiShow;
        base._onEnterScene();
    }
}

partial class GQueueMainNodeChatMain
{
    bool _wasEntered;

    public override void EnterNode()
    {
        // Must come before base.EnterNode, so that _isReturn is already right when the page is
        // given its parameters.
        GUIAddSceneChat.instance.Entering(ref _wasEntered);
        base.EnterNode();
    }
}

partial class GQueueMainNodePrivateChat
{
    bool _wasEntered;

    /// <summary>Nobody talks to themselves.</summary>
    public override bool isEnable => !ZRPlayer.instance.isPlayerSelf(targetPlayer.cid);

    public override void EnterNode()
    {
        if (!isEnable)
            return;
        GUIAddSceneChat.instance.Entering(ref _wasEntered);
        base.EnterNode();
    }
}
