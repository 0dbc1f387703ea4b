using Client.Core;
using Client.Devtools;
using Client.UI;
using Desktop;
using Engine;

namespace Tests;

/// <summary>What has been closed is gone, however often it was open.</summary>
public sealed class LeakTests : WorldTest
{
    /// <summary>The more there are, the smaller a leak stands out. <c>ROUNDS=10 ./test LeakTests</c> is the long run.</summary>
    static readonly int s_rounds = int.Parse(Environment.GetEnvironmentVariable("ROUNDS") ?? "6");

    /// <summary>
    /// What a leak adds to its kind of objects in all rounds together. Less may be news: meanwhile the realm's people talk,
    /// fight and dress up.
    /// </summary>
    const int LeastLeak = 40;

    /// <summary>So much may news add to the managed memory.</summary>
    const double MostMemory = 1.1;

    readonly string _folder = Directory.CreateTempSubdirectory("palace-leak-").FullName;

    [Fact]
    public void Windows_and_places_leave_nothing_behind()
    {
        var options = Options.Parse(["--headless", "--drive", "-", "--data", _folder]);
        Folders.Use(_folder);
        using var realm = new RealmOfGame(options);
        realm.Open();
        Beginning.Open(options, null);
        Play("player Lin 60", realm);

        // The first round leaves what is kept for the next.
        OpenAll();
        var rounds = Enumerable.Range(1, s_rounds - 1).Select(static _ =>
        {
            OpenAll();
            return (new Census().Counts, World.Device.Graphics.TextureCount, Bytes: GC.GetTotalMemory(true));
        }).ToList();

        var leaks = rounds[^1]
            .Counts.Keys.Where(type => IsOurs(type) && LeastGrowth(round => round.Counts.GetValueOrDefault(type)) * s_rounds >= LeastLeak)
            .ToList();
        if (leaks.Count > 0)
        {
            var before = new Census();
            OpenAll();
            var after = new Census();
            Assert.Fail(string.Join('\n', leaks.Select(type => $"{type} grow in each round: {after.NewSince(before, type)}")));
        }
        Assert.True(
            LeastGrowth(static round => round.TextureCount - round.Counts.GetValueOrDefault(typeof(Figurine))) <= 0,
            "each round leaves textures behind");
        Assert.InRange(rounds[^1].Bytes, 0, rounds[0].Bytes * MostMemory);

        int LeastGrowth(Func<(IReadOnlyDictionary<Type, int> Counts, int TextureCount, long), int> count) =>
            rounds.Zip(rounds.Skip(1)).Min(pair => count(pair.Second) - count(pair.First));
    }

    /// <summary>Texts that were read once are kept, and so is how a person moves who came by.</summary>
    static bool IsOurs(Type type) =>
        type.Assembly.GetName().Name is "Engine" or "Client"
        && type != typeof(LanguageObj)
        && type != typeof(Clip)
        && type != typeof(RigClip);

    static void OpenAll()
    {
        var queue = ZRGUIQueueMgr.instance;
        var samples = new Samples(Declared.Registry);
        foreach (var sample in Declared.Registry.All<NodeSample>())
        {
            var node = sample.Make(samples);
            queue.AddNode(node);
            Pass(seconds: 3);
            queue.forceCloseNode(node);
            Pass(seconds: 3);
        }
        // Some have led on to others.
        queue.Nodes.Skip(1).Reverse().ToList().ForEach(queue.forceCloseNode);
        Pass(seconds: 60);
        QXMemoryMgr.instance.onCallBackLowMemory();
        Pass(seconds: 10);
    }

    static void Pass(double seconds)
    {
        for (var end = Time.Real + seconds; Time.Real < end;)
            Frames(1, World.Main.IsBusy ? 0 : 0.25);
    }

    static void Play(string lines, RealmOfGame realm)
    {
        using var driver = new Driver(new StringReader(lines), TextWriter.Null) { Realm = realm.Tell };
        _ = new GameLines(driver, null);
        var loop = new FrameLoop();
        while (!driver.IsDone)
            loop.RunFrame();
        Assert.Null(driver.Fault);
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
