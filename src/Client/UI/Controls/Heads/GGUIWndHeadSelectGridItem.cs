/*
 * Fills a cell with someone's icon and name and answers a tap with that one's id through onClick.
 * The tap itself changes no mark; the marks follow only setSelectState, which setHeadShowData also
 * calls.
 */
namespace Client.UI;

/// <summary>Someone whose face can be chosen from a list.</summary>
public interface _IGGUIWndHeadSelectGridItemShowable
{
    long id { get; }
    GSpriteIndex? getHeadIcon();
    string getName();
}

public sealed class GGUIMonoHeadSelectGridItem : _TKVCNVMonoGridItem
{
    public Image imgHeadIcon;
    public Label txtName;
    public SceneObject btnSelect;
    public List<SceneObject> selectShowList = [];
}

/// <summary>A face to choose.</summary>
[Window]
public sealed partial class GGUIWndHeadSelectGridItem : _A_GGUI_GridItem_SWnd<GGUIMonoHeadSelectGridItem>
{
    _IGGUIWndHeadSelectGridItemShowable? _shown;

    /// <summary>Told whom the player has chosen.</summary>
    public Action<long>? onClick { private get; set; }

    public void setHeadShowData(_IGGUIWndHeadSelectGridItemShowable showData, bool isSelect)
    {
        // Kept because the id is read at the tap, so a cell that was filled again answers with the
        // newer one.
        _shown = showData;
        wnd.imgHeadIcon.Show(showData.getHeadIcon());
        wnd.txtName.Text = showData.getName();
        setSelectState(isSelect);
    }

    public void setSelectState(bool isSelect) => wnd.selectShowList.ForEach(one => one.Active = isSelect);

    [Click]
    void btnSelect()
    {
        // Nobody can be chosen before the cell was first filled.
        if (_shown != null)
            onClick?.Invoke(_shown.id);
    }
}
