/*
 * Starts the built program as a child process, feeds it driver lines, and judges it by exit code,
 * output and errors. Play lends each run a data folder of its own and hands over to PlayIn, which
 * takes a folder that outlives the run; both end in Run, which does the talking with the process.
 * The test for OpenGL calls Run directly, because it has to change the child's environment first.
 */
using System.Diagnostics;
using Engine;

namespace Tests;

/// <summary>The whole program, started as a player starts it.</summary>
public sealed class PlayTests
{
    /// <summary>
    /// Found from the tests' own output folder by swapping the project's name in the path, so both
    /// projects have to be built into folders that differ in nothing else.
    /// </summary>
    internal static readonly string Program = Path.Combine(
        AppContext.BaseDirectory.Replace("World.Tests", "Desktop", StringComparison.Ordinal), "palace.dll");

    static (int Code, string Output, string Errors) Play(string lines, params string[] options)
    {
        var data = Directory.CreateTempSubdirectory("palace-test-").FullName;
        try
        {
            return PlayIn(data, lines, options);
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    /// <param name="data">Keeps what is saved for the next run.</param>
    internal static (int Code, string Output, string Errors) PlayIn(string data, string lines, params string[] options) =>
        Run(new ProcessStartInfo("dotnet", [Program, "--drive", "-", "--data", data, .. options]), lines);

    static (int Code, string Output, string Errors) Run(ProcessStartInfo start, string lines)
    {
        start.RedirectStandardInput = start.RedirectStandardOutput = start.RedirectStandardError = true;
        using var game = Process.Start(start)!;
        // Read in the background while the output is read below. If one pipe were left unread
        // until the other ended, the game could block on a full pipe and neither side would go on.
        var errors = game.StandardError.ReadToEndAsync();
        game.StandardInput.Write(lines);
        game.StandardInput.Close();
        var output = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        return (game.ExitCode, output, errors.Result);
    }

    [Fact]
    public void A_step_that_fails_ends_the_run_with_its_reason()
    {
        var file = Path.GetTempFileName();
        SafeFile.Write(file, "frames 2\nwithin 1 wait nothing\nframes 2\n");
        var (code, _, errors) = Play("", "--headless", "--drive", file);
        File.Delete(file);
        Assert.Equal(1, code);
        Assert.Contains("line 2: within 1 wait nothing: nothing isn't seen", errors);
        // The line after quit could not succeed, so code 0 also shows that it wasn't played.
        Assert.Equal(0, Play("frames 2\nquit\nwait nothing\n", "--headless").Code);
    }

    [Fact]
    public void A_typed_line_that_is_refused_says_why_and_the_next_follows()
    {
        const string Lines =
            "reallm published\nrealm publish patch nowhere.dll\nwithin 1 wait nothing\nrestart\nwait dev_win_login_way\ntree";
        var (code, output, errors) = Play(Lines, "--headless");
        // Typed lines are answered in the output, so the errors stay empty, yet the exit code
        // still tells that something was refused.
        Assert.Equal((1, ""), (code, errors));
        Assert.Contains("'reallm' is none of", output);
        Assert.Contains("there is no file", output);
        Assert.Contains("nothing isn't seen", output);
        Assert.Contains("dev_win_login_way", output);
    }

    [Fact]
    public void Without_the_OpenGL_it_needs_the_game_says_so_and_ends()
    {
        var start = new ProcessStartInfo("dotnet", [Program, "--drive", "-", "--gallery"]);
        // Mesa's drivers then pass for older ones.
        start.Environment["MESA_GL_VERSION_OVERRIDE"] = "2.1";
        start.Environment["LC_ALL"] = "C.UTF-8";
        var (code, _, errors) = Run(start, "");
        Assert.Equal(2, code);
        Assert.Contains("needs OpenGL 3.3", errors);
    }

    [Fact]
    public void A_screen_changes_nothing_but_the_picture()
    {
        const string Lines = """
            wait sample_controls
            click sample_controls/toggle
            drag sample_controls/slider by 120 0
            click sample_controls/input
            type 宫殿 Palace
            key Enter
            tree
            key Right
            wait sample_controls
            resize 960 540
            frames 30
            tree
            """;
        // Only this run is given a size. The drawn one has to arrive at the same trees with its
        // own.
        var headless = Play(Lines, "--headless", "--gallery", "sample_controls", "--size", "540x960");
        var drawn = Play(Lines, "--gallery", "sample_controls");
        Assert.Equal(("", 0), (headless.Errors, headless.Code));
        Assert.Equal(("", 0), (drawn.Errors, drawn.Code));
        Assert.Contains("宫殿 Palace", headless.Output);
        Assert.Equal(headless.Output, drawn.Output);
    }
}
