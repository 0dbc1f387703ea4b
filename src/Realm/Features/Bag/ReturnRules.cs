namespace Realm.Features.Bag;

/// <summary>Pays back what the store has sold although nobody could use it.</summary>
static class ReturnRules
{
    const long FortuneStick = 9602, Price = 40;
    [Ref("mail")] const long ReturnMail = 2501;

    [Upgrade(5, Retires = ["bag_item 9602"])]
    internal static void PayBack(Player player)
    {
        if (player.Get<BagFile>().Find(FortuneStick) is not { } sticks)
            return;
        player.Get<BagFile>().Items.Remove(sticks);
        if (sticks.count > 0)
            player.Mail(ReturnMail, attached: [new CommonCostItem(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, sticks.count * Price)]);
    }
}
