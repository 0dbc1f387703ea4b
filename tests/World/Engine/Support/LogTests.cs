/*
 * Checks what reaches the log on disk. A test opens a LogFile named "test" in a using block,
 * writes through the static Log, and reads the result back with Lines after the block. The order
 * matters: disposing the LogFile ends the writing, and a new opening starts a new file.
 */
using Engine;

namespace Tests;

public sealed class LogTests : WorldTest
{
    static string[] Lines(string file) => File.ReadAllLines(Path.Combine(Folders.Data, "logs", file));

    [Fact]
    public void Lines_reach_the_file_with_their_level_and_without_secrets()
    {
        using (LogFile.Open("test"))
        {
            Log.Hide("hunter2!");
            Log.Debug("too small");
            Log.Warning("login of li with hunter2!");
        }
        // No LogFile is open any more, so this line is lost; Assert.Single below proves that for
        // it and for the Debug line at once.
        Log.Warning("too late");
        Assert.EndsWith(" Warning login of li with ***", Assert.Single(Lines("test.log")));
        using (LogFile.Open("test"))
            Log.Info("next run");
        Assert.Single(Lines("test.log"));
        Assert.Single(Lines("test.old.log"));
    }

    /// <summary>A folder in its way can't be moved either.</summary>
    [Fact]
    public void Who_cannot_move_the_log_of_another_game_writes_beside_it()
    {
        Directory.CreateDirectory(Path.Combine(Folders.Data, "logs", "test.old.log", "held"));
        // Game 0 gets test.log; the later ones can't move it away and write to test.2.log, where
        // only game 2 remains.
        for (var game = 0; game < 3; game++)
            using (LogFile.Open("test"))
                Log.Info($"game {game}");
        Assert.EndsWith("game 0", Assert.Single(Lines("test.log")));
        Assert.EndsWith("game 2", Assert.Single(Lines("test.2.log")));
    }

    [Fact]
    public void A_long_log_begins_anew()
    {
        using (LogFile.Open("test", maxLength: 1000))
            for (var i = 0; i < 100; i++)
                Log.Info($"line {i}");
        Assert.InRange(Lines("test.log").Length + Lines("test.old.log").Length, 20, 70);
        Assert.All(new DirectoryInfo(Path.Combine(Folders.Data, "logs")).GetFiles(), static file => Assert.InRange(file.Length, 0, 1100));
    }

    [Fact]
    public void A_fault_of_every_frame_leaves_room_for_others()
    {
        using (LogFile.Open("test"))
            for (var frame = 0; frame < 1000; frame++)
                Log.Guard("a component", static () => throw new InvalidOperationException("on purpose"));
        var told = Lines("test.log").Where(static line => line.Contains("a component")).ToList();
        Assert.InRange(told.Count, 4, 20);
        // 512 is the last power of two below 1000; telling at 1, 2, 4 and so on would make ten
        // lines.
        Assert.EndsWith("512 times by now", told[^1]);
    }

    [Fact]
    public void A_listener_that_fails_keeps_no_line_from_others()
    {
        using (LogFile.Open("test"))
        {
            Log.Written += Fail;
            Log.Info("line");
            // The event outlives the LogFile, so a listener left on it would go on failing in
            // later tests.
            Log.Written -= Fail;
        }
        Assert.Single(Lines("test.log"));

        static void Fail(LogLevel level, string text) => throw new InvalidOperationException("on purpose");
    }
}
