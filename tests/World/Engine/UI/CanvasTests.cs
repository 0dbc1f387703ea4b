/*
 * Checks how the canvas, 1080 units wide and 1920 to 2200 high, is scaled and centred in windows
 * of different shapes, and that an anchored box returns to its place whatever sizes came between.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class CanvasTests : UITest
{
    /// <summary>
    /// At 1920x1080 the height sets the scale: 1080 / 1920 = 0.5625, so the area is 607.5 wide and
    /// (1920 - 607.5) / 2 = 656.25 is left on either side. At 540x2000 the 4000 units of height are
    /// cut to 2200.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 1920, 0.5f, 0)]
    [InlineData(1920, 1080, 1920, 0.5625f, 656.25f)]
    [InlineData(540, 1100, 2200, 0.5f, 0)]
    [InlineData(540, 2000, 2200, 0.5f, 0)]
    public void The_design_area_fits_any_window(int width, int height, float tall, float scale, float side)
    {
        Resize(width, height);
        Assert.Equal(new Vector2(1080, tall), Root.Rect.Size);
        Assert.Equal(scale, Root.Scale);
        Assert.Equal(side, Root.Area.X);
        Assert.Equal(Root.Area.Min, Root.Rect.ToScreen(Root.Rect.LocalRect.Min));

        // The sides fill what is left of the window.
        var one = Root.FirstSide.Size * Root.Scale;
        Assert.Equal(width * height, one.X * one.Y * 2 + Root.Area.Width * Root.Area.Height, 0.5f);
    }

    [Fact]
    public void Everything_is_back_in_place_after_resizing()
    {
        var box = Box("box", null, 100, 100);
        box.Rect.Anchor(Vector2.One, Vector2.One, new Vector2(-20, -20), new Vector2(100, 100));
        Frames();
        var before = (Root.Rect.Size, box.Rect.Position, box.Rect.ToScreen(Vector2.Zero));
        // Sizes of 0 and 1 must not leave infinite or NaN values behind; the last size brings back
        // the layout of the start.
        foreach (var (width, height) in new[] { (1920, 1080), (0, 0), (1, 1), (540, 1300), (540, 960) })
        {
            Resize(width, height);
            Assert.True(float.IsFinite(Root.ToCanvas(Vector2.One).Length()));
            Assert.Equal(Root.Rect.Size / 2 - new Vector2(20), new Vector2(box.Rect.Position.X, box.Rect.Position.Y));
        }
        Assert.Equal(before, (Root.Rect.Size, box.Rect.Position, box.Rect.ToScreen(Vector2.Zero)));
    }
}
