/*
 * Shows the page of a player without an alliance, from which one can be created, joined at random,
 * searched for or picked from the ranking. Each showing sends its requests and draws the waiting
 * time before joining; what comes later arrives through the Listen handlers. Reminders are passed
 * to AllianceReminders, and both success handlers enter the hall and then open a dialog.
 */
using Client.Features.City;

namespace Client.Features.Alliance;

[Page(EMainUIView.ALLIANCE_UN_JOIN_MAIN, typeof(GGUIWndAllianceUnJoinMain), typeof(GGUIWndResBar))]
[Node("GQueueAllianceUnJoinMain", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GUIAddSceneAllianceUnJoinMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_alliance")]
public sealed class GGUIMonoAllianceUnJoinMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnCreated, btnRandomJoin, btnSearch, btnRanking;
    public Label textJoinCd;
    public List<SceneObject> cdGoList = [];
}

/// <summary>The four ways to an alliance, for one who has none.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAllianceUnJoinMain : FullPageWnd<GGUIMonoAllianceUnJoinMain>
{
    AllianceReminders _reminders = null!;

    static AllianceComponent Alliances => AllianceComponent.instance;

    protected override void _onShowWndQX()
    {
        // Made before the requests go out, because _onAllianceBaseMsgRet needs it. It gets the
        // scope of this showing, so each visit starts with an empty queue.
        _reminders = new(scope);
        Alliances.ReqGetAllianceMessage();
        Alliances.ReqAllianceRankIdLis();
        _refreshCD(Alliances.getLeftJoinTime());
    }

    [Click] static void btnCreated() => new GQueueAllianceCreatedDialog().Open();
    [Click] static void btnRandomJoin() => AllianceViews.Ask(Text("#1_random_join_tip"), Alliances.ReqRandomJoinAlliance);
    [Click] static void btnSearch() => new GQueueAllianceSeekDialog().Open();
    [Click] static void btnRanking() => new GQueueAllianceRank().Open();

    [Listen(WinMsgType.ON_ALLIANCE_BASE_MSG_RET)]
    void _onAllianceBaseMsgRet(GS2GC_023_021_RetAllRemindMsg all) => _reminders.TellOutsider(all);

    /// <summary>
    /// Called by hand on showing and by message afterwards. 3725 seconds become 01, 02 and 05;
    /// hours aren't wrapped into days, so 90000 seconds give 25 hours. At 0 the group is hidden.
    /// </summary>
    [Listen(WinMsgType.ON_ALLIANCE_LEFT_JOIN_TIME_CHANGE)]
    void _refreshCD(long remainSec)
    {
        wnd.cdGoList.ShowIf(remainSec > 0);
        wnd.textJoinCd.Say("#1_timestamp_h_m_s", $"{remainSec / 3600:D2}", $"{remainSec / 60 % 60:D2}", $"{remainSec % 60:D2}");
    }

    [Listen(WinMsgType.ON_RANDOM_JOIN_ALLIANCE)]
    static void _onJoinAllianceSuc()
    {
        if (Alliances.GetAllianceInfo() is not { } alliance)
            return;
        // The hall is entered first and the dialog opened after it. The null means that nothing
        // has to follow when the dialog closes, unlike in AllianceReminders, which passes its next
        // step there.
        AllianceViews.EnterHall();
        new GQueueAllianceJoinSuc(alliance, null).Open();
    }

    [Listen(WinMsgType.ON_ALLIANCE_CREATED_SUC)]
    static void _onCreatAllianceSuc(GS2GC_023_001_RetCreateAlliance reply)
    {
        if (Alliances.GetAllianceInfo() is not { } alliance)
            return;
        AllianceViews.EnterHall();
        new GQueueAllianceCreatSuc(alliance, reply.password ?? "").Open();
    }
}
