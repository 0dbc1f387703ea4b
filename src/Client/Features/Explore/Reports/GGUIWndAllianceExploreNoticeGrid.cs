/*
 * Turns raids made and raids suffered into one kind of row, so that the reports and the server's
 * list can share a grid. Each setList maps its own type of message to ExploreNotice, and
 * ShowNewestFirst sorts the rows and fills the grid. The cell then needs only Side to choose
 * between gain and loss.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

/// <summary>
/// The grid makes rows of ATTACK and DEFENSE only; the cell would draw any other value as a loss.
/// </summary>
public enum EAllianceReportType { NONE, ATTACK, DEFENSE }

/// <summary>A raid as the lists tell it, from the side of the raiders or of their victims.</summary>
public sealed record ExploreNotice(
    EAllianceReportType Side, long TimeMs, long Icon, string Raider, string Alliance, string Deed, long Exp, long Devotion);

/// <summary>Raids, the newest first.</summary>
[Window]
public sealed partial class GGUIWndAllianceExploreNoticeGrid : Grid<ExploreNotice, GGUIWndAllianceExploreNoticeItem>
{
    /// <summary>
    /// The victims' alliance appears only inside the sentence, while the name, icon and alliance of
    /// the row are the raider's. A level without a row gives an empty name and level 0.
    /// </summary>
    public void setList(IEnumerable<Common_AllianceAttackMsg> raids) =>
        ShowNewestFirst(
            from raid in raids
            let row = ExploreCaptions.Level(raid.targetExploreLevel)
            let deed = Text(
                "#1_alliance_explore_report_attack_content", raid.heroCount, raid.targetAllianceName.AsTyped(),
                row?.explore_name ?? "", row?.explore_level ?? 0, Hundredths(raid.hurtPer))
            select new ExploreNotice(
                EAllianceReportType.ATTACK, raid.attackTime, raid.iconId, raid.cName,
                raid.allianceName, deed, raid.gainExp, raid.gainDevote));

    /// <summary>
    /// Here the target fields belong to the raiders, whereas in a message of attack they belong to
    /// the victims. Mapping them by name alike in both methods would swap the two sides.
    /// </summary>
    public void setList(IEnumerable<Common_AllianceDefendMsg> raids) =>
        ShowNewestFirst(
            from raid in raids
            let row = ExploreCaptions.Level(raid.exploreLevel)
            let deed = Text(
                "#1_alliance_explore_report_defense_content",
                raid.targetHeroCount,
                row?.explore_name ?? "",
                row?.explore_level ?? 0,
                Hundredths(raid.hurtPer))
            select new ExploreNotice(
                EAllianceReportType.DEFENSE, raid.attackedTime, raid.targetIconId,
                raid.targetName, raid.targetAllianceName, deed, raid.loseExp, raid.loseDevote));

    /// <summary>
    /// The sort is stable, so raids of the same millisecond keep the order in which they came.
    /// </summary>
    void ShowNewestFirst(IEnumerable<ExploreNotice> notices) => Show(notices.OrderByDescending(static notice => notice.TimeMs));
}

public sealed class GGUIMonoAllianceExploreNoticeItem : _TKVCNVMonoGridItem
{
    public Image imgIcon;
    public Label txtPlayerName, txtAllianceName, txtTime, txtContent, txtAllianceExp, txtDevote, txtEffect;
    public Color colorAttack, colorDefense;
}

[Window]
public sealed partial class GGUIWndAllianceExploreNoticeItem : ListCell<ExploreNotice, GGUIMonoAllianceExploreNoticeItem>
{
    protected override void Show(ExploreNotice notice)
    {
        var isGain = notice.Side == EAllianceReportType.ATTACK;
        wnd.imgIcon.Show(GRefdataCoreMgr.instance.playerIconCore.getRef(notice.Icon)?.spt_icon);
        wnd.txtPlayerName.ShowName(notice.Raider);
        wnd.txtAllianceName.ShowName(notice.Alliance);
        // TimeMs counts UTC milliseconds and is turned into a date before it is written.
        wnd.txtTime.Text = TimeUtil.DateTime2StringMDYHMS(TimeUtil.FromUTCMilliseconds(notice.TimeMs));
        wnd.txtContent.Text = notice.Deed;
        wnd.txtAllianceExp.Text = notice.Exp.ToLargeString();
        wnd.txtDevote.Text = notice.Devotion.ToLargeString();
        wnd.txtEffect.Say(isGain ? "#1_alliance_explore_report_gain" : "#1_alliance_explore_report_loss");
        // Both sides set a colour, so no label depends on what the cell showed before.
        foreach (var label in (Label[])[wnd.txtEffect, wnd.txtAllianceExp, wnd.txtDevote])
            KVCNVCommon.setUIObjColor(label, isGain ? wnd.colorAttack : wnd.colorDefense);
    }
}
