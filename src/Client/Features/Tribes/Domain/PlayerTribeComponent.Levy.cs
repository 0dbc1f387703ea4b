/*
 * Estimates what the levy has gathered between server messages. onLevyChg stores the total time,
 * the time left and the carried seconds; getCurLevyCount then turns the time that has passed into
 * amounts through levyInfo.
 */
namespace Client.Features.Tribes;

// The levy's clock, which runs on between the server's words.
partial class PlayerTribeComponent
{
    readonly Deadline _levyDone = new();
    long _carriedSec;

    /// <summary>Also told of a refusal, which the listener shows.</summary>
    public event Action<GS2GC_018_002_RetGainLevy>? onGainLevy;

    public TribeLevyInfo levyInfo { get; } = new();
    public long levyTotalSec { get; private set; }
    /// <summary>
    /// With 3600 in total, 3000 left and 20 carried over this gives 620; a total below 1 gives 0.
    /// </summary>
    public long levyPassingSec => levyTotalSec < 1 ? 0 : levyTotalSec - _levyDone.LeftSeconds + _carriedSec;

    public long getCurLevyCount(ELevyType type)
    {
        levyInfo.setPassingTimes(levyPassingSec);
        return levyInfo.Counts[type];
    }

    public void reqGainLevy() => Send(new GC2GS_018_002_ReqGainLevy());

    [Handles(OwnErrors = true)] internal void retGainLevy(GS2GC_018_002_RetGainLevy msg) => onGainLevy?.Invoke(msg);

    [Handles]
    internal static void OnLevyOrdered(GS2GC_018_005_RetGainLevyEffect msg) =>
        new GQueueAddNodeTribeLevyResult(msg.levySecs, new(msg.goldCount, msg.foodCount, msg.soldierCount), default).Open();

    [Handles]
    internal void onLevyChg(GS2GC_018_051_OnLevyChg msg)
    {
        levyTotalSec = msg.totalLevySecs;
        _carriedSec = msg.lastRemainLevySecs;
        // The deadline takes milliseconds. It, the total and the carried seconds must all be set
        // before levyPassingSec is read for setInfo, which keeps it as the server's starting
        // point.
        _levyDone.Start(msg.remainLevySecs * 1000L);
        levyInfo.setInfo(msg.tribeLevy, levyPassingSec);
    }
}
