using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>Shows the player what banquets have brought, each result in its turn and wherever they have gone by then.</summary>
[PlayerComponent(EPlayerCompType.DINNER_RESULTS, "dinnerResultsComp", EPlayerCompType.DINNER)]
public sealed partial class PlayerDinnerResultsComponent : _AZRBasicPlayerComponent
{
    [Listen(WinMsgType.ON_RET_JOIN_DINNER)]
    static void Seated(GS2GC_022_014_RetJoinDinner seat)
    {
        if (seat.errCode == 0 && Refs.dinnerJoinRefCore.getRef(seat.joinId)?.join_type != EDinnerJoinType.TROUBLE)
            Tell(new NoticeDealer_DinnerJoinSettlement(new(seat.joinId, seat.joinerDinnerCoin, seat.itemList), null));
    }

    /// <summary>Who has read the report and still stands in that room goes back to the hall, and nothing else leads there.</summary>
    [Listen(WinMsgType.ON_RET_DINNER_SETTLE)]
    static void Settled(DinnerSettlementInfo report) =>
        Tell(new NoticeDealer_DinnerSettlement(report, () => Dinners.Leave(report.mLDinnerId)));

    [Listen(WinMsgType.ON_RET_DINNER_LUCKY_SETTLE)]
    static void Lucky(DinnerSettleLuckyInfo luck) => Tell(new NoticeDealer_DinnerLuckySettlement(luck, GoOnInHall));

    [Listen(WinMsgType.ON_RET_DINNER_GAME_LAST_RESULT)]
    static void Played(GS2GC_022_031_RetJoinGameSettleList games) => games.gameDataList.ForEach(Reward);

    /// <summary>While the host still stands in the kitchen, that shows it.</summary>
    [Listen(WinMsgType.ON_DINNER_OPEN_GAME_SETTLE)]
    static void Served(Common_DinnerGameData result)
    {
        if (GGUIWndSingleDinnerOpenGame.instance.scope.IsEnded)
            Reward(result);
    }

    static void Reward(Common_DinnerGameData game) => Tell(new NoticeDealer_DinnerGameCalcReward(game.gameType, game, GoOnInHall));

    static void Tell(_AZRUINoticeDealer notice) => ZRUINoticeMgr.instance.addDealer(notice);

    /// <summary>Only there one result follows the other.</summary>
    static void GoOnInHall()
    {
        if (!GGUIWndDinnerMain.instance.scope.IsEnded)
            Dinners.dealLastDinnerEndStatus();
    }
}
