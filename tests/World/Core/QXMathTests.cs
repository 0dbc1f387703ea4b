/*
 * Checks the pure arithmetic of `QXMath`: whole-number interpolation, quadratic roots and one
 * damped step, each against values worked out by hand.
 */
namespace Tests;

public sealed class QXMathTests
{
    [Theory]
    [InlineData(0, 10, 0.55f, 5)]
    [InlineData(10, 0, 0.55f, 4)]
    [InlineData(1, 9_000_000_001, 2, 9_000_000_001)]
    public void Counts_are_cut_off_and_never_pass_their_target(long from, long to, float t, long expected) =>
        Assert.Equal(expected, QXMath.Lerp(from, to, t));

    /// <summary>
    /// The smaller root comes first even when a is negative. For 1, 0, 1 the discriminant is -4, so
    /// the call returns false and both roots are NaN.
    /// </summary>
    [Theory]
    [InlineData(1, -3, 2, 1, 2)]
    [InlineData(-1, 3, -2, 1, 2)]
    [InlineData(1, 0, 1, float.NaN, float.NaN)]
    public void Roots_come_in_order(float a, float b, float c, float low, float high) => Assert.Equal(
        (!float.IsNaN(low), low, high),
        (QXMath.QuadraticFunctionResult(a, b, c, out var first, out var second), first, second));

    [Fact]
    public void A_damped_step()
    {
        var velocity = 0.0;
        Assert.Equal(14.51, QXMath.SmoothDamp(0, 100, ref velocity, 0.3f, 1000, 0.1f), 0.01);
        Assert.Equal(227.96, velocity, 0.01);
    }
}
