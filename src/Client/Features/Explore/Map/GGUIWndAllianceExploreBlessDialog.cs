/*
 * Lists the blessings that the alliance has reached, with one cell for each type. On showing, each
 * type is turned into the row of its present level by getCurBlessDesc, types without a row are
 * left out, and the container hands the remaining rows to the cells.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "win_alliance_explore_bless_detail")]
public sealed class GGUIMonoAllianceExploreBlessDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoContainerWnd<GGUIMonoAllianceExploreBlessItem> monoBlessings;
}

/// <summary>The blessings that are in force.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAllianceExploreBlessDialog", View = EZRUIQueueUIViewType.ALLIANCE)]
public sealed partial class GGUIWndAllianceExploreBlessDialog : _A_GGUI_Wnd<GGUIMonoAllianceExploreBlessDialog>
{
    [Part] Container<AllianceBlessRefObj, GGUIWndAllianceExploreBlessItem> monoBlessings;

    /// <summary>
    /// Joins two sources: the alliance knows the level reached for a type, and the reference data
    /// hold the row for that type and level. The result is null when the type has no level yet.
    /// </summary>
    public static AllianceBlessRefObj? getCurBlessDesc(EAllianceBlessType type) =>
        AllianceComponent.instance.GetBlessInfo(type) is { } reached
            ? GRefdataCoreMgr.instance.getAllianceBlessLevel(type, reached.allianceTaskLevel)
            : null;

    /// <summary>
    /// OfType drops the nulls as well as narrowing the type. Enum.GetValues goes by numeric value,
    /// so the numbers of the enum decide the order of the list.
    /// </summary>
    protected override void _onShowWndQX() =>
        monoBlessings.Show(Enum.GetValues<EAllianceBlessType>().Select(getCurBlessDesc).OfType<AllianceBlessRefObj>());
}

public sealed class GGUIMonoAllianceExploreBlessItem : _TKVCNVMonoGridItem
{
    public RawImage imgBg;
    public Label txtName, txtBless, txtBlessLevel;
}

[Window]
public sealed partial class GGUIWndAllianceExploreBlessItem : ListCell<AllianceBlessRefObj, GGUIMonoAllianceExploreBlessItem>
{
    protected override void Show(AllianceBlessRefObj row)
    {
        wnd.imgBg.Show(row.bless_bg);
        wnd.txtName.Say(row.bless_name);
        wnd.txtBless.Say(row.effect_desc_cur, row.effect_desc_args);
        wnd.txtBlessLevel.Say("#1_level", row.bless_level);
    }
}
