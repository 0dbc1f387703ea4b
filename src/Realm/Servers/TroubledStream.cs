/*
 * Passes bytes to and from an inner stream while the shared Trouble delays nothing here but may
 * drip, falsify, swallow or break them. Reads and writes both report to Trouble.Take, so one
 * budget runs down over both directions and all streams sharing that object. Suffer turns its
 * verdict into a lasting freeze or a cut that throws. Only the asynchronous overloads carry data.
 */
using System.Net.Sockets;

namespace Realm.Servers;

/// <summary>A connection with the realm's <see cref="Trouble"/> on it.</summary>
sealed class TroubledStream(Stream stream, Socket socket, Trouble trouble) : Stream
{
    /// <summary>
    /// Stays set for the life of the stream, even after Trouble.Mend. Reads and writes may run on
    /// different threads.
    /// </summary>
    volatile bool _isFrozen;

    public override bool CanRead => true;
    public override bool CanWrite => true;
    public override bool CanSeek => false;
    public override long Length => throw new NotSupportedException();
    public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }

    public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellation = default)
    {
        while (true)
        {
            var count = await stream.ReadAsync(trouble.IsDripping ? buffer[..1] : buffer, cancellation).ConfigureAwait(false);
            // The passing count is dropped: a read that uses up the budget is lost whole, by
            // exception or freeze.
            trouble.Take(count, out var how);
            Suffer(how);
            // A frozen stream reads on and discards, so the caller just waits; a count of 0 still
            // gets out.
            if (count == 0 || !_isFrozen)
                return count;
        }
    }

    public override async ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken cancellation = default)
    {
        if (_isFrozen)
            return;
        if (trouble.IsLying)
        {
            trouble.IsLying = false;
            // Replaces the length in front, so the buffer must start a frame and hold at least 4
            // bytes.
            byte[] lie = [0x7F, 0xFF, 0xFF, 0xFF, .. buffer[4..].Span];
            buffer = lie;
        }
        // With 10 bytes left, a write of 25 sends 10 and only then breaks.
        var passing = trouble.Take(buffer.Length, out var how);
        var step = trouble.IsDripping ? 1 : Math.Max(1, passing);
        for (var at = 0; at < passing; at += step)
            await stream.WriteAsync(buffer.Slice(at, Math.Min(step, passing - at)), cancellation).ConfigureAwait(false);
        Suffer(how);
    }

    /// <summary>Breaks the connection as a failing network does: the other side gets an error, not an end.</summary>
    public void Cut()
    {
        // A timeout of 0 aborts the connection; disposing first could end it in an orderly way.
        socket.Close(timeout: 0);
        Dispose();
    }

    void Suffer(Break? how)
    {
        _isFrozen |= how == Break.Freeze;
        if (how != Break.Cut)
            return;
        Cut();
        throw new IOException("cut on demand");
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            stream.Dispose();
        base.Dispose(disposing);
    }

    public override void Flush() { }
    public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
    public override void SetLength(long value) => throw new NotSupportedException();
}
