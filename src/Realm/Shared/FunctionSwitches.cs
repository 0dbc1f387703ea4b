using Realm.Servers;

namespace Realm.Shared;

/// <summary>The functions that the game's operators have closed or hidden, for all players.</summary>
public static class FunctionSwitches
{
    sealed class FunctionFile
    {
        /// <summary>0 open, 1 closed, 2 hidden.</summary>
        public SortedDictionary<string, int> States = [];
    }

    /// <summary>What can be closed: functions, and the ways into them. The others have nothing of their own that could close.</summary>
    public static IReadOnlyList<string> Names { get; } =
    [
        .. Enum.GetNames<EFunctionType>().Union(Enum.GetNames<EMainNodeEffectOp>()).Except(
        [
            nameof(EFunctionType.NONE), nameof(EFunctionType.CONSORT_POS), nameof(EFunctionType.VIP),
            nameof(EMainNodeEffectOp.CONSORT_FLIRTING),
        ]),
    ];

    public static IReadOnlyDictionary<string, int> Functions(this LocalRealm realm) => realm.Store.Peek<FunctionFile>().States;

    [Command("closes a function for everybody, as ARENA 1; 2 also takes it out of the city's menu, 0 opens it again")]
    internal static void Function(LocalRealm realm, string id, int state)
    {
        var name = Names.FirstOrDefault(one => one.Equals(id, StringComparison.OrdinalIgnoreCase))
            ?? throw new FormatException($"nothing closes with {id}");
        if (state is < 0 or > 2)
            throw new FormatException($"there is no {id} {state}");
        realm.Store.Get<FunctionFile>().States[name] = state;
        realm.Turns.WhenSaved(() => realm.FunctionsSwitched?.Invoke());
        realm.Players.Online.ForEach(static player => player.Push(new GS2GC_003_056_OnSwitchChg(GameServers.Find(player.Server).TypeId)));
    }
}
