using Desktop;
using Engine;

namespace Tests;

/// <summary>Plays every script under tests/walks.</summary>
public sealed class WalkTests : WorldTest
{
    static readonly string s_folder = Path.Combine(Pack.WorkTree.Find().Content, "..", "tests", "walks");

    public static TheoryData<string> Walks =>
        [.. Directory.GetFiles(s_folder, "*.walk", SearchOption.AllDirectories).Select(static file => Path.GetRelativePath(s_folder, file)).Order()];

    static string Play(string file)
    {
        Statics.Reset();
        var faults = new StringWriter();
        Game.Run(Options.Parse(["--headless", "--drive", file]), faults);
        return faults.ToString();
    }

    [Theory]
    [MemberData(nameof(Walks))]
    public void Walk(string file)
    {
        if (Play(Path.Combine(s_folder, file)) is { Length: > 0 } fault)
            Assert.Fail(fault);
    }

    [Theory]
    [InlineData("player Lin\nrestart\nwithin 1 has CURRENCY CRYSTAL 7", "line 3: within 1 has CURRENCY CRYSTAL 7: the player has ")]
    [InlineData("player Lin\nrealm garble OnPlayerParamUpdated\nrealm param LEVEL 2\nframes 60", "an error was logged")]
    public void What_goes_wrong_fails_a_script(string lines, string fault)
    {
        var folder = Directory.CreateTempSubdirectory("palace-test-").FullName;
        SafeFile.Write(Path.Combine(folder, "wrong.walk"), lines);
        var told = Play(Path.Combine(folder, "wrong.walk"));
        Directory.Delete(folder, recursive: true);
        Assert.Contains(fault, told);
    }
}
