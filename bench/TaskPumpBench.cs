using BenchmarkDotNet.Attributes;
using Client.App;
using Client.Core;
using Engine;

namespace Bench;

/// <summary>A frame that schedules and runs a thousand tasks. In a steady state it must allocate nothing.</summary>
[MemoryDiagnoser]
public class TaskPumpBench
{
    const int Tasks = 1000;

    static readonly Action s_nothing = static () => { };

    sealed class Main : _AKVMonoMain
    {
        public override int curVersionNum => 0;
        public override void onUnknowErrorOccurred(Exception fault) => throw fault;
        protected override void _onStart() { }
        protected override void _onUpdate() { }
    }

    /// <summary>Long enough to fill the pools and every slot of the timing wheels.</summary>
    [GlobalSetup]
    public void Warm()
    {
        Statics.Reset();
        new SceneObject("main").Add<Main>();
        for (var i = 0; i < 600; i++)
        {
            NextFrame();
            Delayed();
        }
    }

    [Benchmark(Baseline = true)]
    public void EmptyFrame() => World.Current.Step(1 / 60.0);

    [Benchmark(OperationsPerInvoke = Tasks)]
    public void NextFrame()
    {
        for (var i = 0; i < Tasks; i++)
            QXTask.doInNextUpdate(s_nothing);
        World.Current.Step(1 / 60.0);
    }

    [Benchmark(OperationsPerInvoke = Tasks)]
    public void Delayed()
    {
        for (var i = 0; i < Tasks; i++)
            QXTask.doInUpdate(s_nothing, 0.001 * i);
        World.Current.Step(1 / 60.0);
    }
}
