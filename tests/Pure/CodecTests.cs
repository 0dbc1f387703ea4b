/*
 * Pins down the byte form of KVProtocolBuf and the packed numbers of KVProtocolCommon. One test
 * compares written bytes with fixed hex text, one writes numbers and reads them back, and one
 * reads past the end of a buffer.
 */
using Protocol;

namespace Tests;

public sealed class CodecTests
{
    /// <summary>
    /// High bytes come first. A packed number begins with its width in bytes, and the rows stand at
    /// the edges: 254 fits in one byte, 255 and 0 take two, and 32767 and -32768 already take four.
    /// </summary>
    public static TheoryData<Action<KVProtocolBuf>, string> Written => new()
    {
        { buf => buf.putShort(-2), "FF-FE" },
        { buf => buf.putFloat(1), "3F-80-00-00" },
        { buf => buf.putDouble(1), "3F-F0-00-00-00-00-00-00" },
        { buf => buf.putString(null), "00-00" },
        { buf => buf.putByteBuffer([]), "00-00-00-00" },
        { buf => KVProtocolCommon.ZipPutIntIntoBuf(buf, 254), "01-FE" },
        { buf => KVProtocolCommon.ZipPutIntIntoBuf(buf, 255), "02-00-FF" },
        { buf => KVProtocolCommon.ZipPutIntIntoBuf(buf, 0), "02-00-00" },
        { buf => KVProtocolCommon.ZipPutIntIntoBuf(buf, -32767), "02-80-01" },
        { buf => KVProtocolCommon.ZipPutIntIntoBuf(buf, 32767), "04-00-00-7F-FF" },
        { buf => KVProtocolCommon.ZipPutIntIntoBuf(buf, -32768), "04-FF-FF-80-00" },
        { buf => KVProtocolCommon.ZipPutIntIntoBuf(buf, int.MaxValue), "04-7F-FF-FF-FF" },
        { buf => KVProtocolCommon.ZipPutLongIntoBuf(buf, int.MaxValue), "08-00-00-00-00-7F-FF-FF-FF" },
    };

    [Theory, MemberData(nameof(Written))]
    public void Values_have_one_form(Action<KVProtocolBuf> put, string bytes)
    {
        var buf = new KVProtocolBuf();
        put(buf);
        Assert.Equal(bytes, BitConverter.ToString(buf.Written.ToArray()));
    }

    [Fact]
    public void Packed_numbers_come_back()
    {
        long[] numbers = [0, 1, 254, 255, -1, short.MaxValue, short.MinValue, int.MaxValue, int.MinValue, long.MaxValue, long.MinValue];
        var buf = new KVProtocolBuf();
        foreach (var number in numbers)
        {
            KVProtocolCommon.ZipPutLongIntoBuf(buf, number);
            // The cast keeps the low 32 bits, so long.MaxValue goes in as -1 and long.MinValue as
            // 0.
            KVProtocolCommon.ZipPutIntIntoBuf(buf, (int)number);
        }
        // The size methods must foretell exactly what the writers put.
        var size = numbers.Sum(number => KVProtocolCommon.GetLongZipSize(number) + KVProtocolCommon.GetIntZipSize((int)number));
        Assert.Equal(size, buf.getCurPos());
        // Reading starts from the front again and must follow the order of writing, long before
        // int.
        buf.resetPosition();
        foreach (var number in numbers)
            Assert.Equal((number, (int)number), (KVProtocolCommon.ZipGetLongFromBuf(buf), KVProtocolCommon.ZipGetIntFromBuf(buf)));
    }

    [Fact]
    public void A_number_that_is_cut_off_reads_as_0_and_stays()
    {
        var buf = new KVProtocolBuf([2, 1, 1]);
        // Three bytes are too few for either number, so both reads leave the position at 0, and
        // get still finds the 2.
        Assert.Equal((0, 0L, 2), (buf.getInt(), buf.getLong(), buf.get()));
        Assert.Equal("_m_bBuf: 2,1,1,, _m_iReadPos: 1", buf.ToString());
    }
}
