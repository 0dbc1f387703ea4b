/*
 * Checks a fade from 0 to 10 over 2 s after one frame of chosen length.
 */
using Client.Actors;

namespace Tests;

public sealed class FadeTests : WorldTest
{
    [Theory]
    [InlineData(1, 1, 5, 10)]
    [InlineData(1, 1.5, 8.75, 5)]
    [InlineData(0, 1, 7.5, 5)]
    [InlineData(2, 1, 2.5, 5)]
    [InlineData(1, 2, 10, 0)]
    public void A_fade_gets_faster_then_slower_and_ends_on_time(float firstTime, double at, float value, float speed)
    {
        // The last argument is the time spent gaining speed: with 1 s the speed peaks at 10, and
        // at 1.5 s there is 1.25 left to go.
        var fade = new KVRealTimeFloatFadeController(0, 10, 0, 2, firstTime);
        Frames(1, at);
        Assert.Equal(value, fade.curValue, 0.001f);
        Assert.Equal(speed, fade.curFadeSpeed, 0.001f);
        Assert.Equal(at >= 2, fade.isDone);
    }
}
