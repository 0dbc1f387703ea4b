namespace Client.UI;

/// <summary>Base of the bindings of cells. What the template leaves out is the size that its content needs.</summary>
public abstract class _TKVCNVMonoGridItem : _A_GGUI_BasicUIWndMono
{
    public int width, height;
}
