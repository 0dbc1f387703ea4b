namespace Client.Features.Bag;

/// <summary>An item on the page of what can be combined.</summary>
/// <param name="Title">The one of heroes that costs it; null for the other recipes.</param>
public sealed record Product(long Id, HeroTitleRefObj? Title = null)
{
    /// <summary>The cost of a title may have none.</summary>
    public BagItemCombineRefObj? Recipe => GRefdataCoreMgr.instance.bagItemCombineCore.getRef(Id);

    /// <summary>Also with what stands in for an ingredient.</summary>
    public bool CanCombine => Recipe is { } recipe && ZRGCommon.isItemEnough(recipe.combine_list);

    /// <summary>The costs of the titles, then all other recipes.</summary>
    public static IEnumerable<Product> All()
    {
        var tables = GRefdataCoreMgr.instance;
        var costs = tables.heroTitleRefCore.refList
            .SelectMany(static title => title.cost_item_list.Select(cost => new Product(cost.item?.itemId ?? 0, title)))
            .ToList();
        var others = tables.bagItemCombineCore.makeNewAllRefList().Where(recipe => !costs.Exists(cost => cost.Id == recipe.id));
        return [.. costs.Where(static cost => cost.Title!.is_show_combine), .. others.Select(static recipe => new Product(recipe.id))];
    }

    /// <summary>How many the ingredients in the bag make.</summary>
    public static int MostOf(BagItemCombineRefObj recipe)
    {
        var each = recipe.combine_list.Select(static cost => cost.count > 0 ? cost.getItemCount() / cost.count : 0);
        return (int)Math.Min(int.MaxValue, each.DefaultIfEmpty().Min());
    }

    [Sample]
    internal static BagItemCombineRefObj MakeSample() => GRefdataCoreMgr.instance.bagItemCombineCore.makeNewAllRefList()[0];
}
