using System.Numerics;

namespace Client.UI;

/// <summary>Base of the bindings of all lists.</summary>
public abstract class ListMono : _A_GGUI_BasicUIWndMono
{
    public ScrollView scrollRect;

    /// <summary>Seen while the list is empty.</summary>
    public SceneObject? noneItemsTips;

    /// <summary>What the cells are copies of.</summary>
    public abstract _AKVBasicUIWndMono? Template { get; }

    /// <summary>Where they stand.</summary>
    public abstract UIRect? Content { get; }

    /// <summary>The field without which nothing can be listed, if the template lacks one.</summary>
    public virtual string? Missing => Template.Exists() ? null : "itemTemplate";
}

public abstract class ContainerMono : ListMono
{
    public LayoutGroup itemContainer;

    public override string? Missing => base.Missing ?? (itemContainer.Exists() ? null : nameof(itemContainer));
    public override UIRect? Content => itemContainer?.Rect;
}

/// <summary>Binding of a short list, which has a cell for each thing.</summary>
public class _TKVCNVMonoContainerWnd<T> : ContainerMono where T : _AKVBasicUIWndMono
{
    public T itemTemplate;

    public override T? Template => itemTemplate;
}

public abstract class GridMono : ListMono
{
    public UIRect gridAreaMaskObj, gridAreaUIObj;
    public Vector2 spaceSize;
    public KVGUIListLayoutStyle layoutStyle = KVGUIListLayoutStyle.VERTICAL;

    /// <summary>At most; 0 is as many as fit. A single cell fills its line.</summary>
    public int perLineItemCount = 1;
    public ScrollBar? scrollbar;

    /// <summary>Spreads the cells of a line evenly.</summary>
    public bool autoFixLine;

    public bool IsVertical => layoutStyle == KVGUIListLayoutStyle.VERTICAL;

    public override string? Missing
    {
        get
        {
            if (base.Missing is { } missing)
                return missing;
            if (!scrollRect.Exists())
                return null;
            if (!gridAreaMaskObj.Exists())
                return nameof(gridAreaMaskObj);
            return gridAreaUIObj.Exists() ? null : nameof(gridAreaUIObj);
        }
    }

    public abstract override _TKVCNVMonoGridItem? Template { get; }
    public override UIRect? Content => gridAreaUIObj;
}

/// <summary>Binding of a long list or grid, which has cells only for what is seen.</summary>
public class _TKVCNVMonoGridWnd<T> : GridMono where T : _TKVCNVMonoGridItem
{
    public T itemTemplate;

    public override T? Template => itemTemplate;
}
