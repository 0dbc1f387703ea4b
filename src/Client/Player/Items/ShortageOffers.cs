namespace Client.Player;

/// <summary>What can be offered to a player who lacks something. The features that offer it put themselves in.</summary>
public sealed partial class ShortageOffers : PTBSingleton<ShortageOffers>
{
    /// <summary>Lets the player use these items of the bag, which bring what is called so.</summary>
    public Func<IReadOnlyList<BagItemRefObj>, string, bool> UseItems { get; set; } = OfferInBag;

    /// <summary>What else a kind of item offers, by its id.</summary>
    public Dictionary<EItemType, Action<long>> Others { get; } = [];

    private static partial bool OfferInBag(IReadOnlyList<BagItemRefObj> rows, string name);
}
