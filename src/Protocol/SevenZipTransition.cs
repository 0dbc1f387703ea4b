/*
 * Decoder reads the 13-byte header, unpacks the rest in memory through LzmaStream and checks the
 * length it got against the one claimed. Encoder writes the same layout but gives the size as -1
 * and ends the data with a mark, so its output takes Decoder's open-ended path. Neither keeps
 * state between calls.
 */
using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace Protocol;

/// <summary>Packs and unpacks bytes in the format of ".lzma" files: 5 bytes of properties, 8 of the size, the data.</summary>
public static class SevenZipTransition
{
    const int PropertyBytes = 5, HeaderBytes = PropertyBytes + sizeof(long);
    const int DictionaryBytes = 2 << 20, FastBytes = 128;

    /// <summary>What claims to be larger is damaged or hostile.</summary>
    const int MaxBytes = 64 << 20;

    /// <summary>Fails with an <see cref="InvalidDataException"/>.</summary>
    public static byte[] Decoder(byte[] packed)
    {
        if (packed.Length < HeaderBytes)
            throw new InvalidDataException(packed.Length < PropertyBytes ? "input .lzma is too short" : "Can't Read 1");
        // -1 for data that end with a mark.
        var size = BinaryPrimitives.ReadInt64LittleEndian(packed.AsSpan(PropertyBytes));
        if (size is < -1 or > MaxBytes)
            throw new InvalidDataException($"input .lzma claims {size} bytes");
        using var source = new MemoryStream(packed, HeaderBytes, packed.Length - HeaderBytes);
        using var unpacked = new MemoryStream();
        try
        {
            using var stream = LzmaStream.Create(packed[..PropertyBytes], source, source.Length, size, leaveOpen: true);
            // Reading stops once the output passes MaxBytes, at most one buffer beyond it, and the
            // length check below then refuses the result.
            var buffer = new byte[64 << 10];
            for (int count; (count = stream.Read(buffer, 0, buffer.Length)) > 0 && unpacked.Length <= MaxBytes;)
                unpacked.Write(buffer, 0, count);
        }
        catch (Exception fault) when (fault is not InvalidDataException)
        {
            throw new InvalidDataException("input .lzma is damaged", fault);
        }
        // A claim of 100 bytes that yields 90 fails; with -1, whatever fits in MaxBytes passes.
        return size < 0 && unpacked.Length <= MaxBytes || unpacked.Length == size
            ? unpacked.ToArray()
            : throw new InvalidDataException($"input .lzma holds {unpacked.Length} bytes instead of {size}");
    }

    public static byte[] Encoder(byte[] bytes)
    {
        using var packed = new MemoryStream();
        // Holds the header's place, since the properties come from the stream created next.
        packed.Write(new byte[HeaderBytes]);
        byte[] properties;
        using (var stream = LzmaStream.Create(new LzmaEncoderProperties(eos: true, DictionaryBytes, FastBytes), false, packed))
        {
            properties = stream.Properties;
            stream.Write(bytes, 0, bytes.Length);
        }
        // Copied only after the stream is disposed, because that makes the encoder write its
        // remaining data and end mark.
        var result = packed.ToArray();
        properties.CopyTo(result, 0);
        BinaryPrimitives.WriteInt64LittleEndian(result.AsSpan(PropertyBytes), -1);
        return result;
    }
}
