namespace Realm.Core;

/// <summary>
/// A part of a player's file that begins anew with each round of the clock: on time for who is online, and otherwise once,
/// with the next look at it.
/// </summary>
public abstract class RenewedFile
{
    /// <summary>The round that its values belong to.</summary>
    public long Round;

    /// <summary>Counts the rounds, as <see cref="Period.Number"/> does.</summary>
    protected abstract long RoundAt(RealmClock clock);

    /// <summary>Clears what counts by the round. What the client has to know of it may be pushed.</summary>
    protected abstract void Begin(Player player);

    internal bool IsStale(RealmClock clock) => Round < RoundAt(clock);

    internal void Renew(Player player)
    {
        if (!IsStale(player.Clock))
            return;
        Round = RoundAt(player.Clock);
        Begin(player);
    }
}

public abstract class DailyFile : RenewedFile
{
    protected sealed override long RoundAt(RealmClock clock) => clock.Day;
}

public abstract class WeeklyFile : RenewedFile
{
    protected sealed override long RoundAt(RealmClock clock) => clock.Week;
}
