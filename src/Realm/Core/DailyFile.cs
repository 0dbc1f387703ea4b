namespace Realm.Core;

/// <summary>A part of a player's file that begins anew each day, at midnight or with the next look at it.</summary>
public abstract class DailyFile
{
    public long Day;

    /// <summary>A new day: clears what counts by the day. What the client has to know of it may be pushed.</summary>
    protected abstract void BeginDay(Player player);

    internal void Renew(Player player)
    {
        var today = player.Realm.Clock.Day;
        if (Day == today)
            return;
        Day = today;
        BeginDay(player);
    }
}
