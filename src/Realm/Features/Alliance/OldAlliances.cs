namespace Realm.Features.Alliance;

/// <summary>The alliances that the realm's people have had since before any player came, and what is said in them.</summary>
static class OldAlliances
{
    /// <summary>
    /// The place of the young one that has no room left; how many of the first ask for applications; who belongs to none.
    /// </summary>
    const int Crowded = 14, Exclusive = 6, Unattached = 30;

    static readonly (string En, string Zh)[] s_names =
    [
        ("Azure Dragon", "青龙会"), ("Iron Lotus", "铁莲盟"), ("Nine Cranes", "九鹤堂"), ("White Tiger", "白虎营"),
        ("Moon Guard", "守月阁"), ("Teahouse", "清茶社"), ("Red Cliffs", "赤壁盟"), ("Plum Oath", "梅花誓"), ("Jade Wolves", "玉狼骑"),
        ("East Wind", "东风楼"), ("Silk Road", "丝路商会"), ("Ink and Iron", "铁墨轩"), ("Night Market", "夜市帮"),
        ("Old Pines", "古松院"), ("River Lords", "临江盟"), ("Paper Kites", "纸鸢社"), ("Gold Carp", "金鲤门"),
        ("Snow Geese", "雪雁坞"), ("Late Risers", "高卧斋"), ("Bamboo Seven", "竹林七友"), ("Lantern Row", "灯火巷"),
        ("Stone Drum", "石鼓寨"), ("Peach Garden", "桃园"), ("Last Ferry", "晚渡头"),
    ];

    static readonly (string En, string Zh)[] s_slogans =
    [
        ("One flame, many hands.", "众人拾柴火焰高。"),
        ("We rise early and bow to nobody.", "闻鸡起舞，不向人低头。"),
        ("Slow water cuts deep.", "静水流深。"),
        ("Bring wine. Leave with friends.", "携酒而来，结友而归。"),
        ("No member walks alone.", "同袍不独行。"),
        ("Small court, long memory.", "门庭虽小，恩义长存。"),
        ("Where our flag stands is home.", "旗之所在，即是家园。"),
        ("Tea first, glory after.", "先饮茶，后建功。"),
        ("Beginners are welcome at our fire.", "新人也可围炉而坐。"),
    ];

    static readonly (string En, string Zh)[] s_notices =
    [
        ("Make your oblation every day, even if it is only bells. The flame pays us all back.", "每日记得供奉，哪怕只是编钟。圣火不会亏待大家。"),
        ("This week we want the third flame. Bring arrows, silk and grain to the shrine.", "本周目标三重圣火，请把箭、帛、谷送到祭坛。"),
        ("Open your boxes before Monday. Seats of honour go to those who give the most.", "周一前记得领取宝箱。贡献多者居上座。"),
    ];

    static readonly (string En, string Zh)[] s_talk =
    [
        ("Oblation made. Who is next?", "今日已供奉，下一位？"), ("Has anybody silk to spare for the shrine?", "谁还有多余的帛？祭坛缺。"),
        ("One more push and the next box opens.", "再加把劲，下个宝箱就开了。"), ("The flame looks well tonight.", "今晚的圣火真旺。"),
        ("Levy first, then draw from the flame. I learnt it the hard way.", "先征收再收圣火加成，我可是吃过亏的。"), ("Good morning, all!", "诸位早！"),
    ];

    static readonly (string En, string Zh) s_contact = ("By the west gate, every evening", "每晚在西门相聚");

    public static string Welcome(LocalRealm realm) => realm.Say(("Welcome, {0}! There is a place for you by the fire.", "欢迎{0}！炉边给你留了位子。"));
    public static IEnumerable<string> Talk(LocalRealm realm) => s_talk.Select(realm.Say);
    public static string Notice(LocalRealm realm, long number) => realm.Say(s_notices[number % s_notices.Length]);

    /// <summary>The first are the largest and oldest. Some people are left for the alliances of players.</summary>
    public static List<AllianceFile> Found(LocalRealm realm, int server, Func<long> nextId)
    {
        var dice = Person.DiceOf(server, "alliances");
        var tables = realm.Tables;
        var now = realm.Clock.NowMs;
        var people = realm.People.Of(server).ToArray();
        var names = s_names.ToArray();
        var flags = tables.allianceFlagRefCore.Keys.ToArray();
        dice.Shuffle(people);
        dice.Shuffle(names);
        var shift = server % GameServers.All.Count;
        var left = new Queue<Person>(
            people[Unattached..].OrderByDescending(one => one.Power * Math.Pow(dice.NextDouble(), 3)).Concat(people[..Unattached]));
        return flags.Length == 0 ? [] : [.. names.Select(Make)];

        AllianceFile Make((string, string) name, int place)
        {
            var levels = tables.allianceLevelRefCore.refList;
            var row = levels[place == Crowded ? 0 : Math.Min(levels.Count - 1, (names.Length - place) * 7 / names.Length)];
            var size = place == Crowded ? row.member_limit : 8 - place * 6 / names.Length - place % 2;
            var alliance = new AllianceFile
            {
                Realm = realm,
                Id = nextId(),
                Name = realm.Say(name),
                Slogan = realm.Say(s_slogans[(place + shift) % s_slogans.Length]),
                Notice = Notice(realm, place),
                Contact = realm.Say(s_contact),
                Flag = flags[(place * 5 % 18 + shift) % flags.Length],
                Level = row.level,
                Exp = row.need_exp + 40 * size,
                Heat = 90 * size,
                LastWeekHeat = 400 * size,
                Activity = 20 * size,
                IsFreeToJoin = place % 3 == 1 && place >= Exclusive,
                FoundedMs = now - 20 * row.level * Period.Day,
                Blessings = tables.allianceTaskTypeRefCore.refList.ConvertAll(task => new Common_AllianceTaskValueInfo(
                    task.task_type,
                    dice.Next(10),
                    dice.Between(Math.Max(1, row.level - 2), row.level))),
            };
            foreach (var (at, who) in Enumerable.Range(0, size).Select(_ => left.Dequeue())
                    .OrderByDescending(static one => one.Power).Index())
                alliance.Members.Add(
                    new()
                    {
                        Cid = who.Cid,
                        JoinMs = alliance.FoundedMs + at * Period.Day,
                        Devotion = (size - at) * row.level * dice.Between(80, 120),
                        Position = at switch
                        {
                            0 => EPositionType.LEADER,
                            1 when row.level >= 3 => EPositionType.DEPUTY_LEADER,
                            1 or 2 when size > 3 => EPositionType.ELITE,
                            _ => EPositionType.NORMAL,
                        },
                        Deeds = new(alliance.Blessings.ToDictionary(static one => one.completeType, _ => dice.Between(0, 8 * row.level))),
                    });
            return alliance;
        }
    }
}
