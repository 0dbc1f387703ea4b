namespace Realm.Features.Profile;

/// <summary>Small things that many features share: cooldowns, buffs, and what the client keeps here.</summary>
static class StateRules
{
    /// <summary>Bytes of one piece of client data; all pieces together usually take a few kilobytes.</summary>
    const int MostClientData = 64 << 10;
    [Reason] const int BadIndex = 9030;

    internal sealed class StateFile
    {
        public SortedDictionary<int, byte[]> ClientData = [];
    }

    [Handles]
    internal static GS2GC_002_008_RetPlayerBuffList Bonuses(GC2GS_002_008_ReqPlayerBuffList request, Player player) =>
        new(Buffs.All(player));

    [Handles]
    internal static GS2GC_016_001_RetPlayerCDList Cooldowns(GC2GS_016_001_ReqPlayerCDList request, Player player) => new(Waits.All(player));

    [Handles]
    internal static GS2GC_019_001_RetPlayerLazyCDList LazyCooldowns(GC2GS_019_001_ReqPlayerLazyCDList request, Player player) =>
        new(Charges.All(player));

    [Handles]
    internal static GS2GC_011_001_RetQueryClientData ClientData(GC2GS_011_001_ReqQueryClientData request, Player player) =>
        new(0, request.index, player.Get<StateFile>().ClientData.GetValueOrDefault(request.index));

    [Handles]
    internal static GS2GC_011_002_RetSaveClientData SaveClientData(GC2GS_011_002_ReqSaveClientData request, Player player)
    {
        if (!Enum.IsDefined((EClientData)request.index) || request.data?.Length > MostClientData)
            return new(BadIndex);
        player.Get<StateFile>().ClientData[request.index] = request.data ?? [];
        return new(0);
    }
}
