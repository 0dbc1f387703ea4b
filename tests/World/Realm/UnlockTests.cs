/*
 * Enters as a new player and sends six requests for levies, rolls, shop purchases and random
 * calls, each of which must be refused with NotYet.
 */
using Protocol;
using Realm.Core;

namespace Tests;

public sealed class UnlockTests : RuleTest
{
    [Fact]
    public void A_beginner_is_refused_what_has_not_opened()
    {
        // While the high draw rests, it rests for everybody.
        Realm.Obey(["starfall", "60"]);
        Enter();
        _IKVProtocolStructure[] requests =
        [
            new GC2GS_018_002_ReqGainLevy(), new GC2GS_048_001_ReqRollLowHero(false), new GC2GS_048_002_ReqRollHighHero(true),
            new GC2GS_033_002_ReqBuyGiftPack(1), new GC2GS_033_004_ReqBuySingleShopItem(1), new GC2GS_008_004_ReqCallRandom(),
        ];
        // Assert.All tries the whole list before it fails, so one run shows which requests got
        // another answer.
        Assert.All(requests, request => Assert.Equal(Refusal.NotYet, ErrorOf(request)));
    }
}
