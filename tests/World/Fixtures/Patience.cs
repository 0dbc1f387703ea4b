using Engine;

namespace Tests;

/// <summary>
/// Ends a test that waits in vain. Where many programs share the machine everything takes longer, so of each turn that the test
/// gets only what it would take alone counts.
/// </summary>
sealed class Patience(Func<string> fault)
{
    const double Most = 30;

    /// <summary>A frame that waits for another thread takes about half of it.</summary>
    const double LongestTurn = 0.01;

    double _left = Most, _last = Time.Machine;

    public Patience(string fault = "this takes too long") : this(() => fault) { }

    public void Check()
    {
        var now = Time.Machine;
        _left -= Math.Min(now - _last, LongestTurn);
        _last = now;
        if (_left <= 0)
            Assert.Fail(fault());
    }

    /// <summary>Something has happened.</summary>
    public void Renew() => _left = Most;
}
