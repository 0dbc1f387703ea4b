/*
 * Holds the rows for drawing cards and for the stores drawn from, as plain data without methods. A
 * draw nests its stores two deep: random_store_list holds PTBDrawCardInfoObj, and each of those
 * holds a list of id and num pairs.
 */
namespace Tables;

[Table("draw_card")]
public sealed partial class PTBDrawCardRefObj
{
    [Key] public long id;
    [Text] public string name = "";
    [Text] public string desc = "";
    [Text] public string desc_ad = "";
    public readonly List<PTBDrawCardInfoObj> random_store_list = [];
    /// <summary>
    /// Kept apart from random_store_list, and nothing in these types compares their lengths, so
    /// both need the same care when one is edited.
    /// </summary>
    public List<int> random_weight_list = [];
    public readonly PTBDrawCardFixedItemInfoObj fixed_item = new();
    public List<long> preview_item_uniformId_list = [];
    [Text] public List<string> preview_item_desc_list = [];
    public readonly List<PTBDrawCardPreviewItemDescArgs> preview_item_args_list = [];
}

public sealed class PTBDrawCardInfoObj
{
    public List<PTBDrawCardStoreNumInfoObj> drawCardInfoList = [];
}

public sealed class PTBDrawCardStoreNumInfoObj
{
    public long id;
    public int num;
}

public sealed class PTBDrawCardFixedItemInfoObj
{
    public long id;
    public int num;
}

/// <summary>
/// Wraps a list of strings so that preview_item_args_list can hold several arguments for each
/// entry.
/// </summary>
public sealed class PTBDrawCardPreviewItemDescArgs
{
    public List<string> argsList = [];
}

[Table("draw_card_store")]
public sealed partial class PTBDrawCardStoreRefObj
{
    [Key] public long id;
    public List<long> store_item_list = [];
    public readonly List<PTBDrawCardStoreItemNumInfoObj> store_amount_list = [];
    public List<int> store_weight_list = [];
}

public sealed class PTBDrawCardStoreItemNumInfoObj
{
    public int min, max;
}
