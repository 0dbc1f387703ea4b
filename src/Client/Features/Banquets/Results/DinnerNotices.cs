/*
 * Wraps the banquet result windows as notices, so that they can wait their turn in the notice
 * manager. Each class hands its base a function that makes the queue node, not a finished node.
 * The lucky, join and game notices pass their callback on to the node, the settlement notice keeps
 * its own, and the two rank notices have none.
 */
namespace Client.Features.Banquets;

/// <summary>Lasts until the last of the windows that follow the report has been closed.</summary>
public sealed class NoticeDealer_DinnerSettlement(DinnerSettlementInfo settlementInfo, Action? onFinalCloseAction)
    : NodeNotice(() => new GQueueAddNodeDinnerSettlement(settlementInfo))
{
    /// <summary>
    /// Kept on the notice and not on the report's node: the report quits as soon as the token
    /// window replaces it, so a callback there would run before the later windows were read.
    /// </summary>
    protected internal override void _onDealerDone() => onFinalCloseAction?.Invoke();
}

public sealed class NoticeDealer_DinnerLuckySettlement(DinnerSettleLuckyInfo luck, Action? onQuitAction)
    : NodeNotice(() => new GQueueAddNodeDinnerLuckySettlement(luck, onQuitAction));

public sealed class NoticeDealer_DinnerJoinSettlement(DinnerJoinSettlementInfo seat, Action? onClose)
    : NodeNotice(() => new GQueueAddNodeDinnerJoinSettlement(seat, onClose));

public sealed class NoticeDealer_DinnerGameCalcReward(EDinnerGameType gameType, Common_DinnerGameData gameData, Action? onClose = null)
    : NodeNotice(() => new GQueueAddNodeDinnerGameReward(gameType, gameData, onClose));

public sealed class NoticeDealer_LastDinnerLuckyRankTop(Common_DinnerRankRecordInfo top)
    : NodeNotice(() => new GQueueAddNodeDinnerLuckyLastRankTop(top));

public sealed class NoticeDealer_LastDinnerScoreRankTop(Common_DinnerRankRecordInfo top)
    : NodeNotice(() => new GQueueAddNodeDinnerScoreLastRankTop(top));
