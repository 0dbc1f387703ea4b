using System.Numerics;
using System.Runtime.InteropServices;
using Client.Devtools;
using Client.Net;
using Engine;

namespace Desktop;

/// <summary>The program, from the first frame to the last; a driver may have it begin again.</summary>
sealed class Game(Options options, TextReader? lines)
{
    public const string Title = "Palaces and Clans";

    /// <summary>
    /// Headless walks begin at the same hour wherever and whenever they are played: the realm's feasts, hunts and people go
    /// by the clock.
    /// </summary>
    public static readonly DateTime WalkStart = new(2026, 12, 26, 17, 40, 0, DateTimeKind.Local);

    string? _player = options.Player, _fault;
    int _line;
    bool _isVirtual, _wasRefused;

    /// <param name="faults">Is told why a line of the driver failed.</param>
    /// <returns>The exit code: 1 if something that was asked for could not be done.</returns>
    public static int Run(Options options, TextWriter faults)
    {
        using var lines = options.Drive == null ? null : OpenLines(options.Drive);
        MachineFault.CheckLibraries(options.Headless);
        var log = options.LogPath;
        string? passing = null;
        if (options is { IsWalk: true, HasData: false })
        {
            passing = Directory.CreateTempSubdirectory("palace-walk-").FullName;
            options.Data = passing;
        }
        if (options.IsWalk)
            Time.VirtualStart = WalkStart;
        // The errors of a walk are told at its end, and the rest stands in its log.
        Log.IsOnConsole = !options.IsWalk;
        AppDomain.CurrentDomain.UnhandledException += OnCrash;
        if (!options.Headless)
            HugePages.Prefer();
        HttpClient.DefaultProxy = new OuterProxy(HttpClient.DefaultProxy);
        var game = new Game(options, lines);
        int? code = null;
        while (code == null)
            code = game.RunOnce();
        Log.IsOnConsole = true;
        AppDomain.CurrentDomain.UnhandledException -= OnCrash;
        if (passing != null)
        {
            var written = Path.Combine(passing, "logs", "client.log");
            Directory.CreateDirectory(Path.GetDirectoryName(log)!);
            if (File.Exists(written))
                File.Move(written, log, overwrite: true);
            Directory.Delete(passing, recursive: true);
        }
        if (game._fault != null)
            faults.WriteLine(game._fault);
        return code.Value;

        static void OnCrash(object sender, UnhandledExceptionEventArgs crash) =>
            Log.Error($"The game has crashed: {crash.ExceptionObject}");
    }

    /// <returns>Null if it is to begin again.</returns>
    int? RunOnce()
    {
        Folders.Use(options.Data);
        using var log = LogFile.Open("client");
        var realm = options.IsGame ? new RealmOfGame(options) : null;
        if (!options.Headless)
        {
            var preparing = options.IsGame
                ? Task.Run(static () => Log.Guard("the first picture", FirstPicture.Prepare))
                : Task.CompletedTask;
            OpenWindow();
            preparing.Wait();
        }
        else if (realm?.IsShared == true)
            World.Open(new HeadlessDevice { IsTimed = true });
        try
        {
            return Play(realm);
        }
        finally
        {
            World.Current.Close();
            Statics.Reset();
        }
    }

    int? Play(RealmOfGame? realm)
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
        if (picture != null)
            Log.Info($"[start] {Time.Machine * 1000:0} ms to the first picture");
        using var playedOn = realm;
        realm?.Open();
        using var driver = lines == null && _player == null ? null
            : new Driver(lines ?? new StringReader(""), Console.Out)
            {
                IsWalk = options.IsWalk,
                IsTyped = options.Drive == "-",
                LineNumber = _line,
            };
        var gameLines = driver == null ? null : new GameLines(driver, _player);
        driver?.Realm = realm == null ? null : realm.Tell;
        var ask = Beginning.Open(options, picture);
        meter.Add(new NetMeter().Read);
        int? code = null;
        while (!world.IsEnding && (code = ask()) == null)
        {
            if (driver is { IsDone: true } && (lines != null || driver.Fault != null))
                break;
            // It had only to bring the player in.
            if (driver is { IsDone: true } && world.Hand == driver)
                driver.Dispose();
            loop.RunFrame();
        }
        if (lines != null)
            driver!.End();
        // A walk that begins again goes on from here, or the realm's clock would run back.
        if (Time.VirtualStart != null)
            Time.VirtualStart = DateTimeOffset.FromUnixTimeMilliseconds(Time.UtcMs);
        _player = gameLines?.Player;
        _line = driver?.LineNumber ?? 0;
        _fault = driver?.Fault;
        _wasRefused |= driver?.WasRefused == true;
        if (_fault != null)
            return 1;
        return driver?.Restarts == true ? null : code ?? (_wasRefused ? 1 : 0);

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

    void OpenWindow()
    {
        // A virtual screen ends with its window.
        _isVirtual |= VirtualScreen.IsNeeded;
        if (_isVirtual)
        {
            if (options.HasPlayer)
                throw new PlatformNotSupportedException(MachineFault.NoDisplay);
            _ = new VirtualScreen();
        }
        // Without a player the window needs a size that is the same on every machine.
        var size = options.HasPlayer ? default : new Vector2(540, 960);
        if (options.Size is { } given)
            size = new Vector2(given.Width, given.Height);
        World.Open(new RaylibDevice(Title, EndWithoutOpenGL, size, PackagedFiles.Locate("palace.ico")));
    }

    static void EndWithoutOpenGL()
    {
        Terminal.Complain(MachineFault.NoOpenGL);
        Environment.Exit(Terminal.Refused);
    }

    static TextReader OpenLines(string path)
    {
        if (path == "-")
            return new StreamReader(Console.OpenStandardInput());
        return File.Exists(path) ? File.OpenText(path) : throw new ArgumentException($"there is no file {path}");
    }
}
