/*
 * Publishes the desktop program, then starts it twice on each of five new data folders and an
 * empty window once beside them. Start times a process from its launch to its first line of
 * output; Game adds what the client's log tells of the first picture and the login steps. Print
 * shows the medians with their ratio to the empty window, then the steps, costliest first.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace Bench;

/// <summary>
/// How long players of the published game wait for a picture and for the login screen, and for what: at the first start on a
/// machine, and at
/// later ones. Beside it stands an empty window of the same library.
/// </summary>
static partial class LoginTimes
{
    const int Starts = 5;

    /// <summary>The driver tells of the screen as soon as it can be used.</summary>
    const string Lines = "wait dev_win_login_way/btnVisitor\ntree\nquit\n";

    /// <summary>
    /// The steps run to the end of the login line and are expected as "name number" pairs parted by
    /// ", ".
    /// </summary>
    [GeneratedRegex(@"\[start\] (?<picture>\d+) ms to the first picture[\s\S]*\[start\] \d+ ms to the login, of which (?<steps>.*)")]
    private static partial Regex Log { get; }

    public static void Print()
    {
        var root = Path.GetFullPath(Path.Combine(PackagedFiles.Root, "..", ".."));
        var folder = Path.Combine(root, "artifacts", "publish", "bench");
        // Waits for the build to end, so that it does not compete with the starts being timed.
        using (var publish = Process.Start("dotnet", ["publish", Path.Combine(root, "src", "Desktop"), "-v", "quiet", "-o", folder]))
            publish.WaitForExit();
        using var screen = VirtualScreen.IsNeeded ? new VirtualScreen(stays: true) : null;
        var saves = Enumerable.Range(0, Starts).Select(static _ => Directory.CreateTempSubdirectory("palace-bench-").FullName).ToArray();
        var empty = new List<double>();
        var picture = new List<double>();
        var first = new List<double>();
        var later = new List<double>();
        var steps = new List<string>();
        foreach (var save in saves)
        {
            empty.Add(Start("dotnet", [Path.Combine(AppContext.BaseDirectory, "Bench.dll"), "--window"]));
            // The order matters: the first call meets an empty data folder, the second what the
            // first left in it.
            first.Add(Game(save));
            later.Add(Game(save));
            Directory.Delete(save, recursive: true);
        }
        Print("empty window", empty, empty);
        Print("first picture", picture, empty);
        Print("first start", first, empty);
        Print("later start", later, empty);
        // Sorted by the sum over all starts but printed as a median, so a step logged in only some
        // starts has its median taken from those alone.
        foreach (var step in steps.Select(static step => step.Split(' '))
            .GroupBy(static step => step[0], static step => double.Parse(step[1], CultureInfo.InvariantCulture))
            .OrderByDescending(static step => step.Sum()))
            Console.WriteLine($"  {step.Key,-30}{Median(step),8:0} ms");

        double Game(string save)
        {
            var time = Start(Path.Combine(folder, "palace"), ["--drive", "-", "--data", save]);
            // The process has ended by now, so the log can be read whole. If the pattern does not
            // match, the groups are empty and double.Parse throws.
            var log = Log.Match(File.ReadAllText(Path.Combine(save, "logs", "client.log")));
            picture.Add(double.Parse(log.Groups["picture"].Value, CultureInfo.InvariantCulture));
            steps.AddRange(log.Groups["steps"].Value.Split(", "));
            return time;
        }
    }

    /// <returns>Milliseconds until it says something.</returns>
    static double Start(string program, string[] options)
    {
        // Taken before the launch, so that creating the process counts too.
        var start = Time.Machine;
        using var process = Process.Start(
            new ProcessStartInfo(program, options) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
        process.StandardInput.Write(Lines);
        process.StandardInput.Close();
        var said = process.StandardOutput.ReadLine();
        var time = Time.Machine - start;
        // The rest of the output is drained before the wait; a child blocked on a full pipe would
        // never exit.
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 && said != null
            ? time * 1000
            : throw new InvalidOperationException($"{program} ended with {process.ExitCode}");
    }

    static void Print(string what, List<double> times, List<double> peer) =>
        Console.WriteLine($"{what,-32}{Median(times),8:0} ms{Median(times) / Median(peer),8:0.0} times");

    /// <summary>
    /// Takes the upper middle for an even count: of ten numbers, the sixth. The var pattern matches
    /// whatever it gets and only names the array, so an empty sequence fails at the index.
    /// </summary>
    static double Median(IEnumerable<double> numbers) => numbers.Order().ToArray() is var sorted ? sorted[sorted.Length / 2] : 0;
}
