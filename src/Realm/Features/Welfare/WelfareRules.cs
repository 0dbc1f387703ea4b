namespace Realm.Features.Welfare;

/// <summary>Gifts for coming back, and what has been paid for. Nothing can be bought with money here.</summary>
static class WelfareRules
{
    const int LandingDays = 7;

    internal sealed class WelfareFile
    {
        public long FirstDay { get; set; }
        public long LastSignDay { get; set; }
        public long SignedDays { get; set; }
        public ESignType LastSign { get; set; }
        public List<long> DrawnSignRewards = [], DrawnFreeFunds = [], DrawnPaidFunds = [];
        public List<Common_quests> LandingQuests = [];
        public List<Common_MonthCardInfo> MonthCards = [];
    }

    [Handles]
    internal static GS2GC_002_033_RetSignDetails Sign(GC2GS_002_033_ReqSignDetails request, Player player)
    {
        var (file, clock) = (player.Get<WelfareFile>(), player.Clock);
        var hasSigned = file.LastSignDay == clock.Day;
        return new(hasSigned ? clock.MsToMidnight : 0, -1, file.SignedDays, file.DrawnSignRewards, [], [], hasSigned ? file.LastSign : ESignType.NONE);
    }

    [Handles]
    internal static GS2GC_002_039_RetLanding Landing(GC2GS_002_039_ReqLanding request, Player player)
    {
        var (file, clock) = (player.Get<WelfareFile>(), player.Clock);
        if (file.FirstDay == 0)
            file.FirstDay = clock.Day;
        var daysLeft = LandingDays - 1 - (clock.Day - file.FirstDay);
        return new(daysLeft < 0 ? 0 : clock.MsToMidnight + daysLeft * Period.Day, file.LandingQuests);
    }

    [Handles]
    internal static GS2GC_002_050_RetGrowthFund Fund(GC2GS_002_050_ReqGrowthFund request, Player player) =>
        new(false, player.Get<WelfareFile>().DrawnFreeFunds, player.Get<WelfareFile>().DrawnPaidFunds);

    [Handles]
    internal static GS2GC_027_001_RetMonthCardList MonthCards(GC2GS_027_001_ReqMonthCardList request, Player player) =>
        new(player.Get<WelfareFile>().MonthCards);

    [Handles]
    internal static GS2GC_002_031_RetUnFinishOrder OpenOrders(GC2GS_002_031_ReqUnFinishOrder request) => new(0);

    [Handles]
    internal static GS2GC_045_001_RetRechargeRecordList Recharges(GC2GS_045_001_ReqRechargeRecordList request) => new([]);
}
