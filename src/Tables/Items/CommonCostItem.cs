/*
 * Pairs an item with an amount in three ways: a fixed count, a range, or a count beside a single
 * number instead of kind and id. In the first two, readFromStr passes a fresh object through
 * TrySet, which lets CommonItem read the first part of the text and then takes the numbers in
 * order. ParseFromString runs the same TrySet on an object that already exists.
 */
namespace Tables;

/// <summary>An amount of an item: a price, a reward, a need.</summary>
public sealed class CommonCostItem : ICellValue
{
    /// <summary>Null only for a text that names none.</summary>
    public CommonItem? item = new();
    public long count;

    public CommonCostItem() { }

    public CommonCostItem(EItemType type, long id, long count) => (item, this.count) = (new CommonItem(type, id), count);

    /// <summary>Nothing at all without an item.</summary>
    public CommonCostItem(CommonItem? item, long count)
    {
        // For a null item the field keeps the blank CommonItem of its initializer, not null, and
        // the given count is dropped for 0.
        if (item != null)
        {
            // A copy, because CommonItem is mutable and TrySet overwrites it in place; a shared
            // one would change for both holders.
            this.item = new CommonItem(item.itemType, item.itemId);
            this.count = count;
        }
    }

    public CommonCostItem(Common_ItemInfo? info)
    {
        if (info != null)
        {
            item = new CommonItem((EItemType)info.itemType, info.subId);
            count = info.count;
        }
    }

    /// <summary>Reads "CURRENCY-2:500"; without a count it is 1. Null, with a report, for an empty text.</summary>
    public static CommonCostItem? readFromStr(ReadOnlySpan<char> text)
    {
        var cost = new CommonCostItem();
        return cost.TrySet(text) ? cost : null;
    }

    public static List<CommonCostItem> readList(ReadOnlySpan<char> text) => Cell.List(text, "|;", readFromStr);

    /// <summary>
    /// OfType drops null entries, so the result can be shorter than the input.
    /// </summary>
    public static List<CommonCostItem> readList(IEnumerable<Common_ItemInfo?> infos) =>
        [.. infos.OfType<Common_ItemInfo>().Select(static info => new CommonCostItem(info))];

    public static List<CommonCostItem> MakeListFromString(ReadOnlySpan<char> text) => readList(text);

    /// <summary>
    /// An empty text is reported and leaves the old item and count standing.
    /// </summary>
    public void ParseFromString(ReadOnlySpan<char> text) => TrySet(text);

    public override string ToString() => $"{item}:{count}";

    bool TrySet(ReadOnlySpan<char> text)
    {
        var parts = new Parts(text);
        if (!ItemText.HasParts(parts))
            return false;
        item = (item ?? new()).Read(parts.Text());
        // Count includes the part already taken: "1001:5" has two and gives 5, "1001" has one and
        // gives 1.
        count = parts.Count > 1 ? parts.Int64() : 1;
        return true;
    }
}

/// <summary>An amount that chance decides.</summary>
public sealed class CommonItemRange : ICellValue
{
    public CommonItem? item = new();
    public PTBLongRange? countRange;

    public CommonItemRange() { }

    public CommonItemRange(CommonItem? item, long min, long max)
    {
        if (item != null)
        {
            this.item = new CommonItem(item.itemType, item.itemId);
            countRange = new PTBLongRange(min, max);
        }
    }

    /// <summary>Reads "BAG_ITEM-12:3:7", or "BAG_ITEM-12:4" for always 4.</summary>
    public static CommonItemRange? readFromStr(ReadOnlySpan<char> text)
    {
        var range = new CommonItemRange();
        return range.TrySet(text) ? range : null;
    }

    public static List<CommonItemRange> readList(ReadOnlySpan<char> text) => Cell.List(text, "|;", readFromStr);

    public static List<CommonItemRange> MakeListFromString(ReadOnlySpan<char> text) => readList(text);

    public void ParseFromString(ReadOnlySpan<char> text) => TrySet(text);

    public override string ToString() => $"{item}:{countRange}";

    bool TrySet(ReadOnlySpan<char> text)
    {
        var parts = new Parts(text);
        if (!ItemText.HasParts(parts))
            return false;
        item = (item ?? new()).Read(parts.Text());
        // The item is set by now, and a wrong number of parts is reported but still returns true,
        // so readFromStr gives an object whose countRange is null. "BAG_ITEM-12" alone ends here:
        // a range has no default amount.
        if (parts.Count is not (2 or 3))
        {
            Faults.Report($"CommonItemRange解析str错误，':'数量错误：{text}");
            return true;
        }
        var min = parts.Int64();
        countRange = new PTBLongRange(min, parts.Count == 3 ? parts.Int64() : min);
        return true;
    }
}

/// <summary>An amount of something that a single number names.</summary>
public sealed class CommonCostUnifromItem : CellRecord<CommonCostUnifromItem>
{
    public long uniform_item_id;
    public long count;

    protected override int Needed => 2;

    /// <summary>
    /// Each call takes the next part, so the order of these statements is the format: "7:20" is id
    /// 7, count 20.
    /// </summary>
    protected override void Set(ref Parts parts)
    {
        uniform_item_id = parts.Int64();
        count = parts.Int64();
    }

    public override string ToString() => $"{uniform_item_id}:{count}";
}
