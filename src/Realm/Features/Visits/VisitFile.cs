namespace Realm.Features.Visits;

/// <summary>The visit of the day. Midnight closes it, and opens the next.</summary>
sealed class VisitFile : DailyFile
{
    public Dictionary<EVisitAttr, int> Flowers = [];
    public List<Common_VisitMetConsort> Met = [];
    public int Meetings, FreeMeetings;

    /// <summary>The dialogue that waits for an answer, or 0.</summary>
    public long Event;

    /// <summary>A visit that the player never went on has no settlement.</summary>
    public bool IsBegun;

    /// <summary>Always all five: the client drops the changes of those that it doesn't hold.</summary>
    public List<Common_VisitAttrValue> Basket() =>
        [.. Enum.GetValues<EVisitAttr>().Skip(1).Select(flower => new Common_VisitAttrValue(flower, Flowers.GetValueOrDefault(flower)))];

    protected override void Begin(Player player)
    {
        var basket = Basket();
        var wasBegun = IsBegun;
        Flowers = [];
        Met = [];
        Meetings = 0;
        FreeMeetings = 0;
        Event = 0;
        IsBegun = false;
        VisitRules.Reopen(player, wasBegun ? basket : null);
    }
}

/// <summary>What outlasts the single visit.</summary>
sealed class VisitorFile
{
    public HashSet<long> EverMet = [];

    /// <summary>Paid already, while nobody was there to see it.</summary>
    public List<GS2GC_049_053_OnVisitClosed> Unseen = [];
}

[Belonging(EItemType.VISIT_ATTR)]
public sealed class FlowerBelonging : Belonging
{
    public override long Count(Player player, long id) => player.Get<VisitFile>().Flowers.GetValueOrDefault((EVisitAttr)id);

    public override void Change(Player player, long id, long count)
    {
        var visit = player.Get<VisitFile>();
        visit.Flowers[player.Tables.visitAttrRefCore.Row(id).attr_type] = checked((int)(Count(player, id) + count));
        visit.IsBegun = true;
        player.Push(new GS2GC_049_052_OnAttrChged(visit.Basket()));
    }
}
