namespace Client.UI;

/// <summary>An item with its icon, its frame and how many there are.</summary>
[TemplateComponent]
public sealed class GGUIMonoCommonItem : _TKVCNVMonoGridItem
{
    public SceneObject? clickBtn;
    public Label? txtNum;
    public Image? icon;
    public Label? txtName;

    /// <summary>Behind the icon, always the same.</summary>
    public Image? iconBgk;

    /// <summary>Tells the quality.</summary>
    public Image? iconPicture;
    public SceneObject? highlight;
    public GGUIMonoIsShowToolTip isShowToolTip = new();

    /// <summary>What turns grey with it.</summary>
    public List<Graphic> grayableList = [];
}

public sealed class GGUIMonoCommonItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoCommonItem>;
