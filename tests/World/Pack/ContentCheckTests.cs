/*
 * Runs ContentCheck over a small content tree and compares its exit code and the lines it prints.
 * Check writes the tree, packs it, names the binding class of the window and only then runs the
 * check, so the tests differ just in the window, the texts and what they write beforehand. The
 * tree lies under Folders.Data, and what a test puts there before it calls Check is checked too.
 */
using Engine;
using Pack;
using Pack.Checks;

namespace Tests;

public sealed class ContentCheckTests : WorldTest
{
    const string Theme = """
        <theme><texts><text name="text" size="30"/></texts>
        <looks><look name="plate" size="20 20"><fill color="#804020"/></look></looks></theme>
        """;

    static (int Code, string[] Lines) Check(string window, string texts)
    {
        var root = Path.Combine(Folders.Data, "tree");
        SafeFile.Write(Path.Combine(root, "content/theme.xml"), Theme);
        SafeFile.Write(Path.Combine(root, "content/ui/game_gui/win_test.xml"), window);
        SafeFile.Write(Path.Combine(root, "content/texts/all.tsv"), texts);
        // Case doesn't matter to these terms: the text 'Yes' is reported although the list says
        // 'yes'.
        SafeFile.Write(Path.Combine(root, "content/terms.tsv"), "language\tout\tinstead\nen\tyes|aye\tOK\n");
        var tree = new WorkTree(root);
        // A tree that doesn't pack ends the test here, before the check can report faults that
        // only follow from that.
        Assert.Equal(0, Packer.Run(tree));
        // The ids in the window must name fields of this class: txtName is one of them, txtNome
        // isn't.
        BindingTypes.Current.Add<TemplateTests.Item>("gui/game_gui.qpk", "win_test");
        var output = new StringWriter();
        var code = ContentCheck.Run(tree, [], output);
        return (code, output.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }

    const string Texts = "key\ten\tzh\n#1_ok\tOK\t好\n";
    const string Rest = "<node id='btnSelect imgIcon' add='Image'/>";

    [Fact]
    public void Sound_content_passes()
    {
        var (code, lines) = Check($"<row><label id='txtName' text='#1_ok'/>{Rest}</row>", Texts);
        Assert.Equal(["1 windows and 0 tables checked, 0 faults"], lines);
        Assert.Equal(0, code);
    }

    [Fact]
    public void Everything_wrong_is_told_at_once_with_file_and_line()
    {
        // Only the numbers marked [Reason] need a text: 12000 passes without one, 9001 has one and
        // 14901 has none. The pattern with {day} counts as a use of '#1_day_1', while the colour
        // and the key in the remark are not taken for missing texts.
        SafeFile.Write(
            Path.Combine(Folders.Data, "tree/src/Realm/Rules.cs"),
            """
            class Rules
            {
                const int SteamMs = 12000;
                [Reason] const int Told = 9001,
                    Untold = 14901;
                string said = Text("#1_ok ") + Text($"#1_day_{day}") + Text("#1_unsaid") + "#112233"; // not "#1_a_remark"
            }
            """);
        SafeFile.Write(Path.Combine(Folders.Data, "tree/content/ui/parts/sign.xml"), "<part><node/></part>");
        var (code, lines) = Check($"""
            <column>
              <label id="txtNome" text="#1_ok"/>
              <label id="txtName" text="#1_missing"/>
              <image picture="7_12"/>
              <row><label text="#1_long" w="120"/></row>
              <row><node w="70" h="90" add="Button"/></row>
              <row h="90" gap="-60"><node w="100" add="Button"/><node w="100" add="Button"/></row>
              <sign><node/></sign>
              {Rest}
            </column>
            """, Texts + "#1_long\tA very long text indeed\t短\n#1_ok\tYes\t\n#0_S2C_Error_9001\tNo\t否\n"
                + "#1_day_1\tMonday\t星期一\n#1_idle\tNobody reads this\t无人\n");
        const string window = "content/ui/game_gui/win_test.xml:", texts = "content/texts/all.tsv:";
        Assert.Equal(1, code);
        // Faults come by path and then by line, with the sum at the end. The cuts below drop
        // measured sizes from two messages, so that the test doesn't hang on them.
        Assert.Equal(
            [
                $"{texts}4: '#1_ok' has no text in column zh",
                $"{texts}4: '#1_ok' is already in content/texts/all.tsv",
                $"{texts}4: 'Yes' is out: say 'OK'",
                $"{texts}7: nothing shows '#1_idle'",
                $"{window}2: the binding has no field 'txtNome'",
                $"{window}3: there is no text '#1_missing'",
                $"{window}4: there is no picture '7_12'",
                $"{window}5: the text 'A very long text indeed' is cut off (en)",
                $"{window}6: the button is",
                $"{window}7: 'node' lies over 'node' (en)",
                $"{window}7: 'node' lies over 'node' (zh)",
                $"{window}8: <sign> has no place for what stands in it",
                "src/Realm/Rules.cs:5: the refusal 14901 has no text #0_S2C_Error_14901 in content/texts",
                "src/Realm/Rules.cs:6: there is no text '#1_unsaid'",
                "1 windows and 0 tables checked, 14 faults",
            ],
            lines.Select(line => line.Split(": it needs")[0].Split(" 70 x")[0]));
    }
}
