namespace Client.Features.Tribes;

/// <summary>An amount or a speed of each thing that is levied.</summary>
public readonly record struct Levy(long Gold, long Food, long Soldiers)
{
    public static readonly ELevyType[] Kinds = [ELevyType.GOLD, ELevyType.FOOD, ELevyType.SOLDIER];

    public long Total => Gold + Food + Soldiers;

    public long this[ELevyType type] =>
        type switch
        {
            ELevyType.GOLD => Gold,
            ELevyType.FOOD => Food,
            ELevyType.SOLDIER => Soldiers,
            _ => 0,
        };

    public static Levy Of(Func<ELevyType, long> amount) => new(amount(ELevyType.GOLD), amount(ELevyType.FOOD), amount(ELevyType.SOLDIER));

    public static ECurrency CurrencyOf(ELevyType type) => ECurrency.GOLD + (type - ELevyType.GOLD);
}

/// <summary>What the server last told of a levy, and what must have grown since.</summary>
public sealed class TribeLevyInfo
{
    Levy _base;
    long _serverTimes;

    public Levy PerMinute { get; private set; }

    /// <summary>As of the last <see cref="setPassingTimes"/>.</summary>
    public Levy Counts { get; private set; }

    public long levyGoldSpeedPerMin => PerMinute.Gold;
    public long levyFoodSpeedPerMin => PerMinute.Food;
    public long levySoldierSpeedPerMin => PerMinute.Soldiers;
    public long levyGoldCount => Counts.Gold;
    public long levyFoodCount => Counts.Food;
    public long levySoldierCount => Counts.Soldiers;

    public void setInfo(Common_TribeLevyInfo told, long serverPassingTimes)
    {
        long times = 60 / GRefdataCoreMgr.instance.LevyUnit;
        PerMinute = new(times * told.levyGoldSpeed, times * told.levyFoodSpeed, times * told.levySoldierSpeed);
        _base = new(told.levyGoldCount, told.levyFoodCount, told.levySoldierCount);
        Counts = default;
        _serverTimes = serverPassingTimes;
    }

    /// <summary>
    /// Counts what has grown in that time, in whole rounds. The one that was running when the server spoke is among them.
    /// </summary>
    public void setPassingTimes(long passingTimes)
    {
        var round = GRefdataCoreMgr.instance.LevyRound;
        var minutes = (passingTimes - _serverTimes + _serverTimes % round) / round * round / 60f;
        Counts = Levy.Of(type => _base[type] + (long)MathF.Ceiling(minutes * PerMinute[type]));
    }
}
