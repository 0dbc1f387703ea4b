namespace Client.Player;

/// <summary>What a player gains while away. The servers keep nothing of the kind yet, so there is nothing to load or to show.</summary>
[PlayerComponent(EPlayerCompType.OFFLINE_ITEM, "offlineItemComp")]
public sealed partial class ZRPlayerOfflineItemComponent : _AZRBasicPlayerComponent
{
    /// <summary>Called when the player has entered the realm.</summary>
    public void showOfflineItemData() { }
}
