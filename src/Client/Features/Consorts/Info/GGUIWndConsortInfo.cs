/*
 * Shows one consort at a time, with values, red tips and three tabbed pages over the figure.
 * setShowParam must name the consort and say who shows the figure before the window opens; later
 * changes arrive as ON_CONSORT_QUICK_SELECT and go through Switch. Both write _consort, which the
 * refreshes and the buttons read through Consort. Opening runs Reopen, then Refresh, while
 * choosing or leaving a tab runs Expand or Collapse, which keep _isCollapsed and the two page
 * lists in step. Requests to the server are answered by messages, and those messages update the
 * labels or start the next screen.
 */
using Client.Features.Dialogues;

namespace Client.Features.Consorts;

public enum EConsortInfoTabType { NONE, DETAIL, SKILL, GIFT }

public sealed class GGUIConsortMessageMono
{
    public EConsortChatType tabType;
    public List<SceneObject> goList = [];
}

[Binding("gui/game_gui.qpk", "win_consort_info")]
public sealed class GGUIMonoConsortInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnInvitation, btnTalk, btnStage, btnConsortList, btnInfoPage;
    public SceneObject redGoTalk, redGoStage, goDetailRedTip, goSkillRedTip;
    public GGUIMonoCommonTab tgeLoving;
    public TabsMono<EConsortInfoTabType> monoTabs;
    public UIRect pageParent;
    public Label intimacy, charm, txtMessage, txtSkillUnlockTip;

    /// <summary>Seen while no page is open, and while one is.</summary>
    public List<SceneObject> pageMinShow = [], pageMinHide = [];

    /// <summary>They follow places of the figure.</summary>
    public SceneObject goMessage, goInvitation, goSkillUnlockTip, goSkillUnlockTipLove;
    public List<GGUIConsortMessageMono> goMessageType = [];
    public List<SceneObject> clickSkillShowGoList = [];
    public ClipPlayer giftMessageAni, selectHideAni;
    public string giftMessageAniName = "", selectHideAniName = "", selectHideShowName = "";

    /// <summary>Seconds from one idle line to the next.</summary>
    public float messageRefreshTime;
}

/// <summary>A consort in person, over the pages on which they are raised and given gifts.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortInfo : _A_GGUI_Wnd<GGUIMonoConsortInfo>
{
    [Part] GGUIWndCommonToggle tgeLoving;
    [Part] Tabs<EConsortInfoTabType> monoTabs;
    [TabPage(EConsortInfoTabType.DETAIL)] GGUIWndConsortDetailPage _detail;
    [TabPage(EConsortInfoTabType.SKILL)] GGUIWndConsortSkillPage _skills;
    [TabPage(EConsortInfoTabType.GIFT)] GGUIWndConsortGiftPage _gifts;

    ConsortInfo? _consort;
    /// <summary>
    /// The tab that was open at the last collapse, for btnInfoPage to open again.
    /// </summary>
    EConsortInfoTabType _lastView;
    bool _loadsBody, _isCollapsed;

    /// <summary>
    /// Falls back to a sample consort, so that readers get a value even before setShowParam has
    /// run.
    /// </summary>
    internal ConsortInfo Consort => _consort ?? ConsortSamples.Consort();

    static PlayerConsortComponent Roster => PlayerConsortComponent.instance;
    static GGUIWndConsortBodyShow Body => GGUIWndConsortBodyShow.instance;

    public bool getIsShow() => !scope.IsEnded;

    /// <summary>The consort whom the window shows, or has shown last.</summary>
    public ConsortInfo? getCurConsortInfo() => _consort;

    /// <param name="isShow">False if another screen shows the figure.</param>
    public void setShowParam(ConsortInfo consortInfo, bool isShow)
    {
        // While the window is hidden no message goes out: the two fields below simply wait for
        // _onShowWndQX.
        if (getIsShow() && consortInfo != _consort)
            WinMsg.SendMsg(WinMsgType.ON_CONSORT_QUICK_SELECT, consortInfo);
        _consort = consortInfo;
        _loadsBody = isShow;
    }

    public void onDoUIRollBack() => WinMsg.SendMsg(WinMsgType.ON_CONSORT_INFO_NODE_QUIT);

    /// <summary>Plays an evening that no server has answered. An id of 0 stands for the window's consort.</summary>
    public void ConsortInvitation_ClientShow(long consortId, long addIntimacy, long addExp)
    {
        // Nothing plays if the id isn't in the roster, or if it is 0 and no consort was ever set.
        // With consort 7 in the window, (0, 5, 10) plays consort 7 with 5 intimacy and 10
        // experience.
        if ((consortId == 0 ? _consort : Roster.getConsortInfo(consortId)) is { } consort)
            new GQueueMainNodeConsortSleep(consort, new(consort.id, addIntimacy, addExp)).Open();
    }

    protected override void _onWndInitDoneQX()
    {
        // A click only sends the request. The toggle's state is set in Refresh, from lovingDate,
        // once ON_CONSORT_LOVING_CHG arrives.
        tgeLoving.onClickButton = _ => Roster.ReqSetLove_008_008(Consort.id);
        monoTabs.Repeated += Collapse;
    }

    protected override void _onShowWndQX()
    {
        _lastView = EConsortInfoTabType.NONE;
        _lastLine = -1;
        // Set before Reopen chooses the default tab, so that Expand takes this as an unfolding and
        // calls Chatter.
        _isCollapsed = true;
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_INFO_SHOW, true);
        Reopen();
        // Skipped when another screen owns the figure, which setShowParam was told through isShow.
        if (_loadsBody)
            Body.setInfo(Consort);
        wnd.clickSkillShowGoList.ShowIf(false);
        // Takes the pose of the show clip at 1 without playing it, which clears what an earlier
        // MakeWay may have left hidden.
        wnd.selectHideAni.Sample(wnd.selectHideShowName, 1);
        // Run once at once, so that the followers have their places before the first frame
        // callback.
        Follow();
        scope.EveryFrame(Follow);
    }

    protected override void _onHideWndQX()
    {
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_INFO_SHOW, false);
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeConsortQuickSelectList));
        // With no tab on, the next opening makes Reopen choose the default tab again.
        monoTabs.Deselect();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    [Listen(WinMsgType.ON_CONSORT_ATTR_CHANGE)]
    void Reopen()
    {
        // A change of attributes while the pages are collapsed unfolds the default tab too, as no
        // tab is on then. An open tab stays as it is.
        if (!monoTabs.IsAnyOn)
            monoTabs.Select(wnd.monoTabs.tabDefaultShow);
        Refresh();
    }

    /// <summary>
    /// Reads everything afresh from Consort, so it can be called at any time and in any order with
    /// other refreshes.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_LOVING_CHG), Listen(WinMsgType.ON_STAGE_DIALOGUE_GET)]
    void Refresh()
    {
        wnd.intimacy.Text = $"{Consort.Intimacy}";
        wnd.charm.Text = $"{Consort.charm}";
        tgeLoving.setSelected(Consort.lovingDate > 0);
        wnd.goDetailRedTip.Active = Consort.isUpgradeLevel() || Consort.isUpgradePos();
        wnd.goSkillRedTip.Active = Consort.isSkillUpgradeLevel();
        wnd.redGoTalk.Active = PlayerDialogueComponent.instance.hasOpenedDialogue(EDialogueNpcEnum.CONSORT, Consort.id);
        wnd.redGoStage.Active = Consort.isStageDialogNotEnd();
        // Just the bubbles of the consort's own message_type stay visible; those of the other
        // types are hidden.
        wnd.goMessageType.ForEach(bubble => bubble.goList.ShowIf(bubble.tabType == Consort.consortRefObj.message_type));
    }

    [Listen(WinMsgType.ON_CONSORT_QUICK_SELECT)]
    void Switch(ConsortInfo consort)
    {
        // Must come first, since Refresh reads the new consort through this field.
        _consort = consort;
        _lastLine = -1;
        // The figure is loaded again only if it doesn't show this consort yet.
        if (Body.Consort != consort)
            Body.setInfo(consort);
        Chatter();
        Refresh();
    }

    [Chosen(nameof(monoTabs))]
    void Expand()
    {
        // Going from one open tab to another leaves the line alone; only unfolding from the
        // collapsed state calls Chatter.
        if (_isCollapsed)
            Chatter();
        SetCollapsed(false);
    }

    [Listen(WinMsgType.ON_CONSORT_INFO_PAGE_HIDE)]
    void Collapse()
    {
        // Read before Deselect, which clears the choice. With SKILL open, _lastView becomes SKILL
        // and btnInfoPage returns there; a second collapse finds no tab on and keeps that value.
        if (monoTabs.IsAnyOn)
            _lastView = monoTabs.Selected;
        monoTabs.Deselect();
        SetCollapsed(true);
    }

    /// <summary>
    /// The one place that writes the flag together with both lists, so that exactly one of them is
    /// shown.
    /// </summary>
    void SetCollapsed(bool isCollapsed)
    {
        _isCollapsed = isCollapsed;
        wnd.pageMinShow.ShowIf(isCollapsed);
        wnd.pageMinHide.ShowIf(!isCollapsed);
    }

    [Listen(WinMsgType.ON_CONSORT_SPEC_GOTO)] void OpenGifts() => monoTabs.Select(EConsortInfoTabType.GIFT);

    /// <summary>
    /// Plays the hiding clip when a move starts; ComeBack plays the opposite clip when it ends.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_SINGEL_MOVE_START)]
    void MakeWay()
    {
        wnd.selectHideAni.Play(wnd.selectHideAniName);
        wnd.clickSkillShowGoList.ShowIf(false);
    }

    [Listen(WinMsgType.ON_CONSORT_SINGEL_MOVE_END)] void ComeBack() => wnd.selectHideAni.Play(wnd.selectHideShowName);

    /// <summary>
    /// Starts from the answer's consort rather than the window's, which may have been switched
    /// meanwhile. An id outside the roster is ignored.
    /// </summary>
    [Listen(WinMsgType.ON_CONSORT_INVITATION_RET)]
    static void BeginEvening(GS2GC_008_006_RetInvite answer)
    {
        if (Roster.getConsortInfo(answer.consortId) is { } consort)
            new GQueueMainNodeConsortSleep(consort, ConsortSleepInfo.Of(answer)).Open();
    }

    [Click] void btnInfoPage() => monoTabs.Select(_lastView);
    /// <summary>
    /// The node is built inside the callback, so it takes the consort shown when AskFirst calls it.
    /// </summary>
    [Click] void btnInvitation() => GGUIWndConsortInvitationTip.AskFirst(() => new GQueueConsortInviteCheck(Consort).Open());
    [Click] void btnTalk() => new GQueueConsortCall(Consort).Open();
    [Click] void btnStage() => new GQueueAddNodeConsortStory(Consort.id).Open();
    [Click] void btnConsortList() => new GQueueAddNodeConsortQuickSelectList(Consort).Open();
}
