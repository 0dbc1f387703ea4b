using System.Numerics;

namespace Client.UI;

/// <summary>Which way a grid or list scrolls.</summary>
public enum KVGUIListLayoutStyle { HORIZONTAL, VERTICAL }

/// <summary>Base of the bindings of cells. What the template leaves out is the size that its content needs.</summary>
public abstract class _TKVCNVMonoGridItem : _A_GGUI_BasicUIWndMono
{
    public int width, height;
}

/// <summary>Binding of a grid, which shows any number of cells. It has its place in a window without a word more.</summary>
public class _TKVCNVMonoGridWnd<TItem> : _A_GGUI_BasicUIWndMono where TItem : _TKVCNVMonoGridItem
{
    public ScrollView scrollRect;

    /// <summary>What is seen of the content, and the content.</summary>
    public UIRect gridAreaMaskObj, gridAreaUIObj;

    public TItem itemTemplate;

    /// <summary>Between the cells and at the edges.</summary>
    public Vector2 spaceSize = new(16);
    public KVGUIListLayoutStyle layoutStyle = KVGUIListLayoutStyle.VERTICAL;

    /// <summary>The most cells in a line; 0 is as many as fit. The only one of its line fills it.</summary>
    public int perLineItemCount;

    /// <summary>Spreads the cells evenly over the line.</summary>
    public bool autoFixLine = true;
}

/// <summary>Binding of a container, which lays out a few things of any size.</summary>
public class _TKVCNVMonoContainerWnd<TItem> : _A_GGUI_BasicUIWndMono where TItem : _A_GGUI_BasicUIWndMono
{
    public ScrollView scrollRect;
    public SceneObject itemContainer;
    public TItem itemTemplate;
}
