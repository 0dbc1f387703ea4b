/*
 * Loads the sample yard for each test and gives the tests short ways to read the swordsman and to
 * let time pass. The constructor calls Enter, so Scene and Yard are set before the body of a
 * derived constructor or a test runs. The other properties look their objects up at each use and
 * so follow a new scene or a new state.
 */
using System.Numerics;
using Client.Devtools;
using Engine;
using Tables;

namespace Tests;

/// <summary>Base of the tests of creatures, in the sample yard.</summary>
public abstract class YardTest : PumpTest
{
    protected YardTest() => Enter();

    protected Scene Scene { get; private set; } = null!;
    protected SampleYard Yard { get; private set; } = null!;
    protected _AKVBasicCreatureControl He => Yard.swordsman;
    protected Vector3 Place => He.Transform.Position;
    protected _AKVBasicActionStateMachine Actions => He.getActionStateMachine()!;
    protected _AKVBaseCharacterMoveState Move => He.getMoveStateMachine()!.getCurState();

    /// <summary>The moves that count for more than half.</summary>
    protected IEnumerable<string> Seen =>
        He.Mixer.States.Where(static state => state.Weight > 0.5f).Select(static state => state.Move.Clip.Name);

    protected void Enter()
    {
        Scene = SceneLoader.Load("scenes/sample.qpk", "creature")!;
        Yard = Scene.Object.Get<SampleYard>()!;
        Frames(20);
    }

    protected bool Wears(string tag) => He.additionObjMgr.additionObjList.Any(one => one.tag == tag);

    /// <returns>The seconds that took.</returns>
    protected static double Until(Func<bool> isMet, Action? meanwhile = null)
    {
        // The limit is 20 seconds of Time.Now, so a condition that never comes true fails the test
        // instead of hanging it.
        var start = Time.Now;
        // The condition is tested before the first frame, so nothing runs if it already holds. The
        // callback comes after each frame, including the last.
        for (; !isMet(); meanwhile?.Invoke())
        {
            Assert.True(Time.Now < start + 20, "this takes too long");
            Frames();
        }
        return Time.Now - start;
    }

    protected void WalkTo(int x, int z, Action? meanwhile = null)
    {
        Yard.Send(new KXMapPos(x, z));
        // Send must have set the path by the time it returns. Its last point is used instead of
        // the asked cell, which may be out of reach.
        var end = Yard.First.Path!.pathPointList[^1];
        // Both halves are needed: he is idle before he sets out, and he enters the last cell while
        // still walking.
        Until(() => Yard.First.Cell.equals(end) && Move is KVIdleCharacterMoveState, meanwhile);
    }

    /// <summary>Assets for the swordsman's rig.</summary>
    protected static CreatureFile Write(string assets, Action<Origin, string>? report = null) =>
        new($"<creature rig='yard/rig'>{assets}</creature>", "test.xml", report);
}
