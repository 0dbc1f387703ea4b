using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// The smaller versions of a picture, each half as wide and high as the one before, down to a single pixel. They are made on
/// the thread that reads it: a machine without a graphics card would take much longer, while the player waits.
/// </summary>
public static class Mips
{
    /// <summary>How many there are with the picture itself.</summary>
    public static int Count(int width, int height) => BitOperations.Log2((uint)Math.Max(width, height)) + 1;

    /// <summary>Of the picture and all behind it.</summary>
    public static int PixelCount(int width, int height) =>
        width * height + (width * height == 1 ? 0 : PixelCount(Half(width), Half(height)));

    /// <param name="rgba">Begins with the picture; the rest is filled.</param>
    public static void Fill(Span<byte> rgba, int width, int height)
    {
        for (var pixels = MemoryMarshal.Cast<byte, uint>(rgba); width * height > 1; (width, height) = (Half(width), Half(height)))
        {
            var smaller = pixels[(width * height)..];
            Shrink(pixels, width, height, smaller);
            pixels = smaller;
        }
    }

    static void Shrink(ReadOnlySpan<uint> pixels, int width, int height, Span<uint> smaller)
    {
        var across = Half(width);
        var down = Half(height);
        for (var y = 0; y < down; y++)
        {
            var top = pixels.Slice(2 * y * width, width);
            var bottom = pixels.Slice(Math.Min(2 * y + 1, height - 1) * width, width);
            var row = smaller.Slice(y * across, across);
            var x = 0;
            // Four at a time, as long as there are eight above them.
            for (; x + 4 <= width / 2; x += 4)
                Vector128.Narrow(Pair(top[(2 * x)..], bottom[(2 * x)..]), Pair(top[(2 * x + 4)..], bottom[(2 * x + 4)..])).CopyTo(row[x..]);
            for (; x < row.Length; x++)
            {
                var (left, right) = (2 * x, Math.Min(2 * x + 1, width - 1));
                var one = Darker(top[left], bottom[left]);
                var other = Darker(top[right], bottom[right]);
                // Rounded up, since those two were rounded down.
                row[x] = (one | other) - Halved(one ^ other);
            }
        }
    }

    /// <summary>The means of two squares of pixels beside each other, each in the lower half of its number.</summary>
    static Vector128<ulong> Pair(ReadOnlySpan<uint> top, ReadOnlySpan<uint> bottom)
    {
        var one = Vector128.Create(top);
        var other = Vector128.Create(bottom);
        var columns = ((one & other) + Halved(one ^ other)).AsUInt64();
        var (left, right) = (columns & Vector128.Create(0xFFFFFFFFul), columns >>> 32);
        return (left | right) - Halved((left ^ right).AsUInt32()).AsUInt64();
    }

    static int Half(int side) => Math.Max(1, side / 2);

    /// <summary>The mean of all four channels at once, rounded down.</summary>
    static uint Darker(uint one, uint other) => (one & other) + Halved(one ^ other);

    static uint Halved(uint channels) => (channels & 0xfefefefe) >> 1;
    static Vector128<uint> Halved(Vector128<uint> channels) => (channels & Vector128.Create(0xfefefefe)) >>> 1;
}
