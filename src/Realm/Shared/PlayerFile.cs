/*
 * Holds a player's name, parameters and currencies with their starting values, and makes the
 * currencies a belonging whose changes are stored first and then pushed to the client as the new
 * total.
 */
namespace Realm.Shared;

/// <summary>What the realm knows of every player. The client mirrors the parameters and currencies.</summary>
public sealed class PlayerFile
{
    public string Name = "";
    public string Face = "";
    public SortedDictionary<EPlayerParam, long> Params = new() { [EPlayerParam.LEVEL] = 1 };

    public SortedDictionary<ECurrency, long> Currencies = new()
    {
        [ECurrency.CRYSTAL] = 500, [ECurrency.GOLD] = 10_000, [ECurrency.FOOD] = 10_000, [ECurrency.SOLDIER] = 10_000,
    };

    public long PrivateSetting;
}

[Belonging(EItemType.CURRENCY)]
sealed class CurrencyBelonging : Belonging
{
    public override long Count(Player player, long id) => player.File().Currencies.GetValueOrDefault((ECurrency)id);

    public override void Change(Player player, long id, long count)
    {
        // A negative count takes away; an overflow throws before anything is stored.
        var held = checked(Count(player, id) + count);
        player.File().Currencies[(ECurrency)id] = held;
        player.Push(new GS2GC_004_051_PushCurrencyInfo(new((int)id, held)));
        // VipLevel is worked out from VIP_EXP, so a change of it can move the VIP bonuses and the
        // player's entry.
        if (id != (long)ECurrency.VIP_EXP)
            return;
        player.Raise(new PropertiesChanged());
        player.Raise(new EntryChanged());
    }
}
