namespace Realm.Core;

/// <summary>The realm's own people, with whom a single player is in company. They are the same in every run.</summary>
public sealed class People
{
    const int Count = 150, FirstCid = 10_001, HighestLevel = 60;

    static readonly string[] s_families =
    [
        "Lin", "Wei", "Shen", "Gu", "Xiao", "Murong", "Ouyang", "Bai", "Yan", "Qin", "Su", "Tang", "Pei", "Lu", "Han", "Ye", "Jiang", "Zhuge",
    ];

    static readonly string[] s_names =
    [
        "Qiuyue", "Yunxi", "Zhaoyang", "Ruoxue", "Tianhao", "Minghui", "Zixuan", "Wanqing", "Haoran", "Yichen", "Lanxin", "Jingshu",
        "Feiyu", "Baiyun", "Siyuan", "Meilin", "Chenguang", "Ningxia", "Xuanji", "Luoyi", "Hongfei", "Yaoguang", "Zhiyuan", "Qingwu",
    ];

    readonly LocalRealm _realm;

    internal People(LocalRealm realm)
    {
        _realm = realm;
        var names = s_families.SelectMany(static _ => s_names, static (family, name) => $"{family} {name}").ToArray();
        new Random(1).Shuffle(names);
        All = [.. names.Take(Count).Select(Make)];
    }

    /// <summary>Without the players.</summary>
    public IReadOnlyList<Person> All { get; }

    /// <summary>One of them, or a player.</summary>
    public Person? Find(long cid) =>
        cid >= FirstCid && cid < FirstCid + All.Count ? All[(int)(cid - FirstCid)] : _realm.Players.Find(cid)?.ToPerson();

    Person Make(string name, int at)
    {
        var person = new Person(FirstCid + at, name, 1, 0, 0, 0, 0, 0);
        var dice = person.Dice("person");
        // Many beginners, few masters.
        var level = 1 + (int)(HighestLevel * Math.Pow(dice.NextDouble(), 2));
        var power = (long)(1000 * Math.Pow(level, 2.2) * (0.8 + 0.4 * dice.NextDouble()));
        var tables = _realm.Tables;
        return person with
        {
            Level = level, VipLevel = dice.Next(Math.Min(level / 5 + 1, 10)), Power = power,
            Actor = One(tables.playerChooseActorRefCore), Icon = One(tables.playerIconCore), IconFrame = One(tables.playerIconBgkCore),
        };

        long One(RefCore table) => table.Keys.ToArray() is { Length: > 0 } keys ? keys[dice.Next(keys.Length)] : 0;
    }
}
