/*
 * Checks that tables can be patched by text after loading and put back again. Patcher loads the
 * gift packs and the time-limited rewards and then picks the patcher for one table by name. The
 * tests apply patches through it, look at the rows in the table cores and call Restore to withdraw
 * the changes.
 */
using System.Text;
using System.Text.Json;

namespace Tables;

public sealed class PatchTests
{
    /// <summary>
    /// System.Text.Json leaves out public fields by default, so without this option values held in
    /// fields would escape the comparison of rows.
    /// </summary>
    static readonly JsonSerializerOptions s_withFields = new() { IncludeFields = true };

    const string Packs =
        "pack_id\tname\tbg_pic\tprice\titem_list\n1\t#1_pack\t3:7\t60\t1001:5|1002:1\n2\t#1_other\t3:8\t120\tCURRENCY-1:10\n";

    readonly GRefdataCoreMgr _tables = new();
    readonly List<string> _faults = [];

    _IHotTablePatcher Patcher(string table)
    {
        _tables.giftPackRefCore.Read(static _ => Encoding.UTF8.GetBytes(Packs));
        // This table is read from two texts, the activities and their steps. The step belongs to
        // activity 7 through activity_id.
        _tables.timeLimitRewardMap.Read(static name => name == "time_limit_reward" ? "id\n7"u8 : "id\tactivity_id\tstep\n1\t7\t1"u8);
        return _tables.Patchers().Single(one => one.getTableName() == table);
    }

    static string Text(object? row) => JsonSerializer.Serialize(row, s_withFields);

    [Fact]
    public void A_row_is_the_same_from_a_table_and_from_a_patch()
    {
        var patcher = Patcher("gift_pack");
        var row = _tables.giftPackRefCore.getRef(1);
        // The line break and the tab around the 1 make sure that just the key of the first row is
        // replaced, not other digits.
        patcher.patchTable(Packs.Replace("\n1\t", "\n9\t"));
        var added = _tables.giftPackRefCore.getRef(9)!;
        // The key is the one intended difference, so it is made equal before the rows are
        // compared.
        added.pack_id = 1;
        Assert.Equal(Text(row), Text(added));
    }

    [Fact]
    public void A_patch_changes_what_it_names_and_can_be_withdrawn()
    {
        var patcher = Patcher("gift_pack");
        var row = _tables.giftPackRefCore.getRef(1)!;
        // Kept as text because the patch changes the row object itself, which the test goes on to
        // read through the same reference.
        var before = Text(_tables.giftPackRefCore.getRef(1));
        patcher.patchTable("Pack_ID\tprice\n1\t30\n3\t5\n4\t6");
        // Columns that the row type does not know are skipped, so the price still arrives. The
        // name and the items are not mentioned and keep their values.
        patcher.patchTable("pack_id\tof_a_newer_client\tprice\n1\tx\t20");
        Assert.Equal((20, "#1_pack", 2), (row.price, row.name, row.item_list.Count));
        Assert.Equal((5, 6), (_tables.giftPackRefCore.getRef(3)!.price, _tables.giftPackRefCore.getRef(4)!.price));
        // One call undoes both patches and removes the rows they added.
        patcher.Restore();
        Assert.Equal(before, Text(row));
        Assert.Null(_tables.giftPackRefCore.getRef(3));
    }

    /// <summary>
    /// The price 30 for row 1 is valid and comes before the bad cell, yet it must not be applied. A
    /// patch without the key column is refused as well.
    /// </summary>
    [Theory]
    [InlineData(
        "pack_id\tprice\n1\t30\n2\tx",
        "line 3, price: 类： GiftPackRefObj 的变量： price 无法读取到数据: ParseValue type:System.Int32, value:x")]
    [InlineData("price\n30", "无法找到或创建对象")]
    public void A_faulty_patch_changes_nothing(string text, string fault)
    {
        var patcher = Patcher("gift_pack");
        using (Faults.Collect(_faults.Add))
            patcher.patchTable(text);
        Assert.Contains(fault, Assert.Single(_faults));
        Assert.Equal(60, _tables.giftPackRefCore.getRef(1)!.price);
    }

    [Fact]
    public void Steps_are_patched_within_their_activity()
    {
        var patcher = Patcher("time_limit_reward_step");
        // Activity 8 does not exist, so its step is reported and left out, while the two steps for
        // activity 7 still apply: one changed, one added.
        using (Faults.Collect(_faults.Add))
            patcher.patchTable("activity_id\tid\tstep\n7\t1\t4\n7\t2\t5\n8\t3\t6");
        Assert.Equal([4, 5], _tables.timeLimitRewardMap.getRef(7)!.step_list.Select(static step => step.step));
        Assert.Single(_faults);
        patcher.Restore();
        Assert.Equal([1], _tables.timeLimitRewardMap.getRef(7)!.step_list.Select(static step => step.step));
    }
}
