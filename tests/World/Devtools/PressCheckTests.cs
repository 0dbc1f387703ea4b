/*
 * Lays out small windows and runs the press checker over them, reading its faults as lines of
 * text. Window builds the common scene, and Look lets it settle for two frames before the check
 * runs.
 */
using Client.Devtools;
using Client.UI;
using Engine;

namespace Tests;

public sealed class PressCheckTests : UITest
{
    /// <summary>A veil that can be tapped anywhere, with a button before it.</summary>
    static SceneObject Window()
    {
        var veil = Box("veil", null, 1080, 1920);
        var button = Box("button", null, 200, 120);
        // An empty handler is enough to make a piece answer presses.
        foreach (var one in new[] { veil, button })
            KVCNVCommon.combineBtnClick(one, static () => { });
        return button;
    }

    static IEnumerable<string> Look()
    {
        Frames(2);
        return new PressCheck().Run();
    }

    [Fact]
    public void What_answers_all_over_is_no_fault()
    {
        Window();
        Assert.Empty(Look());
    }

    [Fact]
    public void A_piece_that_sticks_out_and_takes_no_press_is_named()
    {
        // The image takes no hits of its own, so a press on the part beyond the button's edge
        // misses the button.
        Box("plus", Window(), 60, 60, 110).Get<Image>()!.IsHit = false;
        Assert.Contains("plus meets", Assert.Single(Look()));
    }

    [Fact]
    public void What_covers_a_button_or_a_veil_is_named()
    {
        Window();
        // The image is fully transparent but still catches presses, and it lies over both the
        // button and the veil, so each of them gets a fault.
        Box("glass", null, 400, 400).Get<Image>()!.Color = default;
        var faults = Look().ToList();
        Assert.Contains(faults, static fault => fault.StartsWith("a press on") && fault.Contains("button"));
        Assert.Contains(faults, static fault => fault.EndsWith("keeps presses from ui/veil"));
    }
}
