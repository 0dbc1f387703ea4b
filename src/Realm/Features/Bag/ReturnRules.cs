namespace Realm.Features.Bag;

/// <summary>Pays back what the store has sold although nobody can use it.</summary>
static class ReturnRules
{
    const long FortuneStick = 9602, Price = 40, ReturnMail = 2501;

    [On]
    internal static void Return(Player player, PlayerLoads news)
    {
        var sticks = player.Has(EItemType.BAG_ITEM, FortuneStick);
        if (sticks == 0)
            return;
        player.Pay(EItemType.BAG_ITEM, FortuneStick, sticks);
        player.Mail(ReturnMail, attached: [new CommonCostItem(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, sticks * Price)]);
    }
}
