namespace Realm.Features.Exchange;

/// <summary>
/// For a player, before a row of the table is exchanged. Once a rule has set <see cref="IsSpent"/>, nothing is paid or given,
/// though the client gets a good answer.
/// </summary>
public sealed record RemoteEffectAsked(long Id)
{
    public bool IsSpent { get; set; }
}

/// <summary>What buttons and effects ask for by a row of the table: its price buys the reward of the same number.</summary>
static class ExchangeRules
{
    [Handles]
    internal static GS2GC_003_001_RetDealRemoteEffect Deal(GC2GS_003_001_ReqDealRemoteEffect request, Player player)
    {
        var row = player.Tables.remoteEffectMap.Row(request.refId);
        // A row without a condition is switched off.
        Refusal.Unless(row.client_condition.hasCondition() && player.Meets(row.client_condition), Refusal.NotYet);
        var asked = new RemoteEffectAsked(row.id);
        player.Raise(asked);
        if (!asked.IsSpent)
        {
            player.Pay(row.cost_item_list);
            player.Reward(EGameEvent.REMOTE_EFFECT, row.id);
        }
        return new(0, request.clientSerialize, row.id);
    }
}
