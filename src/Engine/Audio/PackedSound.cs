using System.Buffers.Binary;
using Concentus;
using Concentus.Enums;

namespace Engine;

/// <summary>
/// A sound as bundles carry it: packets of 20 ms each, which can be unpacked from anywhere. A loop is packed as if it
/// had always been playing, so that its end runs into its beginning without a seam.
/// </summary>
public sealed class PackedSound
{
    internal const int PacketFrames = AudioMix.Rate / 50;

    /// <summary>The unpacker needs as many packets before it sounds as if it had run all the time.</summary>
    const int WarmUp = 4;

    /// <summary>Longer ones are unpacked while they play.</summary>
    const int MaxFramesInMemory = 5 * AudioMix.Rate;

    const int MaxFrames = 3600 * AudioMix.Rate;
    const int HeaderBytes = 16;

    readonly byte[] _bytes;
    readonly int[] _starts;
    readonly int _skip;

    PackedSound(byte[] bytes)
    {
        var header = bytes.AsSpan();
        if (bytes.Length < HeaderBytes || !header.StartsWith("OpS1"u8))
            throw new InvalidDataException("no packed sound");
        _bytes = bytes;
        Channels = header[4];
        Frames = BinaryPrimitives.ReadInt32LittleEndian(header[8..]);
        _skip = BinaryPrimitives.ReadInt32LittleEndian(header[12..]);
        if (Channels is not (1 or 2) || Frames is < 0 or > MaxFrames || _skip is < 0 or > AudioMix.Rate)
            throw new InvalidDataException($"a sound can't have {Channels} channels, {Frames} frames and {_skip} before them");
        _starts = new int[(Frames + _skip + PacketFrames - 1) / PacketFrames + 1];
        var at = HeaderBytes + (_starts.Length - 1) * 2;
        for (var i = 0; i < _starts.Length; i++)
        {
            _starts[i] = at;
            if (i < _starts.Length - 1 && HeaderBytes + i * 2 + 2 <= bytes.Length)
                at += BinaryPrimitives.ReadUInt16LittleEndian(header[(HeaderBytes + i * 2)..]);
        }
        if (at != bytes.Length)
            throw new InvalidDataException($"a sound of {at} bytes has {bytes.Length}");
    }

    internal int Channels { get; }
    internal int Frames { get; }

    /// <param name="samples">Of one channel, or of left and right in turn.</param>
    /// <param name="bitrate">Bits a second.</param>
    public static byte[] Pack(float[] samples, int channels, bool loops, int bitrate)
    {
        var frames = samples.Length / channels;
        var encoder = OpusCodecFactory.CreateEncoder(AudioMix.Rate, channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = bitrate;
        encoder.Complexity = 10;
        var before = loops ? WarmUp * PacketFrames : 0;
        var skip = before + encoder.Lookahead;
        var count = (frames + skip + PacketFrames - 1) / PacketFrames;
        using var packets = new MemoryStream();
        var bytes = new byte[HeaderBytes + count * 2];
        "OpS1"u8.CopyTo(bytes);
        bytes[4] = (byte)channels;
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(8), frames);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(12), skip);
        var input = new float[PacketFrames * channels];
        var packet = new byte[4000];
        for (var i = 0; i < count; i++)
        {
            for (var k = 0; k < input.Length; k++)
            {
                var at = i * (long)input.Length + k - before * channels;
                if (loops)
                    at = (at % samples.Length + samples.Length) % samples.Length;
                input[k] = at < samples.Length ? samples[at] : 0;
            }
            var length = encoder.Encode(input, PacketFrames, packet, packet.Length);
            packets.Write(packet, 0, length);
            BinaryPrimitives.WriteUInt16LittleEndian(bytes.AsSpan(HeaderBytes + i * 2), (ushort)length);
        }
        return [.. bytes, .. packets.ToArray()];
    }

    /// <exception cref="InvalidDataException">The bytes are no packed sound.</exception>
    public static AudioClip Unpack(string name, byte[] bytes)
    {
        var sound = new PackedSound(bytes);
        if (sound.Frames > MaxFramesInMemory)
            return new AudioClip(name, sound.Frames, () => new Reader(sound));
        // Whoever plays it before all is there unpacks what is heard.
        var samples = Task.Run(sound.Samples);
        return new AudioClip(name, sound.Frames, () =>
            samples.IsCompletedSuccessfully ? new SampleReader(samples.Result, sound.Channels) : new Reader(sound));
    }

    float[] Samples()
    {
        var stereo = new float[Frames * 2];
        new Reader(this).Read(0, stereo);
        if (Channels == 2)
            return stereo;
        var mono = new float[Frames];
        for (var i = 0; i < mono.Length; i++)
            mono[i] = stereo[i * 2];
        return mono;
    }

    internal static Func<Asset> Read(ObjectData data)
    {
        var clip = Unpack(data.Name, data.Bytes());
        return () => clip;
    }

    /// <summary>
    /// Unpacks for one voice, on whatever thread mixes it. It remembers two packets, as whoever changes the pitch reads a little back.
    /// </summary>
    sealed class Reader(PackedSound sound) : IFrameReader
    {
        readonly float[][] _packets = [new float[PacketFrames * sound.Channels], new float[PacketFrames * sound.Channels]];
        int _next;

        IOpusDecoder Decoder => field ??= OpusCodecFactory.CreateDecoder(AudioMix.Rate, sound.Channels);

        public void Read(int start, Span<float> frames)
        {
            var at = start + sound._skip;
            for (var done = 0; done < frames.Length / 2; done++, at++)
            {
                var packet = Packet(at / PacketFrames);
                var place = at % PacketFrames * sound.Channels;
                frames[2 * done] = packet[place];
                frames[2 * done + 1] = packet[place + sound.Channels - 1];
            }
        }

        float[] Packet(int index)
        {
            if (index < _next - 2 || index > _next + WarmUp || _next == 0 && index > 0)
            {
                Decoder.ResetState();
                _next = Math.Max(0, index - WarmUp);
            }
            for (; _next <= index; _next++)
            {
                var packet = sound._bytes.AsSpan(sound._starts[_next], sound._starts[_next + 1] - sound._starts[_next]);
                Decoder.Decode(packet, _packets[_next % 2], PacketFrames, decode_fec: false);
            }
            return _packets[index % 2];
        }
    }
}
