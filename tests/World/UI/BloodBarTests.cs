/*
 * Checks the three drawn parts of a life bar, the fill and the trails of loss and gain, against
 * its numbers. The constructor sets a full bar of 1000 points, damage and cure change it, and
 * Shown reads the scales back as thousandths, so that 0.7 compares as 700. Frames are run by hand,
 * so a check right after a call sees the start of the animation and a later one its end.
 */
using System.Numerics;
using Client.Devtools;
using Engine;

namespace Tests;

public sealed class BloodBarTests : UITest
{
    readonly GGUIMonoCommonBlood _mono;
    readonly GGUIWndCommonBlood _bar;

    public BloodBarTests()
    {
        _mono = SampleBattleBoard.Open().monoBoss;
        _mono.bShowMaxBlood = false;
        _bar = new(_mono);
        _bar.setBloodData(1000, 1000);
        Frames();
    }

    (double Bar, double Lost, double Gained) Shown => (Of(_mono.transBlood!), Of(_mono.transFadeDamage!), Of(_mono.transFadeCure!));

    static double Of(UIRect part) => Math.Round(part.LocalScale.X * 1000);

    [Fact]
    public void A_blow_shakes_the_bar_and_its_trail_hangs_on_the_end_waits_and_drains()
    {
        _bar.damage(300, shakeLevel: 2, clearLastFade: false);
        Frames(20);
        Assert.Equal(((700, 300, 0), "700"), (Shown, _mono.txtBloodValue!.Text));
        Assert.NotEqual(Vector2.Zero, _bar.shakeRoot!.AnchoredPosition);
        var end = _mono.transBlood!.TransformPoint(Vector3.UnitX * _mono.transBlood.Size.X);
        Assert.Equal(end.X, _mono.transFadeDamage!.Position.X, 0.01f);
        Frames(43);
        Assert.InRange(Shown.Lost, 1, 30);
        Frames(4);
        Assert.Equal(((700, 0, 0), Vector2.Zero), (Shown, _bar.shakeRoot.AnchoredPosition));

        // Nothing is left running that would draw it again.
        _mono.transBlood.LocalScale = Vector3.One;
        Frames(2);
        Assert.Equal(1000, Shown.Bar);
    }

    /// <summary>
    /// Damage shortens the bar at once and leaves a trail, whereas a cure shows as gain before the
    /// bar grows. Clearing drops the earlier trail: after 100 and 200 off, 300 are shown as lost
    /// without it and 200 with it. Values stop at 0 and at the maximum, so 900 off 400 loses 400.
    /// </summary>
    [Theory]
    [InlineData(-100, -200, false, 200, 300, 0)]
    [InlineData(-100, -200, true, 200, 200, 0)]
    [InlineData(-100, -900, true, 0, 400, 0)]
    [InlineData(100, 900, false, 500, 0, 500)]
    [InlineData(100, 900, true, 600, 0, 400)]
    [InlineData(100, -50, false, 550, 50, 0)]
    public void Two_changes_in_a_row(int first, int second, bool clears, double bar, double lost, double gained)
    {
        _bar.setBloodData(500, 1000);
        foreach (var change in (int[])[first, second])
            if (change < 0)
                _bar.damage(-change, shakeLevel: 9, clears);
            else
                _bar.cure(change, clears);
        Assert.Equal((bar, lost, gained), Shown);
        Frames(120);
        Assert.Equal((_bar.curValue, 0, 0), Shown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_bar_that_is_set_or_hidden_comes_to_rest_at_once(bool isHidden)
    {
        _bar.damage(300, shakeLevel: 2, clearLastFade: false);
        Frames(3);
        if (isHidden)
            _ = _bar.hideWnd();
        else
            _bar.setBloodData(700, 1000);
        // No frame runs between the call and this check, so the trail and the shaking have to end
        // within the call itself.
        Assert.Equal(((700, 0, 0), Vector2.Zero), (Shown, _bar.shakeRoot!.AnchoredPosition));
    }
}
