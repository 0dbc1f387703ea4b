/*
 * Stores and fetches fixed-size values in a span in big-endian order, which the wire form uses on
 * any machine. Each offset counts from the start of the span that is passed in, and no position is
 * kept, so the caller must work out where each value begins and keep the values from overlapping.
 */
using System.Buffers.Binary;

namespace Protocol;

/// <summary>Values at known places of a run of bytes, which is checked against the buffer's end once for all of them.</summary>
public static class WireRun
{
    public static byte get(this ReadOnlySpan<byte> run, int at) => run[at];
    /// <summary>
    /// The slice leaves the bytes from the offset to the end; if fewer than two remain, the call
    /// throws instead of reading past the span.
    /// </summary>
    public static short getShort(this ReadOnlySpan<byte> run, int at) => BinaryPrimitives.ReadInt16BigEndian(run[at..]);
    public static int getInt(this ReadOnlySpan<byte> run, int at) => BinaryPrimitives.ReadInt32BigEndian(run[at..]);
    public static long getLong(this ReadOnlySpan<byte> run, int at) => BinaryPrimitives.ReadInt64BigEndian(run[at..]);
    public static float getFloat(this ReadOnlySpan<byte> run, int at) => BinaryPrimitives.ReadSingleBigEndian(run[at..]);
    public static double getDouble(this ReadOnlySpan<byte> run, int at) => BinaryPrimitives.ReadDoubleBigEndian(run[at..]);

    public static void put(this Span<byte> run, int at, byte num) => run[at] = num;
    /// <summary>
    /// A flag takes one whole byte, 1 or 0.
    /// </summary>
    public static void put(this Span<byte> run, int at, bool flag) => run[at] = flag ? (byte)1 : (byte)0;
    /// <summary>
    /// The high byte goes first: 258 put at 3 stores 1 at index 3 and 2 at index 4.
    /// </summary>
    public static void putShort(this Span<byte> run, int at, short num) => BinaryPrimitives.WriteInt16BigEndian(run[at..], num);
    public static void putInt(this Span<byte> run, int at, int num) => BinaryPrimitives.WriteInt32BigEndian(run[at..], num);
    public static void putLong(this Span<byte> run, int at, long num) => BinaryPrimitives.WriteInt64BigEndian(run[at..], num);
    public static void putFloat(this Span<byte> run, int at, float num) => BinaryPrimitives.WriteSingleBigEndian(run[at..], num);
    public static void putDouble(this Span<byte> run, int at, double num) => BinaryPrimitives.WriteDoubleBigEndian(run[at..], num);
}
