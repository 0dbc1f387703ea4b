/*
 * Checks toggles and sliders by what they tell their listeners. Tap and Point act in canvas units
 * from the centre, and a list collects what Changed reports. Comparing the whole list also proves
 * the order of the calls and that no needless ones were made.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class ControlTests : UITest
{
    [Fact]
    public void At_most_one_toggle_of_a_group_is_on()
    {
        var group = Box("group", null, 300, 100);
        group.Add<ToggleGroup>();
        var told = new List<string>();
        var toggles = Enumerable.Range(0, 3).Select(i =>
        {
            var toggle = Box($"{i}", group, 100, 100, i * 100 - 100).Add<Toggle>();
            toggle.Mark = new SceneObject("mark", toggle.Object);
            toggle.Changed += on => told.Add($"{i} {(on ? "on" : "off")}");
            return toggle;
        }).ToArray();
        Tap(-100, 0);
        Tap(100, 0);
        // A second tap on the toggle that is on changes nothing. The tap before told "0 off" ahead
        // of "2 on".
        Tap(100, 0);
        Assert.Equal(["0 on", "0 off", "2 on"], told);
        Assert.Equal([false, false, true], toggles.Select(toggle => toggle.Mark!.Active));
    }

    [Fact]
    public void A_slider_that_was_set_before_it_is_seen_tells_what_its_limits_make_of_the_value()
    {
        var slider = new SceneObject("slider", Root.Object) { Active = false }.Add<Slider>();
        var told = new List<float>();
        slider.Changed += told.Add;
        // While the slider is inactive nothing is told. Waking it limits the 1 to the new Max, and
        // only the resulting 0 is heard.
        slider.Value = 1;
        slider.Max = 0;
        slider.Object.Active = true;
        Assert.Equal([0], told);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_tells_only_changes()
    {
        Box("cell", null, 500, 500);
        var slider = new SceneObject("slider", Root.Object).Add<Slider>();
        slider.Rect.SizeDelta = new Vector2(400, 50);
        slider.Min = 1;
        slider.Max = 5;
        slider.WholeNumbers = true;
        slider.Handle = new SceneObject("handle", slider.Object).Rect;
        var told = new List<float>();
        slider.Changed += told.Add;
        Assert.Equal(1, slider.Value);

        // The width of 400 spans the values 1 to 5. -190 gives 1.1, rounded to the present 1, so
        // nothing is told; 0 gives 3; 90 gives 3.9 and 110 gives 4.1, both 4 and told once; 900 is
        // held at 5. Then 99 stays 5, and the lower Max makes it 4.
        Tap(-190, 0);
        Tap(0, 0);
        Point(0, 0, down: true);
        Point(90, 0, down: true);
        Point(110, 0, down: true);
        Point(900, 0, down: true);
        Point(900, 0);
        slider.Value = 99;
        slider.Max = 4;
        Assert.Equal([3, 4, 5, 4], told);
        Assert.Equal(200, slider.Handle!.Position.X);

        // One that only shows lets the pointer through to the cell behind it.
        string? Hit() => Root.HitAt(Root.ToScreen(Vector2.Zero))?.Name;
        Assert.Equal("slider", Hit());
        slider.Interactable = false;
        Assert.Equal("cell", Hit());
    }
}
