/*
 * Checks the tasks that roll a number from one value to another, by time or by speed. A task is
 * started with serial 7 and compares it with what the callback returns. Shown values gather in
 * _values or a local list, and finished tasks in Calls.
 */
using Client.Core;

namespace Tests;

public sealed class LerpTests : PumpTest
{
    readonly List<long> _values = [];
    long _serial = 7;

    void Start(long from, long to, float seconds) =>
        MonoTaskLerpStartEndValueByTime.startLerpTask(null, 7, from, to, seconds, _values.Add, () => _serial, Call("done"));

    [Fact]
    public void A_number_falls_to_its_end()
    {
        Start(100, 0, 2);
        Frames(61);
        // About one of the two seconds has passed after 61 frames, so the value is near 50.
        Assert.InRange(_values[^1], 49, 51);
        Assert.InRange(SecondsUntil("done"), 0.9, 1.1);
        Assert.Equal(_values.OrderDescending(), _values);
        Assert.Equal((0, 1), (_values[^1], _values.Count(static value => value == 0)));
    }

    /// <summary>
    /// The second row spans 18e18, more than a long can hold, so a plain difference of the two ends
    /// would overflow. Zero or negative seconds must still reach the end value.
    /// </summary>
    [Theory]
    [InlineData(0, 5_000_000_000_000, 0.5f)]
    [InlineData(-9_000_000_000_000_000_000, 9_000_000_000_000_000_000, 0.5f)]
    [InlineData(3, 90, 0)]
    [InlineData(90, 3, -1)]
    public void Every_roll_up_ends_at_its_end(long from, long to, float seconds)
    {
        Start(from, to, seconds);
        Frames(35);
        Assert.Equal(to, _values[^1]);
        Assert.Equal(["done"], Calls);
    }

    [Fact]
    public void A_rising_number_that_can_not_rise_ends_too()
    {
        var shown = new List<float>();
        // Neither task can make progress: one has no speed, the other would have to rise from 10
        // to 0. Both must finish instead of running for ever.
        MonoTaskLerpFloatBySpeed.startLerpTask(null, 7, 0, 10, 0, shown.Add, () => 7, Call("no speed"));
        MonoTaskLerpFloatBySpeed.startLerpTask(null, 7, 10, 0, 5, shown.Add, () => 7, Call("no way"));
        Frames(3);
        Assert.Equal(["no way", "no speed"], Calls);
        Assert.Equal([10], shown);
    }

    [Fact]
    public void A_new_serial_ends_it()
    {
        Start(0, 100, 10);
        MonoTaskLerpFloatByTime.startLerpTask(null, 7, 0, 1, 10, null, () => _serial, Call("never"));
        Frames(5);
        _serial++;
        Frames(2);
        // Five frames gave five values and the two after the change gave none. One of the two end
        // callbacks still runs when the serial changes.
        Assert.Equal((5, 1), (_values.Count, Calls.Count));
    }
}
