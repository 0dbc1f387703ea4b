using System.Buffers.Binary;

namespace Protocol;

/// <summary>Cuts a stream into frames: the length as four bytes, then as many bytes.</summary>
public sealed class FrameBuffer
{
    /// <summary>A longer frame is no frame: waiting for it would hold up all that follows.</summary>
    public const int LongestFrame = 16 << 20;

    const int LengthSize = 4, LeastRoom = 4 << 10;

    byte[] _bytes = new byte[64 << 10];
    int _start, _end;

    /// <summary>Where the next read may write.</summary>
    public Memory<byte> Room()
    {
        if (_bytes.Length - _end < LeastRoom)
            MakeRoom();
        return _bytes.AsMemory(_end);
    }

    /// <summary>So much has been written there.</summary>
    public void Add(int count) => _end += count;

    /// <summary>The next whole frame, or null.</summary>
    /// <exception cref="ProtocolException">What comes is no frame.</exception>
    public byte[]? Take()
    {
        var held = _bytes.AsSpan(_start, _end - _start);
        if (held.Length <= LengthSize)
            return null;
        var length = BinaryPrimitives.ReadInt32BigEndian(held);
        if (length is < 0 or > LongestFrame)
            throw new ProtocolException($"a frame of {length} bytes");
        if (held.Length - LengthSize < length)
            return null;
        _start += LengthSize + length;
        return held.Slice(LengthSize, length).ToArray();
    }

    void MakeRoom()
    {
        var held = _end - _start;
        var target = held > _bytes.Length / 2 ? new byte[_bytes.Length * 2] : _bytes;
        Buffer.BlockCopy(_bytes, _start, target, 0, held);
        _bytes = target;
        _start = 0;
        _end = held;
    }
}
