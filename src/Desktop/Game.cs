using Engine;

namespace Desktop;

/// <summary>One run of the program, from the first frame to the last.</summary>
static class Game
{
    /// <returns>The exit code: 1 if the driver could not do a step.</returns>
    public static int Run(Options options)
    {
        Folders.Use(options.Data);
        using var driver = options.Drive == null ? null : new Driver(OpenLines(options.Drive), Console.Out);
        var loop = new FrameLoop();
        while (!World.Current.IsEnding && driver?.IsDone != true)
            loop.RunFrame();
        Statics.Reset();
        if (driver?.Fault == null)
            return 0;
        Console.Error.WriteLine(driver.Fault);
        return 1;
    }

    static TextReader OpenLines(string path)
    {
        if (path == "-")
            return new StreamReader(Console.OpenStandardInput());
        return File.Exists(path) ? File.OpenText(path) : throw new ArgumentException($"there is no file {path}");
    }
}
