namespace Realm.Features.Profile;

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

/// <summary>The player's own figures, for the rules of all features.</summary>
public static class PlayerFigures
{
    public static PlayerFile File(this Player player) => player.Get<PlayerFile>();

    public static long Param(this Player player, EPlayerParam param) => player.File().Params.GetValueOrDefault(param);

    /// <summary>Changes a parameter and tells the client.</summary>
    public static void SetParam(this Player player, EPlayerParam param, long value)
    {
        var old = player.Param(param);
        player.File().Params[param] = value;
        player.Push(new GS2GC_004_054_OnPlayerParamUpdated((int)param, value));
        if (param == EPlayerParam.LEVEL)
            player.TellRankLooks(old);
    }

    public static long Has(this Player player, ECurrency currency) => player.File().Currencies.GetValueOrDefault(currency);

    /// <summary>Adds to a currency, or takes from it, and tells the client.</summary>
    public static void Gain(this Player player, ECurrency currency, long count)
    {
        var held = player.File().Currencies[currency] = Math.Max(0, player.Has(currency) + count);
        player.Push(new GS2GC_004_051_PushCurrencyInfo(new((int)currency, held)));
        if (currency == ECurrency.EXP && count > 0)
            player.Rise();
    }
}
