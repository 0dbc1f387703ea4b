/*
 * Collects in memory each block of frames the mix reports through Heard, and writes the file only
 * on Dispose. The constructor subscribes and Dispose unsubscribes, so the object's lifetime bounds
 * the recording. Hear and Dispose share _frames under its lock; Wave keeps no state and puts the
 * header before the samples.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Writes everything that is heard from now on to a WAV file, in full precision.</summary>
public sealed class AudioRecorder : IDisposable
{
    readonly AudioMix _mix = World.Current.Audio;
    readonly MemoryStream _frames = new();
    readonly string _path;

    public AudioRecorder(string path)
    {
        _path = path;
        _mix.Heard += Hear;
    }

    /// <summary>Ends the recording; the file is there afterwards.</summary>
    public void Dispose()
    {
        _mix.Heard -= Hear;
        // The stream's buffer may be longer than what was written, so it is cut to Length.
        lock (_frames)
            SafeFile.Write(_path, Wave(MemoryMarshal.Cast<byte, float>(_frames.GetBuffer().AsSpan(0, (int)_frames.Length)), 2));
    }

    /// <summary>A WAV file of 32-bit floating numbers.</summary>
    public static byte[] Wave(ReadOnlySpan<float> samples, int channels)
    {
        // 12 bytes for RIFF and WAVE, 8 + 18 for the format chunk and 8 before the samples; "data"
        // thus stands at 38.
        const int header = 46;
        var bytes = new byte[header + samples.Length * 4];
        var at = bytes.AsSpan();
        "RIFF"u8.CopyTo(at);
        // Leaves out the 8 bytes up to here: two stereo frames give 46 + 16 = 62, so 54.
        BinaryPrimitives.WriteInt32LittleEndian(at[4..], bytes.Length - 8);
        "WAVEfmt "u8.CopyTo(at[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(at[16..], 18);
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

    void Hear(ReadOnlySpan<float> frames)
    {
        lock (_frames)
            _frames.Write(MemoryMarshal.AsBytes(frames));
    }
}
