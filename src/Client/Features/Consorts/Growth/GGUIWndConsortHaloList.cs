/*
 * Lists the consort ranks with what each one adds, and shows the sum. On showing, the window fills
 * the grid from ConsortPosHaloData.All() and then reads TotalHaloValue, which sums over what the
 * grid holds, so the two steps cannot be swapped. Each cell draws one rank from its reference row
 * and from the count of consorts holding it.
 */
namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_level_buff")]
public sealed class GGUIMonoConsortHaloList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label textAllHalo;
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortHaloItem> monoConsortHaloGrid;
}

/// <summary>What each rank adds to every child, and what all consorts add together.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueConsortHaloList", View = EZRUIQueueUIViewType.NONE)]
public sealed partial class GGUIWndConsortHaloList : _A_GGUI_Wnd<GGUIMonoConsortHaloList>
{
    [Part] Container<ConsortPosHaloData, GGUIWndConsortHaloItem> monoConsortHaloGrid;

    public long TotalHaloValue => monoConsortHaloGrid.Things.Sum(static rank => rank.actualAddition);

    protected override void _onShowWndQX()
    {
        monoConsortHaloGrid.Show(ConsortPosHaloData.All());
        wnd.textAllHalo.Say("#1_consort_halo_total_add", TotalHaloValue);
    }
}

public sealed class GGUIMonoConsortHaloItem : _TKVCNVMonoGridItem
{
    public Label txtChildAddition, txtHaloAddition, txtConsortPos, txtConsortCount;
    public Image imgPosIcon;

    /// <summary>Seen while nobody holds the rank.</summary>
    public List<SceneObject> goShowList = [];
}

[Window]
public sealed partial class GGUIWndConsortHaloItem : ListCell<ConsortPosHaloData, GGUIMonoConsortHaloItem>
{
    protected override void Show(ConsortPosHaloData data)
    {
        var rank = data.consortPosRefObj;
        wnd.txtChildAddition.Text = Percent(rank.child_conversion_rate);
        // This is the rank's own value, while the total sums actualAddition, so the figures in the
        // cells need not add up to it.
        wnd.txtHaloAddition.Text = $"{rank.halo_value}";
        wnd.txtConsortPos.Say(rank.name);
        wnd.txtConsortCount.Say("#1_consort_count", data.consortcount);
        wnd.imgPosIcon.Show(rank.crown_icon);
        // A count of 0 shows these objects, and 1 or more does not.
        wnd.goShowList.ShowIf(data.consortcount < 1);
    }
}
