namespace Client.UI;

/// <summary>Base of the widgets that show how much the player has of something.</summary>
public abstract class HeldItemWidget : TemplateWidget
{
    static readonly WinMsgType[] s_changes =
        [WinMsgType.ON_BAG_ITEM_ADD, WinMsgType.ON_BAG_ITEM_REMOVE, WinMsgType.ON_BAG_ITEM_UPDATE, WinMsgType.CUSTOM_RELOAD];

    protected override WinMsgType[] Follows => s_changes;
}

/// <summary>A price beside what the player has of it.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoCommonCostItemWnd : HeldItemWidget
{
    public EItemType itemType;
    public long itemId, costNum = 1;
    public Image? imgIcon;
    public Label? texCount;

    /// <summary>The number takes the second colour while the player has too little.</summary>
    public bool isUseColor;
    public Color normalColor = Color.White, emptyColor = new(1, 0, 0, 1);

    protected override void Refresh()
    {
        if (ZRGCommon.getItemIcon(itemType, itemId) is { } icon)
            imgIcon.Show(icon);
        var held = ZRGCommon.getItemCount(itemType, itemId);
        if (isUseColor)
            texCount?.Color = held < costNum ? emptyColor : normalColor;
        texCount?.Text = Text("#1_{0}/{1}", held.ToLargeString(), costNum.ToLargeString());
    }
}

/// <summary>An item in its frame.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoCommonItemWnd : HeldItemWidget
{
    public CommonItem item = new();

    /// <summary>Below 0 for as many as the player has.</summary>
    public long count;

    /// <summary>Of a text that takes the count as its {0}.</summary>
    public string transKey = "";

    public GGUIMonoCommonItem? itemMono;

    GGUIWndPrefabItemWnd? _window;

    protected override void Refresh()
    {
        if (itemMono == null)
            return;
        _window ??= new GGUIWndPrefabItemWnd(itemMono);
        _window.setItemInfo(new CommonCostItem(item, count < 0 ? ZRGCommon.getItemCount(item) : count), transKey == "" ? null : transKey);
        _ = _window.showWnd();
    }

    protected override void Release()
    {
        _window?.discard();
        _window = null;
    }

    protected override void OnDestroy() => Release();
}
