/*
 * Checks when short notices appear, give way and return, and where a tip is placed. The tests call
 * the notice singletons, let frames pass and read the state of the line or item that shows the
 * text. A scope that has taken the eyes plays the part of a talk or fight, and ending it lets a
 * waiting notice come.
 */
using System.Numerics;
using Client.UI;
using Engine;
using Protocol;

namespace Tests;

public sealed class TipTests : UITest
{
    /// <summary>
    /// Holds the eyes from its entry until the given scope ends, so the test decides when the talk
    /// is over.
    /// </summary>
    sealed class Talk(Scope life) : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN)
    {
        public override void EnterNode() => life.TakeEyes();
        public override void QuitNode() { }
    }

    [Fact]
    public void The_newest_text_takes_the_line_and_begins_its_clip_anew()
    {
        GUIAddSceneCenterTip.instance.showTextInfo("");
        Assert.False(GUIAddSceneCenterTip.instance.isEntered);
        GUIAddSceneCenterTip.instance.showErrorInfo(7);
        GUIAddSceneCenterTip.instance.showItemNotEnoughErrorInfo(1, []);
        Frames(30);
        var line = GGUIWndCenterTips.instance.wnd.txtInfoObj;
        Assert.Equal("#1_not_enough", line.text.Text);
        Assert.True(line.Object.ActiveInHierarchy);
        var from = line.anim.State("")!.Time;
        // 30 frames are half a second, so the clip is past 0.3 and the zero below can only come
        // from a new start.
        Assert.True(from > 0.3f);
        GUIAddSceneCenterTip.instance.showTextInfo("next");
        Assert.Equal(("next", 0), (line.text.Text, line.anim.State("")!.Time));
        // It lies over everything and must stop no touch.
        Frames();
        Assert.Null(Root.HitAt(Root.ToScreen(Vector2.Zero)));
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(80, false)]
    public void A_text_gives_way_to_a_talk_that_opens_and_comes_again_unless_it_was_read(int framesBefore, bool isBack)
    {
        GStageMain.instance.enterStage();
        GUIAddSceneCenterTip.instance.showTextInfo("Upgraded");
        Frames(framesBefore);
        var line = GGUIWndCenterTips.instance.wnd.txtInfoObj;
        Assert.Equal(Vector3.One, line.Rect.LocalScale);
        var talk = new Scope();
        ZRGUIQueueMgr.instance.AddNode(new Talk(talk));
        Frames(90);
        Assert.Equal(Vector3.Zero, line.Rect.LocalScale);
        talk.End();
        Frames(60);
        Assert.Equal(isBack ? Vector3.One : Vector3.Zero, line.Rect.LocalScale);
    }

    [Fact]
    public void Power_that_rises_during_a_moment_is_counted_after_it()
    {
        GStageMain.instance.enterStage();
        var fight = new Scope();
        // The eyes are taken before the tip is asked for, so it must wait until the scope ends.
        fight.TakeEyes();
        GUIAddScenePlayerPowerTip.instance.showTextInfo(new(100, 200), static () => { });
        Frames(60);
        var tip = GGUIWndPlayerPowerTips.instance.wnd.itemObj;
        Assert.False(tip.Object.ActiveInHierarchy);
        fight.End();
        Frames(30);
        Assert.True(tip.Object.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(500, 900, false)]
    [InlineData(-500, -900, true)]
    public void A_tip_stands_above_what_it_belongs_to_or_below_and_within_the_sides(float x, float y, bool isAbove)
    {
        var anchor = Box("item", null, 100, 100, x, y).Rect;
        var tip = Box("tip", null, 400, 300).Rect;
        tip.PlaceBeside(anchor, gap: 10);
        var area = tip.BoundsIn(Root.Rect);
        var target = anchor.BoundsIn(Root.Rect);
        // Y is the lower edge and Top the upper: above, the tip's lower edge lies 10 over the
        // item's top; below, its top lies 10 under the item's lower edge.
        Assert.Equal(isAbove ? target.Top + 10 : target.Y - 10, isAbove ? area.Y : area.Top, 0.01f);
        // Centred on x = 500, a tip 400 wide would reach 700, so it must be pushed back to end
        // within 540.
        Assert.True(area.X >= -540 && area.Right <= 540);
    }
}
