/*
 * Lists the children of one consort under a heading for each type, with a total above. setInfo
 * gathers them type by type and passes them to Show, which fills the grid; the grid groups them by
 * childType under the type bars. Each cell then switches its parts by that same type, and a click
 * on a child opens the page where its kind is handled.
 */
using Client.Features.Children;
using Client.Features.Marriage;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_child_details")]
public sealed class GGUIMonoConsortChildDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtChildCount;

    /// <summary>Its sections, from the top.</summary>
    public List<EConsortChildType> childSet = [];
    public _TKVCNVMonoGridWnd<GGUIMonoConsortChildItem> monoChildGrid;
}

/// <summary>A consort's children, growing and grown, in sections that fold.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortChildDetail : _A_GGUI_Wnd<GGUIMonoConsortChildDetail>
{
    [Part] Grid<_IConsortChildShowable, GGUIWndConsortChildItem> monoChildGrid;

    /// <summary>
    /// Children are gathered in the order of childSet, so that list decides the order of the
    /// sections. A type missing from it is neither shown nor counted in the total.
    /// </summary>
    [Node("GQueueAddNodeConsortChildDetail")]
    public void setInfo(ConsortInfo consortInfo) =>
        Show([.. wnd.childSet.SelectMany(type => new ConsortChildItemSet(consortInfo, type).Children)]);

    public void Show(List<_IConsortChildShowable> children)
    {
        wnd.txtChildCount.Text = $"{children.Count}";
        monoChildGrid.Show(children);
    }

    /// <summary>
    /// Grouping and cells both go by childType, so a child's look always matches the section it
    /// stands in.
    /// </summary>
    protected override void _onWndInitDoneQX() =>
        monoChildGrid.Sections<EConsortChildType, GGUIWndConsortChildItemTypeBar>(static child => child.childType);

    /// <summary>Leads to the page of all such children.</summary>
    [Click(nameof(monoChildGrid))]
    static void Visit(_IConsortChildShowable child)
    {
        // The cast gives null for a child that isn't an AdultInfo, and null falls through to the
        // last arm. Such a child leads to the child list, as does an adult whose status is none of
        // the three named.
        _AZRUIQueueBaseNode page = (child as AdultInfo)?.EChildAllianceState switch
        {
            EAdultAllianceStatus.SINGLE => new GQueueAdultSingle(),
            EAdultAllianceStatus.LOVE => new GQueueAdultLoveList(),
            EAdultAllianceStatus.MARRIED => new GQueueAdultMarryList(),
            _ => new GQueueChildList(),
        };
        page.Open();
    }
}

[Binding("gui/game_gui.qpk", "consort_child_type_bar")]
public sealed class GGUIMonoConsortChildItemTypeBar : _A_GGUI_BasicUIWndMono
{
    public Label txtTypeName;
    public SceneObject goSelectShow, goUnselectShow, btnSelect;
}

[Window]
public sealed partial class GGUIWndConsortChildItemTypeBar : _A_GGUI_PrefabSubWnd<GGUIMonoConsortChildItemTypeBar>,
    IShows<Section<EConsortChildType>>
{
    /// <summary>
    /// The section's key becomes the end of the text key, so a new or renamed type needs a text of
    /// the matching name. With 3 children the title is followed by "(3)".
    /// </summary>
    public void Show(Section<EConsortChildType> section) =>
        wnd.txtTypeName.Text = $"{Text($"#1_consort_child_detail_bar_{section.Key}")}({section.Count})";

    public void setShowData(string titleKey) => wnd.txtTypeName.Say(titleKey);
}

public sealed class GGUIMonoConsortItemStateShowItem
{
    public List<EConsortChildType> enableState = [];
    public List<SceneObject> go = [];

    /// <summary>Grey in those states.</summary>
    public List<Graphic> enableGrayList = [];

    public bool isStateEnable(EConsortChildType state) => enableState.Contains(state);
}

public sealed class GGUIMonoConsortChildItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public Label txtName, txtLevel, txtProperty, txtTitle, txtMarriagePlayer;
    public List<GGUIMonoConsortItemStateShowItem> controlState = [];

    /// <summary>What one entry shows, no other hides.</summary>
    public void refreshState(EConsortChildType state)
    {
        // False sorts before true, so the entries that don't match hide their objects first and
        // the matching ones show theirs last. If two entries share a frame and only one matches,
        // the frame ends up visible; in list order the other could hide it again. Shared graphics
        // end up grey by the same rule.
        foreach (var entry in controlState.OrderBy(entry => entry.isStateEnable(state)))
        {
            entry.go.ShowIf(entry.isStateEnable(state));
            entry.enableGrayList.ForEach(graphic => graphic.Grey(entry.isStateEnable(state)));
        }
    }
}

[Window]
public sealed partial class GGUIWndConsortChildItem : ListCell<_IConsortChildShowable, GGUIMonoConsortChildItem>
{
    protected override void Show(_IConsortChildShowable child)
    {
        wnd.icon.Show(child.getHeadIcon());
        // A null name and an empty one both fail the pattern, and get the text for a child without
        // a name.
        wnd.txtName.Text = child.getName() is { Length: > 0 } name ? name : Text("#1_child_not_name");
        wnd.txtLevel.Text = $"{child.curlevel}/{child.maxlevel}";
        wnd.txtProperty.Text = child.TotalAttr.ToLargeString();
        wnd.txtTitle.Text = child.title;
        wnd.txtMarriagePlayer.Text = child.marriagePlayerName;
        wnd.refreshState(child.childType);
    }
}
