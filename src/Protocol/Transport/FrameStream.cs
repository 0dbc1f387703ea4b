namespace Protocol;

/// <summary>
/// One end of a connection that carries frames. Any thread may send, before the stream is open too; the frames leave in
/// that order, together where the stream is slower than the sender.
/// </summary>
public sealed class FrameStream(FrameCounts? counts = null) : IDisposable
{
    readonly Lock _gate = new();
    readonly FrameBuffer _received = new();
    Stream? _stream;
    KVProtocolBuf _unsent = new(), _leaving = new();
    bool _isSending, _isClosed;
    IDisposable? _busy;

    /// <summary>Makes a token that is held while frames wait to leave.</summary>
    public Func<IDisposable>? Busy { get; init; }

    /// <param name="first">A frame that leaves before those already waiting.</param>
    public void Open(Stream stream, byte[]? first = null)
    {
        lock (_gate)
        {
            if (_isClosed)
            {
                stream.Dispose();
                return;
            }
            _stream = stream;
            if (first != null)
            {
                var waiting = _unsent.Written.ToArray();
                _unsent.resetPosition();
                Append(first);
                _unsent.cpyByteBuffer(waiting);
            }
            StartSending();
        }
    }

    /// <exception cref="ProtocolException">The message has no wire form; nothing of it is sent.</exception>
    public void Send(_IKVProtocolStructure message)
    {
        lock (_gate)
        {
            if (_isClosed)
                return;
            var before = _unsent.getCurPos();
            try
            {
                var start = _unsent.beginSize();
                message.makeFullPackage(_unsent);
                _unsent.endSize(start);
            }
            catch
            {
                _unsent.setPosition(before);
                throw;
            }
            counts?.Sent(_unsent.getCurPos() - before);
            StartSending();
        }
    }

    public void Send(ReadOnlySpan<byte> body)
    {
        lock (_gate)
        {
            if (_isClosed)
                return;
            Append(body);
            StartSending();
        }
    }

    /// <summary>The next frame; null when the other side has closed the connection.</summary>
    public async ValueTask<byte[]?> Read()
    {
        var stream = _stream ?? throw new InvalidOperationException("the stream isn't open");
        byte[]? frame;
        while ((frame = _received.Take()) == null)
        {
            var count = await stream.ReadAsync(_received.Room()).ConfigureAwait(false);
            if (count <= 0)
                return null;
            _received.Add(count);
        }
        counts?.Received(frame.Length + 4);
        return frame;
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _isClosed = true;
            _stream?.Dispose();
            Rest();
        }
    }

    void Append(ReadOnlySpan<byte> body)
    {
        _unsent.putInt(body.Length);
        _unsent.cpyByteBuffer(body);
        counts?.Sent(body.Length + 4);
    }

    void StartSending()
    {
        if (_stream == null || _isSending || _unsent.getCurPos() == 0)
            return;
        _isSending = true;
        _busy = Busy?.Invoke();
        // Off the sender's thread, and together with what else it sends by then.
        ThreadPool.UnsafeQueueUserWorkItem(static stream => _ = stream.SendWaiting(), this, preferLocal: false);
    }

    async Task SendWaiting()
    {
        try
        {
            while (TakeWaiting() is { } frames)
                await _stream!.WriteAsync(frames).ConfigureAwait(false);
        }
        catch (Exception)
        {
            // Whoever reads notices the broken connection too, and reports it.
            lock (_gate)
            {
                _isClosed = true;
                Rest();
            }
        }
    }

    ReadOnlyMemory<byte>? TakeWaiting()
    {
        lock (_gate)
        {
            if (_unsent.getCurPos() == 0 || _isClosed)
            {
                Rest();
                return null;
            }
            (_unsent, _leaving) = (_leaving, _unsent);
            _unsent.resetPosition();
            return _leaving.getBuf().AsMemory(0, _leaving.getCurPos());
        }
    }

    void Rest()
    {
        _isSending = false;
        _busy?.Dispose();
        _busy = null;
    }
}
