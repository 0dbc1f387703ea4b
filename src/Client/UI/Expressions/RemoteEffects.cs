using System.Globalization;

namespace Client.UI;

/// <summary>What the server does for a price. The client only makes sure that asking is worth it.</summary>
public static class RemoteEffects
{
    /// <summary>
    /// Asks for the row of the table. Where its condition fails or the player can't pay, nothing is sent and nothing said.
    /// </summary>
    public static void Ask(long id)
    {
        if (GRefdataCoreMgr.instance.remoteEffectMap.getRef(id) is { } row
            && row.client_condition.hasCondition() && row.client_condition.IsEnable() && ZRGCommon.isItemEnough(row.cost_item_list))
            Send(new GC2GS_003_001_ReqDealRemoteEffect(0, id));
    }

    [Effect]
    internal static void C_R_EFFECT(string id = "") => Ask(long.TryParse(id, CultureInfo.InvariantCulture, out var number) ? number : 0);
}
