/*
 * Frames the three pages of the arena's records and holds what their rows share. The tabs choose
 * among the pages, each tied to a tab by its TabPage attribute, and showing the window selects the
 * default tab. ArenaRivalMono fills the name, id and time of a rival for the rows that derive from
 * it.
 */
using Client.Features.City;

namespace Client.Features.Arena;

/// <summary>
/// Each value is the key of one page, so a new one needs a page with a matching TabPage.
/// </summary>
public enum GGUIArenaRecordTabType { DEFENCE, REVENGE, CHASE }

[Page(typeof(GGUIWndArenaRecord), typeof(GGUIWndResBar))]
[Node("GQueueAddNodeArenaRecord", NeedEnterLastNode = true)]
public sealed partial class GUIAddSceneArenaRecord : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_arena_record")]
public sealed class GGUIMonoArenaRecord : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public TabsMono<GGUIArenaRecordTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>Who attacked the player, who is owed a revenge, and the search for anybody else.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaRecord : _A_GGUI_Wnd<GGUIMonoArenaRecord>
{
    [Part] Tabs<GGUIArenaRecordTabType> monoTabs;
    [TabPage(GGUIArenaRecordTabType.DEFENCE)] GGUIWndArenaDefenceRecord _defences;
    [TabPage(GGUIArenaRecordTabType.REVENGE)] GGUIWndArenaRevengeRecord _foes;
    [TabPage(GGUIArenaRecordTabType.CHASE)] GGUIWndArenaChase _chase;

    /// <summary>
    /// Call it once the window is shown, since showing selects the default tab and overrides an
    /// earlier choice.
    /// </summary>
    public void selectTab(GGUIArenaRecordTabType tabType) => monoTabs.Select(tabType);

    protected override void _onShowWndQX() => selectTab(wnd.monoTabs.tabDefaultShow);
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
}

/// <summary>Base of the rows that name a player who can be fought.</summary>
public abstract class ArenaRivalMono : _TKVCNVMonoGridItem
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label txtNameAndId, txtTime;
    public SceneObject btnCopyId;

    /// <summary>
    /// Fills only the common part. The rows call it first and then set the icon and their own
    /// labels.
    /// </summary>
    public void Show(_IArenaBattleTargetInfo rival, long seconds)
    {
        txtNameAndId.Say("#1_arena_enemy_name_and_id", ArenaTexts.Name(rival.name), $"{rival.cid}");
        txtTime.Text = ArenaTexts.When(seconds);
    }
}
