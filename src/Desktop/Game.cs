using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>One run of the program, from the first frame to the last.</summary>
static class Game
{
    const string Title = "Palaces and Clans";

    /// <returns>The exit code: 1 if the driver could not do a step.</returns>
    public static int Run(Options options)
    {
        var lines = options.Drive == null ? null : OpenLines(options.Drive);
        Folders.Use(options.Data);
        using var log = LogFile.Open("client");
        if (!options.Headless)
            OpenWindow(options);
        using var driver = lines == null ? null : new Driver(lines, Console.Out);
        new SceneObject("frame meter").Add<FrameMeter>();

        var loop = new FrameLoop();
        // The first picture stands before anything of the game is loaded.
        loop.RunFrame();
        while (!World.Current.IsEnding && driver?.IsDone != true)
            loop.RunFrame();
        Statics.Reset();
        if (driver?.Fault == null)
            return 0;
        Console.Error.WriteLine(driver.Fault);
        return 1;
    }

    static void OpenWindow(Options options)
    {
        if (VirtualScreen.IsNeeded)
        {
            if (options.Drive == null)
                throw new ArgumentException("There is no display to open a window on. With --drive a virtual one is used, with --headless none.");
            _ = new VirtualScreen();
        }
        // Without a player the window needs a size that is the same on every machine.
        var size = options.Size is { } given ? new Vector2(given.Width, given.Height) : options.Drive == null ? default : new Vector2(540, 960);
        World.Open(new RaylibDevice(Title, size));
    }

    static TextReader OpenLines(string path)
    {
        if (path == "-")
            return new StreamReader(Console.OpenStandardInput());
        return File.Exists(path) ? File.OpenText(path) : throw new ArgumentException($"there is no file {path}");
    }
}
