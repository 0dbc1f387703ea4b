using Client.Features.Consorts;

namespace Client.Features.Visits;

/// <summary>A consort who was met on this visit. One that the tables don't know has no price.</summary>
public sealed class VisitMetConsort
{
    const string NoPrice = "找不到价格数据,确认下数据是否有配置!";

    int _loveCount;
    bool _isPriced;

    public VisitMetConsort(Common_VisitMetConsort told)
    {
        consortId = told.consortId;
        _loveCount = told.loveCount;
        isDouble = told.isDouble;
        slotId = told.slotId;
        consortRefObj = GRefdataCoreMgr.instance.consortRefCore.getRef(consortId);
        _onSetLoveCount();
    }

    public long consortId { get; }
    public ConsortRefObj? consortRefObj { get; }
    public int slotId { get; }

    /// <summary>Each love counts twice.</summary>
    public bool isDouble { get; }

    public string consortName => Text(consortRefObj?.consort_name ?? "");
    public GSpriteIndex? consortIcon => consortRefObj?.icon;

    /// <summary>Of the next love.</summary>
    public CommonCostItem? costItem { get; private set; }

    /// <summary>The one that the price is paid in.</summary>
    public VisitAttrRefObj? Flower =>
        costItem?.item is { itemType: EItemType.VISIT_ATTR } item ? GRefdataCoreMgr.instance.visitAttrRefCore.getRef(item.itemId) : null;

    /// <summary>Null for one who isn't the player's.</summary>
    public ConsortInfo? Own => PlayerConsortComponent.instance.getConsortInfo(consortId);

    public bool IsMetNeet(EVisitAttr attr) => Flower?.attr_type == attr;

    public bool isCanLove()
    {
        if (!_isPriced)
            KVLog.Error(NoPrice);
        return _isPriced && ZRGCommon.isItemEnough(costItem);
    }

    public void setLoveCount(int count)
    {
        if (_loveCount == count)
            return;
        _loveCount = count;
        _onSetLoveCount();
    }

    void _onSetLoveCount()
    {
        var price = consortRefObj is { } row ? VisitExtension.PriceAfter(row.love_time_price_type, _loveCount) : null;
        _isPriced = price != null;
        costItem = price ?? costItem;
        if (!_isPriced)
            KVLog.Error(NoPrice);
    }
}
