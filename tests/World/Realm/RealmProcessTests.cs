/*
 * Runs realms and games as real processes that meet in a temporary data folder. A test joins a
 * realm through RealmLink, with Start as the way to launch one, or drives a game by writing
 * commands to its standard input. The folder holds both the realm's address and its database, so a
 * test lets its games go first, then waits for the realm's process to end, and deletes the folder
 * last.
 */
using System.Diagnostics;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using Desktop;
using Microsoft.Data.Sqlite;
using Realm.Hosting;

namespace Tests;

public sealed class RealmProcessTests
{
    [Fact]
    public async Task Games_share_a_realm_that_ends_with_the_last_of_them()
    {
        var folder = Directory.CreateTempSubdirectory("palace-realm-").FullName;
        Process? started = null;
        using var first = await RealmLink.Join(folder, Build.Stamp, () => started = Start(folder));
        // A callback that throws proves that this join found the running realm and didn't try to
        // start one.
        using var second = await RealmLink.Join(folder, Build.Stamp, () => throw new InvalidOperationException("one runs already"));
        Assert.Equal(first.Address, second.Address);
        // A different build stamp is turned away before anything is started, or the callback's
        // UnreachableException would come instead.
        await Assert.ThrowsAsync<OtherBuildException>(() => RealmLink.Join(folder, "other", static () => throw new UnreachableException()));
        // An empty answer means that the command was obeyed; one that fails comes back as an
        // ArgumentException with the realm's own words.
        Assert.Equal("", await second.Tell(["time", "+1h"]));
        Assert.Contains("doesn't know 'dance'", (await Assert.ThrowsAsync<ArgumentException>(() => first.Tell(["dance"]))).Message);
        using var content = new HttpClient();
        Assert.Contains($"{first.Address.LoginPort}", await content.GetStringAsync(first.Address.Content + "/login_server/1/1/latest.txt"));
        using var babbler = new TcpClient("127.0.0.1", first.Address.CommandPort);
        // One write may vanish into the socket's buffers without an error, so it goes on until the
        // realm breaks the connection. The bound of 64 MiB ends the loop, and fails the test, if
        // the realm takes it all.
        await Assert.ThrowsAsync<IOException>(async () =>
        {
            for (var megabytes = 0; megabytes < 64; megabytes++)
                await babbler.GetStream().WriteAsync(new byte[1 << 20]);
        });

        // The realm has to outlive the first game for as long as the second is linked, which the
        // next command shows.
        first.Dispose();
        Assert.Equal("", await second.Tell(["cut"]));
        second.Dispose();
        // The realm ends by itself some time after the last link has gone, hence the generous
        // limit. Its address must have gone from the folder by then.
        await started!.WaitForExitAsync(new CancellationTokenSource(TimeSpan.FromMinutes(2)).Token);
        Assert.Null(RealmAddress.Read(folder));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Handed to RealmLink.Join, which runs it when the folder has no realm to join. The process
    /// outlives the call, and who passes this has to see to its end before deleting the folder.
    /// </summary>
    internal static Process Start(string folder) =>
        Process.Start("dotnet", [PlayTests.Program, "--realm", "--for-games", "--data", folder]);

    /// <summary>Takes its time, since three processes share no clock that could be hurried.</summary>
    [Fact]
    public async Task Two_players_share_an_evening()
    {
        var folder = Directory.CreateTempSubdirectory("palace-realm-").FullName;
        var walks = Path.Combine(Pack.WorkTree.Find().Root, "tests", "together");
        Process? realm = null;
        // This link is held until all walks are done, so the realm is there before the first game
        // and can't end between two of them.
        using (await RealmLink.Join(folder, Build.Stamp, () => realm = Start(folder)))
        {
            // One game for each file in the folder, all at the same time; a new file there becomes
            // another player without a change here.
            var runs = await Task.WhenAll(
                Directory.GetFiles(walks).Select(walk => Task.Run(() => PlayTests.PlayIn(folder, "", "--headless", "--drive", walk))));
            Assert.All(runs, static run => Assert.True(run.Code == 0, run.Errors));
        }
        await realm!.WaitForExitAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Headless games have the realm in their process, and whoever opens the folder meanwhile has to join it.</summary>
    [Fact]
    public async Task However_games_come_and_go_in_a_folder_no_player_is_lost()
    {
        var folder = Directory.CreateTempSubdirectory("palace-realm-").FullName;
        using var first = new Visit(folder, "--headless");
        await first.Enter("Bert");
        using var second = new Visit(folder, "--size", "180x320");
        await second.Enter("Carl");
        // Without --for-games this is a realm started by hand. It must give up with exit code 1,
        // since the first game's process already holds the folder.
        using (var refused = Process.Start("dotnet", [PlayTests.Program, "--realm", "--data", folder]))
        {
            await refused.WaitForExitAsync();
            Assert.Equal(1, refused.ExitCode);
        }
        await first.Enter("Dora");
        await first.Leave();
        // The realm has gone with the first game, and the second starts another.
        await second.Enter("Emil");
        using var third = new Visit(folder, "--headless");
        await third.Enter("Fay");
        // The realm that the second game started has to stay for the third, which is still
        // playing.
        await second.Leave();
        await third.Enter("Gus");
        await third.Leave();
        await EndOfRealm(folder);
        // The order counts in this comparison. The names were chosen so that the order of coming
        // in is also the alphabetical one.
        Assert.Equal(["Bert", "Carl", "Dora", "Emil", "Fay", "Gus"], Accounts(folder));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A game whose player comes and goes as the test says.</summary>
    sealed class Visit(string folder, params string[] options) : IDisposable
    {
        /// <summary>
        /// With "-" for --drive the game takes its commands from standard input, so it lives until
        /// Leave closes that or Dispose kills it.
        /// </summary>
        readonly Process _game = Process.Start(
            new ProcessStartInfo("dotnet", [PlayTests.Program, "--drive", "-", "--data", folder, .. options])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            })!;

        /// <summary>
        /// Waits for a single line of output as the sign that the player is in. A null means that
        /// the output has ended, so a game that dies fails here and doesn't hang. Commands that
        /// print more than one line would leave the rest for the next Enter, which would then
        /// return too early.
        /// </summary>
        public async Task Enter(string name)
        {
            await _game.StandardInput.WriteLineAsync($"player {name}\ncost 1");
            Assert.True(await _game.StandardOutput.ReadLineAsync() != null, $"{name} couldn't come in");
        }

        public async Task Leave()
        {
            // The end of its input lets the game finish by itself, so the exit code tells whether
            // it ended well.
            _game.StandardInput.Close();
            await _game.WaitForExitAsync();
            Assert.Equal(0, _game.ExitCode);
        }

        public void Dispose()
        {
            // Reached with a running game when a test has failed halfway. The whole tree is
            // killed, so that a realm which the game started as its child goes too.
            if (!_game.HasExited)
                _game.Kill(entireProcessTree: true);
            _game.Dispose();
        }
    }

    static IEnumerable<string> Accounts(string folder)
    {
        // Without pooling, closing the connection lets go of the file, and the folder can be
        // deleted afterwards.
        using var file = new SqliteConnection($"Data Source={Path.Combine(folder, "realm.db")};Pooling=false");
        file.Open();
        using var command = new SqliteCommand("SELECT CAST(value AS TEXT) FROM value WHERE kind = 'Accounts.Book'", file);
        // The JSON is parsed before the connection closes; the names that are picked later come
        // from memory.
        return JsonNode.Parse((string)command.ExecuteScalar()!)!["ByName"]!.AsObject().Select(static one => one.Key);
    }

    /// <summary>One that a game has started ends a little after the last game.</summary>
    static async Task EndOfRealm(string folder)
    {
        if (RealmAddress.ReadLast(folder) is { } last)
            await EndOf(last);
    }

    /// <summary>
    /// Looks through the running processes because Process.GetProcessById throws for one that has
    /// already ended, and here that is simply a finished wait.
    /// </summary>
    static Task EndOf(RealmAddress realm) => Process.GetProcesses().Where(one => one.Id == realm.Process)
        .Select(static one => one.WaitForExitAsync())
        .FirstOrDefault(Task.CompletedTask);

    [Fact]
    public async Task A_folder_that_is_renamed_under_its_realm_is_told_at_once_and_a_copy_is_a_world_of_its_own()
    {
        var place = Directory.CreateTempSubdirectory("palace-realm-").FullName;
        var (folder, renamed, copy) = (Path.Combine(place, "old"), Path.Combine(place, "new"), Path.Combine(place, "copy"));
        using var first = await RealmLink.Join(folder, Build.Stamp, () => Start(folder));
        Directory.CreateDirectory(copy);
        // The copied address points to a realm that is alive but serves the other folder. Joining
        // the copy must not fall for it, which the two different process numbers show.
        File.Copy(Path.Combine(folder, "realm.json"), Path.Combine(copy, "realm.json"));
        using (var second = await RealmLink.Join(copy, Build.Stamp, () => Start(copy)))
            Assert.NotEqual(first.Address.Process, second.Address.Process);
        Directory.Move(folder, renamed);
        var start = new ProcessStartInfo("dotnet", [PlayTests.Program, "--realm", "--data", renamed]) { RedirectStandardError = true };
        using (var refused = Process.Start(start)!)
            Assert.Contains($"a game that knows it as {folder}", await refused.StandardError.ReadToEndAsync());
        first.Dispose();
        // The address file has moved with the renamed folder, so this realm is found by the link's
        // own address, and the copy's by its folder.
        await EndOf(first.Address);
        await EndOfRealm(copy);
        Directory.Delete(place, recursive: true);
    }

    [Fact]
    public async Task A_game_whose_realm_is_killed_comes_back_to_the_city_by_itself()
    {
        var folder = Directory.CreateTempSubdirectory("palace-realm-").FullName;
        using var game = Process.Start(
            new ProcessStartInfo("dotnet", [PlayTests.Program, "--drive", "-", "--data", folder, "--player", "Lin", "--size", "180x320"])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
        // Read from the start, so that a full pipe can't stall the game, and kept to explain a bad
        // exit code.
        var errors = game.StandardError.ReadToEndAsync();
        await game.StandardInput.WriteLineAsync("within 120 wait win_main\nrealm give CURRENCY 1 77\ntree");
        // The tree is printed after the wait and the gift, so a line with win_main shows that both
        // are done.
        while (await game.StandardOutput.ReadLineAsync() is { } line && !line.Contains("win_main"))
        {
        }
        // First, or the game might have come back before it looks.
        await game.StandardInput.WriteLineAsync(
            "within 120 gone win_main\nwithin 120 wait win_main\nrealm give CURRENCY 1 1\nhas CURRENCY CRYSTAL 578\nmonkey 1 0");
        game.StandardInput.Close();
        // Just the realm's process dies here; the game has to notice the loss and find its way
        // back without help.
        Process.GetProcessById(RealmAddress.Read(folder)!.Process).Kill();
        // Emptied before the wait for the exit, because a game that can't write its output would
        // never end.
        await game.StandardOutput.ReadToEndAsync();
        await game.WaitForExitAsync();
        Assert.True(game.ExitCode == 0, await errors);
        await EndOfRealm(folder);
        Directory.Delete(folder, recursive: true);
    }
}
