/*
 * Measures frames in the middle of a battle, driven by the frame loop without a server. Load
 * prepares tables, resources and a sample player once. Charge brings each iteration to the same
 * point by leaving the last battle, opening a new one and waiting for the fight.
 */
using BenchmarkDotNet.Attributes;
using Client.App;
using Client.Config;
using Client.Core;
using Client.Devtools;
using Client.Features.Chapters;
using Client.Net;
using Client.Player;
using Client.Resources;
using Engine;
using Protocol;
using Tables;

namespace Bench;

/// <summary>A frame of the game, with its windows, while 54 of the best riders go through the largest army of the campaign.</summary>
[MemoryDiagnoser]
public class MeleeBench
{
    const int Frames = 40;
    const long LastArmy = 1607, Soldiers = 2_000_000;

    FrameLoop _loop = null!;

    [GlobalSetup]
    public void Load()
    {
        Statics.Reset();
        _loop = new();
        new SceneObject("pump").Add<KVMonoTaskMono>();
        GGUILanguageSqlite.instance.initDB();
        TableLoader.instance.LoadNow(GRefdataCoreMgr.instance);
        var ready = GameResCore.instance.init();
        Until(() => ready.IsCompleted);
        SamplePlayer.Make();
        ZRPlayer.instance.rescourceComp.setValue(ECurrency.SOLDIER, Soldiers);
    }

    [IterationSetup]
    public void Charge()
    {
        GQueueMainNodeBattle.Leave();
        PlayerChapterComponent.instance.retCurBattleInfo(
            new(new(LastArmy, GRefdataCoreMgr.instance.chapterPointRefCore.getRef(LastArmy)!.army_num, 0, [], false), []));
        GQueueMainNodeBattle.Open();
        Until(static () => BattleMgr.Current?.State == EBattleState.ArmyMove);
        // The server's reply is made here and dispatched directly, once the army is on the move.
        // It leaves 1,999,000 of 2,000,000 soldiers.
        ZRGSProtocolDispather.instance.DealProtocol(
            null!,
            new GS2GC_012_003_RetFight { ourSoldierNum = Soldiers - 1000 }.makeFullPackage());
        Until(static () => BattleMgr.Current?.State == EBattleState.ArmyFight);
    }

    [GlobalCleanup]
    public void Close() => Statics.Reset();

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Frame()
    {
        // Half a frame short, so that rounding cannot add a frame: at 1/60 second each, 39 frames
        // fall short of 39.5 and the 40th passes it.
        var end = Time.Now + (Frames - 0.5) / 60;
        Until(() => Time.Now >= end);
    }

    void Until(Func<bool> isMet)
    {
        // The limit is 60 seconds of machine time, however far the game's clock has come.
        for (var end = Time.Machine + 60; !isMet(); _loop.RunFrame())
            if (Time.Machine > end)
                throw new TimeoutException($"the battle stays at {BattleMgr.Current?.State}");
    }
}
