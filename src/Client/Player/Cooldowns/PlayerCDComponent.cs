/*
 * Counts down one wait for each EPlayerTickingCD, all created up front. Server messages restart
 * the deadline of an entry through Set, and from the end of init on each deadline is followed
 * every frame, raising onCDChg for a passed second and onCDDone at the end.
 */
namespace Client.Player;

/// <summary>The waiting times of the player. The server owns them; here they are only counted down.</summary>
[PlayerComponent(EPlayerCompType.CD, "cdComp", Ask = typeof(GC2GS_016_001_ReqPlayerCDList))]
public sealed partial class PlayerCDComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Find uses the type's value as the index, so the enum must run from 0 without gaps.
    /// </summary>
    readonly PlayerCDInfo[] _all = [.. Enum.GetValues<EPlayerTickingCD>().Select(static type => new PlayerCDInfo(type))];

    /// <summary>Told of each second, and of new values.</summary>
    public Action<PlayerCDInfo>? onCDChg { get; set; }

    /// <summary>The wait is over.</summary>
    public Action<PlayerCDInfo>? onCDDone { get; set; }

    public long getRemainSec(EPlayerTickingCD type) => Find((int)type)?.remainSec ?? 0;
    public long getMaxRemainSec(EPlayerTickingCD type) => Find((int)type)?.maxRemainSec ?? 0;

    [Handles]
    public void retPlayerCDList(GS2GC_016_001_RetPlayerCDList msg)
    {
        msg.cdList.ForEach(Set);
        setInitDone();
    }

    [Handles]
    public void onPlayerCdChged(GS2GC_016_050_OnPlayerCdChged msg) => Set(msg.cdInfo);

    /// <summary>
    /// The lambdas read the callbacks when they fire, so those set later are still reached.
    /// </summary>
    protected override void _onInitDone() =>
        Array.ForEach(_all, one => one.Left.Follow(scope, () => onCDChg?.Invoke(one), () => onCDDone?.Invoke(one)));
    protected override void _discard()
    {
        onCDChg = null;
        onCDDone = null;
    }

    PlayerCDInfo? Find(int type) => (uint)type < _all.Length ? _all[type] : null;

    void Set(Common_PlayerTickingCD info)
    {
        if (Find(info.cdType) is not { } one)
            return;
        // Restarts a deadline even if it had stopped; with 0 seconds left, the next followed frame
        // raises onCDDone.
        one.setInfo(info);
        onCDChg?.Invoke(one);
    }
}
