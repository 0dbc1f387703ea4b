/*
 * Turns the running totals of _AKVBasicClient.Counts into rates by remembering the totals of the
 * previous Read, so two readers sharing an instance would shorten each other's counts.
 */
namespace Client.Net;

/// <summary>What goes through the connections, for the developers' overlay.</summary>
public sealed class NetMeter
{
    long _sentBytes, _sentFrames, _receivedBytes, _receivedFrames;

    /// <param name="seconds">Since the last time.</param>
    public string Read(double seconds)
    {
        var counts = _AKVBasicClient.Counts;
        string PerSecond(long now, ref long last)
        {
            // From 4,000 to 9,000 in 2 seconds gives 2,500. The floor keeps an interval of 0 from
            // dividing by zero.
            var rate = (now - last) / Math.Max(seconds, 0.001);
            last = now;
            return rate.ToString("#,0");
        }
        return $"""
            in {PerSecond(counts.ReceivedBytes, ref _receivedBytes)} bytes, {PerSecond(
                counts.ReceivedFrames,
                ref _receivedFrames)} messages; out {PerSecond(counts.SentBytes, ref _sentBytes)} bytes, {PerSecond(
                counts.SentFrames,
                ref _sentFrames)} messages a second; ping {ZRFpsAndPingMgr.instance.avgPingMS} ms
            """;
    }
}
