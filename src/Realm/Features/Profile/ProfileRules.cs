using Realm.Servers;

namespace Realm.Features.Profile;

static class ProfileRules
{
    const int LastAttribute = (int)EBasicAttr.S_I_P_C_PER;

    [Handles]
    internal static GS2GC_002_001_RetPlayerInfo Info(GC2GS_002_001_ReqPlayerInfo request, Player player)
    {
        var (file, clock, server) = (player.File(), player.Realm.Clock, GameServers.Find(player.Server));
        return new(
            player.Cid, file.Name, [.. file.Params.Select(static one => new Common_PlayerParam((int)one.Key, one.Value))], file.Face, 0,
            [.. Enumerable.Repeat(0L, LastAttribute + 1)], new(server.Id, server.Name, [], server.TypeId), "", $"{player.Account}",
            file.PrivateSetting, "", clock.LastMidnightMs, clock.MsToMidnight);
    }

    [Handles]
    internal static GS2GC_002_003_RetCurrencyList Currencies(GC2GS_002_003_ReqCurrencyList request, Player player) =>
        new([.. player.File().Currencies.Select(static one => new Common_CurrencyInfo((int)one.Key, one.Value))]);

    /// <summary>The parameters that the client may set as it likes.</summary>
    [Handles]
    internal static GS2GC_004_008_RetSetParam SetParam(GC2GS_004_008_ReqSetParam request, Player player)
    {
        player.SetParam((EPlayerParam)request.paramIndex, request.paramValue);
        return new(0);
    }
}
