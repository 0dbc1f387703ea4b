/*
 * Mirrors the server's currency amounts in an array indexed by the currency's value. The full list
 * and the single pushes both go through setValue, which stores the amount and then tells
 * onResourceCountChg and the windows' message. Checks of a cost read the same array, and on
 * request lead to the table row that offers a way to get more.
 */
namespace Client.Player;

/// <summary>How much the player has of each currency.</summary>
[PlayerComponent(EPlayerCompType.RESOURCE, "rescourceComp", Ask = typeof(GC2GS_002_003_ReqCurrencyList))]
public sealed partial class PlayerResourceComponent : _AZRBasicPlayerComponent
{
    public static readonly int g_ResourceTypeCount = Enum.GetValues<ECurrency>().Length;

    readonly long[] _counts = new long[g_ResourceTypeCount];

    /// <summary>Told the currency, the old amount and the new one.</summary>
    public Action<ECurrency, long, long>? onResourceCountChg { get; set; }

    public long getValue(ECurrency type) => Has(type) ? _counts[(int)type] : 0;

    /// <summary>The amount in the unit that players read.</summary>
    public long getShowValue(ECurrency type) => Row(type).getShowCount(getValue(type));

    public override long getItemCount(EItemType type, long id) => type == EItemType.CURRENCY ? getValue((ECurrency)id) : 0;

    public void setValue(ECurrency type, long value)
    {
        // A currency outside the array is dropped silently, and no listener is told.
        if (!Has(type))
            return;
        var old = _counts[(int)type];
        _counts[(int)type] = value;
        onResourceCountChg?.Invoke(type, old, value);
        WinMsg.SendMsg(WinMsgType.ON_PLAYER_RES_CHANGE, type, old, value);
    }

    /// <param name="pop">Offers the player what can make up for it.</param>
    public bool isResourceEnough(ECurrency type, long cost, bool pop = false)
    {
        // Exactly the cost is enough: 100 covers 100, 99 doesn't. A currency outside the array
        // counts as 0.
        var isEnough = getValue(type) >= cost;
        if (!isEnough && pop)
            popResourceNotEnough(type);
        return isEnough;
    }

    public void popResourceNotEnough(ECurrency type)
    {
        if (Row(type) is { } row)
            row.dealNotEnougthGoto();
        else
            Log.Error($"ERROR, 找不到对应的CurrencyRefObjj! ECurrency:  {type}");
    }

    [Handles(Then = WinMsgType.ON_QUESTS_INIT)]
    public void setData(GS2GC_002_003_RetCurrencyList msg)
    {
        foreach (var currency in msg.currencyList)
            setValue((ECurrency)currency.type, currency.count);
        setInitDone();
    }

    [Handles(Then = WinMsgType.CUSTOM_RELOAD)]
    public void setValue(GS2GC_004_051_PushCurrencyInfo msg) => setValue((ECurrency)msg.currencyInfo.type, msg.currencyInfo.count);

    /// <summary>
    /// Needs currencies numbered from 0 without gaps, since their count is the bound. With 5 of
    /// them 0 to 4 pass, while 5 fails, and so does -1, which becomes 4294967295.
    /// </summary>
    static bool Has(ECurrency type) => (uint)type < g_ResourceTypeCount;
    static CurrencyRefObj? Row(ECurrency type) => GRefdataCoreMgr.instance.playerResCore.getRef((long)type);
}
