namespace Client.Features.Visits;

/// <summary>A kind of flower, and how many of it the player has.</summary>
public class VisitAttrInfo(Common_VisitAttrValue told)
{
    public EVisitAttr attrType { get; } = told.attr;
    public long value { get; protected set; } = told.value;
    public string attrName => ZRGCommon.getItemName(EItemType.VISIT_ATTR, (long)attrType);
    public GSpriteIndex? icon => ZRGCommon.getItemIcon(EItemType.VISIT_ATTR, (long)attrType);

    /// <returns>Whether there are more than before.</returns>
    public bool onAttrChged(Common_VisitAttrValue now)
    {
        var before = value;
        value = now.value;
        return value > before;
    }
}

/// <summary>What was left of a flower when the visit closed, and the score that it became.</summary>
public sealed class VisitAttrTran : VisitAttrInfo
{
    public VisitAttrTran(Common_VisitAttrTran told) : base(new(told.attr, 0)) => (value, scoreValue) = (told.value, told.scoreValue);

    public long scoreValue { get; }

    public override string ToString() => $"{attrType}\t\t_m_iValue:   {value}\t\t_m_iScoreValue:   {scoreValue}";
}

public sealed class VisitClosedSettle(GS2GC_049_053_OnVisitClosed msg)
{
    public int resultScore => msg.resultScore;

    /// <summary>In hundredths of a percent.</summary>
    public long chapterAddPercent => msg.chapterAddPercent;

    public long chapterAddValue => msg.chapterAddValue;
    public List<VisitAttrTran> trans { get; } = msg.tranList.ConvertAll(static told => new VisitAttrTran(told));
    public VisitScoreLevelRefObj? scorelevelRefObj => GRefdataCoreMgr.instance.getVisitScoreLevelRefObj(resultScore);
}

/// <summary>Flowers that have just arrived in the bar.</summary>
public sealed record VisitAttrChgInfo(EVisitAttr type, long chgValue);

public sealed record VisitLoveTip(string str, GSpriteIndex? spt_icon);

public static class VisitExtension
{
    public static string getNameWithColor(this VisitAttrRefObj row) => ZRGCommon.addColorForRichText(Text(row.name), row.color);

    /// <summary>Shows where more of the flower can be had.</summary>
    public static void dealNotEnougthGoto(this VisitAttrRefObj row)
    {
        var name = Text(row.name);
        if (row.sure_access.Count + row.possible_access.Count == 0)
            Tell();
        else
            new GQueueAddNodeAccessWays(Text("#1_access_ways_tip", name), row.sure_access, row.possible_access, Tell).Open();

        void Tell() => CenterTip.Show("#1_item_not_enough", name);
    }

    /// <summary>What the next one costs when so many were had; null without a row for it.</summary>
    public static CommonCostItem? PriceAfter(long priceType, int times) =>
        GRefdataCoreMgr.instance.getTimesPriceRefObj(priceType, times + 1) is { } row
            ? new(row.cost_item, row.cost_item_formula.CalculateVariableResult())
            : null;
}
