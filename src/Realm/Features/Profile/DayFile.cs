/*
 * Puts a fixed list of parameters back to 0 when BeginDay runs, then adds one to the login days
 * and records the login. Each value goes through SetParam, which stores it and tells the client.
 */
namespace Realm.Features.Profile;

/// <summary>What the player's record counts by the day begins anew with each.</summary>
sealed class DayFile : DailyFile
{
    static readonly EPlayerParam[] s_counts =
    [
        EPlayerParam.DAILY_FLAGS, EPlayerParam.DAILY_SPECIALTY_GOLD, EPlayerParam.DAILY_SPECIALTY_FOOD, EPlayerParam.DAILY_SPECIALTY_SOLDIER,
        EPlayerParam.DAILY_HEROUP_CRIT, EPlayerParam.DAILY_AFFAIR_COUNT, EPlayerParam.BAZAAR_USED_FREE_LUCK_NUM, EPlayerParam.LEVY_GOLD_NUM,
        EPlayerParam.LEVY_FOOD_NUM, EPlayerParam.LEVY_SOLDIER_NUM, EPlayerParam.ARENA_FREE_ATTACK_COUNT, EPlayerParam.ARENA_ITEM_ATTACK_COUNT,
        EPlayerParam.TODAY_ADULT_VISIT_COUNT, EPlayerParam.WORSHIP_FLAG,
    ];

    protected override void BeginDay(Player player)
    {
        // A count that is 0 or was never set is passed over, which saves the client a message.
        foreach (var count in s_counts)
            if (player.Param(count) != 0)
                player.SetParam(count, 0);
        player.SetParam(EPlayerParam.LOGIN_DAY_COUNT, player.Param(EPlayerParam.LOGIN_DAY_COUNT) + 1);
        player.Record(ERecordValueType.PLAYER_LOGIN);
    }
}
