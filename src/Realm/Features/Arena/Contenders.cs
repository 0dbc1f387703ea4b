/*
 * Keeps the arena lively without other players: people of the realm fight each other for the board
 * of great victories, and now and then attack a player. Wanted fills and refreshes the board,
 * Bustle adds to it on the pulse, and Proclaim is the one way in, for players' own fights from
 * DuelRules too. Ambushes run in a circle: Watch plans one, Ambush fights it and calls Watch
 * again. WantedBoard is one store for all servers, so Lines picks out those of a single server.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Arena;

/// <summary>The realm's people fight each other and the players, with dice of their own. Great victories make them wanted.</summary>
static class Contenders
{
    const int FirstLines = 8, MostLines = 20, GreatVictory = 5, FightEverySeconds = 45;

    /// <summary>Who hasn't looked at so many attacks is left in peace.</summary>
    const int MostUnseen = 12;

    internal sealed record ArenaAmbush;

    sealed class WantedBoard
    {
        /// <summary>The latest first.</summary>
        public List<Common_ArenaSuperKill> Lines = [];
        /// <summary>
        /// Counts the fights staged between two of the realm's people, and gives each its own dice.
        /// </summary>
        public long Fights;
    }

    /// <summary>The board of the player's server, with what a fight against each would be worth now.</summary>
    public static List<Common_ArenaSuperKill> Wanted(this Player player)
    {
        var realm = player.Realm;
        // A short board is topped up with back-dated fights. With 3 lines, ago runs from 5 to 1
        // and the fights are dated 5065 down to 1013 seconds back. Only a great victory leaves a
        // line, so the board may stay short, and the next call tries again.
        if (!realm.IsCompeting())
            return [];
        // The first to come finds that others were there before.
        for (var ago = FirstLines - Lines(realm, player.Server).Count; ago > 0; ago--)
            LetTwoFight(realm, player.Server, agoSeconds: ago * 1013);
        var lines = Lines(realm, player.Server);
        // These are the stored lines themselves, not copies. The reduction depends on who asks, so
        // it is written anew on each call.
        foreach (var line in lines)
            if (realm.People.Find(line.attackerId) is { } one)
            {
                line.attackerScore = one.ArenaScore();
                line.reduceInfo = one.Cid == player.Cid ? new() : player.Attenuation(one);
            }
        return lines;
    }

    public static void Proclaim(
        this Person attacker, Person rival, FullBattle battle, EArenaFightingType kind, int winsInRow, int agoSeconds = 0)
    {
        if (!battle.result.isWin || battle.result.killedNum < GreatVictory)
            return;
        var (realm, (gear, level)) = (attacker.Realm, attacker.Gear());
        var line = new Common_ArenaSuperKill(
            (int)kind,
            attacker.Cid,
            attacker.Name,
            battle.rounds[0].initData.ourHeroes[0].heroRefId,
            attacker.Profile().fashionId,
            rival.Cid,
            rival.Name,
            battle.result.killedNum,
            winsInRow > 1 ? winsInRow : 0,
            true,
            realm.NowSeconds() - agoSeconds,
            attacker.Icon,
            attacker.IconFrame,
            attacker.VipLevel,
            (int)kind,
            gear,
            attacker.ArenaScore(),
            new(),
            level);
        var board = realm.Store.Get<WantedBoard>().Lines;
        // Lines past the 19th of this server make room, so that it has at most 20 with the new
        // one. An attacker has one line at most, as their earlier one goes too.
        var old = Lines(realm, attacker.Server.Id).Skip(MostLines - 1).ToList();
        board.RemoveAll(one => one.attackerId == attacker.Cid || old.Contains(one));
        // Keeps the latest first even for back-dated lines. With times 900, 700 and 500, a new 700
        // goes to index 1, behind the last later one; if none is later, -1 + 1 puts it in front.
        board.Insert(board.FindLastIndex(one => one.attackTime > line.attackTime) + 1, line);
        // Only a fight of this moment is announced; one that fills up the past is not.
        if (agoSeconds == 0)
            foreach (var player in realm.Players.Online.Where(player => player.Server == attacker.Server.Id))
                player.Push(new GS2GC_021_062_OnSuperKillMarquee(line));
    }

    /// <summary>Who has shown themselves in the arena is attacked now and then.</summary>
    public static void Watch(this Player player)
    {
        var file = player.Get<ArenaFile>();
        // The flag allows one planned ambush at a time, however often the player enters. The pause
        // is drawn from the number of the last defence.
        if (!file.IsWatched)
            player.After(Person.DiceOf(file.LastDefence, "pause").Between(3 * Period.Hour, 5 * Period.Hour), new ArenaAmbush());
        file.IsWatched = true;
    }

    [On]
    internal static void Ambush(Player player, ArenaAmbush ambush)
    {
        var file = player.Get<ArenaFile>();
        var self = player.ToPerson();
        // Cleared before the checks: if one of them ends the circle here, the next entry into the
        // arena can start it again.
        file.IsWatched = false;
        if (!player.Realm.IsCompeting() || player.Heroes().Count == 0 || player.Param(EPlayerParam.ARENA_NEW_DEFENCE_COUNT) >= MostUnseen)
            return;
        var dice = self.Dice($"ambush {file.LastDefence}");
        var level = Math.Max(self.Level, player.Heroes().Max(static hero => hero.level));
        // Prefers attackers whose best hero is about two levels above the player's own level or
        // best hero, whichever is higher. At 30 the order starts with those nearest to 32, and the
        // dice pick among the first eight.
        if (dice.Pick(player.Realm.People.Of(player.Server)
                .Where(one => one.IsMatchFor(self))
                .OrderBy(one => Math.Abs(one.Heroes().Max(static hero => hero.level) - level - 2))
                .Take(8)) is { } attacker)
            attacker.Fight(self, dice).Score(attacker, self);
        player.Watch();
    }

    [On]
    internal static void Bustle(LocalRealm realm, Pulse pulse)
    {
        // The first competitor found online decides which server gets the fight; with none online
        // nothing happens.
        if (pulse.Every(FightEverySeconds)
            && realm.IsCompeting()
            && realm.Players.Online.Find(static one => one.ToPerson().Competes()) is { } witness)
            LetTwoFight(realm, witness.Server);
    }

    /// <summary>
    /// Attack times are in seconds and the season's start in milliseconds, hence the factor. The
    /// window opens a day before the start, so fights dated shortly before it still show.
    /// </summary>
    static List<Common_ArenaSuperKill> Lines(LocalRealm realm, int server) =>
        realm.Store.Peek<WantedBoard>()
            .Lines.FindAll(line =>
                Person.ServerOf(line.attackerId) == server && line.attackTime * Period.Second >= realm.Season().StartMs - Period.Day);

    // What they win from each other is part of their scores already.
    static void LetTwoFight(LocalRealm realm, int server, int agoSeconds = 0)
    {
        var dice = Person.DiceOf(++realm.Store.Get<WantedBoard>().Fights, "wanted");
        // Whoever is wanted must be one whom all can hope to beat.
        var all = realm.Contestants(server).FindAll(static one => one.Mastery == 0);
        // The rival is never above the attacker's level. The result goes to Proclaim but not to
        // Score, so no score moves. A streak of 0 or 1 from the dice is shown as 0.
        if (dice.Pick(all) is { } attacker && dice.Pick(all.Where(one => one != attacker && one.Level <= attacker.Level)) is { } rival)
            attacker.Proclaim(rival, attacker.Fight(rival, dice), (EArenaFightingType)dice.Between(1, 4), dice.Next(6), agoSeconds);
    }
}
