using Desktop;
using Engine;

namespace Tests;

/// <summary>Plays every script under tests/walks.</summary>
public sealed class WalkTests : WorldTest
{
    /// <summary>A walk is played once for each such line, with the options that follow.</summary>
    const string OptionLine = "# options:";

    /// <summary>Four heroes for the arena, which remembers them after a fight.</summary>
    const string Team = $"building ARENA|reach win_arena/btnPlay|{Heroes}/[0]/btnSelect|{Heroes}/[1]/btnSelect"
        + $"|{Heroes}/[2]/btnSelect|{Heroes}/[3]/btnSelect|{Fight}|home|";

    const string Heroes = "click win_arena_Choice_hero/monoHeroListGrid", Fight = "click win_arena_Choice_hero/btnBattle";

    static readonly string s_folder = Path.Combine(Pack.WorkTree.Find().Content, "..", "tests", "walks");

    public static TheoryData<string> Walks =>
        [.. Directory.GetFiles(s_folder, "*.walk", SearchOption.AllDirectories).Order().SelectMany(static file =>
            File.ReadLines(file).Where(static line => line.StartsWith(OptionLine, StringComparison.Ordinal)).DefaultIfEmpty(OptionLine)
                .Select(line => Path.GetRelativePath(s_folder, file) + line[OptionLine.Length..]))];

    static string Play(string file, params string[] options)
    {
        Statics.Reset();
        var faults = new StringWriter();
        var before = Environment.CurrentDirectory;
        // Walks name their files from the root, as for ./play.
        Environment.CurrentDirectory = Pack.WorkTree.Find().Root;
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
    public void What_goes_wrong_fails_a_script(string lines, string fault) => Assert.Contains(fault, PlayLines(lines));

    /// <summary>Late, lost, missing or damaged: the player gets on, and is told of what won't come any more.</summary>
    /// <param name="way">From the city to the window.</param>
    /// <param name="press">Then it waits for the answer.</param>
    /// <param name="late">What the log says where it hasn't waited long enough.</param>
    [Theory]
    [InlineData("building CHAPTER|camp front", "click win_chapter_attack/btnFight", "RetFight", "|logged 协议还没返回")]
    [InlineData(
        "building HERO_DRAW_CARD|click win_draw_card_main_match/btnGoLowMatch",
        "click win_draw_card_low_match/btnRollOne",
        "RetRollLowHero",
        "",
        "realm starfall 100000|frames 60|home|")]
    [InlineData("realm time +1d|frames 60|home|building ARENA|reach win_arena/btnPlay", Fight, "RetBeginArenaFight", "", Team)]
    public void No_answer_holds_a_player(string way, string press, string answer, string late = "", string before = "")
    {
        const string Lost = "|expect center_tips The answer was lost on its way. Please see whether it was done before you try again.";
        (string Trouble, string Told)[] cases =
        [
            ("delay 3000", "|frames 240"), ($"lose {answer}", $"|frames 480{late}"),
            ($"withhold {answer}", Lost + late), ($"garble {answer}", $"{Lost}|logged Reading Protocol"),
        ];
        var lines = cases.Select(one => $"{way}|realm {one.Trouble}|{press}{one.Told}|home|realm mend");
        var script = $"player Lin 20|realm squad 20|realm give BAG_ITEM 3401 9|restart|{before}{string.Join('|', lines)}";
        if (PlayLines(script.Replace('|', '\n')) is { Length: > 0 } fault)
            Assert.Fail(fault);
    }

    /// <summary>Each thing that the player asks for is refused once, and can be asked for again from where they are.</summary>
    [Theory]
    [InlineData("activities/festival.walk")]
    [InlineData("alliance/lead.walk")]
    [InlineData("children/bring-up.walk")]
    [InlineData("draw/comet.walk")]
    [InlineData("explore/raid.walk")]
    public void No_refusal_holds_a_player(string walk)
    {
        if (PlayLines($"insist\n{File.ReadAllText(Path.Combine(s_folder, walk))}") is { Length: > 0 } fault)
            Assert.Fail(fault);
    }

    static string PlayLines(string lines)
    {
        var folder = Directory.CreateTempSubdirectory("palace-test-").FullName;
        SafeFile.Write(Path.Combine(folder, "some.walk"), lines);
        var told = Play(Path.Combine(folder, "some.walk"));
        Directory.Delete(folder, recursive: true);
        return told;
    }
}
