using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace Bench;

/// <summary>How long players wait for the login screen, and for what: at the first start on a machine, and at later ones.</summary>
static partial class LoginTimes
{
    const int Starts = 5;

    [GeneratedRegex(@"\[start\] (\d+) ms to the login, of which (.*)")]
    private static partial Regex Line { get; }

    public static void Print()
    {
        using var screen = VirtualScreen.IsNeeded ? new VirtualScreen(stays: true) : null;
        var folders = Enumerable.Range(0, Starts).Select(static _ => Directory.CreateTempSubdirectory("palace-bench-").FullName).ToArray();
        Print("first start", [.. folders.Select(Start)]);
        Print("later start", [.. folders.Select(Start)]);
        foreach (var folder in folders)
            Directory.Delete(folder, recursive: true);
    }

    static void Print(string what, Match[] starts)
    {
        Console.WriteLine($"{what,-32}{Median(starts.Select(static start => Number(start.Groups[1].Value))),8} ms");
        var steps = starts.SelectMany(static start => start.Groups[2].Value.Split(", ")).Select(static step => step.Split(' '))
            .GroupBy(static step => step[0], static step => Number(step[1])).OrderByDescending(static step => step.Sum());
        foreach (var step in steps)
            Console.WriteLine($"  {step.Key,-30}{Median(step),8} ms");
    }

    /// <summary>What the game writes into its log when it has come so far.</summary>
    static Match Start(string folder)
    {
        var log = Path.Combine(folder, "logs", "client.log");
        if (File.Exists(log))
            File.Delete(log);
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "palace.dll"), "--drive", "-", "--data", folder]) { RedirectStandardInput = true };
        using var game = Process.Start(start)!;
        for (var tries = 0; tries < 600; tries++)
        {
            Thread.Sleep(100);
            if (!File.Exists(log))
                continue;
            using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            if (Line.Match(reader.ReadToEnd()) is not { Success: true } line)
                continue;
            game.StandardInput.WriteLine("quit");
            game.StandardInput.Close();
            game.WaitForExit();
            return line;
        }
        game.Kill();
        throw new InvalidOperationException($"the game doesn't reach the login; see {folder}");
    }

    static int Median(IEnumerable<int> numbers) => numbers.Order().ToArray() is var sorted ? sorted[sorted.Length / 2] : 0;
    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
