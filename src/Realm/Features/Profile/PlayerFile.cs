namespace Realm.Features.Profile;

/// <summary>What the realm knows of every player. The client mirrors the parameters and currencies.</summary>
public sealed class PlayerFile
{
    public string Name = "";
    public string Face = "";
    public SortedDictionary<EPlayerParam, long> Params = [];
    public SortedDictionary<ECurrency, long> Currencies = [];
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
        player.File().Params[param] = value;
        player.Push(new GS2GC_004_054_OnPlayerParamUpdated((int)param, value));
    }

    public static long Has(this Player player, ECurrency currency) => player.File().Currencies.GetValueOrDefault(currency);

    /// <summary>Adds to a currency, or takes from it, and tells the client.</summary>
    public static void Gain(this Player player, ECurrency currency, long count)
    {
        var held = player.File().Currencies[currency] = Math.Max(0, player.Has(currency) + count);
        player.Push(new GS2GC_004_051_PushCurrencyInfo(new((int)currency, held)));
    }
}
