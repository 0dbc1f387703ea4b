using System.Numerics;

namespace Client.UI;

/// <summary>Binding of a short list: see <see cref="_ATKVCNVSubWndBasicContainer{T1, T2, T3}"/>.</summary>
public abstract class _TKVCNVMonoContainerWnd<T> : _A_GGUI_BasicUIWndMono where T : _AKVBasicUIWndMono
{
    public ScrollView scrollRect;
    public LayoutGroup itemContainer;
    public T itemTemplate;
}

/// <summary>Binding of a long list or grid, which has cells only for what is seen.</summary>
public abstract class _TKVCNVMonoGridWnd<T> : _A_GGUI_BasicUIWndMono where T : _AKVBasicUIWndMono
{
    public ScrollView scrollRect;
    public UIRect gridAreaMaskObj, gridAreaUIObj;
    public T itemTemplate;
    public Vector2 spaceSize;
    public KVGUIListLayoutStyle layoutStyle = KVGUIListLayoutStyle.VERTICAL;
    public int perLineItemCount = 1;
    public ScrollBar? scrollbar;
    public bool autoFixLine;
}
