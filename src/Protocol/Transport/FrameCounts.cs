/*
 * Running totals that FrameStream raises atomically, so connections on different threads can share
 * one object without losing counts.
 */
namespace Protocol;

/// <summary>What has gone through connections; any thread may read it.</summary>
public sealed class FrameCounts
{
    long _sentBytes, _sentFrames, _receivedBytes, _receivedFrames;

    public long SentBytes => Volatile.Read(ref _sentBytes);
    public long SentFrames => Volatile.Read(ref _sentFrames);
    public long ReceivedBytes => Volatile.Read(ref _receivedBytes);
    public long ReceivedFrames => Volatile.Read(ref _receivedFrames);

    /// <summary>
    /// Called when a frame is queued, before it's written; a 10-byte body counts as 14 with its
    /// length.
    /// </summary>
    internal void Sent(int bytes)
    {
        Interlocked.Add(ref _sentBytes, bytes);
        Interlocked.Increment(ref _sentFrames);
    }

    internal void Received(int bytes)
    {
        Interlocked.Add(ref _receivedBytes, bytes);
        Interlocked.Increment(ref _receivedFrames);
    }
}
