namespace Client.Features.Consorts;

public sealed class GGUIMonoConsortPosList : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortPosItem> monoConsortPosGrid;

    /// <summary>The space around the list; a tap there chooses all ranks.</summary>
    public SceneObject btnChick;
}

/// <summary>The ranks to filter by, each with how many hold it.</summary>
[Window]
public sealed partial class GGUIWndConsortPosList : _A_GGUI_SubWnd<GGUIMonoConsortPosList>
{
    [Part] Container<long, GGUIWndConsortPosItem> monoConsortPosGrid;

    /// <summary>Told the label and the rank.</summary>
    public event Action<string, long>? onSelectStateChg;

    protected override void _onShowWnd() =>
        monoConsortPosGrid.Show([
            PlayerConsortComponent.AllRanks,
            .. GRefdataCoreMgr.instance.consortPosRefCore.refList.Select(static rank => rank.id),
        ]);

    [Click(nameof(monoConsortPosGrid))] void Pick(long rank) => onSelectStateChg?.Invoke(GGUIWndConsortPosItem.LabelOf(rank), rank);
    [Click] void btnChick() => Pick(PlayerConsortComponent.AllRanks);
}

public sealed class GGUIMonoConsortPosItem : _TKVCNVMonoGridItem
{
    public Label txtDesc;
    public SceneObject btnClick;

    /// <summary>Of a rank that somebody holds, and that nobody does.</summary>
    public Color normalColorDesc = Color.White, speColorDesc = Color.White;
}

[Window]
public sealed partial class GGUIWndConsortPosItem : ListCell<long, GGUIMonoConsortPosItem>
{
    public static string LabelOf(long rank) =>
        Text(
            "#1_win_consort_name",
            GRefdataCoreMgr.instance.consortPosRefCore.getRef(rank)?.name ?? "#1_win_consort_all_Label",
            PlayerConsortComponent.instance.getConsortCountByPosId(rank));

    protected override void Show(long rank)
    {
        wnd.txtDesc.Text = LabelOf(rank);
        KVCNVCommon.setUIObjColor(
            wnd.txtDesc,
            PlayerConsortComponent.instance.getConsortCountByPosId(rank) != 0 ? wnd.normalColorDesc : wnd.speColorDesc);
    }
}

[Binding("gui/game_gui.qpk", "consort_pos_type_bar")]
public sealed class GGUIMonoConsortPosTypeBar : _A_GGUI_BasicUIWndMono
{
    public Label txtTypeName, txtConsortPosAttr, txtCount;
    public SceneObject goSelectShow, goUnselectShow, btnSelect;
}

/// <summary>A rank as the header of a section of a grid, which marks and folds it.</summary>
[Window]
public sealed partial class GGUIWndConsortPosTypeBar : _A_GGUI_PrefabSubWnd<GGUIMonoConsortPosTypeBar>, IShows<Section<ConsortPosRefObj>>
{
    public void Show(Section<ConsortPosRefObj> section)
    {
        wnd.txtTypeName.Say(section.Key.name);
        wnd.txtCount.Text = $"{section.Count}";
        if (section.Count > 0)
            wnd.txtConsortPosAttr.Say(
                "#1_consort_ps_bar_desc",
                ZRGCommon.addColorForRichText($"{section.Key.child_conversion_rate / 100}", "00FF00"));
    }
}
