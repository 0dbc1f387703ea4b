using System.Numerics;
using System.Runtime.InteropServices;
using Client.Net;
using Engine;

namespace Desktop;

/// <summary>One run of the program, from the first frame to the last.</summary>
static class Game
{
    const string Title = "Palaces and Clans";

    /// <returns>The exit code: 1 if something that was asked for could not be done.</returns>
    public static int Run(Options options)
    {
        var lines = options.Drive == null ? null : OpenLines(options.Drive);
        Folders.Use(options.Data);
        using var log = LogFile.Open("client");
        AppDomain.CurrentDomain.UnhandledException += static (_, crash) => Log.Error($"The game has crashed: {crash.ExceptionObject}");
        if (!options.Headless)
            OpenWindow(options);
        try
        {
            return Run(options, lines);
        }
        finally
        {
            World.Current.Close();
            Statics.Reset();
        }
    }

    static int Run(Options options, TextReader? lines)
    {
        var world = World.Current;
        // Whoever stops the program from outside lets it end like a player does.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        var meter = new SceneObject("frame meter").Add<FrameMeter>();
        var loop = new FrameLoop();
        // The first picture stands before anything of the game is loaded, even its code.
        var picture = options.IsGame ? FirstPicture.Show() : null;
        loop.RunFrame();
        using var realm = options.IsGame ? new RealmOfGame(options) : null;
        using var driver = lines == null ? null : new Driver(lines, Console.Out);
        driver?.Realm = realm == null ? null : realm.Tell;
        var ask = Beginning.Open(options, picture);
        meter.Add(new NetMeter().Read);
        int? code = null;
        while (!world.IsEnding && driver?.IsDone != true && (code = ask()) == null)
            loop.RunFrame();
        driver?.End();
        return driver?.Fault == null ? code ?? 0 : Report([driver.Fault]);

        void Stop(PosixSignalContext signal)
        {
            signal.Cancel = true;
            world.End();
        }
    }

    public static int Report(IReadOnlyCollection<string> faults)
    {
        foreach (var fault in faults)
            Console.Error.WriteLine(fault);
        return faults.Count > 0 ? 1 : 0;
    }

    static void OpenWindow(Options options)
    {
        var hasPlayer = options.Drive == null && options.Sheet == null;
        if (VirtualScreen.IsNeeded)
        {
            if (hasPlayer)
                throw new ArgumentException("There is no display to open a window on. With --drive a virtual one is used, with --headless none.");
            _ = new VirtualScreen();
        }
        // Without a player the window needs a size that is the same on every machine.
        var size = options.Size is { } given ? new Vector2(given.Width, given.Height) : hasPlayer ? default : new Vector2(540, 960);
        World.Open(new RaylibDevice(Title, size));
    }

    static TextReader OpenLines(string path)
    {
        if (path == "-")
            return new StreamReader(Console.OpenStandardInput());
        return File.Exists(path) ? File.OpenText(path) : throw new ArgumentException($"there is no file {path}");
    }
}
