using Protocol;

namespace Tests;

public sealed class FrameTests
{
    [Fact]
    public async Task Frames_leave_after_the_greeting_in_their_order()
    {
        using var wire = new MemoryStream();
        using var frames = new FrameStream();
        frames.Send(new PTBGC2LS_001_002_EnterGame(1001));
        Assert.Throws<ProtocolException>(() => frames.Send(new GC2GS_004_005_ReqChgName(new string('x', 40_000))));
        frames.Open(wire, new C2S_BasicClientVerifyInfo(0, "u", "", "").makePackage());
        for (var i = 0; i < 500 && wire.Length < 25; i++)
            await Task.Delay(10);
        Assert.Equal("0000000B0000000000017500000000" + "00000006" + "0102000003E9", Convert.ToHexString(wire.ToArray()));
    }

    [Fact]
    public void A_stream_is_cut_into_frames_wherever_its_reads_end()
    {
        byte[] wire =
        [
            0,
            0,
            0,
            2,
            7,
            8,
            0,
            0,
            0,
            0,
            0,
            0,
            0,
            1,
            9,
            .. Enumerable.Range(0, 100).SelectMany(static i => new byte[] { 0, 0, 0, 1, (byte)i }),
        ];
        foreach (var step in (int[])[1, 3, 7, wire.Length])
        {
            var buffer = new FrameBuffer();
            var frames = new List<byte[]>();
            foreach (var part in wire.Chunk(step))
            {
                part.CopyTo(buffer.Room());
                buffer.Add(part.Length);
                while (buffer.Take() is { } frame)
                    frames.Add(frame);
            }
            Assert.Equal(103, frames.Count);
            Assert.Equal([7, 8], frames[0]);
            Assert.Empty(frames[1]);
            Assert.Equal([99], frames[^1]);
        }
    }

    [Fact]
    public void A_long_frame_comes_whole_and_an_endless_one_is_refused()
    {
        var buffer = new FrameBuffer();
        var body = new byte[1_000_000];
        new Random(1).NextBytes(body);
        byte[] wire = [0, 0x0F, 0x42, 0x40, .. body];
        foreach (var part in wire.Chunk(4000))
        {
            Assert.Null(buffer.Take());
            part.CopyTo(buffer.Room());
            buffer.Add(part.Length);
        }
        Assert.Equal(body, buffer.Take());

        foreach (var length in (byte[][])[[0x7F, 0xFF, 0xFF, 0xFF, 0], [0xFF, 0, 0, 0, 0]])
        {
            var other = new FrameBuffer();
            length.CopyTo(other.Room());
            other.Add(length.Length);
            Assert.Throws<ProtocolException>(() => other.Take());
        }
    }

    [Fact]
    public void Only_the_next_message_is_accepted_and_only_what_was_sent_acknowledged()
    {
        var dealer = new MsgDealer();
        for (byte i = 1; i <= 10; i++)
            Assert.Equal(i, dealer.addSendBackMsg([i]));
        dealer.checkSendedMsg(4);
        Assert.Throws<ProtocolException>(() => dealer.checkSendedMsg(3));
        Assert.Throws<ProtocolException>(() => dealer.checkSendedMsg(11));
        Assert.Equal(11, dealer.addSendBackMsg([11]));
        Assert.Equal([[8], [9], [10], [11]], dealer.getNeedSendBackMsg(7));
        Assert.Equal([1, 0, -1, 2], ((int[])[1, 1, 3, 2]).Select(dealer.checkClientMsgSerialize));
    }
}
