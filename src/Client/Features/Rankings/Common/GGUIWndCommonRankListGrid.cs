/*
 * Shows rows of any ranking through _IRankListItemData, whatever feature they come from.
 * setShowData stores how scores are to be written and passes the rows to the grid, whose Fill then
 * hands each row and that choice to a cell. A click travels back as the row's cid.
 */
namespace Client.Features.Rankings;

public sealed class GGUIMonoCommonRankListGrid : _TKVCNVMonoGridWnd<GGUIMonoCommonRankListGridItem>;

/// <summary>The rank list of any feature, over <c>&lt;ranks id="monoGrid"/&gt;</c>.</summary>
[Window]
public sealed partial class GGUIWndCommonRankListGrid : Grid<_IRankListItemData, GGUIWndCommonRankListGridItem>
{
    bool _isShowOriginScore;

    /// <summary>Told the id of the player or alliance.</summary>
    public Action<long>? onClickItem { get; set; }

    /// <param name="isShowOriginScore">In plain digits.</param>
    public void setShowData(IEnumerable<_IRankListItemData> rankList, bool isShowOriginScore = false)
    {
        // Must precede Show, because Fill reads the field when it draws a cell.
        _isShowOriginScore = isShowOriginScore;
        Show(rankList, keepsPlace: true);
    }

    protected override void _onWndInitDone()
    {
        base._onWndInitDone();
        // The callback is looked up at the click, so it may be set or replaced after the window is
        // ready; while it is null, clicks do nothing.
        Clicked += row => onClickItem?.Invoke(row.cid);
    }

    protected override void Fill(GGUIWndCommonRankListGridItem cell, _IRankListItemData thing) =>
        cell.setShowData(thing, _isShowOriginScore);
}

public sealed class GGUIMonoCommonRankListGridItem : _TKVCNVMonoGridItem
{
    public List<SceneObject> listSpecialRankView = [];
    public SceneObject btnClick;
    public Label txtRank, txtName, txtScore, txtGearLevel;
    public Image imgAllianceIcon, imgGearIcon;
}

[Window]
public sealed partial class GGUIWndCommonRankListGridItem : _A_GGUI_GridItem_SWnd<GGUIMonoCommonRankListGridItem>,
    IShows<_IRankListItemData>
{
    /// <summary>
    /// For lists that know a cell only as IShows; the score then appears as the row's prepared
    /// text.
    /// </summary>
    public void Show(_IRankListItemData row) => setShowData(row, false);

    public void setShowData(_IRankListItemData row, bool isShowOriginScore)
    {
        // Names are chosen by players, so marks in them must not act as formatting.
        wnd.txtName.Text = TextMarks.Escape(row.name);
        wnd.txtScore.Text = isShowOriginScore ? $"{row.score}" : row.value;
        Places.Show(row.rank, wnd.listSpecialRankView, wnd.txtRank);
        wnd.imgAllianceIcon.Object.Active = row.icon != null;
        wnd.imgAllianceIcon.Show(row.icon);
        // A gearId of 0 means no gear and hides icon and level together, though both are still
        // filled below.
        wnd.imgGearIcon.Object.Active = wnd.txtGearLevel.Object.Active = row.gearId != 0;
        wnd.imgGearIcon.Show(GRefdataCoreMgr.instance.getPlayerGearRefObj(row.gearId, row.gearLevel)?.icon);
        wnd.txtGearLevel.Text = Text("#1_level", row.gearLevel);
    }
}
