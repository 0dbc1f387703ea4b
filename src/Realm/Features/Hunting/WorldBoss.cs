using Realm.Features.Chat;
using Realm.Features.Rankings;

namespace Realm.Features.Hunting;

/// <summary>Whose pet a world boss is, or will be.</summary>
sealed record BossKeeper(long Cid, long Pet, string PetName);

/// <summary>A server's world boss. The blows of the realm's people are made up for whenever somebody looks.</summary>
sealed class WorldBoss
{
    const int Crowd = 40, KeptHits = 6, KeptKills = 30, FirstKills = 4;

    /// <summary>The people need so long when nobody helps them.</summary>
    const long SecondsToKill = 18 * 60;

    const long LeastLife = 50_000, LifeByPower = 40;
    [Ref("mail")] const long RankMail = 4201;

    public static readonly Period Hours = new(Period.Hour, 20 * Period.Minute);

    public int Server, Serial;
    public long Number, MostLife, Life, StruckUntilMs;
    public BossKeeper Owner = new(0, 0, "");
    public BossKeeper? Killer;
    public SortedDictionary<long, long> Damage = [];
    public List<Common_WorldBossAttack> Hits = [];
    public List<Common_WorldBossKillLog> Kills = [];

    /// <summary>As it is now.</summary>
    public static WorldBoss Of(Player player)
    {
        var realm = player.Realm;
        var boss = player.Realm.Store.Get<WorldBoss>(player.Server);
        boss.Endure(realm);
        if (boss.Number < Hours.Number(realm.Clock))
        {
            boss.Rise(realm, player.Server);
            boss.Endure(realm);
        }
        return boss;
    }

    public Common_WorldBossTimeInfo Times(LocalRealm realm) => new(
        Hours.MsToStart(realm.Clock),
        Hours.MsToEnd(realm.Clock),
        Owner.Pet,
        realm.People.Find(Owner.Cid)?.Name ?? "",
        Owner.PetName,
        Life,
        Owner.Cid);

    /// <summary>While it lives, its owner stands in the place of the killer.</summary>
    public Common_WorldBossInfo Told(LocalRealm realm)
    {
        var keeper = Killer ?? Owner;
        var who = realm.People.Find(keeper.Cid)?.Profile() ?? new();
        var fashion = who.fashionId != 0 ? who.fashionId : realm.Tables.playerChooseActorRefCore.getRef(who.actorId)?.fashion_id ?? 0;
        return new(
            Hours.MsToStart(realm.Clock),
            Hours.MsToEnd(realm.Clock),
            Owner.Pet,
            MostLife,
            Life,
            keeper.Cid,
            who.actorId,
            who.name,
            keeper.PetName,
            who.faceJson,
            fashion);
    }

    /// <returns>The damage, which is no more than the life that was left.</returns>
    public long Take(Person attacker, long pet, long damage, long bonus)
    {
        damage = Math.Min(damage, Life);
        Life -= damage;
        Damage[attacker.Cid] = Damage.GetValueOrDefault(attacker.Cid) + damage;
        Hits.Add(new(attacker.Cid, attacker.Name, pet, damage, Life, bonus, ++Serial));
        if (Hits.Count > KeptHits)
            Hits.RemoveAt(0);
        return damage;
    }

    /// <summary>Ends all attacks, tells everybody, and pays by rank.</summary>
    [Pays]
    public void Fall(Person killer, BossKeeper heir, long atMs)
    {
        var realm = killer.Realm;
        Killer = heir;
        Kills = [new((int)(atMs / Period.Second), killer.Cid, killer.Name, heir.Pet), .. Kills.Take(KeptKills - 1)];
        foreach (var player in Damage.Keys.Select(realm.Players.Find).OfType<Player>())
            player.EndAttack(isKill: player.Cid == killer.Cid);
        // What fell while nobody was there is no news.
        var isNews = realm.Clock.NowMs - atMs < Period.Minute;
        if (isNews)
            killer.Post(Server, Words.Of(EMsgType.KILL_BOSS, new Common_MsgShareKillBoss(killer.Name)));
        Audience(realm).ForEach(player => player.Push(new GS2GC_026_052_OnWorldBossKilled(Told(realm))));

        foreach (var (at, cid) in Damage.OrderByDescending(static one => one.Value).Select(static one => one.Key).Index())
        {
            if (realm.Players.Find(cid) is not { } player)
                continue;
            var prize = realm.PrizeOf(ERankID.PLAYER_WORLD_BOSS, at + 1);
            if (player.IsOnline && isNews)
                player.Push(new GS2GC_026_053_OnGainWorldBossRankReward(at + 1, player.Add(prize)));
            else
                player.Mail(RankMail, [$"{at + 1}"], prize);
        }
    }

    [Adds]
    internal static long Score(Person person, RankScore score) =>
        score.List == ERankID.PLAYER_WORLD_BOSS
            ? person.Realm.Store.Peek<WorldBoss>(person.Server.Id).Damage.GetValueOrDefault(person.Cid)
            : 0;

    static long PetOf(Person one) => one.Dice("pet").Pick(one.Realm.Tables.huntingPetRefCore.Keys);

    List<Player> Audience(LocalRealm realm) => realm.Players.Online.FindAll(player => player.Server == Server);

    void Rise(LocalRealm realm, int server)
    {
        var isFirst = Number == 0;
        Server = server;
        Number = Hours.Number(realm.Clock);
        StruckUntilMs = Hours.StartMs(realm.Clock);
        if (isFirst)
            Kills = [.. realm.People.Of(server).Take(FirstKills).Select((one, at) =>
            {
                var rose = (StruckUntilMs - (at + 2) * Hours.EveryMs) / Period.Second;
                var seconds = rose + one.Dice("kill").Between(900, SecondsToKill);
                return new Common_WorldBossKillLog((int)seconds, one.Cid, one.Name, PetOf(one));
            })];
        // A killer without a pet leaves the old one to roam free.
        Owner = Killer is { Pet: > 0 } ? Killer : new(0, isFirst ? realm.Tables.huntingPetRefCore.Keys.LastOrDefault() : Owner.Pet, "");
        var strongest = realm.Players.All.Where(player => player.Server == server)
            .Select(static player => player.Param(EPlayerParam.NATION_POWER))
            .DefaultIfEmpty()
            .Max();
        Life = MostLife = Math.Max(LeastLife, strongest * LifeByPower);
        Killer = null;
        Damage = [];
        Hits = [];
        if (!isFirst)
            Audience(realm).ForEach(player => player.Push(new GS2GC_026_050_OnWorldBossTimeEnd(Times(realm))));
    }

    void Endure(LocalRealm realm)
    {
        var until = Math.Min(realm.Clock.NowMs, Number * Hours.EveryMs + Hours.OpenMs);
        if (Life == 0 || StruckUntilMs + Period.Second > until)
            return;
        var crowd = realm.People.Of(Server).ToArray();
        Person.DiceOf(Number, "crowd").Shuffle(crowd);
        var dice = Person.DiceOf(StruckUntilMs, "blows");
        while (Life > 0 && StruckUntilMs + Period.Second <= until)
        {
            StruckUntilMs += Period.Second;
            // Some are more eager than others.
            var one = crowd[(int)(Crowd * Math.Pow(dice.NextDouble(), 1.5))];
            Take(one, PetOf(one), 1 + MostLife * dice.Between(50, 150) / 100 / SecondsToKill, 0);
            if (Life == 0)
                Fall(one, new(one.Cid, PetOf(one), ""), StruckUntilMs);
        }
    }
}
