namespace Realm.Core;

/// <summary>Something that is open for a while, again and again. Its times need no memory.</summary>
/// <param name="EveryMs">From one opening to the next.</param>
/// <param name="OpenMs">From the opening to the end.</param>
public sealed record Period(long EveryMs, long OpenMs)
{
    public const long Second = 1000, Minute = 60 * Second, Hour = 60 * Minute, Day = 24 * Hour, Week = 7 * Day;

    /// <summary>Counts the openings, this one or the next.</summary>
    public long Number(RealmClock clock) => clock.NowMs / EveryMs + (IsOpen(clock) ? 0 : 1);

    public bool IsOpen(RealmClock clock) => clock.NowMs % EveryMs < OpenMs;

    /// <summary>0 while it is open.</summary>
    public long MsToStart(RealmClock clock) => IsOpen(clock) ? 0 : EveryMs - clock.NowMs % EveryMs;

    /// <summary>Of this opening or the next.</summary>
    public long MsToEnd(RealmClock clock) => IsOpen(clock) ? OpenMs - clock.NowMs % EveryMs : MsToStart(clock) + OpenMs;

    /// <summary>When this opening began, or the next will.</summary>
    public long StartMs(RealmClock clock) => Number(clock) * EveryMs;

    public long EndMs(RealmClock clock) => StartMs(clock) + OpenMs;

    /// <summary>When it opens or closes next.</summary>
    public long NextChangeMs(RealmClock clock) => IsOpen(clock) ? EndMs(clock) : StartMs(clock);
}
