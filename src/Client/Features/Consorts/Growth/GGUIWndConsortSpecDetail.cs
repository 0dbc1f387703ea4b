/*
 * Compares the level of a consort's speciality with the next one, and leads on by a message. The
 * existence of a next level decides which objects are seen and whether the right-hand side is
 * filled at all.
 */
namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_spec_info")]
public sealed class GGUIMonoConsortSpecDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnGoTo;
    public Image imgCurSpecIcon, imgNextSpecIcon;
    public Label txtCurSpecLevel, txtCurSpecEffect, txtCurSpecDiffEffect, txtNextSpecLevel, txtNextSpecEffect, txtNextSpecDiffEffect,
        txtUpgradeCondition;

    /// <summary>Gone, and seen, at the top level.</summary>
    public List<SceneObject> limitHideGo = [], limitShowGo = [];
}

/// <summary>What a consort's speciality is worth in the courtyard, now and at the next level.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortSpecDetail : _A_GGUI_Wnd<GGUIMonoConsortSpecDetail>
{
    [Node("GQueueAddNodeConsortSpecDetail")]
    public void setInfo(ConsortInfo consortInfo)
    {
        var next = consortInfo.getNextSpecLevel();
        // A consort without a level gets an empty row, so that the helper has something to read.
        Show(consortInfo.getSpecLevel() ?? new(), wnd.imgCurSpecIcon, wnd.txtCurSpecLevel, wnd.txtCurSpecEffect, wnd.txtCurSpecDiffEffect);
        wnd.limitHideGo.ShowIf(next != null);
        wnd.limitShowGo.ShowIf(next == null);
        // At the top level the next labels are left as they are, since their objects belong to no
        // level.
        if (next == null)
            return;
        Show(next, wnd.imgNextSpecIcon, wnd.txtNextSpecLevel, wnd.txtNextSpecEffect, wnd.txtNextSpecDiffEffect);
        wnd.txtUpgradeCondition.Say("#1_win_consort_spec_info_charm_condition", consortInfo.charm, next.min_chm);
    }

    static void Show(ConsortSpecLvlRefObj level, Image badge, Label name, Label matching, Label other)
    {
        badge.Show(level.spt_spec_bg);
        name.Say(level.level_desc);
        // The rates are stored in ten-thousandths: 2500 reads "+0.25". The float divisor keeps the
        // fraction that whole numbers would lose.
        matching.Text = $"+{level.same_per / 10_000f}";
        other.Text = $"+{level.diff_per / 10_000f}";
    }

    [Click]
    void btnGoTo()
    {
        _doQuitNode();
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_SPEC_GOTO);
    }
}
