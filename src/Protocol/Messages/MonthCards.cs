namespace Protocol;

[Message(27, 1)] partial class GC2GS_027_001_ReqMonthCardList;
[Message(27, 1)] partial class GS2GC_027_001_RetMonthCardList(List<Common_MonthCardInfo> cardList);
[Message(27, 2)] partial class GC2GS_027_002_ReqTakeMonthCardReward(EMonthCardType cardType);
[Message(27, 2)] partial class GS2GC_027_002_RetTakeMonthCardReward(int errCode, EMonthCardType cardType);
[Message(27, 50)] partial class GS2GC_027_050_OnGainNewMonthCard(Common_MonthCardInfo cardInfo);
[Message(27, 51)] partial class GS2GC_027_051_OnMonthCardChged(Common_MonthCardInfo cardInfo);

[Record] partial class Common_MonthCardInfo(
    EMonthCardType cardType, long timeToNextTake, long giveCrystalInit, long giveCrystalPerDay, int expiredDay, long timeToExpired);
