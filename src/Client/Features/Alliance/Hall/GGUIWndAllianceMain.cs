/*
 * Runs the window over the alliance's courtyard, with its card, running notice, building labels
 * and chat. Setting up ties each label to its building once. Each showing renews the reminders and
 * the remembered notice, draws, and then sends its requests; messages bring later changes back to
 * _refreshWnd and the reminders to _reminders.
 */
using Client.Features.City;

namespace Client.Features.Alliance;

[Page(EMainUIView.ALLIANCE_MAIN, typeof(GGUIWndAllianceMain), typeof(GGUIWndResBar), View = ETDSceneType.ALLIANCE)]
[Node("GQueueAllianceMain", View = EZRUIQueueUIViewType.ALLIANCE, Needs = typeof(Membership), isOnlyUINode = false)]
public sealed partial class GUIAddSceneAllianceMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_alliance_main")]
public sealed class GGUIMonoAllianceMain : _A_GGUI_BasicUIWndMono
{
    public List<GGUIMonoAllianceBuilding> building_follower_list = [];
    public SceneObject btnReturn, btnInfo, btnNotice, btnCard;
    public GGUIMonoAllianceCard monoCard;
    public GGUIMonoScrolTextInfo monoScrolTextInfo;
    public GGUIMonoAllianceChatItem monoChat;
}

public sealed class GGUIMonoAllianceBuilding
{
    public EAllianceBuilding building_type;
    public UIRect follow_root = null!;
}

/// <summary>What stands over the courtyard: the alliance's flag and notice, the names of its buildings, and its talk.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceMain : FullPageWnd<GGUIMonoAllianceMain>
{
    [Part] GGUIWndAllianceCard monoCard;
    [Part] GGUIWndScrolTextInfo monoScrolTextInfo;
    [Part] GGUIWndAllianceChat monoChat;
    AllianceReminders _reminders = null!;
    string? _notice;

    static AllianceComponent Alliances => AllianceComponent.instance;

    protected override void _onWndInitDoneQX()
    {
        // A click on a label enters the building through GTDAllianceClickMgr, by the same type
        // that the label follows.
        foreach (var label in wnd.building_follower_list)
        {
            AllianceBuildingPosMgr.instance.Follow(label.building_type, label.follow_root.Object);
            OnClick(label.follow_root.Object, () => GTDAllianceClickMgr.Enter(label.building_type));
        }
    }

    protected override void _onShowWndQX()
    {
        // Made before the requests go out, because _onAllianceBaseMsgRet uses it without a null
        // check. It is tied to the scope of this showing.
        _reminders = new(scope);
        // Forgetting the last notice makes the redraw below start it again, even if its text is
        // the same as at the last showing.
        _notice = null;
        _refreshWnd();
        Alliances.ReqGetAllianceMessage();
        Alliances.ReqAllianceRankIdLis();
    }

    /// <summary>
    /// Three buttons share this handler: btnInfo by the method's name, the other two by the names
    /// given.
    /// </summary>
    [Click, Click("btnNotice"), Click("btnCard")] static void btnInfo() => new GQueueAllianceInfoDialog().Open();

    [Listen(WinMsgType.ON_ALLIANCE_BASE_MSG_RET)]
    void _onAllianceBaseMsgRet(GS2GC_023_021_RetAllRemindMsg all)
    {
        if (Alliances.GetAllianceInfo() is { } alliance)
            _reminders.TellMember(all, alliance);
    }

    [Listen(WinMsgType.ON_ALLIANCE_INFO_CHANGE), Listen(WinMsgType.ON_ALLIANCE_MEMBER_UPDATE)]
    void _refreshWnd()
    {
        if (Alliances.GetAllianceInfo() is not { } alliance)
            return;
        monoCard.Show(alliance);
        // A notice that runs would begin anew at each deed of a member.
        if (_notice != alliance.AllianceNotice)
        {
            _notice = alliance.AllianceNotice;
            monoScrolTextInfo.setShowData(AllianceTexts.Written(_notice));
        }
        // Only one of the member and manager buildings keeps its label: those with the right to
        // manage lose the member one, the rest the manager one. An unknown position gives null,
        // which isn't true, and so counts as having no such right.
        var closed =
            Alliances.getCurPosition()?.is_enter_alliance_magage == true
                ? EAllianceBuilding.ALLIANCE_MEMBER
                : EAllianceBuilding.ALLIANCE_MANAGER;
        wnd.building_follower_list.ForEach(label => label.follow_root.Object.Active = label.building_type != closed);
    }
}
