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

public sealed class GGUIMonoHeadSelectGrid : _TKVCNVMonoGridWnd<GGUIMonoHeadSelectGridItem>;

[Window]
public sealed partial class GGUIWndHeadSelectGridItem : ListCell<_IGGUIWndHeadSelectGridItemShowable, GGUIMonoHeadSelectGridItem>
{
    protected override void Show(_IGGUIWndHeadSelectGridItemShowable data)
    {
        wnd.imgHeadIcon.Show(data.getHeadIcon());
        wnd.txtName.Text = data.getName();
    }
}

/// <summary>Faces of which the player chooses one.</summary>
[Window]
public sealed partial class GGUIWndHeadSelectGrid : Grid<_IGGUIWndHeadSelectGridItemShowable, GGUIWndHeadSelectGridItem>
{
    /// <summary>Told of each new list and of each other choice.</summary>
    public event Action<long>? onSelectIdChg;

    public long currentSelectId { get; private set; }

    /// <summary>Without candidates all stays as it is.</summary>
    /// <param name="defaultSelectId">Counts as chosen also if nobody has it.</param>
    public void addShowData(IReadOnlyList<_IGGUIWndHeadSelectGridItemShowable>? showList, long defaultSelectId)
    {
        if (showList is not { Count: > 0 })
            return;
        Show(showList, keepsPlace: true);
        SetSelection(showList.Where(one => one.id == defaultSelectId));
        Tell(defaultSelectId);
    }

    protected override void _onWndInitDone()
    {
        Selects = Selects.One;
        Chosen += one => Tell(one.id);
    }

    protected override void _onDiscard() => onSelectIdChg = null;

    void Tell(long id)
    {
        currentSelectId = id;
        onSelectIdChg?.Invoke(id);
    }
}
