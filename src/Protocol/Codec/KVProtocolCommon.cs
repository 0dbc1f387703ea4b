using System.Buffers.Binary;
using System.Text;

namespace Protocol;

/// <summary>
/// The values of the wire form, all big-endian. A reader moves the index past what it has read; where too few bytes
/// are left it answers 0 and leaves the index where it was.
/// </summary>
public static class KVProtocolCommon
{
    public static byte get(ReadOnlySpan<byte> buf, ref int idx) => idx < buf.Length ? buf[idx++] : (byte)0;

    public static short getShort(ReadOnlySpan<byte> buf, ref int idx)
    {
        if (buf.Length - idx < 2)
            return 0;
        idx += 2;
        return BinaryPrimitives.ReadInt16BigEndian(buf[(idx - 2)..]);
    }

    public static int getInt(ReadOnlySpan<byte> buf, ref int idx)
    {
        if (buf.Length - idx < 4)
            return 0;
        idx += 4;
        return BinaryPrimitives.ReadInt32BigEndian(buf[(idx - 4)..]);
    }

    public static long getLong(ReadOnlySpan<byte> buf, ref int idx)
    {
        if (buf.Length - idx < 8)
            return 0;
        idx += 8;
        return BinaryPrimitives.ReadInt64BigEndian(buf[(idx - 8)..]);
    }

    public static float getFloat(ReadOnlySpan<byte> buf, ref int idx) => BitConverter.Int32BitsToSingle(getInt(buf, ref idx));

    public static double getDouble(ReadOnlySpan<byte> buf, ref int idx) => BitConverter.Int64BitsToDouble(getLong(buf, ref idx));

    /// <summary>Null for a text without bytes: the form doesn't tell an empty text from none.</summary>
    public static string? getString(ReadOnlySpan<byte> buf, ref int idx)
    {
        int count = getShort(buf, ref idx);
        if (count < 1)
            return null;
        if (count > buf.Length - idx)
            throw new ProtocolException($"a text of {count} bytes where {buf.Length - idx} are left");
        idx += count;
        return Encoding.UTF8.GetString(buf.Slice(idx - count, count));
    }

    public static int byte2int(byte value) => value;

    public static int GetStringBufSize(string? str) => string.IsNullOrEmpty(str) ? 2 : 2 + Encoding.UTF8.GetByteCount(str);

    // A whole number in as few bytes as it needs, after a byte that tells how many. No message uses this form.

    public static int GetIntZipSize(int num) => GetLongZipSize(num) is var size && size == 9 ? 5 : size;

    public static int GetLongZipSize(long num) => num switch
    {
        > 0 and < byte.MaxValue => 2,
        > short.MinValue and < short.MaxValue => 3,
        > int.MinValue and < int.MaxValue => 5,
        _ => 9
    };

    public static void ZipPutIntIntoBuf(KVProtocolBuf buff, int num) => ZipPut(buff, num, GetIntZipSize(num));

    public static void ZipPutLongIntoBuf(KVProtocolBuf buff, long num) => ZipPut(buff, num, GetLongZipSize(num));

    public static int ZipGetIntFromBuf(KVProtocolBuf buff) => buff.get() switch
    {
        1 => buff.get(),
        2 => buff.getShort(),
        _ => buff.getInt()
    };

    public static long ZipGetLongFromBuf(KVProtocolBuf buff) => buff.get() switch
    {
        1 => buff.get(),
        2 => buff.getShort(),
        4 => buff.getInt(),
        _ => buff.getLong()
    };

    static void ZipPut(KVProtocolBuf buff, long num, int size)
    {
        buff.put((byte)(size - 1));
        switch (size)
        {
            case 2: buff.put((byte)num); break;
            case 3: buff.putShort((short)num); break;
            case 5: buff.putInt((int)num); break;
            default: buff.putLong(num); break;
        }
    }
}
