namespace Realm.Features.Bag;

/// <summary>Pays back what the store has sold although nobody can use it.</summary>
static class ReturnRules
{
    const long FortuneStick = 9602, Price = 40, ReturnMail = 2501;

    [On]
    internal static void Return(Player player, PlayerLoads news)
    {
        // The client knows the item no more, and isn't told of it.
        if (player.Get<BagFile>().Find(FortuneStick) is not { count: > 0 } sticks)
            return;
        player.Mail(ReturnMail, attached: [new CommonCostItem(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, sticks.count * Price)]);
        sticks.count = 0;
    }
}
