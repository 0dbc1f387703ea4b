/*
 * Shows one blessing: its present effect, the next one, the progress towards it, and a list of
 * members with their counts. setInfo looks up the row for the current level, keeps it in _row and
 * fills everything from it. The member rows get their counts through the Filled handler, which
 * reads _row too, and btnGo follows the row's target.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_bless")]
public sealed class GGUIMonoAllianceBlessInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnGo;
    public RawImage imgBg;
    public Label txtName, txtLevel, txtCurEffect, txtNextEffect, txtCondition, txtTip;

    /// <summary>Seen while there is a next level.</summary>
    public List<SceneObject> goHideList = [];

    public _TKVCNVMonoContainerWnd<GGUIMonoAllianceMemberBlessItem> monoMemberContainer;
}

/// <summary>One blessing at its present level, and what each member has done for it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceBlessInfo : _A_GGUI_Wnd<GGUIMonoAllianceBlessInfo>
{
    [Part] Container<AllianceMemberInfo, GGUIWndAllianceMemberBlessItem> monoMemberContainer;
    /// <summary>
    /// Holds an empty row until setInfo runs, so the handlers never meet null.
    /// </summary>
    AllianceBlessRefObj _row = new();

    [Node("GQueueAllianceBlessInfo", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(EAllianceBlessType allianceBlessType)
    {
        var alliances = AllianceComponent.instance;
        var tables = GRefdataCoreMgr.instance;
        // Must come before the container is shown, because the Filled handler takes the blessing's
        // type from _row. A level without a row gives an empty one.
        _row = tables.getAllianceBlessLevel(allianceBlessType, GGUIWndAllianceTask._getTaskInfoLevel(allianceBlessType)) ?? new();
        // True sorts after false, so descending order puts the player first. With 2 for the player
        // and 5 and 9 for two others, the list reads 2, 9, 5.
        monoMemberContainer.Show(
            alliances.getAllianceMemberList()
                .OrderByDescending(static one => ZRPlayer.instance.isPlayerSelf(one.Id))
                .ThenByDescending(one => one.GetBlessCount(allianceBlessType)));
        wnd.imgBg.Show(_row.bless_bg);
        wnd.txtName.Say(_row.bless_name);
        wnd.txtLevel.Say("#1_level_1", _row.bless_level);
        wnd.txtCurEffect.Say(_row.effect_desc_cur, _row.effect_desc_args);
        wnd.txtNextEffect.Say(_row.effect_desc_next);
        wnd.txtCondition.Say(_row.condition_desc, alliances.GetBlessCount(allianceBlessType), _row.need_times);
        // The task type's row is found by the number of the blessing type; without one, the
        // argument is null.
        wnd.txtTip.Say(_row.bless_tip, tables.allianceTaskTypeRefCore.getRef((long)allianceBlessType)?.add_activity);
        // At level 3 this looks for a row of level 4, and hides the group if the table ends there.
        wnd.goHideList.ShowIf(tables.getAllianceBlessLevel(allianceBlessType, _row.bless_level + 1) != null);
    }

    /// <summary>
    /// Added once, as the window is made. It reads _row at the time of filling, so the one handler
    /// serves whichever blessing is opened.
    /// </summary>
    protected override void _onWndInitDoneQX() =>
        monoMemberContainer.Filled += (row, member) => row.wnd.txtCount.Text = $"{member.GetBlessCount(_row.bless_type)}";

    [Click] void btnGo() => PlayerEffectSerializeInfo.dealEffect(_row.go_to, ZRPlayer.instance.context);
}

public sealed class GGUIMonoAllianceMemberBlessItem : GGUIMonoAllianceMemberItem
{
    public Label txtCount;
}

[Window]
public sealed partial class GGUIWndAllianceMemberBlessItem : AlliancePersonRow<AllianceMemberInfo, GGUIMonoAllianceMemberBlessItem>;
