using System.Globalization;

namespace Tables;

/// <summary>Something that can be owned: its kind and its id within the kind. Equal by both.</summary>
public sealed class CommonItem : ICellValue, IEquatable<CommonItem>
{
    public EItemType itemType;
    public long itemId;

    public CommonItem() { }
    public CommonItem(EItemType type, long id) => (itemType, itemId) = (type, id);

    /// <summary>Reads an id as developers type it: a number, or a currency's name.</summary>
    /// <exception cref="FormatException">It is neither.</exception>
    public static long ReadId(EItemType type, string word)
    {
        if (long.TryParse(word, CultureInfo.InvariantCulture, out var id))
            return id;
        if (type == EItemType.CURRENCY && Enum.TryParse<ECurrency>(word, ignoreCase: true, out var currency))
            return (long)currency;
        throw new FormatException($"'{word}' is no id of {type}");
    }

    /// <summary>Kind and id in one number.</summary>
    public long getId() => itemId + (int)itemType * 100000;

    /// <summary>Reads "HERO-7", or "1001" for an item of the bag. Null, with a report, for a text without an item.</summary>
    public static CommonItem? readFromStr(ReadOnlySpan<char> text) => new CommonItem().Read(text);

    /// <summary>Reads items between "|" or ";".</summary>
    public static List<CommonItem> readList(ReadOnlySpan<char> text) => Cell.List(text, "|;", readFromStr);

    public static List<CommonItem> MakeListFromString(ReadOnlySpan<char> text) => readList(text);

    public void ParseFromString(ReadOnlySpan<char> text) => Read(text);

    public bool Equals(CommonItem? other) => other is not null && (itemType, itemId) == (other.itemType, other.itemId);
    public override bool Equals(object? other) => Equals(other as CommonItem);
    public override int GetHashCode() => HashCode.Combine(itemType, itemId);
    public override string ToString() => $"{itemType}:{itemId}";

    public static bool operator ==(CommonItem? a, CommonItem? b) => Equals(a, b);
    public static bool operator !=(CommonItem? a, CommonItem? b) => !Equals(a, b);

    /// <summary>This item, as the text names it; null, with a report, if it names none.</summary>
    internal CommonItem? Read(ReadOnlySpan<char> text)
    {
        var parts = new Parts(text, "-");
        if (!ItemText.HasParts(parts))
            return null;
        (itemType, itemId) = parts.Count == 1
            ? (EItemType.BAG_ITEM, parts.Int64())
            : (parts.Enum<EItemType>(), parts.Int64());
        return this;
    }
}

/// <summary>What the readers of items and amounts share.</summary>
static class ItemText
{
    public static bool HasParts(Parts parts)
    {
        if (parts.Count == 0)
            Faults.Report("没有配置 对象名!");
        return parts.Count > 0;
    }
}
