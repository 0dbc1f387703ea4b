/*
 * Lists the miracles of the reference table, owned or not, and opens the info window for the one
 * tapped. The grid takes its rows from the table, while each cell asks PlayerMiracleComponent for
 * the player's own progress. A further window, with the notice that leads to it, tells that the
 * rites have opened.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_miracle_list")]
public sealed class GGUIMonoMiracleList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoGridWnd<GGUIMonoMiracleListGridItem> monoGrid;
}

[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeMiracleList", Type = EZRUIQueueNodeType.MAIN, NeedAutoRemove = true)]
public sealed partial class GGUIWndMiracleList : _A_GGUI_Wnd<GGUIMonoMiracleList>
{
    [Part] Grid<MiracleRefObj, GGUIWndMiracleListGridItem> monoGrid;

    protected override void _onShowWndQX()
    {
        monoGrid.Show(GRefdataCoreMgr.instance.miracleRefCore.refList);
        // The rows come from the table whatever the player owns, so a change only needs the cells
        // redrawn.
        PlayerMiracleComponent.instance.Follow(scope, monoGrid.forceRefreshAllItem);
    }
}

public sealed class GGUIMonoMiracleListGridItem : _TKVCNVMonoGridItem
{
    public SceneObject btnJump;
    public Image imgMiracleIcon;
    public Label txtMiracleName, txtMiracleLevel, txtMiracleEffect;
    public List<SceneObject> listLockShow = [], listUnlockShow = [];
}

[Window]
public sealed partial class GGUIWndMiracleListGridItem : ListCell<MiracleRefObj, GGUIMonoMiracleListGridItem>
{
    protected override void Show(MiracleRefObj row)
    {
        var own = PlayerMiracleComponent.instance.getMiracleInfo(row.id);
        wnd.imgMiracleIcon.Show(row.mini_view);
        wnd.txtMiracleName.Say(row.name);
        // A miracle not owned shows level 1 and the effect of that level, as in the info window.
        wnd.txtMiracleLevel.Say("#1_level", own?.level ?? 1);
        wnd.txtMiracleEffect.Text = row.EffectAt(row.getLevelRefObj(own?.level ?? 1));
        // Exactly one of the two lists is shown, whether the miracle is owned or not.
        wnd.listLockShow.ShowIf(own == null);
        wnd.listUnlockShow.ShowIf(own != null);
    }

    [Click] void btnJump() => new GQueueAddNodeMiracleInfo(Data).Open();
}

[Binding("gui/game_gui.qpk", "win_miracle_unlock")]
public sealed class GGUIMonoMiracleUnlock : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
}

/// <summary>Tells that the rites have opened.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeMiracleUnlock", Type = EZRUIQueueNodeType.MAIN, NeedAutoRemove = true)]
public sealed partial class GGUIWndMiracleUnlock : _A_GGUI_Wnd<GGUIMonoMiracleUnlock>;

/// <summary>
/// Takes a function, so a node is made when that is called and not when the dealer is built.
/// </summary>
public sealed class NoticeDealer_MiracleUnlock() : NodeNotice(static () => new GQueueAddNodeMiracleUnlock());
