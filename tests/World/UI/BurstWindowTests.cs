/*
 * Checks that a burst of coins reports each landing and then, once, the end of the whole burst,
 * and that it leaves no images behind.
 */
using System.Numerics;
using Client.UI;
using Engine;

namespace Tests;

public sealed class BurstWindowTests : PumpTest
{
    static UIRect At(float x, float y)
    {
        var rect = new SceneObject("place", UIRoot.Current.Object).Rect;
        rect.AnchoredPosition = new Vector2(x, y);
        return rect;
    }

    [Fact]
    public void Twenty_coins_scatter_and_land_and_the_caller_hears_once_that_all_have()
    {
        var source = new Vector2(-100, 200);
        var distances = new List<float>();
        GUIAddSceneBurstParticle.instance.showBurstParticle(
            EParticleType.GOLD, 20, At(source.X, source.Y), At(300, 800),
            coin => distances.Add(Vector2.Distance(source, coin.AnchoredPosition)), _ => Calls.Add("landed"), Call("all"));
        SecondsUntil("all", most: 3);
        Frames(60);

        var kind = GGUIWndBurstParticle.instance.wnd.getParticleTypeInfo(EParticleType.GOLD)!;
        // A coin may lie up to one unit inside the smallest radius, but not beyond the largest.
        Assert.All(distances, distance => Assert.InRange(distance, kind.minR - 1, kind.maxR));
        Assert.Equal([.. Enumerable.Repeat("landed", 20), "all"], Calls);
        Assert.Empty(GGUIWndBurstParticle.instance.go!.GetInChildren<Image>());
    }

    [Theory]
    [InlineData(EParticleType.GOLD, 0)]
    [InlineData(EParticleType.NONE, 5)]
    public void With_nothing_to_show_the_caller_hears_at_once(EParticleType type, int count)
    {
        GUIAddSceneBurstParticle.instance.showBurstParticle(type, count, At(0, 0), At(9, 9), allDone: Call("all"));
        // No frame is run by the test, so the callback has to come from within the call, both for
        // a count of 0 and for a type that shows nothing.
        Assert.Equal(["all"], Calls);
    }
}
