/*
 * Offers a rise over one or more levels at once. The window is filled when it is shown, from the
 * present row and the highest row that the component finds within reach, and the button sends the
 * request.
 */
using Client.Features.City;

namespace Client.Features.Courtyard;

[Page(typeof(GGUIWndCourtyardCanUpgrade), typeof(GGUIWndResBar))]
[Node("GQueueCourtyardCanUpgrade", NeedEnterLastNode = true)]
public sealed partial class GUIAddSceneCourtyardCanUpgrade : _A_AdditionMainUIScene;

// The name does end with a blank.
[Binding("gui/game_gui.qpk", "win_consort_courtyard_can_upgrade ")]
public sealed class GGUIMonoCourtyardCanUpgrade : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoConsortYardLevels monoLevels;
    public SceneObject btnReturn, btnUpgrade;

    /// <summary>The first is that of the present level.</summary>
    public List<Label> txtConditionList = [];
}

/// <summary>Offers the highest level that is in reach.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndCourtyardCanUpgrade : FullPageWnd<GGUIMonoCourtyardCanUpgrade>
{
    static PlayerConsortCourtyardComponent Yard => PlayerConsortCourtyardComponent.instance;

    protected override void _onShowWndQX()
    {
        // If either row is missing, the window is left as the template has it.
        if (Yard.curConsortYardRef is not { } now || Yard.getCanUpgradeYardRefObj() is not { } after)
            return;
        wnd.monoLevels.Compare(now, after, showsAllChances: true);
        foreach (var (index, label) in wnd.txtConditionList.Index())
        {
            // At level 3 with 5 in reach, the labels stand for 3, 4, 5, 6 and so on; those from 6
            // are hidden. Past the end of the table the row is null, and a comparison with null is
            // false, so that label is hidden too.
            var row = GRefdataCoreMgr.instance.consortYardRefCore.getRef(now.level + index);
            label.Text = row?.getDesc() ?? "";
            label.Object.Active = row?.level <= after.level;
        }
    }

    [Click]
    static void btnUpgrade()
    {
        // Sends the level held now, not the one aimed at.
        if (Yard.curConsortYardRef != null)
            Yard.reqUpgradeConsortYard((int)Yard.yardLevel);
    }
}
