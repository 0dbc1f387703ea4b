namespace Client.UI;

/// <summary>An item with its icon, its frame and how many there are.</summary>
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

/// <summary>An item that something costs.</summary>
public sealed class GGUIMonoCommonCostItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoCommonItem;

    /// <summary>Of the number, if the player has too little.</summary>
    public Color notEnoughColor = new(1, 0, 0, 1);

    /// <summary>The number tells also how much the player has.</summary>
    public bool showBagItemNum;
}

public sealed class GGUIMonoCommonCostItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoCommonCostItem>;
