/*
 * Runs the field where the player writes, with its send, share and emoji buttons. setChannelType
 * and setPrivateChatTarget say where lines go. Reset empties the field and works out the state: a
 * lock comes before a cooldown, and a cooldown before ready. While the window is shown,
 * frameRefresh counts a cooldown down and frees the field at its end. btnSend checks the text, and
 * Say masks it, sends it and puts it back if it is refused.
 */
namespace Client.Features.Chat;

public enum GGUIChatInputerShowType { NONE, LOCK, IN_CD, NORMAL }

public sealed class GGUIChatInputerShowData
{
    public GGUIChatInputerShowType type;
    public List<SceneObject> showList = [];
}

[Binding("gui/game_gui.qpk", "win_chat_inputer")]
public sealed class GGUIMonoChatInputer : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnShare, btnSend, btnGraySend, btnLockSend, btnEmoji, btnHideEmoji;
    public List<GGUIChatInputerShowData> showDataList = [];
    public List<Graphic> cantSendGrayList = [], cantShareChgList = [];
    public Color originColor = Color.White, cantShareColor = Color.White;
    public Label txtSendCd, txtLockTip;
    public InputField ifInputField;
    public ClipPlayer? emojiShowAnim;
    public string emojiShowAnimName = "";
    public _TKVCNVMonoContainerWnd<GGUIMonoChatEmojiItem> monoEmojiContainer;
}

/// <summary>Where the player writes. It is locked, cooling down or ready, by the channel whose tab is on.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChatInputer : _A_GGUI_Wnd<GGUIMonoChatInputer>
{
    [Part] Container<ChatEmojiRefObj, GGUIWndChatEmojiItem> monoEmojiContainer;

    EChatChannelType _channel;
    GGUIChatEmojiShowState _emojis;
    GGUIChatInputerShowType _state;
    ChatMsgPlayerInfo? _partner;
    /// <summary>
    /// Set when the current partner is removed as a friend; the next send then tells the player so
    /// instead of sending.
    /// </summary>
    bool _isPartnerRemoved;
    long _secondsLeft;

    public Action<GGUIChatEmojiShowState>? onShowEmojiStateChg { get; set; }

    static PlayerChatComponent Chat => PlayerChatComponent.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    bool IsPrivate => _channel == EChatChannelType.PRIVATE;
    bool IsReady => _state == GGUIChatInputerShowType.NORMAL;

    /// <summary>What still keeps the player from writing there.</summary>
    internal static SimpleUnlockRefObj? LockOf(EChatChannelType channel)
    {
        if (Tables.general is not { } general)
            return null;
        var unlock = Tables.simpleUnlockMap.getRef(channel switch
        {
            EChatChannelType.SERVER => general.chat_server_unlock_id,
            EChatChannelType.ALLIANCE => general.chat_alliance_unlock_id,
            EChatChannelType.ALL_SERVER => general.chat_all_server_unlock_id,
            EChatChannelType.PRIVATE => general.chat_private_unlock_id,
            _ => 0,
        });
        // Only a condition that is plainly unmet locks the channel. Without an unlock entry the
        // comparison is null == false, which doesn't hold, so the channel is open.
        return unlock?.isConditionEnable(ZRPlayer.instance.context) == false ? unlock : null;
    }

    public void setChannelType(EChatChannelType type)
    {
        _channel = type;
        if (!scope.IsEnded)
            Reset();
    }

    public void setPrivateChatTarget(ChatMsgPlayerInfo? playerInfo)
    {
        // Must run before _partner is replaced, as it compares the old with the new. After partner
        // 7 was removed, fresh info for 7 keeps the flag, and a change to 8 clears it.
        _isPartnerRemoved &= playerInfo?.cid == _partner?.cid;
        _partner = playerInfo;
    }

    protected override void _onWndInitDoneQX()
    {
        wnd.ifInputField.Submitted += _ => SendAndGoOn();
        // The limit while typing needs this component; btnSend checks the length in any case.
        if (wnd.ifInputField.Object.Get<QXInputField>() is not { } room)
            return;
        room.limit = Tables.general!.chat_content_limit;
        room.onInputOutRange += static _ => CenterTip.Show("#1_chat_no_more_words");
    }

    protected override void _onShowWndQX()
    {
        _isPartnerRemoved = false;
        Reset();
        scope.EveryFrame(frameRefresh);
    }

    protected override void _onDiscard()
    {
        _channel = EChatChannelType.NONE;
        // setEmojiShow skips a state it already has. NONE differs from INIT, so the next Reset
        // rewinds the clip.
        _emojis = GGUIChatEmojiShowState.NONE;
        _partner = null;
    }

    void Reset()
    {
        wnd.ifInputField.Text = "";
        setEmojiShow(GGUIChatEmojiShowState.INIT);
        RefreshState();
        frameRefresh();
    }

    void RefreshState()
    {
        var locked = LockOf(_channel);
        _state =
            locked != null ? GGUIChatInputerShowType.LOCK
            : IsCooling(out _) ? GGUIChatInputerShowType.IN_CD
            : GGUIChatInputerShowType.NORMAL;
        // Matches no time left, so the next frameRefresh is sure to write the label. Reset calls
        // it at once for that reason.
        _secondsLeft = -1;
        wnd.txtLockTip.Text = locked?.getUnlockTip() ?? "";
        wnd.cantSendGrayList.ForEach(graphic => graphic.Grey(!IsReady));
        // All looks are hidden before one is shown, so an object listed under several states ends
        // up visible if the current state has it.
        wnd.showDataList.ForEach(static look => KVCNVCommon.setGameObjEnable(look.showList, false));
        KVCNVCommon.setGameObjEnable(wnd.showDataList.FindLast(look => look.type == _state)?.showList, true);
    }

    void frameRefresh()
    {
        // Sharing has its own cooldown, so its colours are kept up in every state.
        var color = Chat.isSendShareMsgInCd(out _) ? wnd.cantShareColor : wnd.originColor;
        foreach (var graphic in wnd.cantShareChgList)
            graphic.Color = color;
        // IN_CD is the one state that ends by itself here; the others last until Reset reads them
        // anew.
        if (_state != GGUIChatInputerShowType.IN_CD)
            return;
        if (!IsCooling(out var ticks))
            RefreshState();
        else if (_secondsLeft != ticks / TimeSpan.TicksPerSecond)
        {
            // Whole seconds, rounded down: 25,000,000 ticks are 2.5 seconds and show as 2. The
            // label is rewritten only when this number changes.
            _secondsLeft = ticks / TimeSpan.TicksPerSecond;
            wnd.txtSendCd.Text = Text("#1_chat_send_msg_cd", _secondsLeft);
        }
    }

    /// <summary>
    /// Private lines have a cooldown of their own; the channels are all asked through the other
    /// one.
    /// </summary>
    bool IsCooling(out long ticks) => IsPrivate ? Chat.isPrivateSendMsgInCd(out ticks) : Chat.isSendMsgInCd(out ticks);

    void setEmojiShow(GGUIChatEmojiShowState state)
    {
        if (state == _emojis)
            return;
        _emojis = state;
        state.Play(wnd.emojiShowAnim, wnd.emojiShowAnimName);
        wnd.btnHideEmoji.Active = state == GGUIChatEmojiShowState.SHOW;
        if (state == GGUIChatEmojiShowState.SHOW)
        {
            monoEmojiContainer.Show(Tables.chatEmojiRefCore.refList);
            scope.TakeBackKey(btnHideEmoji, () => _emojis == GGUIChatEmojiShowState.SHOW);
        }
        onShowEmojiStateChg?.Invoke(state);
    }

    /// <summary>Who sends with the keyboard writes on.</summary>
    void SendAndGoOn()
    {
        wnd.ifInputField.TakeFocus();
        // The gray button's tip tells how long to wait. A locked field goes to btnSend, which does
        // nothing unless ready.
        if (_state == GGUIChatInputerShowType.IN_CD)
            btnGraySend();
        else
            btnSend();
    }

    [Click]
    void btnSend()
    {
        if (!IsReady)
            return;
        var text = wnd.ifInputField.Text;
        var limit = Tables.general!.chat_content_limit;
        if (text == "")
            CenterTip.Show("#1_cant_input_empty_content");
        else if (CharacterDetermineMgr.instance.getStrLength(text) > limit)
            CenterTip.Show("#1_input_content_out_range", limit);
        else if (IsPrivate && _isPartnerRemoved)
        {
            // Cleared first, so the notice comes once for a removal. Confirming sends the message
            // on which the private page opens afresh; the text stays in the field.
            _isPartnerRemoved = false;
            var parting = Text("#1_friend_chat_del_tips", ChatHelpers.Quoted(_partner?.name ?? ""));
            Alert.Show(parting, "#1_confirm", static () => WinMsg.SendMsg(WinMsgType.ON_REFRESH_FRIEND_CHAT));
        }
        else
            scope.Run(() => Say(text));
    }

    /// <summary>The field is free for the next line at once. One that is refused comes back, unless another is begun.</summary>
    async Task Say(string typed)
    {
        var text = typed;
        // Channel and partner are kept because both may change during the wait. A null from the
        // request ends it here, with the text still in the field.
        var channel = _channel;
        var partner = _partner;
        CharacterDetermineMgr.instance.replaceIllegalCharacter(ref text);
        if ((IsPrivate ? Chat.reqSendNormalMsg(partner, text) : Chat.reqSendNormalMsg(channel.toChatSessionType(), text)) is not { } answer)
            return;
        Reset();
        // A refused "hello" to partner 7 comes back as typed, without the masking, but not while
        // the player is at partner 8 or has begun another line.
        if (!await scope.Of(answer) && wnd.ifInputField.Text == "" && (channel, partner?.cid) == (_channel, _partner?.cid))
            wnd.ifInputField.Text = typed;
    }

    /// <summary>
    /// A flag already set is kept: the removal of another friend doesn't clear it.
    /// </summary>
    [Listen(WinMsgType.ON_FRIEND_DEL)] void OnFriendRemoved(long cid) => _isPartnerRemoved |= _partner?.cid == cid;

    [Click] void btnGraySend() => CenterTip.Show("#1_chat_send_in_cd", _secondsLeft);
    [Click] void btnLockSend() => GUIAddSceneCenterTip.instance.showTextInfo(LockOf(_channel)?.getUnlockTip());
    [Click] void btnHideEmoji() => setEmojiShow(GGUIChatEmojiShowState.HIDE);

    [Click]
    void btnShare()
    {
        // _partner may still be set from an earlier private chat, so the other channels pass null.
        if (IsReady && (!IsPrivate || _partner != null))
            new GQueueAddNodeShareSelect(EChatShareType.HERO, _channel, IsPrivate ? _partner : null).Open();
    }

    [Click]
    void btnEmoji()
    {
        if (IsReady)
            setEmojiShow(_emojis == GGUIChatEmojiShowState.SHOW ? GGUIChatEmojiShowState.HIDE : GGUIChatEmojiShowState.SHOW);
    }

    [Click("monoEmojiContainer")]
    void PutFace(ChatEmojiRefObj emoji)
    {
        // The emoji goes in as its character, so it counts as ordinary text when the line is
        // checked and sent.
        wnd.ifInputField.Insert(emoji.Text());
        wnd.ifInputField.TakeFocus();
    }
}
