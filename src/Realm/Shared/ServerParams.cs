/*
 * Keeps the servers' switches as one stored value for the whole realm. The command changes one
 * entry and pushes just that entry to the players online; Params lists them all.
 */
namespace Realm.Shared;

/// <summary>The switches of the servers, which all their players share.</summary>
public static class ServerParams
{
    sealed class Switches
    {
        /// <summary>
        /// A saved dictionary replaces this one whole, so the 1 is only a start.
        /// </summary>
        public SortedDictionary<EUsParam, long> Values = new() { [EUsParam.CROSS_SERVER_RANKING_OPEN] = 1 };
    }

    public static List<Common_UsParam> Params(this LocalRealm realm) =>
        [.. realm.Store.Peek<Switches>().Values.Select(static one => new Common_UsParam(one.Key, one.Value))];

    [Command("sets a switch of the servers, as CROSS_SERVER_RANKING_OPEN 0")]
    internal static void Switch(LocalRealm realm, EUsParam name, long value)
    {
        realm.Store.Get<Switches>().Values[name] = value;
        realm.Players.Online.ForEach(player => player.Push(new GS2GC_003_051_OnUsParamChged(new(name, value))));
    }
}
