/*
 * Lists the flame levels with what each adds to the levy, beside the part that shows the present
 * heat. The rows come from the reference table, and each cell compares its own level with the
 * alliance's to choose between the look of a reached level and that of one still to come.
 */
namespace Client.Features.Alliance;

[Binding("gui/game_gui.qpk", "win_alliance_fete_detail")]
public sealed class GGUIMonoAllianceFlameList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoAllianceFlames monoFlames;
    public _TKVCNVMonoContainerWnd<GGUIMonoAllianceFlameItem> monoAllianceFlameContainer;
}

/// <summary>What each flame adds to the levy.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceFlameLevel", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceFlameLevelList : _A_GGUI_Wnd<GGUIMonoAllianceFlameList>
{
    [Part] GGUIWndAllianceFlames monoFlames;
    [Part] Container<AllianceFlameLevelRefObj, GGUIWndAllianceFlameItem> monoAllianceFlameContainer;

    /// <summary>
    /// Level 0 is left out; Light would show no flame at all in its cell.
    /// </summary>
    protected override void _onShowWndQX() =>
        monoAllianceFlameContainer.Show(GRefdataCoreMgr.instance.allianceFlameLevelRefCore.refList.Where(static row => row.level != 0));
}

public sealed class GGUIMonoAllianceFlameItem : _TKVCNVMonoGridItem
{
    public Label txtFlameLevel, txtFlameDesc;
    public List<SceneObject> imgFlame = [];

    /// <summary>The special one is for a level not yet reached.</summary>
    public Color colorNormal, colorSpecial;
}

[Window]
public sealed partial class GGUIWndAllianceFlameItem : ListCell<AllianceFlameLevelRefObj, GGUIMonoAllianceFlameItem>
{
    protected override void Show(AllianceFlameLevelRefObj row)
    {
        // A comparison with null is false, so without an alliance or a flame each level counts as
        // unreached. At level 3, rows 1 to 3 are reached and row 4 is not.
        var isReached = row.level <= AllianceComponent.instance.GetAllianceInfo()?.CurFlameLevel?.level;
        wnd.txtFlameLevel.Say("#1_alliance_flame_level", row.level);
        wnd.txtFlameDesc.Say("#1_levy_addition_profit", Hundredths(row.levy_addition));
        // Light sets how many flames are seen, two for level 2; the grey then goes over the whole
        // row, hidden ones included.
        GGUIWndAllianceFlames.Light(wnd.imgFlame, row.level);
        wnd.imgFlame.ForEach(flame => flame.Grey(!isReached));
        KVCNVCommon.setUIObjColor([wnd.txtFlameLevel, wnd.txtFlameDesc], isReached ? wnd.colorNormal : wnd.colorSpecial);
    }
}
