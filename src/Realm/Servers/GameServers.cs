namespace Realm.Servers;

/// <summary>One of the servers a player can choose; each has players of its own.</summary>
public sealed record GameServerInfo(int Id, int TypeId = 1, bool IsOpen = true)
{
    /// <summary>The saying of its number.</summary>
    public string Name => Phrase.Of(Id);
}

public static class GameServers
{
    const int Count = 25, Repaired = 1004;

    /// <summary>The newest last.</summary>
    public static IReadOnlyList<GameServerInfo> All { get; } =
        [.. Enumerable.Range(1001, Count).Select(static id => new GameServerInfo(id, IsOpen: id != Repaired))];

    /// <summary>The newest one for a player who hasn't chosen.</summary>
    public static GameServerInfo Find(int id) => All.FirstOrDefault(server => server.Id == id) ?? All[^1];
}
