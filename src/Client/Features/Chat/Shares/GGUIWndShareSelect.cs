/*
 * Lists the player's own heroes, consorts or children by tab and sends the picked one to a channel
 * or a private partner. Each new list goes through List, which sets the selection and has Describe
 * show it. Meanwhile frameRefresh follows the share cooldown and stores the seconds left, which
 * btnShare reads to refuse a tap.
 */
namespace Client.Features.Chat;

[Binding("gui/game_gui.qpk", "win_chat_share_character")]
public sealed class GGUIMonoShareSelect : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnShare;
    public TabsMono<EChatShareType> monoTabs;
    public GGUIMonoHeadSelectGrid monoHeadGrid;
    public Image imgIcon;
    public Label txtName, txtSendCd;
    public List<Label> txtFacts = [];
    public List<SceneObject> listPickShow = [], listCdShow = [], listNormalShow = [];
    public List<Graphic> listCdGray = [];
}

/// <summary>Lets the player choose whom to show off, in a channel or to a partner.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndShareSelect : _A_GGUI_Wnd<GGUIMonoShareSelect>
{
    [Part] Tabs<EChatShareType> monoTabs;
    [Part] GGUIWndHeadSelectGrid monoHeadGrid;

    EChatChannelType _channel;
    ChatMsgPlayerInfo? _partner;
    /// <summary>
    /// Whole seconds of cooldown last drawn: -1 when there is none, null before the first draw.
    /// </summary>
    long? _secondsLeft;

    ChatShare? Pick => monoHeadGrid.Selected as ChatShare;

    [Node("GQueueAddNodeShareSelect", NeedAutoRemove = true)]
    public void setShowData(EChatShareType defaultType, EChatChannelType channelType, ChatMsgPlayerInfo? targetPlayer)
    {
        _channel = channelType;
        _partner = targetPlayer;
        selectTab(defaultType);
    }

    public void selectTab(EChatShareType type) => monoTabs.Select(type);

    protected override void _onShowWndQX()
    {
        // Null equals no computed value, so the refresh below draws even if nothing has changed
        // since the window was last shown.
        _secondsLeft = null;
        frameRefresh();
        scope.EveryFrame(frameRefresh);
    }

    [Chosen("monoTabs")]
    void OnTab() => List(null);

    [Listen(WinMsgType.ON_CHILD_CHANGE)]
    void OnChildChanged(long childId)
    {
        // A share holds the name it was built with, so a child just named needs a new list. The
        // same child stays picked.
        if (Pick is ChildShare child && child.id == childId)
            List(child);
    }

    void List(ChatShare? kept)
    {
        var all = ChatShare.Own(monoTabs.Selected);
        monoHeadGrid.Show(all, keepsPlace: kept != null);
        // With nothing to keep, the first entry is picked. Otherwise type and id must both match,
        // so a child and an adult with the same id aren't confused.
        monoHeadGrid.SetSelection(all.Where(one => kept == null || (one.GetType(), one.id) == (kept.GetType(), kept.id)).Take(1));
        Describe();
    }

    [Chosen("monoHeadGrid")]
    void Describe()
    {
        KVCNVCommon.setGameObjEnable(wnd.listPickShow, Pick != null);
        if (Pick is not { Facts: var facts } pick)
            return;
        wnd.imgIcon.Show(pick.getHeadIcon());
        wnd.txtName.Text = pick.getName();
        // Labels beyond the facts are emptied: a consort has two, so a third label doesn't keep a
        // hero's talent.
        foreach (var (index, label) in wnd.txtFacts.Index())
            label.Text = facts.ElementAtOrDefault(index) ?? "";
    }

    void frameRefresh()
    {
        var isCooling = PlayerChatComponent.instance.isSendShareMsgInCd(out var ticks);
        // Rounds down: 25,000,000 ticks give 2, and the last part of a second gives 0, which still
        // counts as cooling. Comparing whole seconds spares a redraw on most frames.
        var seconds = isCooling ? ticks / TimeSpan.TicksPerSecond : -1;
        if (seconds == _secondsLeft)
            return;
        _secondsLeft = seconds;
        KVCNVCommon.setGameObjEnable(wnd.listCdShow, isCooling);
        KVCNVCommon.setGameObjEnable(wnd.listNormalShow, !isCooling);
        wnd.listCdGray.ForEach(graphic => graphic.Grey(isCooling));
        wnd.txtSendCd.Text = TimeUtil.SecondsToTime_hms(Math.Max(0, seconds));
    }

    [Click]
    void btnShare()
    {
        // Zero seconds still block, while -1 doesn't. With no pick the comparison with false fails
        // as well, so the tap goes on and merely closes the window.
        if (_secondsLeft >= 0 || Pick?.Prepare() == false)
            return;
        var chat = PlayerChatComponent.instance;
        // A send that didn't start gives null, which is turned into a finished task with the
        // result false.
        if (Pick is { } pick)
            CloseWhenGood(() => Send(pick) ?? Task.FromResult(false));
        else
            _doQuitNode();

        Task<bool>? Send(ChatShare share) => _channel == EChatChannelType.PRIVATE
            ? chat.reqSendShareMsg(_partner, share)
            : chat.reqSendShareMsg(_channel.toChatSessionType(), share);
    }
}
