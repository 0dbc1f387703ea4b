/*
 * Fights seeded matches and replays their records on a paper stage, so that both the record and
 * the player can be judged without a scene. Fight builds a battle from a seed, Start binds a
 * player to a fresh stage, Play steps frames until a condition holds, and Watch joins these into
 * one whole viewing. The tests then compare what the stage was told, the fallen, the bars and the
 * reaches with the record itself. A single Random runs through a whole setup, so the order of its
 * draws is part of what a seed means.
 */
using Client.Features.Arena;
using Engine;
using Protocol;
using Realm.Features.Arena;
using Realm.Features.Heroes;
using Tables;
using Step = Client.Features.Arena.BattlePlayer.EBattleStep;

namespace Tests.Features.Arena;

/// <summary>The realm's fights, and their replay without a scene.</summary>
public sealed class ReplayTests : ContentTest
{
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>
    /// The draws come in a fixed order: the wines, the first team's heroes, then the second team's
    /// size and level, and last its heroes. ToList and the spread force each shuffle at once. A
    /// lazy sequence or a swapped line would turn a seed into another battle, and the bounds tested
    /// below might no longer hold.
    /// </summary>
    static FullBattle Fight(int seed)
    {
        var dice = new Random(seed);
        var wines = Tables.arenaWineRefCore.refList.Shuffled(dice).Take(2).Select(static wine => wine.id).ToList();
        return Match.Fight(Tables, Team(4, 40), Team(dice.Next(1, 13), dice.Next(20, 70)), wines, seed);

        Team Team(int count, int level) => new(
            new(),
            [.. Tables.heroRefCore.makeNewAllRefList().Shuffled(dice).Take(count).Select(row => HeroMaker.Make(Tables, row, level))]);
    }

    /// <summary>
    /// The player gets its record and its interface before restart sets it going. The stage serves
    /// both as constructor argument and as interface, so one object collects all that is reported.
    /// </summary>
    static (PaperStage Stage, BattlePlayer Player) Start(FullBattle battle)
    {
        var stage = new PaperStage();
        var player = new BattlePlayer(stage);
        player.insertDiscData(battle);
        player.insertUIPlayer(stage);
        player.restart();
        return (stage, player);
    }

    /// <summary>
    /// The condition is checked before each frame, so nothing runs if it holds already. The
    /// callback comes after the frame, also after the one that ends the loop. The 10,000 frames of
    /// a thirtieth of a second allow some 333 seconds of play before the test fails with the step
    /// it hangs in.
    /// </summary>
    static void Play(BattlePlayer player, Func<bool> until, Action<BattlePlayer>? meanwhile = null)
    {
        for (var left = 10_000; !until(); Frames(1, 1 / 30.0), meanwhile?.Invoke(player))
            Assert.True(left-- > 0, $"it stays in {player.Step}");
    }

    /// <summary>
    /// The player is discarded before the stage is returned, so callers see what remains after the
    /// cleanup; an empty list of bars therefore proves that they were taken down.
    /// </summary>
    static PaperStage Watch(FullBattle battle, Action<BattlePlayer>? meanwhile = null)
    {
        var (stage, player) = Start(battle);
        Play(player, () => player.Step is Step.WIN or Step.LOSE, meanwhile);
        player.discard();
        return stage;
    }

    /// <summary>
    /// Lazy, so each enumeration unpacks the operations anew. They come line by line in the order
    /// of the record.
    /// </summary>
    static IEnumerable<_IKVProtocolStructure> Operations(BattleRound round) =>
        round.timeLines.SelectMany(static line => line.operations).Select(static one => one.Unpack()!);

    /// <summary>
    /// Seeds 0 to 199 give a broad sample, through which the set of the dead is carried from round
    /// to round within one battle.
    /// </summary>
    [Fact]
    public void A_record_holds_together_and_the_same_seed_gives_it_again()
    {
        var battles = Enumerable.Range(0, 200).Select(Fight).ToList();
        foreach (var battle in battles)
        {
            var dead = new HashSet<byte>();
            var all = battle.rounds.SelectMany(Operations).ToList();
            foreach (var round in battle.rounds)
            {
                // Whoever fell in an earlier round must not be lined up again.
                Assert.DoesNotContain(round.initData.ourHeroes, hero => dead.Contains(hero.heroIndex));
                // Add returns false for an index already present, so a second death of the same
                // hero fails here.
                Assert.All(Operations(round).OfType<BattleOp_HeroDie>(), death => Assert.True(dead.Add(death.heroIndex)));
                Assert.Equal(
                    round.timeLines.Select(static line => line.timeMs).Order(),
                    round.timeLines.Select(static line => line.timeMs));
                Assert.InRange(round.timeLines[^1].timeMs, 1, 20_000);
                // A further round follows only upon a win, so each round but the last must be won,
                // and the last one shares the outcome of the battle.
                Assert.Equal(round != battle.rounds[^1] || battle.result.isWin, round.result.isWin);
            }
            // Indices above Match.Rank belong to the other side, and only their deaths count as
            // kills.
            Assert.Equal(dead.Count(static index => index > Match.Rank), battle.result.killedNum);
            // Only the removals are sorted. The equality thus demands that buff ids rise in the
            // order of adding and that each one added is removed just once.
            Assert.Equal(
                all.OfType<BattleOp_AddBuff>().Select(static buff => buff.buffId),
                all.OfType<BattleOp_RemoveBuff>().Select(static buff => buff.buffId).Order());
        }
        // The sample must bring up 11 kinds of operation between them, or the checks above would
        // pass over some kind unseen.
        Assert.Equal(
            11,
            battles.SelectMany(static battle => battle.rounds).SelectMany(Operations).DistinctBy(static one => one.GetType()).Count());
        Assert.InRange(battles.Count(static battle => battle.result.isWin), 40, 160);
        Assert.Equal(battles[7].makePackage(), Fight(7).makePackage());
    }

    /// <summary>
    /// Each battle is viewed three times: untouched, with a round skipped after each frame, and
    /// with the whole battle skipped. Skipping rounds keeps one cheer per round, while skipping the
    /// battle leaves only the ending.
    /// </summary>
    [Fact]
    public void Watching_and_both_kinds_of_skipping_end_alike_and_the_bars_stay_true()
    {
        var reaches = new List<float>();
        foreach (var battle in Enumerable.Range(0, 25).Select(Fight))
        {
            var end = battle.result.isWin ? "win" : "lose";
            var watched = Watch(battle);
            var skipped = Watch(battle, static player => player.skipRound());
            Assert.Equal([.. battle.rounds.Select(static _ => "cheer"), end], watched.Told);
            Assert.Equal(watched.Told, skipped.Told);
            Assert.Equal([end], Watch(battle, static player => player.skipBattle()).Told);
            Assert.Equal(battle.result.killedNum, watched.Fallen);
            Assert.Empty(watched.Bars);
            reaches.AddRange(watched.Reaches);
        }
        // In a tight throng the crowd finds other ways than the realm has reckoned with: for one blow in a hundred, and they come in runs.
        Assert.InRange(reaches.Count(static reach => reach is < 1.8f or > 3.2f), 0, reaches.Count * 3 / 100);
    }

    /// <summary>
    /// At double speed the walk in still takes its one second of real time, but the fight's 6.7
    /// seconds shrink to 3.35. The ten paused seconds would be enough to finish the fight, so a
    /// pause that failed to hold would make the measured time far too short.
    /// </summary>
    [Fact]
    public void Speed_and_pause_govern_the_fight_but_not_the_walk_in()
    {
        var (_, player) = Start(BattleSamples.Match());
        player.setPlaySpeed(2);
        var begun = Time.Real;
        Play(player, () => player.Step == Step.ROUND_FIGHT);
        Assert.InRange(Time.Real - begun, 1, 1.15);
        player.pause();
        Frames(10, 1);
        player.play();
        begun = Time.Real;
        Play(player, () => player.Step == Step.WIN);
        Assert.InRange(Time.Real - begun, (3.7 + 3) / 2, (3.7 + 3) / 2 + 0.2);
    }

    /// <summary>
    /// The first round carries operations that cannot be unpacked or applied, the second has no
    /// timeline and the third not even heroes. Each must still be cheered, and the empty result at
    /// the end counts as a loss.
    /// </summary>
    [Fact]
    public void Empty_sides_unknown_heroes_and_senseless_operations_hold_nothing_up()
    {
        BattleOperation[] senseless =
        [
            new(12, [1]),
            new(8, null),
            BattleOperations.Pack(new BattleOp_HeroDie(9)),
            BattleOperations.Pack(new BattleOp_Attack(1, 9, 500, true)),
            BattleOperations.Pack(new BattleOp_CastSkill(1, [9], 1, 500)),
            BattleOperations.Pack(new BattleOp_RunToTarget(9, 1, 500)),
        ];
        var unknown = new BattleInit([new(0, 1, 1, 1, 1, 0, 1, 1)], [], [new(9, 1, 1)]);
        var stage = Watch(new(
            [],
            0,
            [],
            [
                new(1, 0, unknown, [new(0, [.. senseless])], new(true, 0)),
                new(2, 0, unknown, [], new(true, 0)),
                new(3, 0, new(), [], new()),
            ],
            new()));
        Assert.Equal(["cheer", "cheer", "cheer", "lose"], stage.Told);
    }
}

file static class Shuffling
{
    /// <summary>
    /// OrderBy draws one key per element when it is enumerated, so a second enumeration would draw
    /// again and give another order.
    /// </summary>
    public static IEnumerable<T> Shuffled<T>(this IEnumerable<T> all, Random dice) => all.OrderBy(_ => dice.Next());
}
