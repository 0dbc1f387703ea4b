using System.Numerics;
using Client.Features.Chat;

namespace Client.Features.Banquets;

/// <summary>What all windows of banquets reach for.</summary>
public static class GGUIWndDinnerUtil
{
    public static ZRGUIQueueMgr Nav => ZRGUIQueueMgr.instance;
    public static PlayerDinnerComponent Dinners => PlayerDinnerComponent.instance;
    public static GRefdataCoreMgr Refs => GRefdataCoreMgr.instance;
    public static GeneralRefObj General => Refs.general!;
    public static DinnerRefObj? MarriageRow => Refs.dinnerRefCore.getRef((long)EDinnerOpenType.MARRIAGE);

    /// <summary>What a player wrote, as an argument of a text.</summary>
    public static PlainText Name(string name) => ChatHelpers.Quoted(name);

    public static string Names(this IEnumerable<DinnerPlayer> players) => Listed(players.Select(static one => one.cname));
    public static string Title(this DinnerRefObj? row) => row == null ? "" : Text(row.name);
    public static string Coins(long count) =>
        GainShows.GainText(ZRGCommon.getItemName(EItemType.CURRENCY, (long)ECurrency.DINNER_COIN), count);

    public static void doUIRollBackToDinnerMain() => Nav.ReplaceArea(new GQueueMainNodeDinnerMain());

    public static void TellEnded(Action then) => Alert.Show("#1_dinner_end_tip", "#1_confirm", then);

    /// <summary>The items of a banquet's cost, and its crystals.</summary>
    public static (List<CommonCostItem> Items, CommonCostItem? Gems) SplitCost(this DinnerRefObj row)
    {
        List<CommonCostItem> items = [];
        CommonCostItem? gems = null;
        foreach (var cost in row.cost_list)
            if (cost.IsGems())
                gems = cost;
            else if (cost.item?.itemType == EItemType.BAG_ITEM)
                items.Add(cost);
            else
                Log.Error($"Error~ {cost}");
        return (items, gems);
    }

    public static bool IsGems(this CommonCostItem cost) => cost.item is { itemType: EItemType.CURRENCY, itemId: (long)ECurrency.CRYSTAL };

    /// <summary>A copy of a hidden part of a window, under the parent.</summary>
    public static T CopyTo<T>(this T template, UIRect parent, string name) where T : _AKVBasicUIWndMono
    {
        var copy = template.Object.Clone(parent.Object);
        copy.Name = name;
        copy.Active = true;
        return copy.Get<T>()!;
    }

    /// <summary>Shows a model from a pool at the parent's own place and size.</summary>
    public static SceneObject PlaceUnder(this SceneObject model, SceneObject parent)
    {
        model.Transform.SetParent(parent.Transform, keepWorld: false);
        model.Transform.LocalPosition = Vector3.Zero;
        model.Transform.LocalScale = Vector3.One;
        model.Active = true;
        return model;
    }

    /// <summary>Discards a part that was made over a copy, and the copy with it.</summary>
    public static void Destroy(Window part)
    {
        var copy = part.getGameObj();
        part.discard();
        copy?.Destroy();
    }

    public static void DestroyAll<T>(this List<T> parts) where T : Window
    {
        parts.ForEach(Destroy);
        parts.Clear();
    }
}
