/*
 * Checks how lists of properties and number pairs are read from a cell into a modifier or a list.
 * The tests parse a text, then compare the modifier's own text form or its values, and where a
 * fault is expected they compare the collected reports exactly.
 */
using Protocol;

namespace Tables;

public sealed class PropertyCellTests
{
    /// <summary>
    /// Entries without a value are dropped, but an unknown name stays as NONE and an unreadable
    /// number as 0, each with a report. A third part is ignored without one. Values may exceed 32
    /// bits.
    /// </summary>
    [Theory]
    [InlineData("str:100;INT:5", "STR:100;INT:5", "")]
    [InlineData("STR:1||INT:2;", "STR:1;INT:2", "")]
    [InlineData("STR:1:2", "STR:1", "")]
    [InlineData("STR:5000000000", "STR:5000000000", "")]
    [InlineData("STR;INT:2", "INT:2", "read property info err! : STR")]
    [InlineData("FOO:5", "NONE:5", "Enum [EBasicAttr] Parse err value: FOO")]
    [InlineData("STR:abc", "STR:0", "read property info err! : STR:abc")]
    [InlineData("", "", "")]
    public void Properties_stand_in_cells(string cell, string expected, string fault)
    {
        var faults = new List<string>();
        var modifier = new BasicPropertyModifier();
        using (Faults.Collect(faults.Add))
            modifier.ParseFromString(cell);
        Assert.Equal(expected, $"{modifier}");
        Assert.Equal(fault, string.Concat(faults));
    }

    [Fact]
    public void The_first_entry_of_a_kind_counts()
    {
        var modifier = new PlayerPropertyModifier();
        modifier.ParseFromString("LEVY_ADD_GOLD:5;LEVY_ADD_GOLD:7");
        // The second LEVY_ADD_GOLD is not added to the first, and a property that is absent gives
        // 0.
        Assert.Equal(
            (5, 0),
            (modifier.getPropertyValue(EPlayerPropertyType.LEVY_ADD_GOLD), modifier.getPropertyValue(EPlayerPropertyType.FRIEND_NUM)));
    }

    [Fact]
    public void Some_bonuses_are_for_some_kinds_of_fighters()
    {
        var modifier = new SpecialPropertyModifier();
        modifier.ParseFromString("HUGE|UNDEAD;ATK:100");
        // The kinds are combined as flags: HUGE is 4, as the next text shows, and UNDEAD adds 8.
        Assert.Equal("12 - ATK:100", $"{modifier}");
        modifier.ParseFromString("HUGE");
        // Parsing again replaces the earlier content, so neither UNDEAD nor ATK remains.
        Assert.Equal("4 - ", $"{modifier}");
    }

    /// <summary>
    /// A pair without its second number is reported but kept with 0.
    /// </summary>
    [Theory]
    [InlineData("1001:50;;7:8", "1001:50 7:8", "")]
    [InlineData("1001", "1001:0", "没有配置 sub id! columnName: ")]
    public void Pairs_of_numbers(string cell, string expected, string fault)
    {
        var faults = new List<string>();
        using (Faults.Collect(faults.Add))
            Assert.Equal(expected, string.Join(' ', RestrainRelation.MakeListFromString(cell)));
        Assert.Equal(fault, string.Concat(faults));
    }
}
