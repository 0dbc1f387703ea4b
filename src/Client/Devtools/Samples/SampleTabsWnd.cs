/*
 * Shows a window with three tab pages and a countdown that starts over when it ends. The node
 * opens it through setParam, which picks the tab and starts the deadline. The ranks page lives
 * here too: its grid draws rows with SampleRankCell and reports chosen ones to Tell, which shows a
 * tip. The pages for items and cells are classes of their own.
 */
namespace Client.Devtools;

/// <summary>
/// The names tie the TabPage fields to their tabs; NONE has no page in this window.
/// </summary>
public enum ESampleTab { NONE, ITEMS, RANKS, CELLS }

[Binding("gui/gallery.qpk", "sample_tabs")]
public sealed class SampleTabsMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtTime;
    public TabsMono<ESampleTab> monoTabs;
    public UIRect pageParent;
}

/// <summary>Shows how tabs, lists, deadlines and floating tips are declared.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class SampleTabsWnd : _A_GGUI_Wnd<SampleTabsMono>
{
    [Part] Tabs<ESampleTab> monoTabs;
    [TabPage(ESampleTab.ITEMS)] SampleItemsPage _items;
    [TabPage(ESampleTab.RANKS)] SampleRanksPage _ranks;
    [TabPage(ESampleTab.CELLS)] SampleCellsPage _cells;

    /// <summary>
    /// End names Restock, which starts this same deadline again, so the countdown goes round
    /// without any other timer.
    /// </summary>
    [Deadline(End = nameof(Restock))] readonly Deadline _stock = new();

    /// <summary>
    /// Restock comes before the label is bound, so that the label gets a deadline that is already
    /// running.
    /// </summary>
    [Node("SampleTabsNode")]
    public void setParam(ESampleTab tab)
    {
        monoTabs.Select(tab);
        Restock();
        wnd.txtTime.Show(_stock, TimeUtil.SecondsToTime_ms, "#gallery_restock");
    }

    void Restock() => _stock.Start(90_000);
}

[Binding("gui/gallery.qpk", "sample_tab_ranks")]
public sealed class SampleRanksMono : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<SampleRankMono> monoGrid;
    public GGUIMonoStrTip monoTip;
}

/// <summary>A sorted list whose rows come in turn, of which several can be chosen.</summary>
[Window]
public sealed partial class SampleRanksPage : _A_GGUI_PrefabSubWnd<SampleRanksMono>
{
    /// <summary>
    /// Many lets several rows be chosen at once; Interval spaces out their appearance.
    /// </summary>
    [Part(Selects = Selects.Many, Interval = 0.05)] Grid<PlayerLevelRefObj, SampleRankCell> monoGrid;
    [Part] FloatingTips<GGUIWndStrTip> monoTip;

    protected override void _onShowWndQX() =>
        monoGrid.Show(GRefdataCoreMgr.instance.playerLevelMap.makeNewAllRefList().OrderByDescending(static rank => rank.exp));

    /// <summary>
    /// Show may give no tip, in which case the text is skipped.
    /// </summary>
    [Chosen(nameof(monoGrid))]
    void Tell(PlayerLevelRefObj rank) => monoTip.Show()?.setTipData(Text(rank.name));
}

public sealed class SampleRankMono : _TKVCNVMonoGridItem
{
    public Label txtName, txtNum;
    public SceneObject btnSelect, goSelect;
}

[Window]
public sealed partial class SampleRankCell : ListCell<PlayerLevelRefObj, SampleRankMono>
{
    /// <summary>
    /// Fills the cell from the row it is given and keeps nothing, so it can be filled again with
    /// another row.
    /// </summary>
    protected override void Show(PlayerLevelRefObj rank)
    {
        wnd.txtName.Text = Text(rank.name);
        wnd.txtNum.Text = rank.exp.ToLargeString();
    }
}
