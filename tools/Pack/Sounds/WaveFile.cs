/*
 * Lays out a WAV file in one array: a 46-byte header, then the samples just as they lie in memory.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Engine;

namespace Pack.Sounds;

/// <summary>A WAV file of 32-bit floating numbers.</summary>
static class WaveFile
{
    public static byte[] Of(ReadOnlySpan<float> samples, int channels)
    {
        // 12 bytes of RIFF and WAVE, 8 that open "fmt ", its 18, and 8 that open "data".
        const int header = 46;
        var bytes = new byte[header + samples.Length * 4];
        var at = bytes.AsSpan();
        "RIFF"u8.CopyTo(at);
        BinaryPrimitives.WriteInt32LittleEndian(at[4..], bytes.Length - 8);
        "WAVEfmt "u8.CopyTo(at[8..]);
        // Of these 18 bytes the last two, at 36, stay zero: no extension follows.
        BinaryPrimitives.WriteInt32LittleEndian(at[16..], 18);
        // 3 marks IEEE floats.
        BinaryPrimitives.WriteInt16LittleEndian(at[20..], 3);
        BinaryPrimitives.WriteInt16LittleEndian(at[22..], (short)channels);
        BinaryPrimitives.WriteInt32LittleEndian(at[24..], AudioMix.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(at[28..], AudioMix.Rate * channels * 4);
        BinaryPrimitives.WriteInt16LittleEndian(at[32..], (short)(channels * 4));
        BinaryPrimitives.WriteInt16LittleEndian(at[34..], 32);
        "data"u8.CopyTo(at[38..]);
        BinaryPrimitives.WriteInt32LittleEndian(at[42..], samples.Length * 4);
        MemoryMarshal.AsBytes(samples).CopyTo(at[header..]);
        return bytes;
    }
}
