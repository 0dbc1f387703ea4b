/*
 * Covers the two sides of the debug panel: the page that collects log texts, and the clicks that
 * open and close it. The first test writes to the log directly, the second moves a pointer and
 * pumps frames.
 */
using Client.Core;
using Engine;

namespace Tests;

public sealed class DebugPanelTests : WorldTest
{
    [Fact]
    public void The_log_page_keeps_the_latest_errors_and_warnings()
    {
        using var page = new LogRenderer();
        Log.Info("info");
        Log.Warning("first");
        // With "first" these make 120 warnings, the most the page keeps, and "info" is not among
        // them. Texts runs from newest to oldest, so the error that follows pushes "first" off the
        // end.
        Parallel.For(0, 119, static i => Log.Warning($"{i}"));
        Assert.Equal("first", page.Texts[^1]);
        Log.Error("last");
        Assert.Equal(120, page.Texts.Length);
        Assert.StartsWith("last", page.Texts[0]);
        Assert.DoesNotContain("first", page.Texts);
    }

    [Fact]
    public void A_click_shows_a_page_and_another_hides_it()
    {
        var panel = new SceneObject("panel").Add<PTBDebug>();
        Frames();
        Click();
        Log.Warning("to be drawn");
        Frames();
        Assert.Equal(0, panel.showIndex);
        Click();
        Assert.Equal(-1, panel.showIndex);

        static void Click()
        {
            var corner = new System.Numerics.Vector2(5, World.Device.ScreenSize.Y - 5);
            World.Input.MovePointer(0, corner, isDown: true);
            Frames();
            // Press and release get a frame each, so that the panel sees both states.
            World.Input.MovePointer(0, corner, isDown: false);
            Frames();
        }
    }
}
