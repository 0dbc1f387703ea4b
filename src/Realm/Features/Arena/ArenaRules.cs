/*
 * Answers the arena's queries and decides whom a player may face. The handlers read the player's
 * ArenaFile and ArenaDay, look people up by cid in the realm, and build the reply from what those
 * people are now. Rival is the gate that the fights in DuelRules pass as well, while Opponent
 * keeps the offered contestant in ArenaFile.Opponent and draws another only when told that this
 * one was fought. Entering the arena also starts the watch that leads to ambushes in Contenders.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Arena;

/// <summary>Whom a player can fight.</summary>
static class ArenaRules
{
    [Reason] const int Oneself = 14403, NoContestant = 14404, Unknown = 14409;

    /// <summary>An opponent is one of so many with the nearest scores.</summary>
    const int Peers = 8;

    [Handles]
    internal static GS2GC_021_001_RetArenaInfo Enter(GC2GS_021_001_ReqAreanInfo request, Player player)
    {
        // Only a competitor is placed and watched, but anyone gets the reply. The board has the
        // latest first, so its first line is the newest great victory.
        if (player.ToPerson().Competes())
        {
            player.Place();
            player.Watch();
        }
        return new(player.Opponent(), player.LastChallenge(), [.. player.Wanted().Take(1)]);
    }

    [Handles]
    internal static GS2GC_021_015_RetResearchOpponent Search(GC2GS_021_015_ReqResearchOpponent request, Player player)
    {
        player.NeedCompetition();
        // With no argument, Opponent draws only if none is stored, so a search repeats the offer
        // that stands.
        player.Push(new GS2GC_021_053_OnFightOpponentChged(player.Opponent()));
        return new(0);
    }

    [Handles]
    internal static GS2GC_021_009_RetDefenceList Defences(GC2GS_021_009_ReqDefenceList request, Player player) =>
        new(player.Get<ArenaFile>().Defences);

    /// <summary>
    /// The file keeps the cid and time of each attack; the rest is read afresh from the person. A
    /// foe who is no longer found is sent as stored.
    /// </summary>
    [Handles]
    internal static GS2GC_021_011_RetFoeList Foes(GC2GS_021_011_ReqFoeList request, Player player) =>
        new(player.Get<ArenaFile>().Foes.ConvertAll(foe => player.Realm.People.Find(foe.cid)?.AsFoe(foe.attackTime) ?? foe));

    [Handles]
    internal static GS2GC_021_012_RetSuperKillList Board(GC2GS_021_012_ReqSuperKillList request, Player player) => new(player.Wanted());

    [Handles]
    internal static GS2GC_021_013_RetChaseTargetInfo Find(GC2GS_021_013_ReqChaseTargetInfo request, Player player)
    {
        var one = player.Rival(request.cid);
        return new(0, one.Cid, one.Actor, one.Name, one.Power, one.Heroes().Count, one.Level, one.ArenaScore(), one.ArenaPlace());
    }

    [Handles]
    internal static GS2GC_021_019_retFightReduceInfo Reduce(GC2GS_021_019_ReqFightReduceInfo request, Player player) =>
        new(request.fightType, request.cid, player.Realm.People.Find(request.cid) is { } rival ? player.Attenuation(rival) : new());

    /// <summary>Another contestant of the player's server, or a refusal.</summary>
    public static Person Rival(this Player player, long cid)
    {
        Refusal.Unless(cid != player.Cid, Oneself);
        // The null check must come first, as the later ones read from the rival. Somebody without
        // a name or from another server counts as unknown, not as a poor contestant.
        var rival = player.Realm.People.Find(cid);
        Refusal.Unless(rival != null && rival.Name != "" && rival.Server.Id == player.Server, Unknown);
        Refusal.Unless(rival.Competes() && rival.Heroes().Count > 0, NoContestant);
        return rival;
    }

    /// <summary>The opponent whom the arena offers: the same one until they have been fought, and nobody outside a competition.</summary>
    public static Common_ArenaOpponent Opponent(this Player player, long fought = 0)
    {
        var file = player.Get<ArenaFile>();
        var realm = player.Realm;
        var self = player.ToPerson();
        var score = self.ArenaScore();
        // The stored cid is 0 when nobody was drawn, which equals the default of fought; after a
        // fight the caller passes the beaten cid, which matches too. Any other value keeps the
        // offer. People without a Player pass the hero check, since null differs from 0, and
        // players with no heroes drop out. If nobody is left, 0 is stored and the next call draws
        // again.
        if (file.Opponent == fought && realm.IsCompeting())
            file.Opponent = player.Dice.Pick(realm.People.WithPlayers(player.Server)
                .Where(one => one.IsMatchFor(self) && one.Cid != fought && one.Player?.Heroes().Count != 0)
                .OrderBy(one => Math.Abs(one.ArenaScore() - score)).Take(Peers))?.Cid ?? 0;
        return realm.IsCompeting() && realm.People.Find(file.Opponent) is { } rival
            ? new(
                rival.Cid, rival.Name, rival.ArenaScore(), rival.Heroes().Count, rival.ArenaPlace(), rival.Actor, rival.Profile().fashionId)
            : new();
    }

    public static Common_ArenaLastChallegeInfo LastChallenge(this Player player)
    {
        var file = player.Get<ArenaFile>();
        // Nobody challenged yet, or nobody found under that cid, gives an empty record.
        if (player.Realm.People.Find(file.Challenged) is not { } rival)
            return new();
        var (gear, level) = rival.Gear();
        return new(
            rival.Cid,
            rival.Name,
            rival.Icon,
            rival.IconFrame,
            rival.VipLevel,
            rival.ArenaScore(),
            file.ChallengeKills,
            file.ChallengedAt,
            player.Attenuation(rival),
            gear,
            player.Get<ArenaDay>().Wins.GetValueOrDefault(rival.Cid),
            level);
    }

    public static Common_ArenaFoeInfo AsFoe(this Person one, int attackTime) =>
        new(one.Cid, one.Name, one.Actor, attackTime, one.ArenaScore(), one.Power, one.Level, one.Icon, one.IconFrame, one.VipLevel);
}
