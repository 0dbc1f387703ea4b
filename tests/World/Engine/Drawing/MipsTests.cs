/*
 * Checks that a picture's chain of smaller versions ends in a pixel that keeps its colour.
 */
using Engine;

namespace Tests;

public sealed class MipsTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(64, 64)]
    [InlineData(1, 16)]
    [InlineData(50, 7)]
    public void The_smallest_version_has_the_colour_of_the_whole(int width, int height)
    {
        var rgba = new byte[4 * Mips.PixelCount(width, height)];
        // Pixels with odd x and y get alpha 200, so four average 50. A single column has none, yet
        // its colour must stay.
        for (var i = 0; i < width * height; i++)
            new byte[] { 255, 0, 100, (byte)(i / width % 2 * (i % width % 2) * 200) }.CopyTo(rgba, 4 * i);
        Mips.Fill(rgba, width, height);
        Assert.Equal([255, 0, 100], rgba[^4..^1]);
        // One pixel of four.
        Assert.InRange(rgba[^1], width == 1 ? 0 : 48, width == 1 ? 0 : 52);
    }
}
