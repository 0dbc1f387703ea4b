/*
 * Lists the player's heroes in default order with the current one selected, and announces the one
 * that is tapped. It changes no hero itself: the hero window and its tabs listen for the message
 * and turn to him.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_quick_select_list")]
public sealed class GGUIMonoHeroQuickSelectList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoHeroSimpleItemGrid monoHeroGrid;
}

/// <summary>Turns the page to another hero. No node opens it; it goes with the page.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroQuickSelectList : _A_GGUI_Wnd<GGUIMonoHeroQuickSelectList>
{
    [Part] Grid<HeroInfo, GGUIWndHeroSimpleItem> monoHeroGrid;

    protected override void _onShowWndQX()
    {
        monoHeroGrid.Show(PlayerHeroComponent.instance.Sorted(HeroInfo.sortDefault));
        // Follows the filling of the grid, as the selection is one of its entries.
        monoHeroGrid.SetSelection(GUIAddSceneHeroInfo.instance.heroInfo);
        scope.TakeBackKey(_doQuitNode);
    }

    protected override void _doQuitNode() => _ = hideWnd();

    [Click(nameof(monoHeroGrid))]
    void Pick(HeroInfo hero)
    {
        _doQuitNode();
        WinMsg.SendMsg(WinMsgType.ON_HERO_QUICK_SELECT_HERO, hero);
    }
}
