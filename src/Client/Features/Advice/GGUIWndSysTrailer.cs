/*
 * Lists the functions the player has still to unlock. The list is gathered when the window is
 * shown and passed to the grid once, so an unlock while the page is open doesn't alter it.
 */
using Client.Features.City;

namespace Client.Features.Advice;

public sealed class GGUIMonoSysGrid : _TKVCNVMonoGridWnd<GGUIMonoSysItem>;

[Binding("gui/game_gui.qpk", "win_sys_trailer")]
public sealed class GGUIMonoSysTrailer : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoSysGrid monoSysGrid;
}

/// <summary>What the player hasn't reached yet, as it is when the page opens.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndSysTrailer : _A_GGUI_Wnd<GGUIMonoSysTrailer>
{
    [Part] Grid<FuncUnlockInfo, GGUIWndSysItem> monoSysGrid;

    protected override void _onShowWndQX()
    {
        var locked = new List<FuncUnlockInfo>();
        ZRPlayer.instance.funcUnlockComp.AddRangeFuncUnlockList(locked, static function => !function.isUnloock);
        monoSysGrid.Show(locked);
    }

    /// <summary>
    /// Rolls back by node type, because the node is declared on GUIAddSceneSysTrailer, the page
    /// that holds this window, and not on the window itself.
    /// </summary>
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeSysTrailer));
}

[Page(EMainUIView.SYS_TRAILER, typeof(GGUIWndSysTrailer), typeof(GGUIWndResBar))]
[Node("GQueueMainNodeSysTrailer", View = EZRUIQueueUIViewType.NONE)]
[JumpTarget(EMainNodeEffectOp.SYS_TRAILER)]
public sealed partial class GUIAddSceneSysTrailer : _A_AdditionMainUIScene;
