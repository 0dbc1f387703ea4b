/*
 * Times whole runs of the game as a child process, with a window and headless. The virtual screen,
 * where one is needed, is opened once around the runs and stays out of the measurement.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Engine;

namespace Bench;

/// <summary>From the start of the program to its first picture, and on to its end.</summary>
public class StartBench
{
    VirtualScreen? _screen;

    [GlobalSetup]
    public void OpenScreen() => _screen = VirtualScreen.IsNeeded ? new VirtualScreen(stays: true) : null;

    [GlobalCleanup]
    public void CloseScreen() => _screen?.Dispose();

    [Benchmark]
    public void OnScreen() => Run();

    [Benchmark]
    public void Headless() => Run("--headless");

    static void Run(params string[] options)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "palace.dll"), "--drive", "-", .. options]) { RedirectStandardInput = true };
        using var game = Process.Start(start)!;
        // Sent at once; the line waits in the pipe until the game reads it.
        game.StandardInput.WriteLine("quit");
        game.StandardInput.Close();
        game.WaitForExit();
        // A run that failed early would otherwise count as a fast one.
        if (game.ExitCode != 0)
            throw new InvalidOperationException($"the game ended with {game.ExitCode}");
    }
}
