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

    public static IReadOnlyDictionary<string, int> Functions(this LocalRealm realm) => realm.Store.Peek<FunctionFile>().States;

    [Command("closes a function for everybody, as ARENA 1; 2 also takes it out of the city's menu, 0 opens it again")]
    internal static void Function(LocalRealm realm, string id, int state)
    {
        // The function itself, or one of the ways into it.
        var name = Enum.GetNames<EFunctionType>().Concat(Enum.GetNames<EMainNodeEffectOp>())
            .FirstOrDefault(one => one.Equals(id, StringComparison.OrdinalIgnoreCase));
        if (name is null or nameof(EFunctionType.NONE) || state is < 0 or > 2)
            throw new FormatException($"there is no {id} {state}");
        realm.Store.Get<FunctionFile>().States[name] = state;
        realm.Turns.WhenSaved(() => realm.FunctionsSwitched?.Invoke());
        realm.Players.Online.ForEach(static player => player.Push(new GS2GC_003_056_OnSwitchChg(GameServers.Find(player.Server).TypeId)));
    }
}
