using Client.Resources;
using Engine;
using SkiaSharp;

namespace Tests;

/// <summary>Base of the tests of bundles: folders of them are packed as the game's own are.</summary>
public abstract class ResourceTest : PumpTest
{
    readonly FrameLoop _loop;

    protected ResourceTest()
    {
        Packaged = Path.Combine(Folders.Data, "packaged");
        PackagedFiles.Use(Packaged);
        _loop = new();
    }

    protected string Packaged { get; }

    /// <summary>The game's core as a start makes it.</summary>
    protected GameResCore Start()
    {
        var core = new GameResCore();
        Wait(core.init());
        return core;
    }

    /// <summary>Lets frames pass, and virtual time only while nothing is on its way.</summary>
    protected void Until(Func<bool> isMet)
    {
        for (var patience = new Patience(); !isMet(); _loop.RunFrame())
            patience.Check();
    }

    protected void Wait(Task task)
    {
        Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    protected T Wait<T>(Task<T> task)
    {
        Wait((Task)task);
        return task.Result;
    }

    /// <summary>The text in a bundle of <see cref="Text"/>; null if it can't be loaded.</summary>
    protected string? Read(_AKVResourceCore core, string path) => Wait(core.loadAsset(path))?.load<DataAsset>("text")?.Text;

    protected static void Pack(string folder, params (string Path, Action<BundleWriter> Fill)[] bundles)
    {
        var needs = new Dictionary<string, string[]>();
        foreach (var (path, fill) in bundles)
        {
            var writer = new BundleWriter(path);
            fill(writer);
            SafeFile.Write(Path.Combine(folder, path), writer.ToBytes());
            needs[path] = [.. writer.Needs];
        }
        global::Pack.Indexes.Write(folder, needs);
    }

    protected static Action<BundleWriter> Text(string text, params string[] needs) =>
        bundle => bundle.Add(
            "text",
            "data",
            System.Text.Encoding.UTF8.GetBytes(text),
            needs.Length == 0 ? [] : [("needs", string.Join(' ', needs.Select(path => path + "#text")))]);

    protected static byte[] Picture(int width, int height)
    {
        using var bitmap = new SKBitmap(width, height);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
