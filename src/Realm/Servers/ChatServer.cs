/*
 * Admit hands out a code for a player, Serve trades it for a place in the list of visitors and
 * deals that line's requests until it ends, and Tell sends to those visitors whom a rule picks.
 * The codes and the list are shared without a lock, so all of this belongs on the realm's one
 * thread.
 */
namespace Realm.Servers;

/// <summary>Brings the messages of the public channels to all who are connected.</summary>
sealed class ChatServer(LocalRealm realm) : Server(realm)
{
    readonly RealmDispatcher _dispatcher = new(realm, Route.VXNGC2GS);
    readonly Dictionary<string, Player> _admitted = [];
    readonly List<Visitor> _visitors = [];

    internal sealed record Visitor(Player Player, Line Line) : IAnswers
    {
        public void Answer(_IKVProtocolStructure message) => Line.Send(message);
    }

    /// <returns>The code with which the player may enter, once.</returns>
    public string Admit(Player player)
    {
        // A player's earlier unused code dies here, so at most one code per player is valid.
        foreach (var (old, _) in _admitted.Where(one => one.Value == player).ToArray())
            _admitted.Remove(old);
        var code = Accounts.NewCode();
        _admitted[code] = player;
        return code;
    }

    /// <summary>Tells something to everybody the rule names.</summary>
    public void Tell(Func<Tongue, _IKVProtocolStructure> message, Func<Player, bool> isMeant)
    {
        foreach (var visitor in _visitors.Where(visitor => isMeant(visitor.Player)))
            visitor.Line.Send(visitor.Player.Tongue.PackWhole(message(visitor.Player.Tongue)));
    }

    protected override async Task Serve(Line line, C2S_BasicClientVerifyInfo greeting)
    {
        // The code is spent even if the name then turns out not to be the player's Cid.
        if (!_admitted.Remove(greeting.userPassword ?? "", out var player) || greeting.userName != $"{player.Cid}")
            return;
        Welcome(line);
        var visitor = new Visitor(player, line);
        _visitors.Add(visitor);
        while (await line.Read() is { } request)
            _dispatcher.DealProtocol(visitor, request);
        _visitors.Remove(visitor);
    }

    [Handles]
    internal static VXNGS2GC_001_001_RetHeart Beat(VXNGC2GS_001_001_ReqHeart beat) => new();
}
