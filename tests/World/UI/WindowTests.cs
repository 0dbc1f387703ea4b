using Client.UI;
using Engine;

namespace Tests;

public sealed class WindowTests : UITest
{
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    [Fact]
    public void A_node_opens_its_window_with_its_arguments_and_the_close_button_ends_both()
    {
        var node = new GUIQueueAddNodeRule("Palace rules", "Bow before you speak");
        Queue.AddNode(node);
        Frames();
        var window = GGUIWndRule.instance;
        Assert.True(window.isShow);
        Assert.Equal(("Palace rules", "Bow before you speak"), (window.wnd.txtTitle.Text, window.wnd.txtContent.Text));
        Assert.False(window.wnd.scrollView.Enabled);
        Frames(60);
        Assert.True(window.wnd.scrollView.Enabled);

        UIRoot.Current.Events.Click(window.wnd.btnClose.Object);
        Frames(60);
        Assert.True(node.Closed.IsCompleted);
        Assert.Null(window.getGameObj());
        Assert.Empty(Queue.Nodes);
    }
}
