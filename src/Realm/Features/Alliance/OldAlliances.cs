/*
 * Founds the alliances that a server starts with, and later brings their stored texts up to date.
 * Found shuffles the server's people and names, lines the people up roughly by power, and has Make
 * take members off that queue for one alliance per name. The earlier the place, the larger, older
 * and higher in level the alliance. The upgrades go through EditAll and replace known wordings
 * with sayings.
 */
namespace Realm.Features.Alliance;

/// <summary>The alliances that the realm's people have had since before any player came.</summary>
static class OldAlliances
{
    /// <summary>
    /// The place of the young one that has no room left; how many of the first ask for applications; who belongs to none.
    /// </summary>
    const int Crowded = 14, Exclusive = 6, Unattached = 30;

    /// <summary>
    /// Meeting is the contact that Make gives to every alliance, and the one that RecallTexts looks
    /// for.
    /// </summary>
    [Ref("saying")] const long Meeting = 3061, DailyOblation = 3051;

    /// <summary>The sayings of cards that were written before they got today's words.</summary>
    static readonly Dictionary<string, long> s_former = new()
    {
        ["Write to the leader"] = Meeting,
        ["请私信盟主"] = Meeting,
        ["每日记得祭祀，哪怕只是编钟。圣火不会亏待大家。"] = DailyOblation,
    };

    /// <summary>
    /// Numbers beyond the list wrap round: with 4 notices, number 6 gives the one at index 2. There
    /// has to be at least one notice, as the remainder divides by their count.
    /// </summary>
    public static string Notice(GRefdataCoreMgr tables, long number) =>
        tables.Sayings(ESayingUse.ALLIANCE_NOTICE) is var notices ? notices[(int)(number % notices.Count)].Say() : "";

    [Upgrade(11)]
    internal static void RecallTexts(LocalRealm realm)
    {
        foreach (var alliance in EditAll(realm))
        {
            alliance.Name = realm.Tables.Recall(alliance.Name, ESayingUse.ALLIANCE_NAME);
            alliance.Slogan = realm.Tables.Recall(alliance.Slogan, ESayingUse.ALLIANCE_SLOGAN);
            alliance.Notice = realm.Tables.Recall(alliance.Notice, ESayingUse.ALLIANCE_NOTICE);
            // Compared with all readings of the phrase, so a contact is replaced whichever of them
            // it was stored in. Any other contact stays.
            if (realm.Readings(Phrase.Of(Meeting)).Contains(alliance.Contact))
                alliance.Contact = Phrase.Of(Meeting);
        }
    }

    [Upgrade(12)]
    internal static void RecallFormerTexts(LocalRealm realm)
    {
        foreach (var alliance in EditAll(realm))
            (alliance.Notice, alliance.Contact) = (Recall(alliance.Notice), Recall(alliance.Contact));

        // A text that isn't among the former ones comes back unchanged.
        static string Recall(string text) => s_former.TryGetValue(text, out var saying) ? Phrase.Of(saying) : text;
    }

    /// <summary>The first are the largest and oldest. Some people are left for the alliances of players.</summary>
    public static List<AllianceFile> Found(LocalRealm realm, int server, Func<long> nextId)
    {
        // The shuffles, the sorting and Make all draw from these dice in turn. One draw more, or
        // in another place, changes everything drawn after it.
        var dice = Person.DiceOf(server, "alliances");
        var tables = realm.Tables;
        var now = realm.Clock.NowMs;
        var people = realm.People.Of(server).ToArray();
        var names = realm.Names(ESayingUse.ALLIANCE_NAME).ToArray();
        var slogans = tables.Sayings(ESayingUse.ALLIANCE_SLOGAN);
        var flags = tables.allianceFlagRefCore.Keys.ToArray();
        dice.Shuffle(people);
        dice.Shuffle(names);
        // Moves slogans and flags along, so that the same place gets different ones on different
        // servers.
        var shift = server % GameServers.All.Count;
        // The first 30 of the shuffled people go to the end of the queue and are reached only if
        // the others run out. The rest are sorted by power times a cubed random number, 0.5
        // becoming 0.125 and 0.9 becoming 0.729, so the strong tend to come first without a strict
        // order. Fewer than 30 people would make the slices throw.
        var left = new Queue<Person>(
            people[Unattached..].OrderByDescending(one => one.Power * Math.Pow(dice.NextDouble(), 3)).Concat(people[..Unattached]));
        // Make divides by the number of flags, so without any no alliance is founded.
        return flags.Length == 0 ? [] : [.. names.Select(Make)];

        AllianceFile Make(SayingRefObj name, int place)
        {
            var levels = tables.allianceLevelRefCore.refList;
            // Whole-number steps from high to low. With 30 names, place 0 gives index 7 or the
            // last row if there are fewer, place 15 gives 3, and place 29 gives 0.
            var row = levels[place == Crowded ? 0 : Math.Min(levels.Count - 1, (names.Length - place) * 7 / names.Length)];
            // With 30 names, place 0 gets 8 members, place 1 gets 7 and place 29 gets 8 - 5 - 1 =
            // 2. The crowded one is filled to its row's limit.
            var size = place == Crowded ? row.member_limit : 8 - place * 6 / names.Length - place % 2;
            // Places 7, 10, 13 and so on are free to join. The flag steps by 5 within 18, so the
            // first 18 places differ if there are at least 18 flags.
            var alliance = new AllianceFile
            {
                Realm = realm,
                Id = nextId(),
                Name = name.Say(),
                Slogan = slogans[(place + shift) % slogans.Count].Say(),
                Notice = Notice(tables, place),
                Contact = Phrase.Of(Meeting),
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
            // Takes this alliance's people off the queue, then ranks them by power, so the
            // strongest leads, joined first and tends to have the most devotion. The second is
            // deputy from level 3 on; below that, the second is elite only in an alliance of more
            // than 3, as the third is at any level.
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

    /// <summary>Those of the servers on which anybody plays.</summary>
    static IEnumerable<AllianceFile> EditAll(LocalRealm realm)
    {
        var count = realm.Names(ESayingUse.ALLIANCE_NAME).Count;
        // Several players can share a server, and without Distinct its alliances would be gone
        // through once for each of them. Found makes one alliance per name, so those numbered
        // above the count of names are left alone.
        return realm.Players.All.Select(static player => player.Server).Distinct()
            .SelectMany(realm.EditAlliances)
            .Where(one => Alliances.NumberOf(one.Id) <= count);
    }
}
