/*
 * Checks when a press counts as a click and how presses reach the boxes beneath. Handlers write
 * words into _heard, the test moves the pointer between frames, and the list is compared at the
 * end.
 */
using System.Numerics;
using Engine;

namespace Tests;

/// <summary>What windows hear of the pointer.</summary>
public sealed class ListenerTests : UITest
{
    readonly List<string> _heard = [];

    [Theory]
    [InlineData(24, "down up click")]
    [InlineData(36, "down up")]
    public void A_long_press_is_no_click_and_a_press_may_be_passed_on(int frames, string expected)
    {
        var outer = Box("outer", null, 400, 400);
        var inner = Box("inner", outer, 200, 200);
        KVCNVCommon.combineBtnPress(outer, (isDown, _) => _heard.Add(isDown ? "down" : "up"));
        // The inner handler is empty and passes its press on, so "down" and "up" can only come
        // from the outer box. A hold of 24 frames still clicks, one of 36 does not.
        KVCNVCommon.combineBtnPress(inner, static (_, _) => { }, triggerEventAgain: true);
        KVCNVCommon.combineBtnClick(inner, () => _heard.Add("click"));
        Point(0, 0, down: true);
        Frames(frames);
        Point(0, 0);
        Assert.Equal(expected, string.Join(' ', _heard));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void Two_fingers_click_once_unless_both_are_wanted(bool oneClickPerFrame, int clicks)
    {
        float[] places = [-200, 200];
        foreach (var x in places)
            KVCNVCommon.combineBtnClick(Box("button", null, 200, 200, x), () => _heard.Add("click"), oneClickPerFrame: oneClickPerFrame);
        // Both fingers move before a frame runs, so both releases fall into the same frame, where
        // oneClickPerFrame lets one click through instead of two.
        foreach (var isDown in new[] { true, false })
        {
            foreach (var (finger, x) in places.Index())
                World.Input.MovePointer(finger, Root.ToScreen(new Vector2(x, 0)), isDown);
            Frames();
        }
        Assert.Equal(clicks, _heard.Count);
    }
}
