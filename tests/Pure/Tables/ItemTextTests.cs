/*
 * Checks how short lists inside table cells are parsed. The theories hand a text and a reader
 * function to Read, which joins the entries with blanks, compares the result with the expected
 * string and checks the faults reported meanwhile. A bad entry is reported while the rest of the
 * text is still read, but a wrong item number throws. Separators and defaults differ between the
 * readers.
 */
namespace Tables;

public sealed class ItemTextTests
{
    readonly List<string> _faults = [];

    /// <summary>
    /// Empty parts between dashes are dropped and parts after the second are ignored, so
    /// "HERO--7-9" is HERO 7 and "-1001" is a bare number, which means BAG_ITEM. A lone dash is
    /// reported and gives no item, while an unknown type is reported and stays as NONE.
    /// </summary>
    [Theory]
    [InlineData("1001", "BAG_ITEM:1001")]
    [InlineData("-1001", "BAG_ITEM:1001")]
    [InlineData("hero-7", "HERO:7")]
    [InlineData("HERO--7-9", "HERO:7")]
    [InlineData("HERO-7||;-;1001", "HERO:7 BAG_ITEM:1001", "没有配置 对象名!")]
    [InlineData("FOO-12", "NONE:12", "Parse err value: FOO")]
    [InlineData("", "")]
    public void Items(string text, string expected, string fault = "") =>
        Read(text, expected, fault, static text => CommonItem.readList(text));

    /// <summary>
    /// A missing amount counts as 1, but a written 0 stays 0.
    /// </summary>
    [Theory]
    [InlineData("CURRENCY-2:500|1001:3", "CURRENCY:2:500 BAG_ITEM:1001:3")]
    [InlineData("1001;1002:0", "BAG_ITEM:1001:1 BAG_ITEM:1002:0")]
    public void Amounts(string text, string expected, string fault = "") =>
        Read(text, expected, fault, static text => CommonCostItem.readList(text));

    /// <summary>
    /// A single number serves as both min and max. With four parts the item survives without a
    /// range.
    /// </summary>
    [Theory]
    [InlineData("12:3:7", "BAG_ITEM:12:数量范围:  min: 3 ~ max: 7")]
    [InlineData("12:4", "BAG_ITEM:12:数量范围:  min: 4 ~ max: 4")]
    [InlineData("12:1:2:3", "BAG_ITEM:12:", "':'数量错误：12:1:2:3")]
    public void Amounts_by_chance(string text, string expected, string fault = "") =>
        Read(text, expected, fault, static text => CommonItemRange.readList(text));

    [Theory]
    [InlineData("HERO-x7")]
    [InlineData("GOLD")]
    public void A_wrong_number_is_no_item(string text) => Assert.Throws<FormatException>(() => CommonItem.readFromStr(text));

    [Theory]
    [InlineData("5:0|6:200;7:50", "5:0 6:200 7:50")]
    [InlineData("5||6:100", "6:100", "配置错!  _str:  5")]
    public void Records(string text, string expected, string fault = "") =>
        Read(text, expected, fault, static text => ArenaAttackShowSfxInfo.readList(text));

    /// <summary>
    /// An unreadable last number is reported and becomes 0, and the entry is kept. The CLICK_HAND
    /// entry has too few parts and leaves nothing in the list.
    /// </summary>
    [Theory]
    [InlineData(
        "gift:nod:7:x|CLICK_HAND:wave|MARRY:bow:1:2",
        "GIFT:nod:7:0 MARRY:bow:1:2",
        "read ConsortEffectInfoObj info err! : gift:nod:7:x\t\t_fieldName:  unknow")]
    public void Reactions(string text, string expected, string fault) =>
        Read(text, expected, fault, static text => ConsortEffectInfoObj.readList(text));

    /// <summary>
    /// Here "|" does not part entries, so "12|3" is taken as one main id, fails as a number and
    /// gives 0:0. A bad sub id costs just the sub id.
    /// </summary>
    [Theory]
    [InlineData("12:3;12_3;12||3;5:6:7", "12:3 12:3 12:3 5:6")]
    [InlineData("7", "7:0", "没有配置 sub id! columnName: icon")]
    [InlineData("12|3", "0:0", "index main id格式错误：12|3")]
    [InlineData("5:b", "5:0", "index sub id格式错误：b columnName: icon")]
    public void Pictures(string text, string expected, string fault = "") =>
        Read(text, expected, fault, static text => KVBasicResIndexInfo.readIndexList<GSpriteIndex>(text, "icon"));

    [Theory]
    [InlineData("1:2|3:4;;5_6", "1:2 3:4 5:6")]
    [InlineData("1||2", "1:0 2:0", "没有配置 sub id! columnName: ")]
    public void Effects(string text, string expected, string fault = "") =>
        Read(text, expected, fault, static text => GSfxIndex.readList(text.ToString()));

    [Theory]
    [InlineData("1:2;;3:4;x", "1~2 3~4", "PTBLongRange读取字符串错误!  str:  x")]
    public void Ranges(string text, string expected, string fault) =>
        Read(text, expected, fault, static text => PTBLongRange.readList(text).Select(static range => $"{range.min}~{range.max}"));

    [Fact]
    public void Ranges_can_be_open()
    {
        // A bound of -1 is open and the upper bound counts as inside. The checks are joined so
        // that a single wrong range fails the assertion.
        Assert.True(new PTBIntRange(-1, -1).inRange(-5) && new PTBIntRange(-1, 10).inRange(10) && new PTBIntRange(-2, 3).inRange(-2));
        Assert.False(new PTBIntRange(5, 10).inRange(4) || new PTBIntRange(5, 10).inRange(11) || new PTBIntRange("7").inRange(7));
        Assert.True(new PTBFloatRange(-2, 3).inRange(-100));
        Assert.False(new PTBIntRange(1, 5).preJudgeAddRes(3) || new PTBIntRange(1, -1).preJudgeRedRes(3));
        Assert.False(PlayerContext.IsRange(-1, -1, -1) || PlayerContext.IsRange(4, 5, -1));
    }

    void Read<T>(string text, string expected, string fault, Func<string, IEnumerable<T>> read)
    {
        // The entries are joined inside the using block, so a reader that works lazily still
        // reports while faults are being collected.
        using (Faults.Collect(_faults.Add))
            Assert.Equal(expected, string.Join(' ', read(text)));
        // An empty fault is contained in any string, so for clean cases it is the next assertion
        // that proves nothing was reported.
        Assert.Contains(fault, string.Concat(_faults));
        Assert.Equal(fault == "", _faults.Count == 0);
    }
}
