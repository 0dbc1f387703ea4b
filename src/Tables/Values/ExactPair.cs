/*
 * Parses strict pairs of whole numbers into typed records. TrySet does the work: it parses both
 * halves, reports a bad text with the subclass's Fault, and calls Set once both are good. ReadOne
 * and ReadAll build new objects with it and are offered by the subclasses under their own names,
 * while ParseFromString fills an object that exists.
 */
using System.Globalization;

namespace Tables;

/// <summary>Two numbers and nothing else, written as in "5:2"; pairs of a list stand between ";".</summary>
public abstract class ExactPair<TSelf> : ICellValue where TSelf : ExactPair<TSelf>, new()
{
    /// <summary>What is reported before a text that is no such pair.</summary>
    protected abstract string Fault { get; }

    /// <summary>
    /// Takes both halves as long, because subclasses differ in which one is the wider: a star
    /// reward narrows the first to int, a price the second.
    /// </summary>
    protected abstract void Set(long first, long second);

    /// <summary>
    /// The subclasses' own list readers give null for an empty text; here it becomes an empty list.
    /// </summary>
    public static List<TSelf> MakeListFromString(ReadOnlySpan<char> text) => ReadAll(text) ?? [];

    /// <summary>
    /// The result is dropped, so after an empty or bad text the object keeps the values that it
    /// had.
    /// </summary>
    public void ParseFromString(ReadOnlySpan<char> text) => TrySet(text);

    protected static TSelf? ReadOne(ReadOnlySpan<char> text)
    {
        var pair = new TSelf();
        return pair.TrySet(text) ? pair : null;
    }

    /// <summary>Null for an empty text.</summary>
    protected static List<TSelf>? ReadAll(ReadOnlySpan<char> text) => text.IsEmpty ? null : Cell.List(text, ";", ReadOne);

    bool TrySet(ReadOnlySpan<char> text)
    {
        // An empty text is no pair but no mistake either, so nothing is reported.
        if (text.IsEmpty)
            return false;
        // The cut is at the first colon and the rest must be one number: "5:2" gives 5 and 2,
        // while "5:2:1" leaves "2:1", which doesn't parse and is reported.
        var colon = text.IndexOf(':');
        if (colon < 0 || !long.TryParse(text[..colon], CultureInfo.InvariantCulture, out var first)
            || !long.TryParse(text[(colon + 1)..], CultureInfo.InvariantCulture, out var second))
        {
            Faults.Report(Fault + text.ToString());
            return false;
        }
        Set(first, second);
        return true;
    }
}

/// <summary>An item and its count.</summary>
public sealed class PTBGoodsPriceInfoObj : ExactPair<PTBGoodsPriceInfoObj>
{
    public long uniform_item_id;
    public int num;

    public static List<PTBGoodsPriceInfoObj>? getGoodsPriceList(ReadOnlySpan<char> text) => ReadAll(text);
    public static PTBGoodsPriceInfoObj? getGoodsPrice(ReadOnlySpan<char> text) => ReadOne(text);

    protected override string Fault => "解析商品表 商品价格信息错误,没有用 : 分隔 strValue=";
    protected override void Set(long first, long second)
    {
        uniform_item_id = first;
        num = (int)second;
    }
}

/// <summary>What a chapter gives for a number of stars.</summary>
public sealed class PTBChapterStarRewardInfoObj : ExactPair<PTBChapterStarRewardInfoObj>
{
    public int star_num;
    public long reward_id;

    public static List<PTBChapterStarRewardInfoObj>? getStarRewardList(ReadOnlySpan<char> text) => ReadAll(text);
    public static PTBChapterStarRewardInfoObj? getChapterStarRewardInfoObj(ReadOnlySpan<char> text) => ReadOne(text);

    protected override string Fault => "解析PTBChapterStarRewardInfoObj信息错误, strValue=";
    protected override void Set(long first, long second)
    {
        star_num = (int)first;
        reward_id = second;
    }
}

public sealed class PTBCommonItemData : ExactPair<PTBCommonItemData>
{
    public long uniform_id;
    public int num;

    public static List<PTBCommonItemData>? getItemDataList(ReadOnlySpan<char> text) => ReadAll(text);
    public static PTBCommonItemData? read(ReadOnlySpan<char> text) => ReadOne(text);

    protected override string Fault => "数据解析失败， ";
    protected override void Set(long first, long second)
    {
        uniform_id = first;
        num = (int)second;
    }
}
