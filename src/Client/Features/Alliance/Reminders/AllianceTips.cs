/*
 * Three dialogs that each tell one piece of news: a changed position, a new alliance level, or a
 * notice. Opening a node leads to setInfo, which first stores the action to run afterwards and
 * then fills the window. AllianceNewsWnd plays the effects on showing and runs the stored action
 * on hiding, which is how the queue in AllianceReminders moves on.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_member_position_up")]
public sealed class GGUIMonoAlliancePositionUpgrade : GGUIMonoAllianceNews
{
    public Label txtPositionName, txtPositionTip;
    public Image imgPositionIcon;
    public SceneObject goPositionUp, goPositionDown;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAlliancePositionUpgrade : AllianceNewsWnd<GGUIMonoAlliancePositionUpgrade>
{
    [Node("GQueueAlliancePositionUpdateTip", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(Common_AllianceRemindPositionMsg msg, Action? action)
    {
        // Stored before anything can return early: even if the position has no row, closing the
        // window must still start the next reminder.
        Then = action;
        if (GRefdataCoreMgr.instance.alliancePositionRefCore.getRef(msg.positionId) is not { } row)
            return;
        wnd.txtPositionName.Say(row.position_name);
        // The description is a text with arguments from the same row, spread into the parameter
        // list.
        wnd.txtPositionTip.Say(row.alliance_position_desc, [.. row.alliance_position_desc_args]);
        wnd.imgPositionIcon.Show(row.position_icon);
        wnd.goPositionUp.Active = msg.positionUpdateType == EAlliancePositionUpdateType.UP;
        // Every type other than UP counts as down, so exactly one of the two marks is seen.
        wnd.goPositionDown.Active = !wnd.goPositionUp.Active;
    }
}

[Binding("gui/game_gui.qpk", "win_alliance_level_up")]
public sealed class GGUIMonoAllianceLevelUpgrade : GGUIMonoAllianceNews
{
    public Label txtAllianceName, txtTip;
    public Image imgIcon;
}

/// <summary>Tells of the level that the alliance has now, which may be beyond that of the reminder.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceLevelUpgrade : AllianceNewsWnd<GGUIMonoAllianceLevelUpgrade>
{
    [Node("GQueueAllianceLevelUpgradeTip", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(Action? action)
    {
        Then = action;
        // The level isn't passed in but read from the alliance as it is now. If the player has
        // none by then, the labels are left alone and only the follow-up action remains.
        if (AllianceComponent.instance.GetAllianceInfo() is not { } alliance)
            return;
        wnd.txtAllianceName.ShowName(alliance.AllianceName);
        wnd.imgIcon.Show(alliance.AllianceFlagRefObj?.icon);
        // Without a row for the current level the name and icon are still filled, and only the tip
        // is skipped.
        if (alliance.CurAllianceLevelRefObj is { } row)
            wnd.txtTip.Say(row.alliance_upgrade_tip, [.. row.alliance_upgrade_tip_args]);
    }
}

[Binding("gui/game_gui.qpk", "win_alliance_notice")]
public sealed class GGUIMonoAllianceAnnounceMsg : GGUIMonoAllianceNews
{
    public SceneObject btnClose;
    public Label txtAnnounce;

    /// <summary>Seen when the notice has been taken down.</summary>
    public List<SceneObject> goList = [];
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceAnnounceMsg : AllianceNewsWnd<GGUIMonoAllianceAnnounceMsg>
{
    [Node("GQueueAllianceAnnounceMsg", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(string announce, Action? action)
    {
        Then = action;
        wnd.txtAnnounce.ShowName(announce);
        // AllianceReminders turns a missing notice into an empty string, so this one test covers
        // both a null and an emptied notice.
        wnd.goList.ShowIf(announce == "");
    }
}
