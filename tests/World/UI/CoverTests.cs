/*
 * Checks that the reconnect cover appears only when a wait lasts, and that the loading window
 * shows progress told before it opened.
 */
using Client.UI;

namespace Tests;

public sealed class CoverTests : UITest
{
    static GGUIAddSceneReconnecting Cover => GGUIAddSceneReconnecting.instance;

    [Fact]
    public void Only_a_late_answer_covers_the_screen_and_each_wait_ends_its_own_cover()
    {
        Cover.openAddSceneReconnecting(2, 1);
        Frames(18);
        Cover.closeAddSceneReconnecting(2, 1);
        Frames(60);
        Assert.False(Cover.isEntered);

        Cover.openAddSceneReconnecting(2, 1);
        Frames(40);
        Assert.True(Cover.IsShow);
        // The connection is lost meanwhile: the end of the wait leaves the cover to whoever seeks it.
        Cover.enterScene();
        Frames(130);
        Assert.True(Cover.IsShow);
        Cover.quitScene();
        Assert.False(Cover.isEntered);
    }

    [Fact]
    public void Progress_told_before_the_window_is_there_is_shown_by_it()
    {
        var loading = PUIAddSceneLoading.instance;
        // The window is not open yet, so both values have to be kept until it is.
        loading.setProcess(0.25f, "25%");
        loading.enterScene();
        Frames(2);
        var window = PGUIWndLoadingBk.instance.wnd;
        Assert.Equal(("25%", 0.25f), (window.txtProgress.Text, window.sldProgress.AnchorMax.X));
        loading.quitScene();
        Frames(30);
        Assert.False(PGUIWndLoadingBk.instance.isLoaded);
    }
}
