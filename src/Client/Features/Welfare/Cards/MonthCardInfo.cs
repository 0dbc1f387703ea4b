namespace Client.Features.Welfare;

/// <summary>A card of the player's, whose times count from when the server told them.</summary>
public sealed class MonthCardInfo(Common_MonthCardInfo record)
{
    Common_MonthCardInfo _cardInfo = record;
    long _startCountMs = KVCommon.getNowTimeMill();

    public EMonthCardType CardType => _cardInfo.cardType;

    /// <summary>As yyyymmdd.</summary>
    public int EndDay => _cardInfo.expiredDay;

    public long RemainMs2Take => Left(_cardInfo.timeToNextTake);
    public long RemainMs2Exired => Left(_cardInfo.timeToExpired);
    public bool IsRunning => RemainMs2Exired > 0;
    public bool CanTake => IsRunning && RemainMs2Take == 0;

    /// <summary>The state that panels and badges were last told, by which a change is noticed.</summary>
    internal (bool IsRunning, bool CanTake) Told { get; set; }

    public void update(Common_MonthCardInfo told)
    {
        _cardInfo = told;
        _startCountMs = KVCommon.getNowTimeMill();
    }

    long Left(long ms) => Math.Max(0, _startCountMs + ms - KVCommon.getNowTimeMill());
}
