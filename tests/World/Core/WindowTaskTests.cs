/*
 * Checks tasks that are started with a `Scope` and stop when it ends: a gliding slider, a shake
 * and a closing countdown. Each test starts a task, steps frames at sixty to the second and looks
 * at the object or at what the callbacks put into `_told`.
 */
using System.Numerics;
using Client.Core;
using Engine;

namespace Tests;

/// <summary>What runs for a window and ends with it.</summary>
public sealed class WindowTaskTests : WorldTest
{
    readonly List<string> _told = [];

    [Fact]
    public void A_slider_glides_to_its_value_and_tells_it_once()
    {
        var slider = new SceneObject("slider").Add<Slider>();
        var scope = new Scope();
        SliderFadeTask.Start(scope, slider, 0, 1, 2, () => _told.Add("done"));
        Frames(60);
        Assert.InRange(slider.Value, 0.45f, 0.55f);
        Frames(65);
        Assert.Equal((1f, 1), (slider.Value, _told.Count));

        SliderFadeTask.Start(scope, slider, 1, 0, 2, () => _told.Add("never"));
        Frames(60);
        // Ending the scope halfway stops the glide and drops its callback, so "never" is not told.
        scope.End();
        Frames(100);
        Assert.Equal(["done"], _told);
    }

    [Fact]
    public void What_is_shaken_twice_comes_to_rest_in_its_place()
    {
        var root = new SceneObject("root", ui: true).Rect;
        var rest = new Vector2(30, 40);
        var scope = new Scope();
        ShakeTask.Start(scope, root, rest, 10, 1);
        Frames(10);
        Assert.NotEqual(rest, root.AnchoredPosition);
        Assert.InRange(Vector2.Distance(rest, root.AnchoredPosition), 0, 10);
        // The second shake begins while the first still runs. Both get the resting place as an
        // argument, so the shifted position isn't taken for it.
        ShakeTask.Start(scope, root, rest, 10, 0.5f);
        Frames(70);
        Assert.Equal(rest, root.AnchoredPosition);
    }

    [Fact]
    public void A_window_counts_down_and_closes_unless_it_is_hidden_before()
    {
        foreach (var isHidden in (bool[])[false, true])
        {
            var scope = new Scope();
            AutoCloseTask.Start(scope, 2, left => _told.Add($"{left}"), () => _told.Add("closed"));
            // 70 frames are about 1.17 s, enough for "2" and "1" but not for closing at 2 s.
            // Ending the scope here must suppress "closed".
            Frames(70);
            if (isHidden)
                scope.End();
            Frames(70);
        }
        Assert.Equal(["2", "1", "closed", "2", "1"], _told);
    }
}
