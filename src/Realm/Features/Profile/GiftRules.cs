/*
 * Turns a typed code into a reward. Redeem wraps the client's text in a GiftCodeEntered and calls
 * Give, which refuses unknown, expired and used codes in that order, and only then notes the
 * reward and pays it.
 */
namespace Realm.Features.Profile;

/// <summary>Gift codes, each of which pays a player once.</summary>
public static class GiftRules
{
    [Reason] const int Unknown = 9053, Used = 12701, Expired = 12702;

    public static readonly Dictionary<string, (long Reward, DateTime End)> Codes = new()
    {
        ["WELCOME"] = (2701, DateTime.MaxValue),
        ["FULLMOON"] = (2702, DateTime.MaxValue),
        ["NINERIVERS"] = (2703, DateTime.MaxValue),
        ["FIRSTSNOW"] = (2701, new DateTime(2020, 1, 1)),
    };

    internal sealed class GiftFile
    {
        public List<long> Taken = [];
    }

    [On]
    internal static void Give(Player player, GiftCodeEntered entered)
    {
        Refusal.Unless(Codes.TryGetValue(entered.Code.Trim().ToUpperInvariant(), out var gift), Unknown);
        Refusal.Unless(DateTime.UnixEpoch.AddMilliseconds(player.Clock.NowMs) < gift.End, Expired);
        // The file keeps rewards, not codes, so WELCOME and FIRSTSNOW, which both lead to 2701,
        // pay a player once between them.
        var taken = player.Get<GiftFile>().Taken;
        Refusal.Unless(!taken.Contains(gift.Reward), Used);
        taken.Add(gift.Reward);
        player.Reward(EGameEvent.CDKEY_EXCHANGE, gift.Reward);
    }

    [Handles]
    internal static GS2GC_004_011_RetCDKeyExchange Redeem(GC2GS_004_011_ReqCDKeyExchange request, Player player)
    {
        Give(player, new(request.cdkey ?? ""));
        return new(0);
    }
}
