/*
 * Checks how tab-separated text becomes typed rows and how rows are kept in lists and maps.
 * SampleRow offers one column of several types, and Read passes a text to TableRows. The tests
 * cover well-formed cells, faults that must be reported with their place, and keys that occur
 * twice.
 */
using System.Numerics;

namespace Tables;

[Table("sample")]
public sealed partial class SampleRow
{
    /// <summary>
    /// The order matters: Rare has the value 1, which the tests expect as the row's _refId and
    /// write as a number in the kind column.
    /// </summary>
    public enum Kind { NONE, Rare, Common }

    [Key] public Kind kind;
    [Text] public List<string> names = [];
    [Ref("sample")] public List<long> others = [];
    public bool open;
    public float rate;
    public Vector3 at;
    public GSpriteIndex icon = new();
}

public sealed class TableTests
{
    [Fact]
    public void Cells_fill_the_columns_that_the_header_names()
    {
        // Header names and enum values ignore case, blanks around a cell are trimmed, and a
        // Windows line end is accepted. Lists and vectors take ";" and ":" alike.
        var row = Assert.Single(Read("Kind\tNames\tothers\topen\trate\tat\ticon\r\n rare \ta;b:c\t1:2;3\tTRUE\t-1.5\t1;2:3\t7_12\n"));
        Assert.Equal(1, row._refId);
        Assert.Equal(["a", "b", "c"], row.names);
        Assert.Equal([1, 2, 3], row.others);
        Assert.True(row.open);
        Assert.Equal(-1.5f, row.rate);
        Assert.Equal(new Vector3(1, 2, 3), row.at);
        Assert.Equal("sprites/spt_7.qpk/spt_7_12", row.icon.makeIndexName());
    }

    [Theory]
    [InlineData("", 0, "")]
    [InlineData("kind\trate", 0, "")]
    [InlineData("\nkind\n1", 0, "fieldCnt null")]
    [InlineData("kind\trate\n\n1\n2\t5", 2, "")]
    [InlineData("kind\trate\n1\t2\t3\n2\t5", 1, "line:1 filed lenth:2 < content length:3")]
    [InlineData("kind\trate\n\n1\t2,5\n", 1, "sample, line 3, rate: '2,5' is no Single")]
    [InlineData("kind\tothers\n1\t2;x\n", 1, "line 2, others: 'x' is no Int64")]
    [InlineData("kind\tcolour\n1\t5\n", 1, "no column 'colour'")]
    [InlineData("kind\ticon\n1\t5\n", 1, "line 2, icon: 没有配置 sub id!")]
    public void A_fault_is_reported_with_its_place_and_harms_nothing_else(string text, int rows, string fault)
    {
        var faults = new List<string>();
        using (Faults.Collect(faults.Add))
            Assert.Equal(rows, Read(text).Count);
        // Where a fault is expected, Single also demands that nothing further was reported.
        Assert.Contains(fault, fault == "" ? string.Concat(faults.DefaultIfEmpty("")) : Assert.Single(faults));
        Assert.Equal(fault == "", faults.Count == 0);
    }

    [Fact]
    public void Rows_that_share_a_key_stay_in_a_list_and_not_in_a_map()
    {
        TableTexts texts = static _ => "kind\trate\n1\t10\n2\t20\n1\t30"u8;
        var list = new QXBasicListRefCore<SampleRow>("sample");
        var map = new QXBasicMapRefCore<SampleRow>("sample");
        list.Read(texts);
        // The map's report about the repeated key is discarded, since this test looks at the rows
        // that remain.
        using (Faults.Collect(_ => { }))
            map.Read(texts);
        Assert.Equal([10, 20, 30], list.refList.Select(row => row.rate));
        Assert.Equal([10, 20], map.makeNewAllRefList().Select(row => row.rate));
        // The first row of a key is found in both, so the 30 of the later row can be reached just
        // through the list.
        Assert.Equal((10, 10), (list.getRef(1)!.rate, map.getRef(1)!.rate));
        Assert.Null(map.getRef(3));
    }

    static List<SampleRow> Read(string text) => TableRows.Read<SampleRow>("sample", text);
}
