/*
 * Lists the player's tribes in a grid so that the detail page can switch between them. setInfo
 * sorts and fills the grid and marks the current tribe; Pick closes the list and announces another
 * choice by message, and whoever listens changes the tribe.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "tribe_quick_select")]
public sealed class GGUIMonoTribeQuickSelect : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoTribeQuickSelectItem> monoTribeGrid;
}

/// <summary>Leads to another of the player's tribes; those that lack a governor come first.</summary>
[Window]
public sealed partial class GGUIWndTribeQuickSelect : _A_GGUI_PrefabSubWnd<GGUIMonoTribeQuickSelect>
{
    [Part(Selects = Selects.One)] Grid<TribeInfo, GGUIWndTribeQuickSelectItem> monoTribeGrid;

    public void setInfo(TribeInfo? curTribe)
    {
        if (curTribe == null)
            return;
        // False sorts before true, and the negative signs put high values first. A tribe of level
        // 3 without a governor thus comes before one of level 20 that has one; among equals the
        // higher level, then the faster levy, then the smaller id wins.
        monoTribeGrid.Show(
            PlayerTribeComponent.instance.Owned.OrderBy(static tribe =>
                (tribe.hasDispatchHero(), -tribe.level, -tribe.totalLevySpeed, tribe.id)));
        monoTribeGrid.SetSelection(curTribe);
    }

    protected override void _onShowWndQX() => scope.TakeBackKey(_doQuitNode);

    protected override void _doQuitNode() => hideWnd();

    [Click("monoTribeGrid")]
    void Pick(TribeInfo tribe)
    {
        _doQuitNode();
        // Choosing the tribe that is already shown only closes the list, which spares the page a
        // needless reload.
        if (tribe != monoTribeGrid.Selected)
            WinMsg.SendMsg(WinMsgType.ON_TRIBE_QUICK_SELECT_TRIBE, tribe);
    }
}

public sealed class GGUIMonoTribeQuickSelectItem : _TKVCNVMonoGridItem
{
    public SceneObject btnClick, goRedTip, goSelected;
    public Image imgBuildingIcon, imgHeroIcon;
    public List<SceneObject> goDispatch = [], goNotDispatch = [];
    public Label txtTribeName, txtTribeLevel;
    public GGUIMonoTribeClassType monoClassType;
}

[Window]
public sealed partial class GGUIWndTribeQuickSelectItem : ListCell<TribeInfo, GGUIMonoTribeQuickSelectItem>
{
    protected override void Show(TribeInfo tribe)
    {
        wnd.imgBuildingIcon.Show(tribe.getHeadIcon());
        wnd.txtTribeName.Text = tribe.tribeName;
        wnd.txtTribeLevel.Say("#1_level", tribe.level);
        wnd.imgHeroIcon.Show(tribe.tribeDispatchHeroHeadIcon);
        wnd.goDispatch.ShowIf(tribe.hasDispatchHero());
        wnd.goNotDispatch.ShowIf(!tribe.hasDispatchHero());
        wnd.goRedTip.Active = !tribe.hasDispatchHero();
        wnd.monoClassType.Show(tribe.tribeRef.hero_class, tribe.tribeDispatchHeroRef);
    }
}
