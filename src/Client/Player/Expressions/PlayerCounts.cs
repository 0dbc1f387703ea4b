namespace Client.Config;

// What the player has reached, counted.
partial class ZRGCommon
{
    static IPlayerState Player => ZRPlayer.instance.context.Player;

    /// <param name="min">-1 leaves this side open, as for all ranges.</param>
    /// <param name="heroIds">Counts only these; all if there are none.</param>
    public static long getHeroCount(EHeroValueType type, long min, long max, IReadOnlyList<long>? heroIds = null) =>
        Player.Heroes(type, new PTBLongRange(min, max), heroIds ?? []);

    public static long getConsortCount(EConsortValueType type, long min, long max) => Player.Consorts(type, new PTBLongRange(min, max));
    public static long getChildCount(EChildValueType type, long min, long max) => Player.Children(type, new PTBLongRange(min, max));
    public static long getTribeCount(ETribeValueType type, long min, long max) => Player.Tribes(type, new PTBLongRange(min, max));

    /// <summary>How far a quest or the like has come; 0 if it isn't the player's now.</summary>
    public static long getCounterValue(ECounterValueType type, long refId) => Player.Counter(type, refId) ?? 0;

    public static bool isFuncUnlock(EFunctionType type) => QXGame.instance.IsFuncUnlocked(type);
}
