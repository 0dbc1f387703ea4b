/*
 * Shows strings as lines of text, in a container or in a grid that share the same cell.
 */
namespace Client.UI;

public sealed class GGUIMonoCommonTextItem : _TKVCNVMonoGridItem
{
    public Label txtContent;
}

public sealed class GGUIMonoCommonTextItemContainer : _TKVCNVMonoContainerWnd<GGUIMonoCommonTextItem>;

public sealed class GGUIMonoCommonTextItemGrid : _TKVCNVMonoGridWnd<GGUIMonoCommonTextItem>;

/// <summary>A line of text in a list.</summary>
[Window]
public sealed partial class GGUIWndCommonTextItem : ListCell<string, GGUIMonoCommonTextItem>
{
    /// <summary>
    /// The string goes in unchanged, without a lookup through Text, so pass what the player is to
    /// read.
    /// </summary>
    protected override void Show(string data) => wnd.txtContent.Text = data;
}

[Window]
public sealed partial class GGUIWndCommonTextItemContainer : Container<string, GGUIWndCommonTextItem>;

[Window]
public sealed partial class GGUIWndCommonTextItemGrid : Grid<string, GGUIWndCommonTextItem>;
