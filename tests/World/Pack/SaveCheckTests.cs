/*
 * Checks that content and code still agree with what saves and other programs already hold. Each
 * test writes a list of names, rows or numbers into a tree of its own, and Check runs ContentCheck
 * there and returns the faults without the closing sum. The lists say what was, the tables and the
 * compiled code say what is, and a difference is a fault unless the change is a known one.
 */
using Engine;
using Pack;
using Pack.Checks;

namespace Tests;

public sealed class SaveCheckTests : WorldTest
{
    const string ListPath = "src/Realm/Storage/names.txt";

    /// <summary>
    /// A new instance is made for each test case, so no case sees the files of another.
    /// </summary>
    readonly WorkTree _tree = new(Directory.CreateTempSubdirectory("tree").FullName);

    string[] Check()
    {
        // An empty source, a header without texts and an empty packed folder are all that each
        // test starts from.
        SafeFile.Write(Path.Combine(_tree.Root, "src/Realm/Storage/Any.cs"), "");
        SafeFile.Write(Path.Combine(_tree.Content, "texts/all.tsv"), "key\ten\tzh");
        Directory.CreateDirectory(_tree.Packed);
        var output = new StringWriter();
        ContentCheck.Run(_tree, [], output);
        return output.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)[..^1];
    }

    /// <summary>What saves of before hold, and today's code doesn't.</summary>
    [Theory]
    [InlineData("    Battles 5", "    Victories 5")]
    [InlineData("    Battles 5", "    Fights 5", "Tally.Battles is new", "Tally.Fights is gone")]
    [InlineData("    Battles 5", "    Battles 4", "Tally.Battles was 4 and is 5")]
    [InlineData("    Letters List<Letter>", "    Mails List<Letter>", "Post.MailFile.Letters is new", "Post.MailFile.Mails is gone")]
    [InlineData("    TakenMs Int64", "    TakenMs Boolean", "Letter.TakenMs was Boolean and is Int64")]
    [InlineData("Suitors.SuitorComes\n", "SuitorComes\n", "Suitors.SuitorComes is new", "SuitorComes is gone")]
    public void A_name_that_saves_hold_is_not_lost_unseen(string now, string was, params string[] faults)
    {
        // The list comes from the real work tree and fits today's code; putting the old line in
        // place of today's makes it look like the list of an earlier state. Victories for Battles
        // brings no fault, whereas the unknown name Fights brings two: one name new, one gone.
        var list = File.ReadAllText(Path.Combine(WorkTree.Find().Root, ListPath));
        // Without this line a renamed member would leave the list unchanged, and the case without
        // faults would pass for nothing.
        Assert.Contains(now, list);
        SafeFile.Write(Path.Combine(_tree.Root, ListPath), list.Replace(now, was));
        Assert.Equal(faults, Check().Select(static line => line.Split(": ")[1].Split(',')[0].Split(": ")[0]));
    }

    [Fact]
    public void A_retired_number_stays_free()
    {
        SafeFile.Write(Path.Combine(_tree.Content, "tables/bag_item.tsv"), "id\n9601\n9602");
        // No list in this tree names 9602, so the check knows by itself that the number is
        // retired.
        Assert.Contains(Check(), static line => line.StartsWith("content/tables/bag_item.tsv:3: the number 9602 belonged to"));
        Assert.DoesNotContain(Check(), static line => line.StartsWith("content/tables/bag_item.tsv:2: the number"));
    }

    [Fact]
    public void A_row_that_saves_hold_is_not_lost_unseen()
    {
        SafeFile.Write(Path.Combine(_tree.Content, "tables/bag_item.tsv"), "id\n9601");
        // Both 9602 and 9603 are missing from the table, but just the second is reported: 9602 is
        // a retired number.
        SafeFile.Write(Path.Combine(_tree.Root, "src/Realm/Storage/rows.txt"), "bag_item 9601\nbag_item 9602\nbag_item 9603\n");
        Assert.StartsWith(
            "src/Realm/Storage/rows.txt:3: bag_item 9603 is gone",
            Assert.Single(Check(), static line => line.Contains("rows.txt")));
    }

    [Fact]
    public void A_text_that_letters_show_is_not_lost_unseen()
    {
        SafeFile.Write(Path.Combine(_tree.Content, "tables/hero.tsv"), "id\thero_name\n1\t#1_new");
        SafeFile.Write(Path.Combine(_tree.Root, "src/Realm/Storage/rows.txt"), "hero 1\ntext #1_new\ntext #1_old\n");
        Assert.StartsWith(
            "src/Realm/Storage/rows.txt:3: text #1_old is gone",
            Assert.Single(Check(), static line => line.Contains("rows.txt")));
    }

    [Fact]
    public void A_new_name_comes_after_those_that_people_have()
    {
        // The order of ids counts, not that of lines: 3 stands below 5 in the table and is still
        // refused, as it comes before the 5 that people have, while 7 comes after it.
        SafeFile.Write(
            Path.Combine(_tree.Content, "tables/saying.tsv"),
            "id\tuse\ten\tzh\n5\tGIVEN_NAME\tA\tA\n3\tGIVEN_NAME\tB\tB\n7\tGIVEN_NAME\tC\tC");
        SafeFile.Write(Path.Combine(_tree.Root, "src/Realm/Storage/rows.txt"), "saying 5\n");
        Assert.StartsWith(
            "content/tables/saying.tsv:3: this name would give everybody",
            Assert.Single(Check(), static line => line.Contains("this name")));
    }

    [Theory]
    [InlineData("HOT=1 EXP=2")]
    [InlineData("HOT=1 LOST=7")]
    [InlineData("HOT=2 EXP=3", "HOT was 2")]
    [InlineData("LOST=1 HOT=1", "LOST was 1")]
    public void A_number_that_others_hold_keeps_its_meaning(string members, string? fault = null)
    {
        SafeFile.Write(Path.Combine(_tree.Root, "src/Protocol/Enums/numbers.txt"), $"EAllianceRes NONE=0 {members}\n");
        // Without a fault the pattern is a lone dot, which the name numbers.txt already contains,
        // so a single line about that list fails the case.
        Assert.Equal(fault == null ? 0 : 1, Check().Count(line => line.Contains("numbers.txt") && line.Contains($".{fault}")));
    }

    /// <summary>
    /// The tree lies in the system's temporary folder, so this class has to delete it itself.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_tree.Root, recursive: true);
    }
}
