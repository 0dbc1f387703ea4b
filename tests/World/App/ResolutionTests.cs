/*
 * Sets speed, mode and size of a headless device, then checks the size that setDesignContentScale
 * leaves it with.
 */
using Client.App;
using Engine;

namespace Tests;

public sealed class ResolutionTests : WorldTest
{
    /// <summary>
    /// Only the first row shrinks: at 1500 MHz and full screen, 1920 x 1080 becomes 1136 x 640. A
    /// speed of 1600 or 0, a window, an upright screen or a small one keeps its size.
    /// </summary>
    [Theory]
    [InlineData(1500, true, 1920, 1080, 1136, 640)]
    [InlineData(1500, true, 1080, 1920, 1080, 1920)]
    [InlineData(1500, true, 960, 640, 960, 640)]
    [InlineData(1500, false, 1920, 1080, 1920, 1080)]
    [InlineData(1600, true, 1920, 1080, 1920, 1080)]
    [InlineData(0, true, 1920, 1080, 1920, 1080)]
    public void Only_a_slow_machine_fills_its_screen_with_fewer_pixels(
        int speed, bool isFull, int width, int height, int newWidth, int newHeight)
    {
        var device = (HeadlessDevice)World.Device;
        device.ProcessorMHz = speed;
        device.IsFullScreen = isFull;
        device.Resize(width, height);
        QXGame.instance.setDesignContentScale();
        Assert.Equal(new(newWidth, newHeight), device.ScreenSize);
    }
}
