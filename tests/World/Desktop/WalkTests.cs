using Desktop;
using Engine;

namespace Tests;

/// <summary>Plays every script under tests/walks.</summary>
public sealed class WalkTests : WorldTest
{
    /// <summary>A walk is played once for each such line, with the options that follow.</summary>
    const string OptionLine = "# options:";

    static readonly string s_folder = Path.Combine(Pack.WorkTree.Find().Content, "..", "tests", "walks");

    public static TheoryData<string> Walks =>
        [.. Directory.GetFiles(s_folder, "*.walk", SearchOption.AllDirectories).Order().SelectMany(static file =>
            File.ReadLines(file).Where(static line => line.StartsWith(OptionLine, StringComparison.Ordinal)).DefaultIfEmpty(OptionLine)
                .Select(line => Path.GetRelativePath(s_folder, file) + line[OptionLine.Length..]))];

    static string Play(string file, params string[] options)
    {
        Statics.Reset();
        var faults = new StringWriter();
        // Walks name their files from the root, as for ./play.
        (var before, Environment.CurrentDirectory) = (Environment.CurrentDirectory, Pack.WorkTree.Find().Root);
        Game.Run(Options.Parse(["--headless", "--drive", file, .. options]), faults);
        Environment.CurrentDirectory = before;
        return faults.ToString();
    }

    [Theory]
    [MemberData(nameof(Walks))]
    public void Walk(string fileAndOptions)
    {
        var words = fileAndOptions.Split(' ');
        if (Play(Path.Combine(s_folder, words[0]), words[1..]) is { Length: > 0 } fault)
            Assert.Fail(fault);
    }

    [Theory]
    [InlineData("player Lin\nrestart\nwithin 1 has CURRENCY CRYSTAL 7", "line 3: within 1 has CURRENCY CRYSTAL 7: the player has ")]
    [InlineData("player Lin\nrealm garble OnPlayerParamUpdated\nrealm param LEVEL 2\nframes 60", "an error was logged")]
    [InlineData("player Lin\nrealm withhold PushCurrencyInfo\nrealm give CURRENCY 2 5\nmonkey 1 0", "only the realm has currency GOLD")]
    public void What_goes_wrong_fails_a_script(string lines, string fault)
    {
        var folder = Directory.CreateTempSubdirectory("palace-test-").FullName;
        SafeFile.Write(Path.Combine(folder, "wrong.walk"), lines);
        var told = Play(Path.Combine(folder, "wrong.walk"));
        Directory.Delete(folder, recursive: true);
        Assert.Contains(fault, told);
    }
}
