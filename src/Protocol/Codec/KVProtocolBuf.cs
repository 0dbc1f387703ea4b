using System.Buffers.Binary;
using System.Text;

namespace Protocol;

/// <summary>Bytes with one cursor for reading and writing. For one thread at a time.</summary>
public sealed class KVProtocolBuf
{
    readonly bool _grows;
    byte[] _buf;
    int _pos;
    int _end;

    /// <summary>Reads or fills the array; writing past its end is an error.</summary>
    public KVProtocolBuf(byte[] buf) => Wrap(buf);

    /// <summary>Grows as needed. Made to be kept and used for one package after another.</summary>
    public KVProtocolBuf() : this(new byte[1024]) => _grows = true;

    /// <summary>What is written in place of a text. The buffer must grow then, since the sizes of messages know nothing of it.</summary>
    public Func<string, string>? Wording { get; init; }

    public static KVProtocolBuf? allocate(int bufSize) => bufSize < 1 ? null : new KVProtocolBuf(new byte[bufSize]);

    public int getCurPos() => _pos;
    public void setPosition(int pos) => _pos = pos;
    public void resetPosition() => _pos = 0;
    public byte[] getBuf() => _buf;

    /// <summary>What has been written since the last reset.</summary>
    public ReadOnlySpan<byte> Written => _buf.AsSpan(0, _pos);

    public void discard() => Wrap([]);
    public void dispose() => discard();

    public byte get() => KVProtocolCommon.get(Data, ref _pos);
    public short getShort() => KVProtocolCommon.getShort(Data, ref _pos);
    public int getInt() => KVProtocolCommon.getInt(Data, ref _pos);
    public long getLong() => KVProtocolCommon.getLong(Data, ref _pos);
    public float getFloat() => KVProtocolCommon.getFloat(Data, ref _pos);
    public double getDouble() => KVProtocolCommon.getDouble(Data, ref _pos);
    public string? getString() => KVProtocolCommon.getString(Data, ref _pos);

    /// <summary>Null for an empty array: the form doesn't tell it from none.</summary>
    public byte[]? getByteBuffer()
    {
        var length = getInt();
        if (length < 1)
            return null;
        if (length > Left)
            throw Short("an array", length);
        _pos += length;
        return _buf.AsSpan(_pos - length, length).ToArray();
    }

    /// <summary>Fields of fixed size that follow each other. Where the body ends before, the rest of them is 0.</summary>
    /// <param name="size">Of all of them.</param>
    /// <param name="fields">The size of each.</param>
    public ReadOnlySpan<byte> getRun(int size, ReadOnlySpan<byte> fields)
    {
        if (size > Left)
            return getCutRun(size, fields);
        _pos += size;
        return _buf.AsSpan(_pos - size, size);
    }

    /// <summary>The count of a list, which gets room for as many; below 1 for an empty one.</summary>
    /// <param name="least">The smallest size of an element: a count that can't fit is refused before anything is made for it.</param>
    public int getCount<T>(List<T> list, int least)
    {
        int count = getShort();
        if (count < 1)
            return 0;
        if (count * least > Left)
            throw Short("a list", count * least);
        list.EnsureCapacity(list.Count + count);
        return count;
    }

    /// <summary>Reads the size of a record and keeps reading within it until <see cref="endRecord"/>.</summary>
    /// <returns>Where the reading ended until now.</returns>
    public int beginRecord()
    {
        var size = getInt();
        if (size < 0 || size > Left)
            throw Short("a record", size);
        var outer = _end;
        _end = _pos + size;
        return outer;
    }

    /// <summary>Skips what a newer peer has added to the record.</summary>
    public void endRecord(int outer)
    {
        _pos = _end;
        _end = outer;
    }

    /// <summary>Refuses a body that ends before its first field: it would read as zeros, which often mean success.</summary>
    public void needFirst(int size)
    {
        if (size > Left)
            throw Short("a first field", size);
    }

    public void put(byte num) => putRun(1)[0] = num;
    public void put(bool flag) => putRun(1)[0] = flag ? (byte)1 : (byte)0;
    public void putShort(short num) => BinaryPrimitives.WriteInt16BigEndian(putRun(2), num);
    public void putInt(int num) => BinaryPrimitives.WriteInt32BigEndian(putRun(4), num);
    public void putLong(long num) => BinaryPrimitives.WriteInt64BigEndian(putRun(8), num);
    public void putFloat(float num) => BinaryPrimitives.WriteSingleBigEndian(putRun(4), num);
    public void putDouble(double num) => BinaryPrimitives.WriteDoubleBigEndian(putRun(8), num);

    /// <summary>Room for fields of fixed size that follow each other.</summary>
    public Span<byte> putRun(int size)
    {
        if (_buf.Length - _pos < size)
            Grow(size);
        _pos += size;
        return _buf.AsSpan(_pos - size, size);
    }

    public void putString(string? str)
    {
        var start = _pos;
        putShort(0);
        if (string.IsNullOrEmpty(str))
            return;
        str = Wording?.Invoke(str) ?? str;
        int size;
        while (!Encoding.UTF8.TryGetBytes(str, _buf.AsSpan(_pos), out size))
            Grow(Encoding.UTF8.GetByteCount(str));
        if (size > short.MaxValue)
            throw new ProtocolException($"a text of {size} bytes is too long to send");
        BinaryPrimitives.WriteInt16BigEndian(_buf.AsSpan(start), (short)size);
        _pos += size;
    }

    public void putByteBuffer(byte[]? buf)
    {
        putInt(buf?.Length ?? 0);
        cpyByteBuffer(buf);
    }

    public void putCount(int count)
    {
        if (count > short.MaxValue)
            throw new ProtocolException($"a list of {count} is too long to send");
        putShort((short)count);
    }

    /// <summary>Without a length before them.</summary>
    public void cpyByteBuffer(ReadOnlySpan<byte> buf) => buf.CopyTo(putRun(buf.Length));

    /// <summary>Leaves room for a size, which <see cref="endSize"/> fills in.</summary>
    public int beginSize()
    {
        putInt(0);
        return _pos;
    }

    public void endSize(int start) => BinaryPrimitives.WriteInt32BigEndian(_buf.AsSpan(start - 4), _pos - start);

    public override string ToString() => $"_m_bBuf: {string.Concat(_buf.Select(static one => $"{one},"))}, _m_iReadPos: {_pos}";

    ReadOnlySpan<byte> Data => _buf.AsSpan(0, _end);
    int Left => _end - _pos;

    byte[] getCutRun(int size, ReadOnlySpan<byte> fields)
    {
        var whole = 0;
        foreach (var field in fields)
        {
            if (whole + field > Left)
                break;
            whole += field;
        }
        var run = new byte[size];
        _buf.AsSpan(_pos, whole).CopyTo(run);
        _pos = _end;
        return run;
    }

    void Grow(int size)
    {
        if (!_grows)
            throw new ProtocolException($"{size} bytes more than the package has room for");
        Array.Resize(ref _buf, Math.Max(_buf.Length * 2, _pos + size));
        _end = _buf.Length;
    }

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(_buf))]
    void Wrap(byte[] buf)
    {
        _buf = buf;
        _end = buf.Length;
        _pos = 0;
    }

    ProtocolException Short(string what, int size) => new($"{what} of {size} bytes where {Left} are left");
}
