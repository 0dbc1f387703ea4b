namespace Realm.Servers;

/// <summary>One of the servers a player can choose; each has players of its own.</summary>
public sealed record GameServerInfo(int Id, string Name, int TypeId = 1, bool IsOpen = true);

public static class GameServers
{
    static readonly string[] s_names =
    [
        "Jade Terrace", "Crimson Gate", "Silver Moat", "Golden Eaves", "Lotus Court", "Crane Tower", "Plum Garden", "Cloud Stair",
        "Dragon Wall", "Moon Pavilion", "Bamboo Hall", "Phoenix Roof", "Pearl Bridge", "Amber Throne", "Willow Lake", "Tiger Pass",
        "Orchid Yard", "Star Balcony", "Cedar Keep", "Swan Canal", "Ruby Arch", "Ivory Spire", "Peony Square", "Falcon Peak", "Maple Road",
    ];

    /// <summary>The newest last. One is being repaired.</summary>
    public static IReadOnlyList<GameServerInfo> All { get; } =
        [.. s_names.Select(static (name, at) => new GameServerInfo(1001 + at, name, IsOpen: at != 3))];

    /// <summary>The newest one for a player who hasn't chosen.</summary>
    public static GameServerInfo Find(int id) => All.FirstOrDefault(server => server.Id == id) ?? All[^1];
}
