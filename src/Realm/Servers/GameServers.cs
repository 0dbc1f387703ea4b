namespace Realm.Servers;

/// <summary>One of the servers a player can choose; each has players of its own.</summary>
public sealed record GameServerInfo(int Id, (string En, string Zh) Name, int TypeId = 1, bool IsOpen = true);

public static class GameServers
{
    static readonly (string En, string Zh)[] s_names =
    [
        ("Jade Terrace", "翡翠台"), ("Crimson Gate", "朱雀门"), ("Silver Moat", "银水濠"), ("Golden Eaves", "金檐殿"), ("Lotus Court", "莲花院"),
        ("Crane Tower", "白鹤楼"), ("Plum Garden", "梅花园"), ("Cloud Stair", "青云阶"), ("Dragon Wall", "蟠龙壁"), ("Moon Pavilion", "望月亭"),
        ("Bamboo Hall", "听竹堂"), ("Phoenix Roof", "凤凰顶"), ("Pearl Bridge", "明珠桥"), ("Amber Throne", "琥珀座"), ("Willow Lake", "柳叶湖"),
        ("Tiger Pass", "猛虎关"), ("Orchid Yard", "幽兰庭"), ("Star Balcony", "观星台"), ("Cedar Keep", "香柏堡"), ("Swan Canal", "天鹅渠"),
        ("Ruby Arch", "赤玉坊"), ("Ivory Spire", "象牙塔"), ("Peony Square", "牡丹坊"), ("Falcon Peak", "猎隼峰"), ("Maple Road", "枫林道"),
    ];

    /// <summary>The newest last. One is being repaired.</summary>
    public static IReadOnlyList<GameServerInfo> All { get; } =
        [.. s_names.Select(static (name, at) => new GameServerInfo(1001 + at, name, IsOpen: at != 3))];

    /// <summary>The newest one for a player who hasn't chosen.</summary>
    public static GameServerInfo Find(int id) => All.FirstOrDefault(server => server.Id == id) ?? All[^1];
}
