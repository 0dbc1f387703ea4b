/*
 * Holds two windows about consorts. The first shows a grid of faces over the reference data and
 * the player's own consorts under rank headers, and redraws the faces when a consort is picked.
 * The second shows one consort in a room and builds a roll of rooms inside that stage; when the
 * roll reports another consort, the name and figure follow. The roll belongs to a shared manager,
 * so it is discarded on hide.
 */
using Client.Features.Consorts;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_consorts")]
public sealed class SampleConsortsMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoConsortIconGrid monoIcons;
    public _TKVCNVMonoGridWnd<GGUIMonoConsortSimpleItem> monoRanks;
}

/// <summary>Shows the faces that pick a consort, and the headers of their ranks.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("SampleConsortsNode")]
public sealed partial class SampleConsortsWnd : _A_GGUI_Wnd<SampleConsortsMono>
{
    [Part] GGUIWndConsortIconGrid monoIcons;
    [Part] Grid<ConsortInfo, GGUIWndConsortSimpleItem> monoRanks;

    static List<ConsortRefObj> All => GRefdataCoreMgr.instance.consortRefCore.refList;

    /// <summary>
    /// Groups the cells by the consort's current rank row, with one header per group. It is
    /// declared at init, before the first Show fills the grid.
    /// </summary>
    protected override void _onWndInitDoneQX() =>
        monoRanks.Sections<ConsortPosRefObj, GGUIWndConsortPosTypeBar>(static one => one.CurConsortPosInfo);

    protected override void _onShowWndQX()
    {
        // With an empty list the chosen row is null.
        monoIcons.setInfo(All, All.FirstOrDefault());
        monoRanks.Show(PlayerConsortComponent.instance.Sorted(ConsortInfo.sortByConsortPos));
    }

    /// <summary>
    /// Choosing a face only sends a message; this answer to it passes the same list again with the
    /// new row as the chosen one.
    /// </summary>
    [Listen(WinMsgType.ON_SELECT_CONSORT)] void Pick(ConsortRefObj row) => monoIcons.setInfo(All, row);
}

[Binding("gui/gallery.qpk", "sample_consort_roll")]
public sealed class SampleConsortRollMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtName;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

/// <summary>The rooms of the player's consorts, to be dragged past.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("SampleConsortRollNode", NeedEnterLastNode = true, isOnlyUINode = false)]
public sealed partial class SampleConsortRollWnd : _A_GGUI_Wnd<SampleConsortRollMono>
{
    const float RoomWidth = 12;

    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    readonly ShowcaseConsortRollInputDealer _input = new();

    static PlayerConsortComponent Roster => PlayerConsortComponent.instance;

    /// <summary>
    /// The roll can be built only inside the stage, so it waits for the callback that hands over
    /// the set. Its own callback calls Show without setStands, which changes the consort but does
    /// not build the roll a second time.
    /// </summary>
    protected override void _onShowWndQX() =>
        Show(Roster.consorts.FirstOrDefault(), set =>
            ConsortRollShowMgr.instance.setInfoInIt(
                [.. Roster.consorts.Select(static one => new ConsortRollInfo(one))], set,
                set.FindInChildren("stage"), RoomWidth, item => Show(Roster.getConsortInfo(item.id))));

    protected override void _onHideWndQX() => ConsortRollShowMgr.instance.discardAll();

    /// <summary>
    /// A null consort, as when the player has none, gives an empty name and passes null for both
    /// figure and background.
    /// </summary>
    void Show(ConsortInfo? consort, Action<SceneObject>? setStands = null)
    {
        wnd.txtName.Text = consort?.getName() ?? "";
        monoTdShow.showWnd(consort?.consortRefObj.td_show, consort?.consortRefObj.bg_prefab, _input, setStands);
    }
}
