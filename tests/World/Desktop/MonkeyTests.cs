using System.Diagnostics;
using Realm.Hosting;

namespace Tests;

/// <summary>
/// The driver's random player goes on, though now the game is killed with the realm in it, and now first the realm beside
/// it.
/// </summary>
public sealed class MonkeyTests
{
    /// <summary><c>KILLS=100 ./test MonkeyTests</c> is the long run.</summary>
    static readonly int s_kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "3");

    [Fact]
    public async Task After_each_kill_the_player_has_what_the_realm_has()
    {
        var folder = Directory.CreateTempSubdirectory("palace-monkey-").FullName;
        for (var kill = 0; kill < s_kills; kill++)
        {
            var hasRealmBeside = kill % 3 == 1;
            string[] options = hasRealmBeside ? ["--size", "180x320"] : ["--headless"];
            using var game = Play(folder, $"player Lin 45\ncost 1\nmonkey {kill + 1} 1000000", options);
            // Only from the city does a player whose realm has died come back alone.
            Assert.True(await game.StandardOutput.ReadLineAsync() != null, "the player couldn't come in");
            _ = game.StandardOutput.ReadToEndAsync();
            await Task.Delay(Random.Shared.Next(5000, 10_000));
            if (hasRealmBeside)
            {
                Process.GetProcessById(RealmAddress.Read(folder)!.Process).Kill();
                await Task.Delay(Random.Shared.Next(3000, 6000));
            }
            Assert.False(game.HasExited, "the game has ended by itself");
            // With the realm that it may be starting again.
            game.Kill(entireProcessTree: true);
            await game.WaitForExitAsync();
        }
        using var last = Play(folder, "player Lin\nmonkey 1 100", "--headless");
        _ = last.StandardOutput.ReadToEndAsync();
        var said = await last.StandardError.ReadToEndAsync();
        await last.WaitForExitAsync();
        Assert.True(last.ExitCode == 0, said);
        Assert.False(Directory.Exists(Path.Combine(folder, "damaged")));
        Directory.Delete(folder, recursive: true);
    }

    static Process Play(string folder, string lines, params string[] options)
    {
        var game = Process.Start(new ProcessStartInfo("dotnet", [PlayTests.Program, "--drive", "-", "--data", folder, .. options])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        game.StandardInput.WriteLine(lines);
        game.StandardInput.Close();
        return game;
    }
}
