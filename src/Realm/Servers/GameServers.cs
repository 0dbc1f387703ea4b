namespace Realm.Servers;

/// <summary>One of the servers a player can choose; each has players of its own.</summary>
public sealed record GameServerInfo(int Id, string Name, int TypeId = 1, bool IsOpen = true);

public static class GameServers
{
    static readonly string[] s_names = SystemLanguage.IsChinese ?
    [
        "翡翠台", "朱雀门", "银水濠", "金檐殿", "莲花院", "白鹤楼", "梅花园", "青云阶", "蟠龙壁", "望月亭", "听竹堂", "凤凰顶", "明珠桥",
        "琥珀座", "柳叶湖", "猛虎关", "幽兰庭", "观星台", "香柏堡", "天鹅渠", "赤玉坊", "象牙塔", "牡丹坊", "猎隼峰", "枫林道",
    ] :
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
