/*
 * Checks when a cloud over the screen reports that it has covered and that it is gone, how it is
 * released, and that the back key is blocked until it has covered. Callbacks enter their names in
 * Calls, whose order is compared at the end.
 */
using Client.UI;
using Engine;

namespace Tests;

public sealed class CloudTests : PumpTest
{
    static GUIAddSceneCloudBridge Cloud => GUIAddSceneCloudBridge.instance;
    static bool CanGoBack => ZRGUIQueueMgr.instance.canRollBack();

    /// <summary>
    /// With 0 frames the release comes right after the request, with 200 well after it; the order
    /// of the calls must be the same.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(200)]
    public void It_covers_until_it_is_released_and_then_tells_everyone(int framesToRelease)
    {
        Cloud.showCloudBridge(Call("covered"), false, Call("first"));
        Frames(framesToRelease);
        Assert.False(CanGoBack);

        Cloud.setCanHideWnd(Call("released"));
        SecondsUntil("covered");
        Assert.True(CanGoBack && GGUIWndCloudBridge.instance.isShow);
        SecondsUntil("released");
        Frames(2);
        Assert.Equal(["covered", "first", "released"], Calls);
        Assert.False(GGUIWndCloudBridge.instance.isShow);
    }

    [Fact]
    public void Two_that_overlap_both_get_their_turn_though_one_fails()
    {
        Cloud.showCloudBridge(static () => throw new InvalidOperationException("on purpose"), true, Call("a gone"));
        Frames(10);
        Cloud.showCloudBridge(Call("b"), true, Call("b gone"));
        SecondsUntil("b gone", most: 3);
        // The second request joins the cloud of the first, so b is called before either is told of
        // the end, and the exception stops neither.
        Assert.Equal(["b", "a gone", "b gone"], Calls);
    }

    [Fact]
    public void One_that_nobody_releases_lifts_after_a_time_or_with_the_login()
    {
        Cloud.showCloudBridge(null, false, Call("gone"));
        Assert.InRange(SecondsUntil("gone"), GUIAddSceneCloudBridge.MostTime, GUIAddSceneCloudBridge.MostTime + 3);

        Cloud.showCloudBridge(Call("late"));
        Frames(5);
        _A_AdditionUIScene.quitAllPTBAddtionScene();
        Frames(120);
        Assert.Equal(["gone"], Calls);
        Assert.True(CanGoBack);
        Assert.Null(UITree.Find("win_cloud"));
    }
}
