/*
 * Offers a player's record under one name twice: as a range test for conditions, as a number for
 * formulas.
 */
namespace Tables;

static class RecordKinds
{
    [Condition]
    internal static bool CS_RECORD(PlayerContext context, ERecordValueType type, long min, long max = -1) =>
        PlayerContext.IsRange(context.Player.Record(type), min, max);

    [Variable]
    internal static long CS_RECORD(PlayerContext context, ERecordValueType type) => context.Player.Record(type);
}
