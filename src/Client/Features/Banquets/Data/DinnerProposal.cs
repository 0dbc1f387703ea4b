/*
 * Tracks a proposal to hold a banquet together, whether made by the player or to the player. Both
 * kinds go through Set, which brings id, status and deadline in step: the deadline runs for a
 * valid proposal and is stopped for any other.
 */
namespace Client.Features.Banquets;

public enum EDinnerInviteType { NONE, SPECIFIED_INVETE, REQUEST }

/// <summary>A family asks its in-laws to hold a banquet together.</summary>
public abstract class DinnerProposal
{
    public long dinnerId { get; private set; }
    /// <summary>
    /// Setting this directly does not touch the deadline; only Set does both.
    /// </summary>
    public EDinnerApplyEndStatus endApplyStatus { get; set; }
    public Deadline End { get; } = new();
    public long remainTimeMs => End.LeftMs;
    public long remainTimeSec => End.LeftSeconds;

    public bool isVaild() => endApplyStatus == EDinnerApplyEndStatus.VAILD;

    protected void Set(long id, EDinnerApplyEndStatus status, long remainMs)
    {
        dinnerId = id;
        endApplyStatus = status;
        if (isVaild())
            End.Start(remainMs);
        else
            End.Stop();
    }
}

/// <summary>The player's own.</summary>
public sealed class DinnerOpenInvite : DinnerProposal
{
    /// <summary>0 if all in-laws were asked.</summary>
    public long receiveCId { get; private set; }

    public EDinnerInviteType inviteType
    {
        get
        {
            // With id 5, a receiver of 9 gives SPECIFIED_INVETE and a receiver of 0 gives REQUEST.
            if (dinnerId == 0)
                return EDinnerInviteType.NONE;
            return receiveCId != 0 ? EDinnerInviteType.SPECIFIED_INVETE : EDinnerInviteType.REQUEST;
        }
    }

    public void onAdd(Common_DinnerApplyInfo told)
    {
        receiveCId = told.receiveCid;
        Set(told.id, told.endApplyStatus, told.remainApplyTimeMs);
    }

    public void onCancel(EDinnerApplyEndStatus status) => Set(dinnerId, status, 0);
    /// <summary>
    /// Keeps the id and the receiver. retReturnDinnerOpenCost compares that id with its reply after
    /// reqReturnDinnerOpenCost has already reset the proposal.
    /// </summary>
    public void reset() => onCancel(EDinnerApplyEndStatus.NONE);
}

/// <summary>One that is made to the player.</summary>
public sealed class DinnerApplyInfo : DinnerProposal
{
    public DinnerApplyInfo(Common_DinnerToMeApplyInfo told) => update(told);

    public void update(Common_DinnerToMeApplyInfo told) => Set(told.id, told.endApplyStatus, told.remainApplyTimeMs);
}
