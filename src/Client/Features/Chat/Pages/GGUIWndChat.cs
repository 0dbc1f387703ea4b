/*
 * Runs the chat window: one page shared by three channels and one for private conversations,
 * behind a row of tabs. setShowData may come before the window is shown; it then only stores the
 * channel and the partner, and Open applies them on showing. Taps, selectTab and Open are all
 * checked by MayEnter, which guards the alliance tab. Hiding stores the tab that was on, so that a
 * later call without a channel returns to it.
 */
namespace Client.Features.Chat;

[Binding("gui/game_gui.qpk", "win_chat")]
public sealed class GGUIMonoChat : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public TabsMono<EChatChannelType> monoTabs;
    public UIRect pageParent;

    /// <summary>Holds the bubbles and cards that no row shows.</summary>
    public SceneObject goShelf;
    public ClipPlayer? emojiAnim;
    public string emojiAnimName = "";
    public List<SceneObject> listHaveUnreadMsg = [], listChatServerConnecting = [];
}

/// <summary>A tab for each channel, and one for the private conversations.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChat : _A_GGUI_Wnd<GGUIMonoChat>
{
    [Part] Tabs<EChatChannelType> monoTabs;
    [TabPage(EChatChannelType.SERVER), TabPage(EChatChannelType.ALLIANCE), TabPage(EChatChannelType.ALL_SERVER)]
    GGUIWndChatSessionPage _channel;
    [TabPage(EChatChannelType.PRIVATE)] GGUIWndChatPrivatePage _private;

    EChatChannelType _defaultType = EChatChannelType.SERVER;
    ChatMsgPlayerInfo? _target;

    public Action<EChatChannelType>? onTabSelect { get; set; }
    public Action<ChatMsgPlayerInfo?>? onSetPrivateChatTarget { get; set; }

    /// <summary>
    /// The tabs are reset on hiding, so a hidden window answers with the remembered channel.
    /// </summary>
    public EChatChannelType tabType => scope.IsEnded ? _defaultType : monoTabs.Selected;

    static PlayerChatComponent Chat => PlayerChatComponent.instance;

    /// <param name="channel">Null for the one that was on.</param>
    /// <param name="partner">Null for the latest.</param>
    public void setShowData(EChatChannelType? channel, ChatMsgPlayerInfo? partner)
    {
        _defaultType = channel ?? tabType;
        _target = partner;
        if (!scope.IsEnded)
            Open();
    }

    /// <summary>
    /// A refused channel leaves the tab as it is, whereas Enter falls back to SERVER.
    /// </summary>
    public void selectTab(EChatChannelType channel)
    {
        if (MayEnter(channel))
            monoTabs.Select(channel);
    }

    public void setEmojiShow(GGUIChatEmojiShowState state) => state.Play(wnd.emojiAnim, wnd.emojiAnimName);

    protected override void _onWndInitDoneQX()
    {
        GGUIChatItemDetailCacheMgr.instance.init(wnd.goShelf);
        monoTabs.CanSelect = MayEnter;
    }

    protected override void _onShowWndQX()
    {
        Chat.resetAllMsgInfo();
        Chat.onPrivateChatTargetListUpdate += RefreshMarks;
        Chat.onSessionInitStateChg += OnSessionReady;
        // Partner and tab are settled before the tabs are shown, so that the first page to appear
        // is the wanted one.
        Open();
        _ = monoTabs.showWnd();
    }

    protected override void _onHideWndQX()
    {
        Chat.onPrivateChatTargetListUpdate -= RefreshMarks;
        Chat.onSessionInitStateChg -= OnSessionReady;
        _defaultType = monoTabs.Selected;
        // Or the page that was on would show once more, and its partner count as read.
        monoTabs.resetWnd();
    }

    protected override void _onDiscard() => GGUIChatItemDetailCacheMgr.instance.discard();
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    /// <summary>
    /// Shows the tip itself when it refuses, so it belongs only where the player really tries to
    /// enter.
    /// </summary>
    static bool MayEnter(EChatChannelType channel)
    {
        if (channel != EChatChannelType.ALLIANCE || ChatAllianceSessionSubComponent.IsMember)
            return true;
        CenterTip.Show("#1_add_alliance_first");
        return false;
    }

    void Open()
    {
        // The partner goes in before the tab is picked, so that a private page shown by Enter
        // already has it.
        _private.setChatTarget(_target, partner => onSetPrivateChatTarget?.Invoke(partner));
        Enter(_defaultType);
        // Called outright, so that the listener and the marks are brought up to date even when the
        // tab stays the same.
        OnTab();
    }

    /// <summary>The server's channel stands in for one that is closed to the player.</summary>
    void Enter(EChatChannelType channel) => monoTabs.Select(MayEnter(channel) ? channel : EChatChannelType.SERVER);

    /// <summary>Who has left an alliance reads no further.</summary>
    [Listen(WinMsgType.ON_ALLIANCE_STATE_CHG)] void OnAllianceChanged() => Enter(tabType);

    [Chosen("monoTabs")]
    void OnTab()
    {
        onTabSelect?.Invoke(tabType);
        RefreshMarks();
    }

    void OnSessionReady(EChatSessionType session, bool isReady) => RefreshMarks();

    void RefreshMarks()
    {
        KVCNVCommon.setGameObjEnable(wnd.listHaveUnreadMsg, Chat.HasUnread);
        // The connecting mark is for channels only. PRIVATE is tested first, which also keeps it
        // from being turned into a session type here.
        KVCNVCommon.setGameObjEnable(
            wnd.listChatServerConnecting,
            tabType != EChatChannelType.PRIVATE && !Chat.getSessionInitState(tabType.toChatSessionType()));
    }
}
