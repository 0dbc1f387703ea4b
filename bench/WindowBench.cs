using BenchmarkDotNet.Attributes;
using Client.App;
using Client.Core;
using Client.Devtools;
using Engine;

namespace Bench;

/// <summary>A frame in which nothing happens, with a finished window open. It must allocate nothing.</summary>
[MemoryDiagnoser]
public class WindowBench
{
    [Params("sample_dialog", "sample_controls", "sample_list")]
    public string Window { get; set; } = "";

    [GlobalSetup]
    public void Open()
    {
        Statics.Reset();
        GGUILanguageSqlite.instance.initDB();
        GalleryPage.Find(Window)[0].Open();
        for (var i = 0; i < 200; i++)
            Steady();
    }

    [GlobalCleanup]
    public void Close() => Statics.Reset();

    [Benchmark]
    public void Steady() => World.Current.Step(1 / 60.0);
}
