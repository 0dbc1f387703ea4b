using System.Numerics;
using BenchmarkDotNet.Attributes;
using Client.Devtools;
using Engine;

namespace Bench;

/// <summary>
/// What a frame of a battle asks of the program itself: 340 animated figures gathered for the picture and for the shadows,
/// and the same number of actors who think, find their way through the crowd and stand on the ground. In a steady state it
/// must allocate nothing.
/// </summary>
[MemoryDiagnoser]
public class FigureBench
{
    const int Figures = 340;

    SceneObject _army = null!;
    FrameLoop _loop = null!;
    Melee _melee = null!;

    [GlobalSetup(Target = nameof(Actors))]
    public void Muster()
    {
        Statics.Reset();
        _loop = new();
        new SceneObject("pump").Add<Client.Core.KVMonoTaskMono>();
        _melee = SceneLoader.Load("scenes/sample.qpk", "battle")!.Object.Get<SampleBattle>()!.Melee!;
        _melee.IsEndless = true;
        while (_melee.Seconds < 20)
            _loop.RunFrame();
    }

    [GlobalSetup(Targets = [nameof(EmptyFrame), nameof(Battle)])]
    public void Gather()
    {
        Statics.Reset();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 30, -30);
        camera.Transform.LocalEuler = new Vector3(45, 0, 0);
        new SceneObject("sun").Add<Light>().Transform.LocalEuler = new Vector3(50, 30, 0);
        _army = new SceneObject("army");
        var rig = Bundle.Find<Rig>("models/people.qpk", "rig");
        var mesh = Bundle.Find<Mesh>("models/people.qpk", "soldier_far");
        for (var i = 0; i < Figures; i++)
        {
            var soldier = new SceneObject("soldier", _army);
            soldier.Transform.LocalPosition = new Vector3(i % 20 - 10, 0, i / 20 - 8);
            var animator = soldier.Add<Animator>();
            var figure = soldier.Add<Figure>();
            figure.Rig = rig;
            figure.Mesh = mesh;
            animator.Play("run", i / (float)Figures);
        }
        // Until the runtime has compiled everything for speed.
        for (var i = 0; i < 600; i++)
            World.Current.Step(1 / 60.0);
    }

    [Benchmark(Baseline = true)]
    public void EmptyFrame()
    {
        _army.Active = false;
        World.Current.Step(1 / 60.0);
    }

    [Benchmark]
    public void Battle()
    {
        _army.Active = true;
        World.Current.Step(1 / 60.0);
    }

    /// <summary>With the wait for the crowd's step, which a screen would spend on drawing.</summary>
    [Benchmark]
    public void Actors()
    {
        for (var before = _melee.Seconds; _melee.Seconds == before;)
            _loop.RunFrame();
    }
}
