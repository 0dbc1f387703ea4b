namespace Realm.Core;

/// <summary>For the realm at each start, once all that came due meanwhile has happened.</summary>
public sealed record RealmOpens;

/// <summary>
/// For a player who logs in, before the first request: here stands ready what the client will ask for, whatever comes first.
/// What is pushed goes nowhere.
/// </summary>
public sealed record PlayerReturns;

/// <summary>For a player whose client begins to load them, after each login. Here is told what no client asks for.</summary>
public sealed record PlayerLoads;

/// <summary>For the realm at every midnight. For a player at midnight, or once on coming back.</summary>
public sealed record DayBegins;

/// <summary>The same on Mondays.</summary>
public sealed record WeekBegins;

/// <summary>
/// For who is online after the clock was moved on, or the machine has slept: the client's countdowns are wrong, and need a push.
/// </summary>
public sealed record ClockLeapt;

/// <summary>For the realm each second while somebody plays, and never made up for: the bustle of its people.</summary>
public sealed record Pulse(long Count)
{
    public bool Every(int seconds) => Count % seconds == 0;
}

/// <summary>For a player whose counter a condition or formula reads. The feature that keeps it sets the count.</summary>
public sealed record CounterAsked(ECounterValueType Type, long Id)
{
    public long? Count { get; set; }
}
