/*
 * Declares the fields of views about sending a child to a tribe: a main view with slots, a picker,
 * a replacement prompt, a success view and a breakdown of additions. The classes have no behaviour
 * of their own. [Binding] ties a view to its package and entry, while the grids, items and slots
 * without one are reached through the fields of the bound views.
 */
namespace Client.Features.Tribes;

// Templates for sending the family out to a tribe. No window takes them; the gallery shows them.

[Binding("gui/game_gui.qpk", "win_tribe_dispatch_main")]
public sealed class GGUIMonoTribeDispatchMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnConsort, btnAddition, btnBazaar;
    public Image imgConsort;
    public Label txtConsortName, txtConsortDesc, txtBazaarDesc;
    public GGUIMonoTribeChildSlotGrid monoSlotGrid;
}

[Binding("gui/game_gui.qpk", "win_tribe_dispatch_child")]
public sealed class GGUIMonoTribeDispatchChild : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnConfirm;
    public GGUIMonoTribeChildGrid monoChildGrid;
}

[Binding("gui/game_gui.qpk", "win_tribe_dispatch_child_replace")]
public sealed class GGUIMonoTribeDispatchChildReplace : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnCancel, btnConfirm;
    /// <summary>
    /// Both use the grid's item type, so a change to GGUIMonoTribeChildItem concerns these two as
    /// well as the grids.
    /// </summary>
    public GGUIMonoTribeChildItem monoCurChild, monoNewChild;
}

[Binding("gui/game_gui.qpk", "win_tribe_child_dispatch_suc")]
public sealed class GGUIMonoTribeChildDispatchSuc : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Image imgIcon;
    public Label txtName;
    public GGUIMonoLevyRates monoSpeeds;
}

[Binding("gui/game_gui.qpk", "win_tribe_child_addition_detail")]
public sealed class GGUIMonoTribeChildAdditionDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoLevyRates monoSpeeds;
    public GGUIMonoTribeChildGrid monoChildGrid;
}

public sealed class GGUIMonoTribeChildGrid : _TKVCNVMonoGridWnd<GGUIMonoTribeChildItem>;

public sealed class GGUIMonoTribeChildItem : _TKVCNVMonoGridItem
{
    public SceneObject btnSelect, goSelected, goDispatch;
    public Image imgIcon;
    public Label txtName;
    public GGUIMonoLevyRates monoSpeeds;
}

public sealed class GGUIMonoTribeChildSlotGrid : _TKVCNVMonoContainerWnd<GGUIMonoTribeChildSlotItem>;

/// <summary>
/// Not interchangeable with GGUIMonoTribeChildItem: it derives from the window base, not the grid
/// item, and has empty and lock objects but no levy rates.
/// </summary>
public sealed class GGUIMonoTribeChildSlotItem : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClick, goEmpty, goLock;
    public Image imgIcon;
    public Label txtName;
}
