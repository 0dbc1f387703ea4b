/*
 * Lists the visit bonus of each chapter and scrolls to the one in force. On showing, each table
 * row becomes a VisitChapterBonus with its title, its cleared state and its attributes, and the
 * last cleared row is marked as current. The button leads on to the campaign, and the closing of
 * the visit leaves the window.
 */
using Client.Features.Chapters;
using Client.Features.Tribes;

namespace Client.Features.Visits;

[Binding("gui/game_gui.qpk", "win_visit_buff")]
public sealed class GGUIMonoVisitBuff : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnGo;
    public _TKVCNVMonoContainerWnd<GGUIMonoVisitChapterBonusItem> monoBonusContainer;
}

/// <summary>What each chapter of the campaign does for visits. That of the last one cleared holds.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeVisitBuff", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.VISIT)]
public sealed partial class GGUIWndVisitBuff : _A_GGUI_Wnd<GGUIMonoVisitBuff>
{
    [Part] Container<VisitChapterBonus, GGUIWndVisitChapterBonusItem> monoBonusContainer;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    protected override void _onShowWndQX()
    {
        var rows = Tables.visitChapterBonusRefCore.refList;
        // The last cleared row in table order counts, even if an earlier one isn't cleared. The
        // result is -1 if none is, and then no row is marked and nothing scrolls.
        var current = rows.FindLastIndex(IsClear);
        monoBonusContainer.Show(rows.Select((row, index) => new VisitChapterBonus(TitleOf(row), IsClear(row), index == current,
            row.player_property_show.propertyObjList.ConvertAll(static one => new VisitChapterBonusAttrInfo(one, showPrefix: false)))));
        if (current >= 0)
            scope.Run(async () =>
            {
                await scope.NextFrame();
                // The rate runs from 0 at the first row to 1 at the last: index 2 of 5 rows gives
                // 2 / 4 = 0.5. With a single row the divisor is held at 1 instead of 0.
                monoBonusContainer.moveToVerticalRate(current / Math.Max(1f, rows.Count - 1));
            });
    }

    [Listen(WinMsgType.ON_VISIT_CLOSED)]
    protected override void _doQuitNode() => VisitWays.Leave(typeof(GQueueAddNodeVisitBuff));

    /// <summary>
    /// Chapter id 0 is the bonus held from the start and needs no clearing. For other ids the
    /// chapter must exist in the table before the player's progress is asked about.
    /// </summary>
    static bool IsClear(VisitChapterBonusRefObj row) =>
        row.chapter_id == 0
        || Tables.chapterRefCore.getRef(row.chapter_id) != null && PlayerChapterComponent.instance.isChapterClear(row.chapter_id);

    static string TitleOf(VisitChapterBonusRefObj row) =>
        Text(row.chapter_id == 0 ? "#1_visit_chapter_bouns_init" : Tables.chapterRefCore.getRef(row.chapter_id)?.chapter_name ?? "");

    [Click] static void btnGo() => new GQueueMainNodeThirdChapterTribe(CampaignWays.OpenBriefing).Open();
}
