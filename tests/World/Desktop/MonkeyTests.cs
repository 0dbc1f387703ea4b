using System.Diagnostics;
using Realm.Hosting;

namespace Tests;

/// <summary>The driver's random player goes on, though now the game is killed with the realm in it, and now first the realm beside it.</summary>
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
            using var game = Play(folder, $"player Lin 45\nmonkey {kill + 1} 1000000", hasRealmBeside ? "--size" : "--headless", hasRealmBeside ? "180x320" : null);
            // On a busy machine it may take long until there is one.
            while (hasRealmBeside && !game.HasExited && RealmAddress.Read(folder) == null)
                await Task.Delay(100);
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
        var said = await last.StandardError.ReadToEndAsync();
        await last.WaitForExitAsync();
        Assert.True(last.ExitCode == 0, said);
        Assert.False(Directory.Exists(Path.Combine(folder, "damaged")));
        Directory.Delete(folder, recursive: true);
    }

    static Process Play(string folder, string lines, params string?[] options)
    {
        var game = Process.Start(new ProcessStartInfo("dotnet", [PlayTests.Program, "--drive", "-", "--data", folder, .. options.OfType<string>()])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        _ = game.StandardOutput.ReadToEndAsync();
        game.StandardInput.WriteLine(lines);
        game.StandardInput.Close();
        return game;
    }
}
