/*
 * Wraps consorts and visits in the forms that lists and windows read. ConsortYardDispatchInfo
 * weighs a consort against the speciality of an activity, and ConferConsortActivityInfo derives an
 * end time, a consort, a row and a countdown from what the server told. MyLoveConsortPosInfo sets
 * such a visit into a numbered seat.
 */
using Client.Features.Consorts;

namespace Client.Features.Courtyard;

public enum ConsortYardMyConsortState { Idle, Active }

public enum MyLoveConsortPosState { Lock, UnlockNotConfer, UnlockAndConfer }

/// <summary>One of the player's consorts, as an activity of that speciality would have them.</summary>
public sealed class ConsortYardDispatchInfo(ConsortInfo consort, long activitySpec)
{
    public long consortId => consort.id;
    public ConsortRefObj consortRef => consort.consortRefObj;
    public long specId => consortRef.spec_id;
    public ConsortSpecRefObj? specRef => consort.ConsortSpecRef;
    public long activitySpecId => activitySpec;
    /// <summary>
    /// Charm and state are read once, at construction, while profitRate is worked out on each read
    /// from that fixed charm. A consort who changes or joins an activity later needs a new object.
    /// </summary>
    public long charm { get; } = consort.charm;
    public float profitRate => GRefdataCoreMgr.instance.SpecRate(specId, charm, specId == activitySpec);

    public ConsortYardMyConsortState state { get; } =
        PlayerConsortCourtyardComponent.instance.getConsortInActivity(consort.id)
            ? ConsortYardMyConsortState.Active
            : ConsortYardMyConsortState.Idle;
}

/// <summary>A dear consort's visit to another player. Revoked meanwhile, they cool down until its end.</summary>
public sealed class ConferConsortActivityInfo
{
    /// <summary>
    /// Starts as an empty message because setData leaves early on null, and the getters read this
    /// field without a check.
    /// </summary>
    Common_ConferConsortActivity _told = new();

    public ConferConsortActivityInfo(Common_ConferConsortActivity visit) => setData(visit);

    public long consortId => _told.consortId;
    public long remainEndMs => _told.remainEndMs;
    public string activityCname => _told.activityCname ?? "";
    public int activityId => _told.activityId;
    public ConsortInfo? consortInfo { get; private set; }
    public long cooldownEndTimeMs { get; private set; }
    public ConsortYardActivityRefObj? activityRef { get; private set; }
    public Deadline Countdown { get; } = new();

    public void setData(Common_ConferConsortActivity? visit)
    {
        if (visit == null)
            return;
        // Has to come first: consortId, activityId and remainEndMs below all read from it.
        _told = visit;
        // Turns the time left into a point on the server's clock: at 1,000,000 with 5,000 left it
        // is 1,005,000. isConsortInCoolDown compares that with the current time, whereas
        // remainEndMs stays as it was told.
        cooldownEndTimeMs = QXGame.instance.ServerTimeMs + visit.remainEndMs;
        consortInfo = PlayerConsortComponent.instance.getConsortInfo(consortId);
        activityRef = GRefdataCoreMgr.instance.consortYardActivityRefCore.Expect(activityId, "庭院活动数据错误，ID： ");
        // Runs 999 ms short of cooldownEndTimeMs: 5,000 left starts a countdown of 4,001.
        Countdown.StartWhole(remainEndMs);
    }
}

/// <summary>A seat in the list of dear consorts.</summary>
/// <param name="SlotId">Its place there, counted from 1.</param>
public sealed record MyLoveConsortPosInfo(
    int SlotId, MyLoveConsortPosState state, ConsortInfo? info = null, ConferConsortActivityInfo? activityInfo = null)
{
    public long endActivityTimeMs => activityInfo?.cooldownEndTimeMs ?? 0;
}
