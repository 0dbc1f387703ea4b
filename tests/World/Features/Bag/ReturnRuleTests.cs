/*
 * Checks that three unusable items are taken away and paid back by mail with 120 in all.
 */
using Realm.Shared;

namespace Tests.Features.Bag;

public sealed class ReturnRuleTests : RuleTest
{
    const long FortuneStick = 9602;

    [Fact]
    public void What_nobody_could_use_is_paid_back_by_mail_once()
    {
        Enter().Add(EItemType.BAG_ITEM, FortuneStick, 3);
        // The sum covers all letters, so a second payment after the repeated upgrade would show as
        // 240.
        for (var login = 0; login < 2; login++)
        {
            Upgrade();
            var player = Enter();
            Assert.Equal(0, player.Has(EItemType.BAG_ITEM, FortuneStick));
            Assert.Equal(120, player.Mails().SelectMany(static letter => letter.Attached).Sum(static item => item.count));
        }
    }
}
