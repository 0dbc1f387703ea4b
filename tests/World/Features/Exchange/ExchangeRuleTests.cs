/*
 * Buys one exchange row per case: commands first set the level and the exact gold, then a single
 * request is made, and its code, echoed numbers and the player's gold and crystals are compared.
 */
using Protocol;
using Realm.Core;
using Realm.Shared;

namespace Tests;

public sealed class ExchangeRuleTests : RuleTest
{
    [Theory]
    [InlineData(9001, 1, 20_000, 0, 5)]
    [InlineData(9001, 1, 19_999, Refusal.TooLittle, 0)]
    [InlineData(9002, 9, 200_000, Refusal.NotYet, 0)]
    [InlineData(9002, 10, 200_000, 0, 60)]
    [InlineData(77, 10, 200_000, Refusal.Senseless, 0)]
    public void A_trade_is_checked_whatever_the_window_has_seen(long row, int level, long gold, int code, long crystals)
    {
        var player = Enter();
        Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand($"param LEVEL {level}"));
        Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand($"give CURRENCY 2 {gold - player.Has(ECurrency.GOLD)}"));
        var before = player.Has(ECurrency.CRYSTAL);

        var answer = Ask<GS2GC_003_001_RetDealRemoteEffect>(new GC2GS_003_001_ReqDealRemoteEffect(5, row));

        Assert.Equal((code, 5, row), (answer.errCode, answer.clientSerialize, answer.refId));
        // Accepted cases own exactly the price, so their gold must end at 0; 19,999 is one short
        // and must stay untouched.
        Assert.Equal((code == 0 ? 0 : gold, before + crystals), (player.Has(ECurrency.GOLD), player.Has(ECurrency.CRYSTAL)));
    }
}
