/*
 * Fills in the attire pages for titles, outfits and scenes. Each names its kind and badge, and
 * says how its looks are listed and previewed; choosing, describing and wearing follow the base
 * page. Titles and outfits use a curved grid that reports clicks through OnClickItem, scenes a
 * plain grid that reports through a Chosen handler. Either way a click ends in the base Choose.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "attire_page_title")]
public sealed class GGUIMonoPlayerAttiredTitlePage : GGUIMonoAttirePage
{
    public GGUIMonoLookCurveGrid monoGearGrid;
    public Image imgIcon;
}

[Window]
public sealed partial class GGUIWndPlayerAttiredTitlePage : AttirePage<GGUIMonoPlayerAttiredTitlePage>
{
    [Part] GGUIWndLookCurveGrid monoGearGrid;

    protected override EPlayerAttiredTabType Kind => EPlayerAttiredTabType.TITLE;
    protected override long Badge => 10110;

    protected override void ShowList(List<Look> looks)
    {
        // Assigned and not added, so that repeated redraws leave a single handler.
        monoGearGrid.OnClickItem = Choose;
        monoGearGrid.setInfo(looks, Chosen);
    }

    /// <summary>
    /// A look without facts gives a null icon.
    /// </summary>
    protected override void Preview() => wnd.imgIcon.Show(Chosen.Facts?.Icon);

    /// <summary>
    /// A change in the titles redraws the list but keeps the present choice as long as it has
    /// facts.
    /// </summary>
    [Listen(WinMsgType.ON_PLAYER_GEAR_INFO_CHANGE)] void _refreshWnd() => Redraw();
}

[Binding("gui/game_gui.qpk", "attire_page_fashion")]
public sealed class GGUIMonoPlayerAttiredFashionPage : GGUIMonoAttirePage
{
    public GGUIMonoLookCurveGrid monoFashionGrid;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

[Window]
public sealed partial class GGUIWndPlayerAttiredFashionPage : AttirePage<GGUIMonoPlayerAttiredFashionPage>
{
    [Part] GGUIWndLookCurveGrid monoFashionGrid;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    protected override EPlayerAttiredTabType Kind => EPlayerAttiredTabType.FASHION;
    protected override long Badge => 10114;

    protected override void _onShowWndQX()
    {
        // The base comes first: it sets Chosen and draws what is already known. The request
        // follows, so a redraw caused by its answer finds a choice in place.
        base._onShowWndQX();
        Looks.reqFashionList();
    }

    protected override void ShowList(List<Look> looks)
    {
        monoFashionGrid.OnClickItem = Choose;
        monoFashionGrid.setInfo(looks, Chosen);
    }

    /// <summary>
    /// Dresses the player's own character in the chosen outfit. It needs the id alone, so it works
    /// without facts.
    /// </summary>
    protected override void Preview() => monoTdShow.showWnd(Chosen.Id, Param(EPlayerParam.PLAYER_CHAR_ID));

    [Listen(WinMsgType.ON_PLAYER_FASHION_INFO_CHANGE)] void _refreshWnd() => Redraw();
}

[Binding("gui/game_gui.qpk", "attire_page_scene")]
public sealed class GGUIMonoPlayerAttiredScenePage : GGUIMonoAttirePage
{
    public _TKVCNVMonoGridWnd<GGUIMonoLookCell> monoGrid;
    public Image imgIcon;
}

[Window]
public sealed partial class GGUIWndPlayerAttiredScenePage : AttirePage<GGUIMonoPlayerAttiredScenePage>
{
    /// <summary>
    /// Selects.One allows a single mark, which Fill sets again after each redraw.
    /// </summary>
    [Part(Selects = Selects.One)] Grid<Look, GGUIWndLookCell> monoGrid;

    protected override EPlayerAttiredTabType Kind => EPlayerAttiredTabType.SCENE;
    protected override long Badge => 10111;

    protected override void ShowList(List<Look> looks) => Fill(monoGrid, looks);
    protected override void Preview() => wnd.imgIcon.Show(Chosen.Facts?.Icon);

    /// <summary>
    /// Takes the grid's own selection event, where the curved grids need a handler set by hand.
    /// </summary>
    [Chosen(nameof(monoGrid))] void _onClickItem(Look scene) => Choose(scene);
}
