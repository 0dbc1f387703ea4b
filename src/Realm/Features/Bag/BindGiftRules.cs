/*
 * Tells a player whether the account is bound and whether its gift has been taken, and gives the
 * gift once. Both handlers read the same BindGiftFile of the player, and Take sets its flag.
 */
namespace Realm.Features.Bag;

/// <summary>The one gift for an account that is tied to an identity.</summary>
static class BindGiftRules
{
    [Reason] const int NotBound = 9052, Taken = 12503;

    sealed class BindGiftFile
    {
        public bool IsTaken { get; set; }
    }

    [Handles]
    internal static GS2GC_004_016_RetAccountBindInfo Info(GC2GS_004_016_ReqAccuntBindInfo request, Player player) =>
        new(player.IsBound(), player.Get<BindGiftFile>().IsTaken);

    [Handles]
    internal static GS2GC_004_015_RetTakeBindReward Take(GC2GS_004_015_ReqTakeBindReward request, Player player)
    {
        var gift = player.Get<BindGiftFile>();
        // Both refusals stand before the flag is set, so an unbound account keeps its claim for
        // later.
        Refusal.Unless(player.IsBound(), NotBound);
        Refusal.Unless(!gift.IsTaken, Taken);
        gift.IsTaken = true;
        player.Reward(EGameEvent.TAKE_BIND_REWARD, player.Tables.general?.bind_reward_id ?? 0);
        return new(0);
    }
}
