/*
 * Lists the rows of the place table and counts the built places against them. Opening the window
 * and the site-build message both run the same refresh, which reads the table and the player's
 * places anew and keeps nothing between calls.
 */
namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_activity_site_list")]
public sealed class GGUIMonoConsortYardActivitySiteList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtBuildedNum;
    public GGUIMonoConsortYardSiteListContainer monoContainer;
    public List<SceneObject> goUnbuildingAllList = [], goBuildingAllList = [];
}

/// <summary>All places that the garden can ever have.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueConsortYardActivitySiteList", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
public sealed partial class GGUIWndConsortYardActivitySiteList : _A_GGUI_Wnd<GGUIMonoConsortYardActivitySiteList>
{
    [Part] GGUIWndConsortYardSiteListContainer monoContainer;

    protected override void _onShowWndQX() => _refreshWnd();

    [Listen(WinMsgType.ON_CONSORT_YARD_SITE_BUILD)]
    void _refreshWnd()
    {
        var rows = GRefdataCoreMgr.instance.consortYardPlaceRefCore.refList;
        var built = PlayerConsortCourtyardComponent.instance.placeList.Count;
        monoContainer.Show(rows);
        wnd.txtBuildedNum.Say("#1_consort_yard_place_builded_num", built, rows.Count);
        // Both tests compare the same two counts, so one group is shown and the other hidden: 3
        // built of 5 rows shows the first, 5 of 5 the second.
        wnd.goUnbuildingAllList.ShowIf(built != rows.Count);
        wnd.goBuildingAllList.ShowIf(built == rows.Count);
    }
}
